#include "Agent.h"
#include "Commands.h"
#include "Game.h"
#include "Sentences.h"
#include "Terminal.h"
#include "Unreached.h"
#include "data/common/Names.h"
#include "data/common/XShake.h"
#include "data/constants/AchievementConst.h"
#include "data/constants/ScreenIds.h"
#include "data/constants/Vocabulary.h"
#include "player/club/UserClubManager.h"
#include "player/events/GameEventManager.h"
#include "player/honours/UserHonorManager.h"
#include "player/inbox/UserMessageManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserModel.h"
#include "player/person/UserStatisticsManager.h"
#include "player/turn/TimeManager.h"

#include <map>
#include <set>

namespace Kickvale::sim {

namespace {

User& Me() { return User::Instance(); }

// What is left of some careers of one kind, added up.
struct Sum {
    double lives = 0, ability = 0, games = 0, goals = 0, honours = 0, earned = 0, money = 0;
    std::array<int, Doctor::Count> treatments{};
    int events = 0, known = 0; // that he had lived through before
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
        for (size_t way = 0; way < treatments.size(); ++way) treatments[way] += agent.GetDoctor().GetTimes()[way];
    }
};

// What he reads in his inbox and on the news line.
void Read(Sentences& sentences) {
    for (UserMessage& message : Me().MessageManager->MessageList)
        if (std::exchange(message.AnimatorState, MessageAnimatorState::Idle) == MessageAnimatorState::Show)
            sentences.Read(message.Message);
    if (const auto& news = Me().MessageManager->ShowWorldMessage) sentences.Read(news->Message);
}

void Live(uint64_t seed, const Character& character, Sum& sum) {
    Game game(seed);
    game.Regist("Somebody", XShake::GetPointBetween(PositionId::FW, PositionId::GK), CountryType::Germany);
    Agent agent(
        game.purse, [](const std::string&) {}, &character);
    agent.TakeFirstClub();
    Sentences sentences;
    std::set<int> events;
    while (!TimeManager::Instance().IsTimeToRetire()) {
        for (const BattleResultUIItem& screen : game.Next()) {
            if (screen.ScreenId == ScreenIds::PropertyUI) agent.AssignExperience();
            if (screen.ScreenId != ScreenIds::UserRandomEventUI) continue;
            ++sum.events;
            sum.known += !events.insert(GameEventManager::Instance().UserGameEvent->ConfigId).second;
            agent.AnswerEvent();
        }
        Read(sentences);
        agent.Decide();
    }
    sum.Add(agent);
    if (sentences.GetMost().second > sum.sentence.second) sum.sentence = sentences.GetMost();
}

} // namespace

// The same footballers in the same worlds, until one looks after himself and the other does not.
int CompareLives(const Options& options) {
    int lives = 8;
    if (!options.arguments.empty() && (!ReadNumber(options.Name(), lives) || lives < 1))
        return Refuse("How many lives? For example: lives 8");
    Grid ends("lives", {"Owner", ">Ability", ">Games", ">Goals", ">Honours", ">Bank"});
    Grid bodies("injuries", {"Owner", ">Rest", ">Favour", ">Clinic", ">Surgeon"});
    Grid texts("texts", {"Owner", ">Events", ">Known", ">Times", "Read most often"});
    for (const Character* character : {Character::Careful, Character::Careless}) {
        std::string name = character->careful ? "careful" : "careless";
        Sum sum;
        for (int life = 0; life < lives; ++life) Live(options.seed + static_cast<uint64_t>(life), *character, sum);
        auto each = [&](double all) { return Cell(all / sum.lives, fmt::format("{:.0f}", all / sum.lives)); };
        ends.Add({name, each(sum.ability), each(sum.games), each(sum.goals), each(sum.honours),
                  Cell(sum.money / sum.lives, Money(sum.money / sum.lives))});
        std::vector<Cell> cells = {name};
        for (int times : sum.treatments) cells.push_back(times);
        bodies.Add(std::move(cells));
        texts.Add({name, each(sum.events), each(sum.known), sum.sentence.second, sum.sentence.first});
    }
    Answer::document["seed"] = options.seed;
    for (const Grid* grid : {&ends, &bodies, &texts}) {
        Say("\n");
        grid->Print();
    }
    Say("\n");
    PrintUnreached(AchievementModel::Player);
    return 0;
}

} // namespace Kickvale::sim
