/*
 * Reads a schedule that a game has sent and checks whether it can belong to a league with the
 * given clubs. Read unpacks it, Fit compares it with the fixture table loaded by the constructor,
 * and Results writes the goals of the played rounds as text.
 */
#include "backend/versus/Schedule.h"

#include "backend/Request.h"
#include "data/tables/LeagueConfig.h"
#include "engine/core/Application.h"
#include "framework/Blob.h"
#include "framework/Record.h"

#include <set>

namespace backend {

namespace {

constexpr int Rule = 2, MostGoals = 99;
constexpr const char* Table = "config/cfg_roundBattleRule";

} // namespace

Schedule Schedule::Read(const std::string& blob) {
    try {
        // Whatever fails while opening or unpacking is reported as bad input of the request.
        return Tavo::UnpackRecord<Schedule>(Tavo::Blob::Open(blob));
    } catch (const std::exception& fault) {
        throw BadInput(fmt::format("this is no schedule: {}", fault.what()));
    }
}

std::string Schedule::Results() const {
    std::string results;
    for (const Round& round : rounds) {
        // Relies on rounds sorted by id, which Fit checks. Two matches give "2:1 0:0 ", with a
        // space at the end.
        if (round.id > played) break;
        for (const auto& [id, match] : round.matches)
            results += fmt::format("{}:{} ", match.homeGoals, match.awayGoals);
    }
    return results;
}

Fixtures::Fixtures() {
    // Without the table _rounds stays empty, and Fit does not compare the pairings.
    if (!engine::Resources::Find(Table)) return;
    Kickvale::RoundBattleRuleConfigTable table;
    table.LoadData(Table);
    for (const Kickvale::RoundBattleRuleConfig& row : table.GetConfigList())
        if (row.roundBattleRule == Rule) _rounds.emplace_back(row.battles.begin(), row.battles.end());
}

bool Fixtures::Fit(const Schedule& schedule, const std::vector<int64_t>& clubs) const {
    // Everyone meets everyone twice: 20 clubs play 38 rounds.
    size_t count = 2 * (clubs.size() - 1);
    if (schedule.rounds.size() != count || (!_rounds.empty() && _rounds.size() != count)) return false;
    for (size_t i = 0; i < count; ++i) {
        const Schedule::Round& round = schedule.rounds[i];
        bool isPlayed = round.status == Schedule::Played;
        // Ids run from 1 without gaps. With 5 played, rounds 1 to 5 must have the status Played
        // and later ones must not.
        if (round.id != static_cast<int>(i) + 1 || isPlayed != (round.id <= schedule.played)) return false;
        std::set<int64_t> playing;
        for (size_t place = 0; const auto& [id, match] : round.matches) {
            auto isCount = [](int goals) { return goals >= 0 && goals <= MostGoals; };
            if (!isCount(match.homeGoals) || !isCount(match.awayGoals)) return false;
            playing.insert({match.home, match.away});
            if (_rounds.empty()) continue;
            if (place >= _rounds[i].size()) return false;
            auto [home, away] = _rounds[i][place++];
            // The table numbers clubs from 1, in the order of `clubs`.
            if (match.home != clubs[size_t(home) - 1] || match.away != clubs[size_t(away) - 1]) return false;
        }
        // No club may be missing from a round, and no stranger may appear in it.
        if (playing != std::set(clubs.begin(), clubs.end())) return false;
    }
    return true;
}

} // namespace backend
