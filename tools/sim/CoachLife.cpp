/*
 * Plays a coach's turns silently: the agent's remarks go into an empty function, and only three
 * kinds of screen are looked at, for experience, events and dismissals.
 */
#include "CoachLife.h"
#include "coach/person/CoachUser.h"
#include "coach/turn/CoachTimeManager.h"
#include "data/constants/ScreenIds.h"

namespace Kickvale::sim {

CoachLife::CoachLife(uint64_t seed, const CoachCharacter& character)
    : _game(seed), _agent([](const std::string&) {}, &character) {
    _agent.TakeFirstClub();
}

bool CoachLife::Next() {
    for (const BattleResultUIItem& screen : _game.Next(_agent)) {
        if (screen.ScreenId == ScreenIds::CoachPropertyUI) _agent.AssignExperience();
        if (screen.ScreenId == ScreenIds::UserRandomEventUI) _agent.AnswerEvent();
        _dismissals += screen.ScreenId == ScreenIds::ClubFireUI;
    }
    _agent.Decide();
    if (!CoachTimeManager::Instance().IsTimeToRetire()) return true;
    // Happens in the turn that returns false, so callers should stop there.
    CoachUser::Instance().Retire();
    return false;
}

} // namespace Kickvale::sim
