/*
 * Runs the benchmarks that the command line selects and returns 1 for arguments it does not know.
 */
#include "tests/Desktop.h"

#include <benchmark/benchmark.h>

int main(int argc, char** argv) {
    LeaveDesktop(std::filesystem::temp_directory_path());
    benchmark::Initialize(&argc, argv);
    if (benchmark::ReportUnrecognizedArguments(argc, argv)) return 1;
    benchmark::RunSpecifiedBenchmarks();
    benchmark::Shutdown();
}
