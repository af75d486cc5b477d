/*
 * Loads the hand-written tables from one folder on construction and then answers lookups by
 * scanning them from the start. The rows that Position and Formation return are references into
 * this object's vectors, so they last only as long as it lives and those vectors stay unchanged.
 */
#include "Game.h"

#include "Sheet.h"

namespace Kickvale::world {

namespace {

template <class Row>
const Row& ById(const std::vector<Row>& rows, int id) {
    // The first row with this id wins; a missing id throws, so callers get a valid row without
    // checking.
    auto found = std::ranges::find(rows, id, &Row::id);
    if (found == rows.end()) throw Tavo::TableError(fmt::format("no row {}", id));
    return *found;
}

} // namespace

Game::Game(const std::filesystem::path& tables)
    : abilities(ReadSheet<AbilityConfig>(tables / "cfg_ability.csv")),
      positions(ReadSheet<PositionConfig>(tables / "cfg_position.csv")),
      formations(ReadSheet<FormationConfig>(tables / "cfg_formation.csv")),
      tactics(ReadSheet<CoachTacticsConfig>(tables / "cfg_coachTactics.csv")),
      leagues(ReadSheet<LeagueConfig>(tables / "cfg_league.csv")),
      matchDays(ReadSheet<CoachRoundConfig>(tables / "cfg_coachRound.csv")),
      countries(ReadSheet<CountryConfig>(tables / "cfg_country.csv")),
      countryCodes(ReadSheet<CountryCodeConfig>(tables / "cfg_countryCode.csv")) {}

const PositionConfig& Game::Position(int id) const { return ById(positions, id); }

const FormationConfig& Game::Formation(int id) const { return ById(formations, id); }

std::vector<int> Game::Places(int formation) const {
    std::vector<int> places;
    // A position with a count of 2 is listed twice in a row, so each entry stands for one
    // footballer.
    for (auto [position, count] : Formation(formation).Formation)
        places.insert(places.end(), static_cast<size_t>(count), position);
    return places;
}

int Game::Country(const std::string& code) const {
    auto known = std::ranges::find(countryCodes, code, &CountryCodeConfig::TwoCode);
    if (known == countryCodes.end()) return 0;
    // A country that lists the code's id in Codes takes its place; otherwise the code keeps its
    // own id.
    for (const CountryConfig& country : countries)
        if (Holds(country.Codes, known->id)) return country.id;
    return known->id;
}

} // namespace Kickvale::world
