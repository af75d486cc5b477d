/*
 * Plays the same number of careers for a careful and a careless footballer and prints two tables:
 * the mean figures of a life, and how often events and sentences repeat. Each career is played in
 * a process of its own and comes back as a Json object. The means are looked up by key, so the
 * keys that Live writes must be those that CompareLives asks for.
 */
#include "Commands.h"
#include "Life.h"
#include "Sentences.h"
#include "SideBySide.h"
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

// Plays a career and returns its figures.
Json Live(uint64_t seed, const Character& character) {
    Life life(seed, character, 0, 0);
    Sentences sentences;
    while (life.Next()) sentences.Read(*Me().MessageManager);
    const StatisticsSaveData& statistics = Me().StatisticsManager->PackData();
    int honours = 0;
    for (const HonorConfig& honor : Me().HonorManager->GetAllHonor()) honours += Me().HonorManager->GetGainCount(honor);
    // An event counts as known each time it comes again: the events 3, 5, 3, 3 are four with two
    // different ones, so two were known.
    const std::vector<int>& events = life.GetAgent().GetEvents();
    return {{"ability", Me().AbilityManager->GetTotalAbilityLevel()},
            {"games", statistics.TotalPlayingCount},
            {"goals", statistics.TotalGoal},
            {"honours", honours},
            {"money", Me().GetMoney()},
            {"events", events.size()},
            {"known", events.size() - std::set(events.begin(), events.end()).size()}, // met before
            {"sentence", sentences.GetMost().first},
            {"read", sentences.GetMost().second}};
}

} // namespace

// Plays the same footballers in the same worlds, once careful and once careless.
int CompareLives(const Options& options) {
    int count = 8;
    // Without an argument 8 lives are played. At least one is required, because the means divide
    // by `count` and the search for the most read sentence needs a life to point to.
    if (!options.arguments.empty() && (!ReadNumber(options.Name(), count) || count < 1))
        return Refuse("How many lives? For example: lives 8");
    Grid ends("lives", {"Owner", ">Ability", ">Games", ">Goals", ">Honours", ">Bank"});
    Grid texts("texts", {"Owner", ">Events", ">Known", ">Times", "Read most often"});
    for (const Character* character : {Character::Careful, Character::Careless}) {
        // Both characters start from `options.seed`, so life i of one can be compared with life i
        // of the other.
        std::vector<Json> lives = PlaySideBySide(
            count, [&](int life) { return Live(options.seed + static_cast<uint64_t>(life), *character); });
        auto mean = [&](const char* figure) {
            double sum = 0;
            for (const Json& life : lives) sum += life[figure].get<double>() / count;
            return sum;
        };
        auto each = [&](const char* figure) { return Cell(mean(figure), fmt::format("{:.0f}", mean(figure))); };
        std::string name = character->careful ? "careful" : "careless";
        ends.Add({name, each("ability"), each("games"), each("goals"), each("honours"),
                  Cell(mean("money"), Money(mean("money")))});
        // Not a mean: the one life that read a sentence most often supplies both the sentence and
        // its count, so the two belong together.
        const Json& worn =
            *std::ranges::max_element(lives, {}, [](const Json& life) { return life["read"].get<int>(); });
        texts.Add({name, each("events"), each("known"), worn["read"].get<int>(), worn["sentence"].get<std::string>()});
    }
    Answer::document["seed"] = options.seed;
    for (const Grid* grid : {&ends, &texts}) {
        Say("\n");
        grid->Print();
    }
    Say("\n");
    return 0;
}

} // namespace Kickvale::sim
