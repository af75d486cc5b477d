#include "backend/World.h"

#include "backend/Tables.h"
#include "engine/Application.h"
#include "engine/Log.h"

namespace backend {

namespace {

// Without the fixtures, the service would accept any.
std::vector<Kickvale::RoundBattleRuleConfig> LoadFixtures() {
    Kickvale::RoundBattleRuleConfigTable table;
    table.LoadData("config/cfg_roundBattleRule");
    if (table.GetConfigList().empty())
        throw std::runtime_error(fmt::format("The game's tables are missing. Copy the game's folder \"assets\" to {}",
                                             engine::Resources::Directory().string()));
    return table.GetConfigList();
}

// When an older copy of the database was put back, games still know clubs and leagues that it lacks. Skips one number
// for each second since the last start, so that no such number is given twice: fewer than one a second are used. A clock
// that is decades ahead must not use up the numbers that games can read, so a year's are skipped at most.
void SkipForgottenNumbers(Store& versus, int64_t now) {
    constexpr int64_t Year = 365 * 86'400;
    int64_t last = versus.Find<int64_t>("SELECT time FROM starts").value_or(now);
    versus.Run("UPDATE sqlite_sequence SET seq = seq + ? WHERE name IN ('clubs', 'leagues')",
               std::clamp<int64_t>(now - last, 0, Year));
    versus.Run("DELETE FROM starts");
    versus.Run("INSERT INTO starts VALUES (?)", now);
}

} // namespace

World::World(const std::filesystem::path& folder, bool trustsLogins, bool isTest)
    : settings(Settings::Read(folder)), folderLock(folder),
      store(folder / StoreFile, Tables, settings.largest_store, folderLock.IsAlone()),
      copies(folder / CopiesFile, LargeTables, settings.largest_store, folderLock.IsAlone()),
      versus(folder / VersusFile, VersusTables, settings.largest_store, folderLock.IsAlone()), shares(settings),
      beginnerRounds(DayTable::Every(settings.versus_beginner_minutes)),
      rounds(settings.versus_times.empty() ? DayTable::Every(settings.versus_minutes)
                                           : DayTable::At(settings.versus_times)),
      fixtures(LoadFixtures()), trustsLogins(trustsLogins), isTest(isTest) {
    // Without a word, a service that has lost its clubs would pass for a new one.
    if (!copies.WasEmpty() || !versus.WasEmpty())
        for (auto [database, name] : {std::pair(&store, StoreFile), {&copies, CopiesFile}, {&versus, VersusFile}})
            if (database->WasEmpty())
                engine::LogError("{} was missing or empty, and all that it held is lost. If you have a copy, stop the "
                                 "service and put it back before players begin anew",
                                 (folder / name).string());
    versus.InTransaction([this] { SkipForgottenNumbers(versus, clock.Now()); });
    folderLock.LetOthersBegin();
}

void World::Sync() {
    for (Store* store : {&this->store, &copies, &versus}) store->Sync();
}

} // namespace backend
