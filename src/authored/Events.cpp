/*
 * Tests whether the events of footballers and coaches can be played and their messages shown. Ages
 * and libraries are tried one by one against the event tables, then each event is asked for its
 * answers and each answer for its message, id and amounts. The same templates serve both careers,
 * because their rows can be read as GameEventUserConfig and GameEventChoose; the list of marks and
 * the last library tell them apart. One table of limits holds for both and is searched by effect
 * type, which makes its order part of the rules.
 */
#include "data/constants/GameConst.h"
#include "data/constants/MessageType.h"
#include "authored/Rules.h"

#include <set>

namespace Kickvale {

namespace {

// At any age there must be an event in each of these libraries. Events of library 0 fit all of them except the time
// without a club.
template <class Table>
void CheckOccasions(Faults& faults, int youngest, int oldest, std::initializer_list<int> libraries) {
    constexpr int withoutClub = 3;
    for (int age = youngest; age <= oldest; ++age)
        for (int library : libraries) {
            // Both ages are included: an event from 18 to 20 serves three ages. One fitting event
            // is enough for a pair of age and library.
            auto fits = [=](const GameEventUserConfig& event) {
                return event.MINAge <= age && age <= event.MAXAge &&
                       (event.Library == library || (event.Library == 0 && library != withoutClub));
            };
            Expect<Table>(faults, ConfigManger::Instance().GetTable<Table>()->First(fits),
                          fmt::format("nothing can happen at the age of {} in library {}", age, library));
        }
}

// The names between braces.
std::set<std::string> MarksIn(const std::string& text) {
    // A set, so a name that comes twice in a text counts once.
    std::set<std::string> marks;
    // In "{name} left", the brace is at 0 and its end at 5, which gives 5 - 0 - 1 = 4 letters.
    // Without a closing brace the length becomes huge and substr cuts it down to the rest of the
    // text.
    for (size_t begin = text.find('{'); begin != text.npos; begin = text.find('{', begin + 1))
        marks.insert(text.substr(begin + 1, text.find('}', begin) - begin - 1));
    return marks;
}

// A placeholder that nothing fills would be shown to the player.
template <class Table>
void CheckMarks(Faults& faults, TextKey Table::Row::*text, const std::set<std::string_view>& known) {
    for (const auto& row : ConfigList<Table>())
        for (const std::string& mark : MarksIn((row.*text)()))
            Expect<Table>(faults, known.contains(mark), row, text, fmt::format("there is no {{{}}}", mark));
}

// A placeholder for a number or a name in the message after an answer, and the effects that fill it.
struct Mark {
    std::string_view name;
    // The column that is searched, reward or cost. An effect in the other column does not fill the
    // mark.
    PairList GameEventChoose::*filledBy;
    // One effect of any of these types is enough.
    std::vector<int> types;

