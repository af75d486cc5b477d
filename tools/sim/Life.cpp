/*
 * Plays a whole career silently: the agent makes the decisions, and its reports go to a function
 * that does nothing. Next is called until it returns false, which happens on the turn in which the
 * footballer retires.
 */
#include "Life.h"
#include "data/common/XShake.h"
#include "data/constants/ScreenIds.h"
#include "data/constants/Vocabulary.h"
#include "player/person/User.h"
#include "player/turn/TimeManager.h"

namespace Kickvale::sim {

Life::Life(uint64_t seed, const Character& character)
    : _game(seed), _agent(
                       _game.purse, [](const std::string&) {}, &character) {}

Life::Life(uint64_t seed, const Character& character, int position, int country) : Life(seed, character) {
    // A position or country of 0 means a random one. The delegated constructor has already seeded
    // the game, so the draw repeats with the seed.
    if (position == 0) position = XShake::GetPointBetween(PositionId::FW, PositionId::GK);
    _game.Regist("Somebody", position, country != 0 ? country : Game::AnyCountry());
    _agent.TakeFirstClub();
}

Life::Life(uint64_t seed, const Character& character, const PlayerRebornData& father) : Life(seed, character) {
    _game.Regist(father.name, father.position, father.countryId, father.reborn + 1);
    User::Instance().Inherit(father);
    _agent.TakeFirstClub();
}

bool Life::Next() {
    for (const BattleResultUIItem& screen : _game.Next()) {
        // Experience and events are handled screen by screen, before the agent's general decisions
        // for the turn.
        if (screen.ScreenId == ScreenIds::PropertyUI) _agent.AssignExperience();
        if (screen.ScreenId == ScreenIds::UserRandomEventUI) _agent.AnswerEvent();
    }
    _agent.Decide();
    if (!TimeManager::Instance().IsTimeToRetire()) return true;
    User::Instance().Retire();
    return false;
}

} // namespace Kickvale::sim
