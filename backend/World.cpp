#include "backend/World.h"

#include "backend/Tables.h"

namespace backend {

World::World(const std::filesystem::path& folder, bool trustsLogins, bool isTest)
    : settings(Settings::Read(folder)), store(folder / StoreFile, Tables, settings.largest_store),
      copies(folder / "copies.db", LargeTables, settings.largest_store),
      versus(folder / "versus.db", VersusTables, settings.largest_store),
      beginnerRounds(DayTable::Every(settings.versus_beginner_minutes)),
      rounds(settings.versus_times.empty() ? DayTable::Every(settings.versus_minutes)
                                           : DayTable::At(settings.versus_times)),
      trustsLogins(trustsLogins), isTest(isTest) {}

} // namespace backend
