/*
 * Runs the loading of tables as lists of steps, either spread over frames or in one go.
 * AllTables() says which set a table belongs to and how it is named and stored; AddSteps turns the
 * matching entries into steps, and LoadEntry hands them to ConfigManger. A change of mode first
 * sets Csv_Version and removes tables of the previous mode, then loads the new ones. TablesLoaded
 * is dispatched after the last step of a spread load.
 */
#include "data/tables/GameTables.h"

#include "data/constants/EventConfig.h"
#include "data/tables/AllTables.h"
#include "data/tables/ConfigManger.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "framework/EventManager.h"
#include "framework/Globalizer.h"

namespace Kickvale {

namespace {

// Up to this data version tables have plain names.
constexpr int LastPlainVersion = 202304;

void LoadEntry(const TableEntry& entry, int ver) {
    bool versioned = entry.naming == TableNaming::Versioned;
    ConfigManger::Instance().Load(
        entry.table, versioned ? GameTables::VersionedName(entry.name, ver) : std::string(entry.name),
        entry.form == TableForm::Text ? &IConfigTable::LoadData : &IConfigTable::LoadBinaryData);
}

// A step keeps a reference to its entry, so the entries of AllTables() must outlive the steps.
void AddSteps(std::vector<std::function<void()>>& steps, TableSet set, int ver) {
    for (const TableEntry& entry : AllTables())
        if (entry.set == set) steps.push_back([&entry, ver] { LoadEntry(entry, ver); });
}

void RemoveSpecific() {
    ConfigManger::Instance().RemoveTable<VersusPlayerConfigTable>();
    for (const TableEntry& entry : AllTables())
        if (entry.set == TableSet::Career) ConfigManger::Instance().RemoveTable(entry.table.place);
}

// Runs as many steps in each frame as fit into it.
engine::Routine<> InFrames(std::vector<std::function<void()>> steps) {
    constexpr double Share = 0.008; // of a second: the rest is for the picture
    double begin = engine::Clock::RealTime();
    // A step is not interrupted, so a frame gets at least one: steps of 3 ms give way after the
    // third, at 9 ms. The parameter is taken by value so that the steps live on across the waits.
    for (const auto& step : steps) {
        step();
        if (engine::Clock::RealTime() - begin < Share) continue;
        co_await engine::NextFrame{};
        // Restarted after the wait, so that the time spent on the picture is not counted.
        begin = engine::Clock::RealTime();
    }
}

} // namespace

// A footballer's tableIndex is a position in this list, 0 for cfg_player_202603 and 3 for
// cfg_player_202409, so a new order changes that number as well as which duplicate wins.
const std::vector<std::string> GameTables::VersusPlayers = {"cfg_player_202603", "cfg_player_202510",
                                                            "cfg_player_202502", "cfg_player_202409"};

// For "cfg_player", 202304 gives the plain name and 202305 gives "cfg_player_202305".
std::string GameTables::VersionedName(std::string_view name, int ver) {
    return ver > LastPlainVersion ? fmt::format("{}_{}", name, ver) : std::string(name);
}

void GameTables::LoadStart() {
    ConfigManger::Instance().LoadTable<LoadingBGConfigTable>("cfg_loading_bg");
    ConfigManger::Instance().LoadTable<LangConfigTable>("cfg_lang");
    ConfigManger::Instance().LoadIllegalCharacter();
}

GameTables::Steps GameTables::CommonSteps() {
    Steps steps;
    AddSteps(steps, TableSet::Common, 0);
    return steps;
}

// The removal happens in this call, before a step has run, so the steps must follow or the mode is
// left without its tables.
GameTables::Steps GameTables::SpecificSteps(int playModeType, int ver) {
    Csv_Version = ver > LastPlainVersion ? ver : 0;
    engine::Log("Data version {}, postfix \"{}\"", Csv_Version, VersionedName("", ver));
    RemoveSpecific();

    Steps steps;
    bool career = playModeType == PlayModelType::Player || playModeType == PlayModelType::Coach;
    if (!career)
        steps.push_back([] {
            engine::Log("LoadConfigTablesFromBinary load binary table {}", VersusPlayers.size());
            ConfigManger::Instance().LoadMultiConfigTablesFromBinary<PlayerConfigTable>(VersusPlayers);
        });
    AddSteps(steps, career ? TableSet::Career : TableSet::Versus, ver);
    return steps;
}

engine::Routine<> GameTables::LoadCommon() {
    co_await InFrames(CommonSteps());
    Tavo::EventManager::Dispatch(EventConfig::TablesLoaded);
}

engine::Routine<> GameTables::LoadSpecific(int playModeType, int ver) {
    co_await InFrames(SpecificSteps(playModeType, ver));
    Tavo::EventManager::Dispatch(EventConfig::TablesLoaded);
}

std::string GameTables::FindDamaged(TableSet set) {
    for (const TableEntry& entry : AllTables()) {
        bool hasFootballers = entry.table.place == ConfigManger::PlaceOf<PlayerConfigTable>();
        bool isNeeded = entry.set == set || (set == TableSet::Versus && hasFootballers); // careers have them as well
        const IConfigTable* table = ConfigManger::Instance().GetTable(entry.table.place);
        if (isNeeded && (!table || !table->IsWhole())) return std::string(entry.name);
    }
    Tavo::Globalizer* texts = Tavo::Globalizer::Instance();
    // The texts are looked at last, and without a Globalizer they count as present.
    bool hasNoTexts = texts && texts->GetGlobalizationConfigTable().getRowCount() == 0;
    return hasNoTexts ? "cfg_globalization" + Tavo::Globalizer::GetCurLanguageSuffix() : "";
}

void GameTables::ReloadClubTable() {
    ConfigManger::Instance().RemoveTable<ClubConfigTable>();
    ConfigManger::Instance().LoadTableFromBinary<ClubConfigTable>("cfg_club");
}

// Runs without waiting for frames and dispatches no TablesLoaded.
void GameTables::LoadAll(int playModeType, int ver) {
    LoadStart();
    for (const auto& step : CommonSteps()) step();
    for (const auto& step : SpecificSteps(playModeType, ver)) step();
}

} // namespace Kickvale
