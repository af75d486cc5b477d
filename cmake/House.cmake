# The few build rules that every folder shares. New source files, and new folders of tools, tests and
# benchmarks, are found automatically.

find_program(CCACHE ccache)
if(CCACHE)
    # With a precompiled header ccache only works if it ignores time stamps. CCACHE_INODECACHE keeps it from reading
    # that header (over 90 MB) again for each source file.
    set(CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_COMMAND} -E env CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_INODECACHE=true
        CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
endif()

# Links in a quarter of the time.
find_program(MOLD mold)
if(MOLD)
    add_link_options(-fuse-ld=mold)
endif()

# Initialisers may leave out members. The two warnings about strings are false alarms of g++ 12. -fwrapv: sums of the
# absurd numbers in a damaged save overflow without undefined behaviour.
add_compile_options(-fwrapv -Wall -Wextra -Wno-missing-field-initializers -Wno-stringop-overflow -Wno-restrict -fno-math-errno -ffile-prefix-map=${CMAKE_SOURCE_DIR}/=)
add_compile_definitions(MSGPACK_NO_BOOST)

# The service reads what strangers send, and the game what a service answers. When a fault there writes past
# the end of a buffer, these guards usually end the program before anybody can make use of it.
add_compile_options(-fstack-protector-strong)
add_compile_definitions(_GLIBCXX_ASSERTIONS)
if(NOT CMAKE_BUILD_TYPE STREQUAL Debug) # this one works only in optimised code
    add_compile_options(-U_FORTIFY_SOURCE -D_FORTIFY_SOURCE=2)
endif()
add_link_options(-Wl,-z,now)

if(CCACHE)
    add_compile_options(-fpch-preprocess)
endif()

option(KICKVALE_SANITIZE "Build with the address and undefined-behaviour sanitizers" OFF)
if(KICKVALE_SANITIZE)
    add_compile_options(-O1 -fsanitize=address,undefined -fno-sanitize-recover=undefined) # -O2 takes a third longer to compile
    add_link_options(-fsanitize=address,undefined)
endif()

# Compiles the header for the first target that uses it; later targets reuse the result.
function(house_precompiled target header)
    get_property(first GLOBAL PROPERTY HOUSE_${header})
    if(first)
        target_precompile_headers(${target} REUSE_FROM ${first})
    else()
        target_precompile_headers(${target} PRIVATE ${CMAKE_SOURCE_DIR}/${header})
        set_property(GLOBAL PROPERTY HOUSE_${header} ${target})
    endif()
endfunction()

