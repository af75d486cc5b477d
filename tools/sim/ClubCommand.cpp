/*
 * Looks up a club by number or by part of its name, and prints its head, its best eleven on a
 * pitch and its whole squad. `ShowClub` fetches the men once and hands them on by value, so
 * `BestEleven` can strike men off its own list while `PrintSquad` still gets all of them. The head
 * also puts the club's id, name and prestige into `Answer::document`.
 */
#include "Commands.h"
#include "Terminal.h"
#include "data/common/Names.h"
#include "data/common/StringUtil.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "data/tables/PlayerConfig.h"

#include <algorithm>
#include <cctype>
#include <map>

namespace Kickvale::sim {

namespace {

using Squad = std::vector<const PlayerConfig*>;

int ScoreOf(const PlayerConfig& man, int position) {
    return PlayerConfig::GetAbilityScoreByPosition(position, man.abilities);
}

// Without a space `rfind` gives npos, and npos + 1 wraps to 0, so a single name is returned whole.
std::string Surname(const PlayerConfig& man) { return man.name().substr(man.name().rfind(' ') + 1); }

// The footballers of a team by line, from attack to defence, and from left to right.
using Pitch = std::map<int, std::map<int, const PlayerConfig*>>;

// Gives each slot the best footballer who is left; those who always play there come first.
Pitch BestEleven(const CoachFormationConfig& formation, Squad squad) {
    constexpr int band = 100; // positions this close to each other are on one line
    Pitch pitch;
    for (int id : formation.GetPositionList()) {
        const auto* slot = FindConfig<CoachFormationPositionConfigTable>(id);
        auto suits = [&](const PlayerConfig* man) {
            return std::pair(man->position == slot->PlayerPositionId, ScoreOf(*man, slot->PlayerPositionId));
        };
        // Pairs compare the man's own position first and the score second: a man at his own
        // position with 60 beats one from elsewhere with 85. Slots are served in the order of the
        // list, and whoever is taken is gone for the later ones.
        auto best = std::max_element(squad.begin(), squad.end(), [&](auto* a, auto* b) { return suits(a) < suits(b); });
        // With fewer men than slots, the remaining slots stay empty.
        if (best == squad.end()) break;
        // The minus makes the map run from high Y to low: Y 250 goes to line -2, and Y 130 to line
        // -1, which is printed below it.
        pitch[-slot->Y / band][slot->X] = *best;
        squad.erase(best);
    }
    return pitch;
}

void PrintPitch(const Pitch& pitch) {
    constexpr int touchline = 340;
    const int width = std::min(76, Columns() - 4);
    auto print = [&](const auto& men, Ink ink, auto textOf) {
        std::string line;
        for (const auto& [x, man] : men) {
            std::string text = textOf(*man);
            // Maps x from -340..340 to 0..width and centres the text there: with width 76, x 0
            // gives column 38, and a text 6 columns wide starts at 35.
            int left = (x + touchline) * width / (2 * touchline) - Width(text) / 2;
            // At least one space is added, so men who stand close together are pushed to the right
            // instead of running into each other.
            line += std::string(static_cast<size_t>(std::max(1, left - Width(line))), ' ') + text;
        }
        Say("  {}\n", Paint(ink, Fit(line, width)));
    };
    for (const auto& [y, men] : pitch) {
        print(men, Ink::Shirt, [](const PlayerConfig& man) { return std::to_string(man.Num); });
        print(men, Ink::Pitch, [&](const PlayerConfig& man) {
            // Width 76 allows 13 columns for a name, width 60 only 60 / 5 - 1 = 11, so that five
            // names fit side by side.
            return Fit(Surname(man), std::min({13, width / 5 - 1, Width(Surname(man))}));
        });
    }
}

void PrintSquad(const ClubConfig& club, Squad squad) {
    std::stable_sort(squad.begin(), squad.end(), [](auto* a, auto* b) {
        // Both values are negated to sort downwards: the highest position number first, and within
        // it the highest score.
        return std::pair(-a->position, -ScoreOf(*a, a->position)) < std::pair(-b->position, -ScoreOf(*b, b->position));
    });
    Grid grid("squad", {">No", "Name", "Position", ">Age", ">Score", "", ">Attack", ">Defence", ">Price"});
    for (const PlayerConfig* man : squad) {
        int attack = 0, defence = 0, score = ScoreOf(*man, man->position);
        for (const AbilityMin& ability : man->GetAbilitys()) {
            attack += ability.GetAtk();
            defence += ability.GetDef();
        }
        const PositionConfig* position = FindConfig<PositionConfigTable>(man->position);
        grid.Add({man->Num, man->name() + (man->id == club.captain ? " ©" : ""), position ? position->name() : "",
                  man->InitAge, score, Bar(score / 100.0), attack, defence,
                  Cell(man->Price, BigMoneyLogic::Show(man->Price))});
    }
    grid.Print();
}

void PrintHead(const ClubConfig& club) {
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(club.league);
    const CoachConfig* coach = FindConfig<CoachConfigTable>(club.coach);
    const CoachTacticsConfig* tactics = FindConfig<CoachTacticsConfigTable>(club.TacticsId);
    std::string formations;
    for (int id : club.Formations)
        if (const auto* formation = FindConfig<FormationConfigTable>(id))
            formations += (formations.empty() ? "" : ", ") + formation->name();
    Say("\n  {}  {}\n", Paint(Ink::Title, club.name()), Paint(Ink::Quiet, std::to_string(club.id)));
    Say("  {}, {}   prestige {:.2f} {}\n", league ? league->Name() : "", NationalLogic::GetName(club.country),
        club.prestige, Bar(club.prestige / 1.5).text);
    Say("  Coach {}   plays {}   {}\n\n", coach ? coach->Name() : "unknown", formations,
        tactics ? tactics->name() : "");
    Answer::document["club"] = {{"id", club.id}, {"name", club.name()}, {"prestige", club.prestige}};
}

} // namespace

bool IsNamed(std::string_view name, std::string_view text) {
    constexpr char any = '?'; // a letter with an accent
    auto plain = [](std::string_view letters) {
        std::string bytes;
        // Of a UTF-8 letter with several bytes only the lead byte counts, and it becomes `?`,
        // which matches any letter. So "Müller" turns into "m?ller" and is found by "muller".
        for (char letter : letters)
            if ((letter & 0xc0) != 0x80) bytes += static_cast<char>(letter & 0x80 ? any : std::tolower(letter));
        return bytes;
    };
    auto same = [](char a, char b) { return a == b || a == any || b == any; };
    std::string all = plain(name), part = plain(text);
    // Empty text would be found in every name, so it is ruled out first.
    return !part.empty() && !std::ranges::search(all, part, same).empty();
}

const ClubConfig* FindClub(std::string_view text) {
    // Text that reads as a number is taken as an id only; it is not tried as part of a name.
    if (int id = 0; ReadNumber(text, id)) return FindConfig<ClubConfigTable>(id);
    const ClubConfig* found = nullptr; // the shortest name, so that a whole one finds its own club
    for (const ClubConfig& club : ConfigList<ClubConfigTable>())
        if (IsNamed(club.name(), text) && (!found || club.name().size() < found->name().size())) found = &club;
    return found;
}

int ShowClub(const Options& options) {
    const ClubConfig* club = FindClub(options.Name());
    if (!club) return Refuse("Which club? The command `tables` names some with their numbers, for example 105310.");
    PrintHead(*club);
    Squad squad = ConfigManger::Instance().GetTable<PlayerConfigTable>()->Where(&PlayerConfig::club, club->id);
    const auto* slots = FindConfig<CoachFormationConfigTable>(club->GetCoachFormation());
    // A club whose formation is not in the table gets no pitch, but its squad is still printed.
    if (slots) PrintPitch(BestEleven(*slots, squad));
    Say("\n");
    PrintSquad(*club, squad);
    Say("\n");
    return 0;
}

} // namespace Kickvale::sim
