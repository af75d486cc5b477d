/*
 * Picks the random events that can happen to the footballer and takes his answers. GetUserEvents
 * widens the library it is asked for to a list, finds the rows for his age in those libraries and
 * drops the ones that need a club while he has none. The current match and the club come from
 * User, the rows and answers from the configuration tables; without the event table there are no
 * events.
 */
#include "player/events/GameEventManager.h"

#include "career/achievements/AchievementManager.h"
#include "career/tutorial/TutorialManager.h"
#include "competitions/LeagueManager.h"
#include "data/tables/ConfigManger.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"

#include <algorithm>

namespace Kickvale {

namespace {

// Whether an answer of this event changes how much the club likes the user.
bool NeedsClub(int eventId) {
    const auto* answers = ConfigManger::Instance().GetTable<GameEventUserChooseConfigTable>();
    auto isTrust = [](const auto& thing) { return thing.first == ThingType::CLUB_GOOD_FEELING; };
    // One such answer is enough, whether the club's liking is what it costs or what it brings.
    return answers && std::ranges::any_of(answers->GetChooseList(eventId), [&](const auto* answer) {
               return std::ranges::any_of(answer->cost, isTrust) || std::ranges::any_of(answer->reward, isTrust);
           });
}

// Most events after a match speak of what the footballer did in it. If he did not play, only others can happen.
std::vector<int> GetLibrariesAfterBattle() {
    const PlayerBattle* battle = User::Instance().BattleManager->CurBattle.get();
    const BattlePlayer* user = battle ? battle->GetUserPlayer() : nullptr;
    // Also covers a career without a current match, and a match that has no entry for the user.
    if (!user || !user->IsPlaying()) return {UserGameEventLibrary::PUBLIC};
    if (battle->HomeClub.UserIn()) return {UserGameEventLibrary::PUBLIC, UserGameEventLibrary::BATTLE_END};
    return {UserGameEventLibrary::PUBLIC, UserGameEventLibrary::BATTLE_END, UserGameEventLibrary::AWAY_BATTLE_END};
}

} // namespace

void GameEventManager::ChooseUserGameEvent(int chooseIndex) {
    if (Choose(chooseIndex))
        AchievementManager::Instance().Check(AchievementId::ChattingUpWithFemaleSinger, Tavo::EventArgs(chooseIndex));
}

bool GameEventManager::CanHappen() const {
    // Holds events back until the guide has ended, even when the base class would allow them.
    return RandomEvents::CanHappen() && TutorialManager::Instance().IsTutored(TutorialId::TutorialEnd);
}

std::vector<const GameEventUserConfig*> GameEventManager::GetUserEvents(int library) const {
    const auto* events = ConfigManger::Instance().GetTable<GameEventUserConfigTable>();
    if (!events) return {};
    auto rows = GameEvent::FindAll(*events, User::Instance().GetAge(),
                                   library == UserGameEventLibrary::BATTLE_END
                                       ? GetLibrariesAfterBattle()
                                       : std::vector{UserGameEventLibrary::PUBLIC, library});
    // Without a club there is nobody whose liking could change, so such an event goes as a whole,
    // along with its other answers.
    if (!User::Instance().ClubManager->Club) std::erase_if(rows, [](const auto* row) { return NeedsClub(row->id); });
    return rows;
}

void GameEventManager::LoadData(const GameEventSaveData& data) { Load(data, LeagueManager::Instance()); }

} // namespace Kickvale
