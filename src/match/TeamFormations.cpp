/*
 * Works out which formations each team can fill and writes them as a table. Both public methods
 * take the same path: the men are gathered by team and position, each formation is rated with its
 * strongest line-up, and each team becomes one line of text. All men must be added before the
 * first line is built, because building it takes the team's squad away.
 */
#include "match/TeamFormations.h"

#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "data/tables/WorldCupConfig.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "match/FormationHelper.h"

#include <algorithm>
#include <map>
#include <numeric>

#include <fmt/ranges.h>

namespace Kickvale {

namespace {

// What each man adds to a line-up, by his position; the strongest first.
using Squad = std::map<int, std::vector<int>>;

class Squads {
public:
    void Add(int team, int position, const std::vector<AbilityMin>& abilities) {
        int strength = 0;
        for (const AbilityMin& ability : abilities) strength += ability.GetAtk() + ability.GetDef();
        _squads[team][position].push_back(strength);
    }
    // Moves the squad out, so a second call for the same team gets an empty one, as does a team
    // without men. The sorting matters: StrengthOf takes men from the front and relies on the
    // strongest standing there.
    Squad Take(int team) {
        Squad squad = std::move(_squads[team]);
        for (auto& [position, men] : squad) std::ranges::sort(men, std::greater());
        return squad;
    }

private:
    std::map<int, Squad> _squads;
};

// Returns the strength of the best line-up; nothing when the squad cannot fill the formation. Where a position lacks
// men, unused men of its replacement positions fill it.
std::optional<int> StrengthOf(Squad& squad, const FormationConfig& formation) {
    std::map<int, size_t> used;
    PairList missing;
    int strength = 0;
    for (auto [position, count] : formation.GetFormation()) {
        const std::vector<int>& men = squad[position];
        if (men.size() < size_t(count)) {
            // Short positions wait for a second pass, so that they can borrow only men whom the
            // fully manned positions leave over.
            missing.emplace_back(position, count);
            continue;
        }
        // Men of 90, 80 and 70 with a count of 2 add 170; the man of 70 remains free for another
        // position.
        strength = std::accumulate(men.begin(), men.begin() + count, strength);
        used[position] = size_t(count);
    }
    for (auto [position, lacking] : missing) {
        // `used` moves on with each borrowed man, so nobody counts twice in a line-up, and the
        // next one taken is the strongest left at that position.
        for (int other : FormationHelper::GetReplacePosition(position))
            for (const auto& men = squad[other]; lacking > 0 && used[other] < men.size(); --lacking)
                strength += men[used[other]++];
        if (lacking > 0) return {};
    }
    return strength;
}

struct Candidate {
    int strength, formation;
};

// Each formation is rated with the full squad, as StrengthOf starts its count of used men anew.
// Formations of equal strength keep the order of the table.
std::vector<Candidate> CandidatesOf(Squad squad) {
    std::vector<Candidate> candidates;
    for (const FormationConfig& formation : ConfigList<FormationConfigTable>()) {
        // Ids from the backup formation upwards do not compete; Line falls back on the backup
        // itself when nothing else can be filled.
        if (formation.id >= FormationHelper::BACKUP_FORMATION_ID) continue;
        if (auto strength = StrengthOf(squad, formation)) candidates.push_back({*strength, formation.id});
    }
    std::ranges::stable_sort(candidates, std::greater(), &Candidate::strength);
    return candidates;
}

// Formations 4 and 2 with strengths 900 and 870 give team 12 the line `12,4|2,900,Name`: at most
// five formations, and the strength of the best.
std::string Line(int id, std::string name, Squad squad) {
    constexpr size_t Most = 5;
    std::vector<Candidate> candidates = CandidatesOf(std::move(squad));
    if (candidates.empty()) {
        engine::LogError("no suitable formation {} {}", id, name);
        // Keeps the list from being empty, which candidates.front() below depends on. Such a team
        // shows strength 0.
        candidates = {{0, FormationHelper::BACKUP_FORMATION_ID}};
    }
    std::vector<int> formations;
    for (size_t i = 0; i < std::min(Most, candidates.size()); ++i) formations.push_back(candidates[i].formation);
    // A comma inside the name would otherwise be read as the start of another column.
    if (name.find(',') != name.npos) name = '"' + name + '"';
    return fmt::format("{},{},{},{}\n", id, fmt::join(formations, "|"), candidates.front().strength, name);
}

// The order of the columns must match the format in Line.
constexpr std::string_view Head = "id,formations,strength,name\n";

void Write(const std::filesystem::path& file, const std::string& text) {
    // Logged first, so the text is still in the log when writing the file throws.
    engine::Log("{}", text);
    engine::WriteFile(file, text);
}

void ReportFree(int id, const std::string& name_cn) { engine::Log("free player {} - {}", id, name_cn); }

} // namespace

void TeamFormations::CalcClubTeamFormations(const std::filesystem::path& folder) {
    Squads squads;
    for (const PlayerConfig& man : ConfigList<PlayerConfigTable>()) {
        // Rows with another table index are passed over entirely, not even reported as free.
        if (man.tableIndex != 0) continue;
        if (man.club == 0) ReportFree(man.id, man.name_cn);
        else squads.Add(man.club, man.position, man.GetAbilitys());
    }
    std::string text(Head);
    for (const ClubConfig& club : ConfigList<ClubConfigTable>())
        text += Line(club.id, club.name(), squads.Take(club.id));
    Write(folder / "cfg_club_formation.csv", text);
}

// Unlike the clubs' version this one filters no rows by table index, and takes the abilities from
// GetAbilitiesByPos. Men without a nation are only logged.
void TeamFormations::CalcNationalTeamFormations(const std::filesystem::path& folder) {
    Squads squads;
    for (const WorldCupPlayerConfig& man : ConfigList<WorldCupPlayerConfigTable>()) {
        if (man.national == 0) ReportFree(man.id, man.name_cn);
        else squads.Add(man.national, man.position, man.GetAbilitiesByPos());
    }
    std::string text(Head);
    for (const WorldCupNationalTeamConfig& team : ConfigList<WorldCupNationalTeamConfigTable>())
        text += Line(team.id, team.Name(), squads.Take(team.id));
    Write(folder / "cfg_national_formation.csv", text);
}

} // namespace Kickvale
