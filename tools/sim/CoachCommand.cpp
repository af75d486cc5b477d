/*
 * Plays one coach's career turn by turn and has each turn told, until he retires or the requested
 * years are over.
 */
#include "CoachGame.h"
#include "CoachStory.h"
#include "Commands.h"
#include "coach/turn/CoachTimeManager.h"
#include "data/common/GameTime.h"

namespace Kickvale::sim {

int PlayCoach(const Options& options) {
    CoachGame game(options.seed);
    Say("\n  {}", Paint(Ink::Quiet, fmt::format("seed {}", options.seed)));
    Answer::document["seed"] = options.seed;

    CoachStory story;
    story.Begin();
    int64_t end = GameTime::NowTime + int64_t{options.years} * GameConst::YEAR; // the next season would begin there
    // With years at 0 only retirement ends the loop; otherwise it stops once a week or less
    // remains before end.
    while (!CoachTimeManager::Instance().IsTimeToRetire() &&
           (options.years == 0 || GameTime::NowTime + GameConst::WEEK < end))
        story.Tell(game.Next(story.agent));
    story.End();
    return 0;
}

} // namespace Kickvale::sim