    bool IsFilled(const GameEventChoose& choice) const {
        return std::ranges::any_of(
            choice.*filledBy, [&](const auto& thing) { return std::ranges::find(types, thing.first) != types.end(); });
    }
};

using Type = ThingType;
const std::vector<Mark> footballersMarks = {
    {"energy", &GameEventChoose::reward, {Type::HP_ABSOLUTE, Type::HP_RATIO}},
    {"add_money", &GameEventChoose::reward, {Type::MONEY_ABSOLUTE, Type::SALARY_RATIO}},
    {"cost_money", &GameEventChoose::cost, {Type::MONEY_ABSOLUTE, Type::SALARY_RATIO}},
    {"ability", &GameEventChoose::reward, {Type::RAND_ABILITY_EXP}},
};
// There is no mark for money here, so {add_money} in an answer for coaches is reported as unknown.
const std::vector<Mark> coachsMarks = {
    {"energy", &GameEventChoose::reward, {Type::COACH_HP_ABSOLUTE, Type::COACH_HP_RATIO}},
    {"ability",
     &GameEventChoose::reward,
     {Type::COACH_RAND_ABILITY_EXP_ABSOLUTE, Type::COACH_RAND_ABILITY_EXP_SCORE_100X}},
};

// Only one kind of mark is filled in a message.
std::string FindFault(const GameEventChoose& choice, const std::vector<Mark>& marks) {
    // The result is the fault, or an empty text if there is none. The same mark twice passes, as
    // the set holds it once; {energy} beside {ability} does not.
    std::set<std::string> found = MarksIn(choice.message());
    if (found.size() > 1) return "only one kind of {placeholder} is filled in";
    if (found.empty()) return {};
    auto mark = std::ranges::find(marks, *found.begin(), &Mark::name);
    if (mark == marks.end()) return fmt::format("there is no {{{}}}", *found.begin());
    return mark->IsFilled(choice) ? "" : fmt::format("nothing fills {{{}}}", mark->name);
}

// Whether a person without money and stamina can give this answer, too.
bool IsFree(const GameEventChoose& choice) {
    // The types that take stamina as a ratio are not among these, so an answer that costs nothing
    // but HP_RATIO counts as free. So does one with an empty cost list.
    constexpr int scarce[] = {Type::MONEY_ABSOLUTE,       Type::SALARY_RATIO,        Type::HP_ABSOLUTE,
                              Type::COACH_MONEY_ABSOLUTE, Type::COACH_SALARY_RATION, Type::COACH_HP_ABSOLUTE,
                              Type::COACH_CLUB_BUDGET};
    return std::ranges::none_of(
        choice.cost, [&](const auto& thing) { return std::ranges::find(scarce, thing.first) != std::end(scarce); });
}

// The largest numbers that answers have, so that a zero too many is found. An event that needs more may raise them.
struct Limit {
    // Types are compared as numbers, so a row also covers those between its own type and the one
    // before it.
    int lastType; // the row is for all effects after those of the row before it
    // With 0, the effect may stand in that column only with the number 0.
    int cost, reward;
};
// The rows must go up by lastType, because CheckLimit searches them with lower_bound. An effect
// numbered beyond the last row needs a new row, or the search finds none.
constexpr Limit limits[] = {
    {Type::MONEY_ABSOLUTE, 15'000'000, 12'000}, // rich men pay millions
    {Type::SALARY_RATIO, 35, 12},
    {Type::HP_RATIO, 20, 45},
    {Type::RAND_ABILITY_EXP, 0, 500'000},
    {Type::FANS, 1'000, 40'000},
    {Type::CLUB_GOOD_FEELING, 10, 10},
    {Type::ABILITY_EXP_END, 0, 500'000},
    {Type::COACH_MONEY_ABSOLUTE, 8'000, 12'000},
    {Type::COACH_SALARY_RATION, 4, 3},
    {Type::COACH_HP_RATIO, 22, 36},
    {Type::COACH_CLUB_PLAYER_HP_RATIO, 10, 20},
    {Type::COACH_CLUB_PLAYER_STATE, 1, 1},
    {Type::COACH_CLUB_BUDGET, 2'500'000, 2'500'000},
    {Type::COACH_CLUB_GOOD_FEELING, 10, 10},
    {Type::COACH_ABILITY_EXP_SCORE_100X_END, 0, 850},
};

template <class Choices>
void CheckLimit(Faults& faults, const typename Choices::Row& choice, PairList GameEventChoose::*column,
                int Limit::*most) {
    for (auto [type, number] : choice.*column) {
        // The first row whose lastType is not below the type. A reward of 20,000 in MONEY_ABSOLUTE
        // is over its 12,000, while the same number as a cost is far below 15,000,000. The column
        // says whether it is given or taken, so negative numbers are refused.
        int largest = std::ranges::lower_bound(limits, type, {}, &Limit::lastType)->*most;
        Expect<Choices>(faults, number >= 0 && number <= largest, choice, column,
                        fmt::format("{} is not within 0 and {}, the limit for effect {}", number, largest, type));
    }
}

// For everything that is told of a footballer after a match, there must be a text for a match of his country, too.
void CheckMatchesForHisCountry(Faults& faults) {
    const auto& table = *ConfigManger::Instance().GetTable<BattleMessageConfigTable>();
    for (const BattleMessageConfig& row : ConfigList<BattleMessageConfigTable>())
        for (int result : {1, 0, -1}) {
            // 99 stands for any result, so such a row is tried with all three. A row for one
            // result is tried with that one, and the others pass without a lookup.
            bool isTold = row.TriggerType <= BattleMessageTriggerType::NOT_PLAY &&
                          (row.BattleResultType == 99 || row.BattleResultType == result);
            Expect<BattleMessageConfigTable>(
                faults, !isTold || table.GetRandConfig(row.TriggerType, result, row.MinCount, false), row,
                &BattleMessageConfig::Lang, "all texts for this occasion name a {club}");
        }
}

// Choices are read a second time on their own and not through their events, so that one whose
// event does not exist is tested as well.
template <class Events, class Choices>
void CheckAnswers(Faults& faults, const std::vector<Mark>& marks, int lastLibrary) {
    const Choices& choices = *ConfigManger::Instance().GetTable<Choices>();
    for (const GameEventUserConfig& event : ConfigList<Events>()) {
        Expect<Events>(faults, event.Library >= 0 && event.Library <= lastLibrary, event, &GameEventUserConfig::Library,
                       fmt::format("there is no library {}", event.Library));
        auto answers = choices.GetChooseList(event.id);
        // any_of is false for an empty list, so an event without answers fails here too; the
        // message tells the two cases apart.
        Expect<Events>(faults, std::ranges::any_of(answers, [](const auto* answer) { return IsFree(*answer); }), event,
                       &GameEventUserConfig::id,
                       answers.empty() ? "nobody can answer it"
                                       : "every answer costs money or stamina: he may have none");
    }
    for (const auto& choice : ConfigList<Choices>()) {
        std::string fault = FindFault(choice, marks);
        Expect<Choices>(faults, fault.empty(), choice, &GameEventChoose::message, fault);
        // Event 1203 can have the answers 12030 to 12039, ten at most.
        Expect<Choices>(faults, choice.id / 10 == choice.gameEventId, choice, &GameEventChoose::id,
                        fmt::format("an answer to event {} has its id and one more digit", choice.gameEventId));
        CheckLimit<Choices>(faults, choice, &GameEventChoose::cost, &Limit::cost);
        CheckLimit<Choices>(faults, choice, &GameEventChoose::reward, &Limit::reward);
    }
}

} // namespace

void CheckEvents(Faults& faults) {
    CheckOccasions<GameEventUserConfigTable>(faults, GameConst::USER_BEGIN_AGE, 35, {1, 2});
    CheckOccasions<CoachGameEventUserConfigTable>(faults, CoachConst::USER_BEGIN_AGE, 76, {1, 2, 3});
    // The sets name what may stand between braces in each table. A text with a new placeholder
    // needs its name here first.
    CheckMarks<BattleMessageConfigTable>(faults, &BattleMessageConfig::Lang,
                                         {"name", "names", "club", "coach", "goal_type", "score", "N", "date"});
    CheckMarks<ContractMessageConfigTable>(faults, &ContractMessageConfig::Lang, {"name", "club", "coach"});
    CheckMarks<ChampionsLeagueMessageConfigTable>(faults, &ChampionsLeagueMessageConfig::Lang, {"name", "club"});
    CheckMarks<WorldMessageConfigTable>(faults, &WorldMessageConfig::Content, {"username"});
    CheckMatchesForHisCountry(faults);
    // Libraries up to 4 are allowed for footballers, but only 1 and 2 must have an event at every
    // age.
    CheckAnswers<GameEventUserConfigTable, GameEventUserChooseConfigTable>(faults, footballersMarks, 4);
    CheckAnswers<CoachGameEventUserConfigTable, CoachGameEventUserChooseConfigTable>(faults, coachsMarks, 3);
}

} // namespace Kickvale
