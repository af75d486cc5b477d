#include "CoachChoices.h"
#include "CoachLife.h"
#include "Commands.h"
#include "Figures.h"
#include "LifeChoices.h"
#include "SideBySide.h"
#include "VersusChoices.h"
#include "VersusGame.h"
#include "VersusOwner.h"
#include "coach/person/CoachUser.h"
#include "data/common/GameTime.h"
#include "data/constants/GameConst.h"

#include <algorithm>

namespace Kickvale::sim {

namespace {

// Measures the same choices for several clubs, and compares them over all clubs. `measure` gets the number of a club.
void CompareClubs(std::string_view whose, int clubs, const std::function<std::vector<Choice>(int)>& measure) {
    std::vector<Json> results = PlaySideBySide(clubs, [&](int club) {
        Json choices = Json::array();
        for (const Choice& choice : measure(club)) choices.push_back({choice.what, choice.without, choice.with});
        return choices;
    });
    std::vector<Choice> choices;
    for (size_t i = 0; i < results.front().size(); ++i) {
        std::vector<double> without, with;
        for (const Json& club : results) {
            without.push_back(club[i][1].get<double>());
            with.push_back(club[i][2].get<double>());
        }
        choices.push_back(Choice::Compare(results.front()[i][0].get<std::string>(), without, with));
    }
    Say("\n");
    PrintChoices(whose, choices);
}

// Every coach has worked for five to twenty years, so that the clubs are of all sizes. One whose career ends without a
// club is replaced by another.
std::vector<Choice> MeasureCoach(uint64_t seed, int club) {
    constexpr int FewestYears = 5, Kinds = 4;
    constexpr uint64_t ToNextCoach = 1'000'000; // the seeds in between belong to the coaches of the other clubs
    const auto habits = CoachCharacter::Habits();
    for (seed += static_cast<uint64_t>(club);; seed += ToNextCoach) {
        CoachLife life(seed, habits[static_cast<size_t>(club) % habits.size()]);
        int64_t end = GameTime::NowTime + (club / 4 % Kinds + 1) * FewestYears * int64_t{GameConst::YEAR};
        bool isOver = false;
        while (!isOver && (GameTime::NowTime < end || !CoachUser::Instance().GetClub())) isOver = !life.Next();
        if (!isOver) return CoachChoices(*CoachUser::Instance().GetClub()).Measure();
    }
}

// Every owner has played one to six seasons.
std::vector<Choice> MeasureOwner(uint64_t seed, int club) {
    constexpr int MostSeasons = 6;
    VersusGame game(seed + static_cast<uint64_t>(club));
    VersusOwner owner(VersusOwner::Characters[0]);
    for (int season = 0; season < club % MostSeasons; ++season) owner.PlaySeason(game);
    return VersusChoices(owner.PlaySeason(game)).Measure();
}

// What a keen owner loses in the long run when he never does one of these things. Each should be worth something, and
// none should decide alone.
void CompareCares(uint64_t seed, int clubs) {
    constexpr int Seasons = 12;
    constexpr std::pair<int, const char*> Cares[] = {
        {VersusOwner::Tactics, "A tactic for each opponent"},
        {VersusOwner::Formation, "The formation that suits the men"},
        {VersusOwner::Auctions, "Auctions"},
        {VersusOwner::Scouts, "Scouts"},
        {VersusOwner::Doctor, "The doctor"},
        {VersusOwner::Rest, "Rest for tired men"},
        {VersusOwner::Words, "Kind words"},
    };
    auto playAll = [&](int cares) {
        std::vector<double> grades;
        for (const Json& grade : PlaySideBySide(clubs, [&](int club) {
                 VersusGame game(seed + static_cast<uint64_t>(club));
                 VersusOwner::Character character = VersusOwner::Characters[0];
                 character.cares = cares;
                 VersusOwner owner(character);
                 double sum = 0;
                 for (int season = 0; season < Seasons; ++season) sum += owner.PlaySeason(game).LeagueGrade;
                 return Json(sum / Seasons);
             }))
            grades.push_back(grade.get<double>());
        return grades;
    };
    const std::vector<double> keen = playAll(VersusOwner::All);
    std::vector<Choice> choices;
    for (auto [care, what] : Cares) choices.push_back(Choice::Compare(what, playAll(VersusOwner::All - care), keen));
    PrintChoices("a keen owner", choices, fmt::format("grades of the league, on average over {} seasons", Seasons));
}

} // namespace

int CompareChoices(const Options& options) {
    int count = 8;
    const std::vector<std::string>& asked = options.arguments;
    if (asked.size() == 2 && (!ReadNumber(asked[1], count) || count < 2)) count = 0;
    std::string who = asked.empty() || asked.size() > 2 || count == 0 ? "" : asked[0];
    Answer::document["seed"] = options.seed;
    if (who == "footballer") CompareLifeChoices(options.seed, count);
    else if (who == "coach")
        CompareClubs("a coach's club", count, [&](int club) { return MeasureCoach(options.seed, club); });
    else if (who == "owner") {
        CompareClubs("an owner's club", count, [&](int club) { return MeasureOwner(options.seed, club); });
        Say("\n");
        CompareCares(options.seed, count);
    } else
        return Refuse("Whose choices, and in how many lives? For example: choices footballer, choices coach 16, or "
                      "choices owner 8");
    Say("\n");
    return 0;
}

} // namespace Kickvale::sim
