/*
 * Plays one footballer's career from a seed, with a drawn name, position and country, and lets the
 * story tell each turn until he retires or the asked years are over.
 */
#include "Commands.h"
#include "Game.h"
#include "Story.h"
#include "data/common/GameTime.h"
#include "data/common/Names.h"
#include "data/common/XShake.h"
#include "data/constants/GameConst.h"
#include "data/constants/Vocabulary.h"
#include "player/turn/TimeManager.h"

namespace Kickvale::sim {

int PlayCareer(const Options& options) {
    Game game(options.seed);
    game.Regist(RandomNameLogic::GetOneName(), XShake::GetPointBetween(PositionId::FW, PositionId::GK),
                Game::AnyCountry());
    Say("\n  {}", Paint(Ink::Quiet, fmt::format("seed {}", options.seed)));
    Answer::document["seed"] = options.seed;

    Story story(game.purse);
    story.Begin();
    int64_t end = GameTime::NowTime + int64_t{options.years} * GameConst::YEAR; // the next season would begin there
    // Zero years set no limit; otherwise a turn starts only while more than one week is left
    // before `end`.
    while (!TimeManager::Instance().IsTimeToRetire() &&
           (options.years == 0 || GameTime::NowTime + GameConst::WEEK < end))
        story.Tell(game.Next());
    story.End();
    return 0;
}

} // namespace Kickvale::sim