# house_floor(name FOLDERS ... NEEDS ... [QT modules] [LAYOUTS module folder] [WHOLE]): one library from all sources of
# its folders. Layout files lie side by side in the program, whatever folder they come from, so their names are unique.
# WHOLE links all object files of the floor, also those that no other code refers to: screens register themselves.
function(house_floor name)
    cmake_parse_arguments(FLOOR "WHOLE" "" "FOLDERS;NEEDS;QT;LAYOUTS" ${ARGN})
    set(sources)
    foreach(folder ${FLOOR_FOLDERS})
        file(GLOB_RECURSE found CONFIGURE_DEPENDS ${folder}/*.cpp)
        list(APPEND sources ${found})
    endforeach()
    set(needs)
    foreach(need ${FLOOR_NEEDS})
        if(TARGET ${need})
            list(APPEND needs ${need})
        endif()
    endforeach()
    if(NOT sources)
        add_library(${name} INTERFACE)
        target_link_libraries(${name} INTERFACE ${needs})
        return()
    endif()
    add_library(${name} STATIC ${sources})
    target_include_directories(${name} PUBLIC ${CMAKE_SOURCE_DIR}/src)
    list(GET FLOOR_FOLDERS 0 folder)
    if(EXISTS ${CMAKE_SOURCE_DIR}/${folder}/precompiled.h)
        house_precompiled(${name} ${folder}/precompiled.h)
    else()
        house_precompiled(${name} src/precompiled.h)
    endif()
    target_link_libraries(${name} PUBLIC ${needs})
    if(FLOOR_QT)
        find_package(Qt6 REQUIRED COMPONENTS ${FLOOR_QT})
        list(TRANSFORM FLOOR_QT PREPEND Qt6::)
        target_link_libraries(${name} PUBLIC ${FLOOR_QT})
        target_compile_definitions(${name} PUBLIC QT_NO_KEYWORDS) # "slots" is an ordinary name in this code
        set_target_properties(${name} PROPERTIES AUTOMOC ON)
        list(TRANSFORM FLOOR_FOLDERS APPEND /*.h OUTPUT_VARIABLE headers) # classes with signals may have no source file
        file(GLOB_RECURSE headers CONFIGURE_DEPENDS ${headers})
        target_sources(${name} PRIVATE ${headers})
    endif()
    set_target_properties(${name} PROPERTIES HOUSE_WHOLE "${FLOOR_WHOLE}")
    if(FLOOR_LAYOUTS)
        house_layouts(${name} ${FLOOR_LAYOUTS})
        list(TRANSFORM FLOOR_FOLDERS APPEND /items) # layouts use the classes in these folders by name
        target_include_directories(${name} PRIVATE ${FLOOR_FOLDERS})
    endif()
endfunction()

function(house_layouts name module folder)
    file(GLOB_RECURSE layouts CONFIGURE_DEPENDS ${folder}/*.qml)
    foreach(layout ${layouts})
        get_filename_component(file ${layout} NAME)
        set_source_files_properties(${layout} PROPERTIES QT_RESOURCE_ALIAS ${file})
        file(STRINGS ${layout} singleton REGEX "^pragma Singleton" LIMIT_COUNT 1)
        if(singleton)
            set_source_files_properties(${layout} PROPERTIES QT_QML_SINGLETON_TYPE TRUE)
        endif()
    endforeach()
    qt_add_qml_module(${name} URI ${module} VERSION 1.0 RESOURCE_PREFIX / NO_PLUGIN QML_FILES ${layouts}
        OUTPUT_DIRECTORY ${CMAKE_BINARY_DIR}/layouts/${module})

    # Each layout becomes a small source file. Twelve are compiled together, because Qt's headers take most of the time.
    get_target_property(made ${name} SOURCES)
    list(FILTER made INCLUDE REGEX "/qmlcache/.*_qml\\.cpp$")
    set(count 0)
    foreach(source ${made})
        math(EXPR group "${count} / 12")
        math(EXPR count "${count} + 1")
        set_source_files_properties(${source} PROPERTIES UNITY_GROUP layouts${group})
    endforeach()
    set_target_properties(${name} PROPERTIES UNITY_BUILD ON UNITY_BUILD_MODE GROUP)
endfunction()

# Links a program with a floor and all that the floor needs.
function(house_link program)
    foreach(floor ${ARGN})
        set(whole OFF)
        if(TARGET ${floor})
            get_target_property(whole ${floor} HOUSE_WHOLE)
        endif()
        if(whole)
            target_link_libraries(${program} PRIVATE $<LINK_LIBRARY:WHOLE_ARCHIVE,${floor}>)
        else()
            target_link_libraries(${program} PRIVATE ${floor})
        endif()
    endforeach()
    if(KICKVALE_SANITIZE)
        target_sources(${program} PRIVATE ${CMAKE_SOURCE_DIR}/cmake/Sanitizers.cpp)
    endif()
endfunction()

# Every folder below `root` is one program, named kickvale-<folder>; a file `needs` in it names the floors it uses.
function(house_programs root)
    file(GLOB folders CONFIGURE_DEPENDS ${root}/*/needs)
    foreach(needs_file ${folders})
        get_filename_component(folder ${needs_file} DIRECTORY)
        get_filename_component(name ${folder} NAME)
        file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${folder}/*.cpp)
        file(STRINGS ${needs_file} needs)
        set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${needs_file})
        add_executable(kickvale-${name} ${sources})
        house_precompiled(kickvale-${name} src/precompiled.h)
        house_link(kickvale-${name} ${needs})
    endforeach()
endfunction()

# What the game reads while it runs lies in build/assets: the packed tables and links to the rest.
function(house_assets)
    set(target ${CMAKE_BINARY_DIR}/assets)
    file(MAKE_DIRECTORY ${target})
    if(EXISTS ${CMAKE_SOURCE_DIR}/assets/sounds)
        file(RELATIVE_PATH sounds ${target} ${CMAKE_SOURCE_DIR}/assets/sounds) # the project's folder may be moved
        file(CREATE_LINK ${sounds} ${target}/Audio SYMBOLIC)
    endif()
    if(TARGET kickvale-environment)
        add_custom_command(OUTPUT ${target}/Environment
            COMMAND kickvale-environment ${CMAKE_SOURCE_DIR}/assets/environment.json ${target}/Environment
            DEPENDS kickvale-environment ${CMAKE_SOURCE_DIR}/assets/environment.json
            COMMENT "Packing the shipped settings" VERBATIM)
        add_custom_target(environment ALL DEPENDS ${target}/Environment)
    endif()
    if(TARGET kickvale-tables)
        file(GLOB_RECURSE tables CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/assets/tables/*
            ${CMAKE_SOURCE_DIR}/assets/texts/*.po ${CMAKE_SOURCE_DIR}/src/*.qml) # layouts are translated too
        add_custom_command(OUTPUT ${target}/tables.stamp
            COMMAND kickvale-tables pack ${CMAKE_SOURCE_DIR}/assets ${CMAKE_SOURCE_DIR}/src ${target}/config
            COMMAND ${CMAKE_COMMAND} -E touch ${target}/tables.stamp
            DEPENDS kickvale-tables ${tables}
            COMMENT "Packing the tables" VERBATIM)
        add_custom_target(assets ALL DEPENDS ${target}/tables.stamp)
    endif()
endfunction()

# The sources in a folder of tests or benchmarks. It has to bear the name of the floor that they are for.
function(house_sources_for_floor folder result)
    file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${folder}/*.cpp)
    get_filename_component(name ${folder} NAME)
    if(sources AND NOT TARGET ${name})
        message(FATAL_ERROR "No floor has the name of this folder: ${folder}")
    endif()
    set(${result} ${sources} PARENT_SCOPE)
endfunction()

# One test program for each floor that has a folder of tests. All of them can use the files beside these folders.
function(house_tests root)
    find_package(GTest REQUIRED)
    add_library(testing STATIC ${root}/Desktop.cpp ${root}/Servers.cpp)
    target_include_directories(testing PUBLIC ${CMAKE_SOURCE_DIR})
    target_compile_options(testing PRIVATE -O1) # tests are compiled more often than they run
    target_link_libraries(testing PUBLIC framework GTest::gmock PkgConfig::HTTPLIB) # tests start web servers
    house_precompiled(testing tests/precompiled.h)
    add_library(test_main OBJECT ${root}/main.cpp)
    target_link_libraries(test_main PUBLIC testing)

    file(GLOB folders CONFIGURE_DEPENDS LIST_DIRECTORIES true ${root}/*)
    foreach(folder ${folders})
        get_filename_component(name ${folder} NAME)
        house_sources_for_floor(${folder} sources)
        if(sources)
            add_executable(test_${name} ${sources})
            target_compile_options(test_${name} PRIVATE -O1)
            house_link(test_${name} ${name} test_main)
            if(name MATCHES "^(screen|ui)$")
                house_precompiled(test_${name} tests/screen/precompiled.h)
            else()
                house_precompiled(test_${name} tests/precompiled.h)
            endif()
            if(TARGET assets AND NOT name MATCHES "^(engine|framework)$")
                add_dependencies(test_${name} assets environment) # the shipped tables and settings serve as fixtures
            endif()
            set(parts ${name})
            set(seconds 300) # A longer single test hangs (tests/main.cpp). On a very busy machine the longest takes 100.
            if(name STREQUAL "ui") # takes as long as all others together
                set(parts ui1 ui2 ui3 ui4 ui5 ui6 ui7 ui8)
                set(seconds 600)
            endif()
            if(KICKVALE_SANITIZE)
                math(EXPR seconds "${seconds} * 3")
            endif()
            list(LENGTH parts count)
            foreach(part ${parts})
                list(FIND parts ${part} index)
                add_test(NAME ${part} COMMAND test_${name} --gtest_output=xml:${CMAKE_BINARY_DIR}/reports/${part}.xml)
                set_tests_properties(${part} PROPERTIES ENVIRONMENT
                    "GTEST_TOTAL_SHARDS=${count};GTEST_SHARD_INDEX=${index};KICKVALE_TEST_SECONDS=${seconds}")
            endforeach()
        endif()
    endforeach()
endfunction()

function(house_benchmarks root)
    find_package(benchmark REQUIRED)
    add_library(bench_main OBJECT ${root}/main.cpp)
    target_link_libraries(bench_main PUBLIC benchmark::benchmark testing)
    file(GLOB folders CONFIGURE_DEPENDS LIST_DIRECTORIES true ${root}/*)
    foreach(folder ${folders})
        get_filename_component(name ${folder} NAME)
        house_sources_for_floor(${folder} sources)
        if(sources)
            add_executable(bench_${name} ${sources})
            house_link(bench_${name} ${name} bench_main)
        endif()
    endforeach()
endfunction()
