#include "data/tables/GameTables.h"

#include "data/tables/AllTables.h"
#include "data/tables/ConfigManger.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"

namespace Kickvale {

namespace {

// Up to this data version tables have plain names.
constexpr int LastPlainVersion = 202304;

template <class Entry>
void LoadEntry(const Entry& entry, int ver) {
    using Table = typename Entry::Table;
    bool versioned = entry.naming == TableNaming::Versioned;
    std::string name = versioned ? GameTables::VersionedName(entry.name, ver) : std::string(entry.name);
    auto& tables = ConfigManger::Instance();
    if (entry.form == TableForm::Text) tables.LoadTable<Table>(name);
    else tables.LoadTableFromBinary<Table>(name);
}

void RemoveSpecific() {
    ConfigManger::Instance().RemoveTable<VersusPlayerConfigTable>();
    ForEachTable([]<class Entry>(const Entry&) {
        if (Entry::set == TableSet::Career) ConfigManger::Instance().RemoveTable<typename Entry::Table>();
    });
}

// As many as fit into a frame.
engine::Routine<> InFrames(std::vector<std::function<void()>> steps) {
    constexpr double Share = 0.008; // of a second: the rest is for the picture
    double begin = engine::Clock::RealTime();
    for (const auto& step : steps) {
        step();
        if (engine::Clock::RealTime() - begin < Share) continue;
        co_await engine::NextFrame{};
        begin = engine::Clock::RealTime();
    }
}

} // namespace

const std::vector<std::string> GameTables::VersusPlayers = {"cfg_player_202603", "cfg_player_202510",
                                                            "cfg_player_202502", "cfg_player_202409"};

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
    ForEachTable([&]<class Entry>(const Entry& entry) {
        if (Entry::set == TableSet::Common) steps.push_back([=] { LoadEntry(entry, 0); });
    });
    return steps;
}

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
    ForEachTable([&]<class Entry>(const Entry& entry) {
        if (Entry::set == (career ? TableSet::Career : TableSet::Versus))
            steps.push_back([=] { LoadEntry(entry, ver); });
    });
    return steps;
}

engine::Routine<> GameTables::LoadCommon() { return InFrames(CommonSteps()); }

engine::Routine<> GameTables::LoadSpecific(int playModeType, int ver) {
    co_await InFrames(SpecificSteps(playModeType, ver));
}

bool GameTables::IsCareerLoaded() {
    bool complete = true;
    ForEachTable([&]<class Entry>(const Entry&) {
        if (Entry::set == TableSet::Career && ConfigList<typename Entry::Table>().empty()) complete = false;
    });
    return complete;
}

void GameTables::ReloadClubTable() {
    ConfigManger::Instance().RemoveTable<ClubConfigTable>();
    ConfigManger::Instance().LoadTableFromBinary<ClubConfigTable>("cfg_club");
}

void GameTables::LoadAll(int playModeType, int ver) {
    LoadStart();
    for (const auto& step : CommonSteps()) step();
    for (const auto& step : SpecificSteps(playModeType, ver)) step();
}

} // namespace Kickvale
