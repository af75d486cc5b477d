/*
 * Finds out which sentences a footballer and a coach read most often by living whole careers and
 * passing the message manager to a Sentences after each step. CountTexts runs the wanted number of
 * lives for each of the two, collects them in one Sentences for each kind and prints a grid of the
 * most frequent ones.
 */
#include "CoachGame.h"
#include "Commands.h"
#include "Life.h"
#include "Sentences.h"
#include "Terminal.h"
#include "coach/inbox/CoachUserMessageManager.h"
#include "coach/person/CoachUser.h"
#include "coach/turn/CoachTimeManager.h"
#include "data/constants/ScreenIds.h"
#include "player/inbox/UserMessageManager.h"
#include "player/person/User.h"

namespace Kickvale::sim {

namespace {

void LiveAsFootballer(uint64_t seed, Sentences& sentences) {
    Life life(seed, *Character::Careful, 0, 0);
    while (life.Next()) sentences.Read(*User::Instance().MessageManager);
}

void LiveAsCoach(uint64_t seed, Sentences& sentences) {
    CoachGame game(seed);
    CoachAgent agent([](const std::string&) {});
    agent.TakeFirstClub();
    while (!CoachTimeManager::Instance().IsTimeToRetire()) {
        // The screens of a turn are answered first, then the messages are read, and only after
        // that does the agent decide.
        for (const BattleResultUIItem& screen : game.Next(agent)) {
            if (screen.ScreenId == ScreenIds::CoachPropertyUI) agent.AssignExperience();
            if (screen.ScreenId == ScreenIds::UserRandomEventUI) agent.AnswerEvent();
        }
        sentences.Read(*CoachUser::Instance().MessageManager);
        agent.Decide();
    }
}

} // namespace

int CountTexts(const Options& options) {
    constexpr size_t Most = 15;
    int lives = 2;
    // Without an argument there are 2 lives. A number below 1 is refused before any life is lived.
    if (!options.arguments.empty() && (!ReadNumber(options.Name(), lives) || lives < 1))
        return Refuse("How many lives? For example: texts 2");
    Answer::document["seed"] = options.seed;
    struct Row {
        const char *name, *heading;
        void (*live)(uint64_t seed, Sentences& sentences);
    };
    for (const Row& row : {Row{"footballer", "What a footballer reads most often", LiveAsFootballer},
                           Row{"coach", "What a coach reads most often", LiveAsCoach}}) {
        Sentences sentences;
        // Both kinds use the same seeds: with seed 7 and 2 lives these are 7 and 8.
        for (int life = 0; life < lives; ++life) row.live(options.seed + static_cast<uint64_t>(life), sentences);
        Grid grid(row.name, {">Times", row.heading});
        // The mean for one life in whole numbers: 7 times in 2 lives is shown as 3.
        for (const auto& [times, sentence] : sentences.GetMost(Most)) grid.Add({times / lives, sentence});
        grid.Print();
        Say("\n");
    }
    return 0;
}

} // namespace Kickvale::sim
