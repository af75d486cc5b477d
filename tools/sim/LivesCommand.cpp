#include "Aims.h"
#include "Commands.h"
#include "Life.h"
#include "LifeChoices.h"
#include "Reached.h"
#include "Sentences.h"
#include "Terminal.h"
#include "career/achievements/AchievementManager.h"
#include "data/constants/AchievementConst.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "player/honours/UserHonorManager.h"
#include "player/inbox/UserMessageManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserModel.h"
#include "player/person/UserStatisticsManager.h"

#include <set>

namespace Kickvale::sim {

namespace {

User& Me() { return User::Instance(); }

// The results of several careers of one character, added up.
struct Sum {
    double lives = 0, ability = 0, games = 0, goals = 0, honours = 0, money = 0;
    std::array<int, Doctor::Count> treatments{};
    size_t events = 0, known = 0; // events that the footballer had met before
    std::pair<std::string, int> sentence;

    void Add(const Agent& agent) {
        const StatisticsSaveData& life = Me().StatisticsManager->PackData();
        ++lives;
        ability += Me().AbilityManager->GetTotalAbilityLevel();
        games += life.TotalPlayingCount;
        goals += life.TotalGoal;
        for (const HonorConfig& honor : Me().HonorManager->GetAllHonor())
            honours += Me().HonorManager->GetGainCount(honor);
        money += Me().GetMoney();
        for (size_t way = 0; way < treatments.size(); ++way) treatments[way] += agent.GetDoctor().GetTreatments()[way];
        const std::vector<int>& asked = agent.GetEvents();
        events += asked.size();
        known += asked.size() - std::set(asked.begin(), asked.end()).size();
    }
};

void Live(uint64_t seed, const Character& character, Sum& sum) {
    Life life(seed, character, 0, 0);
    Sentences sentences;
    while (life.Next()) sentences.Read(*Me().MessageManager);
    sum.Add(life.GetAgent());
    if (sentences.GetMost().second > sum.sentence.second) sum.sentence = sentences.GetMost();
}

// Plays a good career, for footballers who begin as an heir.
PlayerRebornData FindFather(const Aim& aim, uint64_t seed) {
    Life life(seed, *Character::Careful, aim.position, aim.country);
    while (life.Next()) continue;
    Reached(AchievementModel::Player).Count();
    return Me().PackHeir();
}

// Plays until the footballer has reached the aim, or has to retire.
void LiveFor(const Aim& aim, Life life, Reached& reached) {
    const AchievementData& wanted = AchievementManager::Instance().AchievementDic.at(aim.achievement);
    while (!wanted.IsComplete() && life.Next()) continue;
    reached.Count();
}

// Plays several lives with the same aim.
Reached LiveFor(const Aim& aim, uint64_t seed, int lives) {
    std::optional<PlayerRebornData> father;
    if (aim.isHeir) father = FindFather(aim, seed);
    Reached reached(AchievementModel::Player);
    for (int life = 0; life < lives; ++life, ++seed)
        LiveFor(aim, father ? Life(seed, aim.character, *father) : Life(seed, aim.character, aim.position, aim.country),
                reached);
    return reached;
}

int TryAim(const Options& options, int lives, int achievement) {
    auto aims = Aim::OfFootballers();
    auto aim = std::ranges::find(aims, achievement, &Aim::achievement);
    if (aim == aims.end()) return Refuse("Nobody aims at that achievement. Its number stands in cfg_achievement.csv.");
    Reached::Achievement reached = LiveFor(*aim, options.seed, lives).Get(achievement);
    Say("{} of {} reached it, who were {}. The best came to {}.\n", reached.lives, lives, aim->character.name,
        reached.best);
    Answer::document["aim"] = {{"achievement", achievement}, {"reached", reached.lives}, {"best", reached.best}};
    return 0;
}

} // namespace

// Plays the same footballers in the same worlds, once careful and once careless.
int CompareLives(const Options& options) {
    int lives = 8, achievement = 0;
    const std::vector<std::string>& asked = options.arguments;
    if (asked.size() > 2 || (!asked.empty() && (!ReadNumber(asked[0], lives) || lives < 1)) ||
        (asked.size() == 2 && !ReadNumber(asked[1], achievement)))
        return Refuse("How many lives, and for which achievement? For example: lives 8, or lives 8 102012");
    if (achievement) return TryAim(options, lives, achievement);
    Grid ends("lives", {"Owner", ">Ability", ">Games", ">Goals", ">Honours", ">Bank"});
    Grid bodies("injuries", {"Owner", ">Rest", ">Favour", ">Clinic", ">Surgeon"});
    Grid texts("texts", {"Owner", ">Events", ">Known", ">Times", "Read most often"});
    Reached reached(AchievementModel::Player);
    for (const Character* character : {Character::Careful, Character::Careless}) {
        std::string name = character->careful ? "careful" : "careless";
        Sum sum;
        for (int life = 0; life < lives; ++life) {
            Live(options.seed + static_cast<uint64_t>(life), *character, sum);
            reached.Count();
        }
        auto each = [&](double all) { return Cell(all / sum.lives, fmt::format("{:.0f}", all / sum.lives)); };
        ends.Add({name, each(sum.ability), each(sum.games), each(sum.goals), each(sum.honours),
                  Cell(sum.money / sum.lives, Money(sum.money / sum.lives))});
        std::vector<Cell> cells = {name};
        for (int times : sum.treatments) cells.push_back(times);
        bodies.Add(std::move(cells));
        texts.Add({name, each(static_cast<double>(sum.events)), each(static_cast<double>(sum.known)),
                   sum.sentence.second, sum.sentence.first});
    }
    Answer::document["seed"] = options.seed;
    for (const Grid* grid : {&ends, &bodies, &texts}) {
        Say("\n");
        grid->Print();
    }
    Say("\n");
    PrintLifeChoices(options.seed, lives);
    Say("\n");
    AchievementTable table(std::move(reached));
    for (const Aim& aim : Aim::OfFootballers())
        if (table.IsRare(aim.achievement))
            table.Add(aim.achievement, aim.character.name, LiveFor(aim, options.seed, lives));
    table.Print();
    return 0;
}

} // namespace Kickvale::sim
