/*
 * Supplies the coach's side of the random events: which ones can come up, what a week without one
 * brings, and how the state is saved. GetUserEvents and TriggerNothingHappened fill in steps of
 * the shared RandomEvents. A choice that is accepted and a club's move to another league are saved
 * at once.
 */
#include "coach/events/CoachGameEventManager.h"

#include "coach/competitions/CoachLeagueManager.h"
#include "coach/inbox/CoachMessages.h"
#include "coach/person/CoachUser.h"
#include "data/tables/ConfigManger.h"

namespace Kickvale {

namespace {

CoachUser& Me() { return CoachUser::Instance(); }

} // namespace

void CoachGameEventManager::ChooseUserGameEvent(int chooseIndex) {
    if (Choose(chooseIndex)) SaveData();
}

std::vector<const GameEventUserConfig*> CoachGameEventManager::GetUserEvents(int library) const {
    const auto* events = ConfigManger::Instance().GetTable<CoachGameEventUserConfigTable>();
    if (!events) return {};
    // This case must be sorted out before the next check, which would otherwise offer the events
    // for coaches without a club right after the match.
    bool lostClubToday = !Me().GetClub() && library == UserGameEventLibrary::BATTLE_END;
    if (lostClubToday) return {}; // a later page of this turn tells him
    if (!Me().GetClub()) return GameEvent::FindAll(*events, Me().GetAge(), {UserGameEventLibrary::NULL_CLUB});
    return GameEvent::FindAll(*events, Me().GetAge(), {UserGameEventLibrary::PUBLIC, library});
}

// Older coaches learn more from a quiet week.
void CoachGameEventManager::TriggerNothingHappened() {
    constexpr int Least = 10, LastAbility = 4; // charm is not learnt in this way
    // The upper end grows with age while the lower one stays at 10: at 40 the range reaches up to
    // 120.
    int exp = XShake::GetPointBetween(Least, 3 * Me().GetAge());
    int ability = XShake::GetPointBetween(1, LastAbility);
    Me().AddAbilityExp(ability, exp);
    Me().AddMessage(CoachNothingHappenedMessage(ability, exp));
}

void CoachGameEventManager::AddClubChangeLeagueEvent(int clubId, int leagueId) {
    _clubLeagueDic.Add(clubId, leagueId);
    SaveData();
}

bool CoachGameEventManager::LoadData() {
    std::optional<CoachGameEventSaveData> save = ILoadExtension::LoadData<CoachGameEventSaveData>();
    // The league manager is handed over because loading applies the stored moves of clubs to its
    // leagues.
    if (save) Load(*save, CoachLeagueManager::Instance());
    return save.has_value();
}

void CoachGameEventManager::Save() { ILoadExtension::SaveData(CoachGameEventSaveData{{}, Pack()}, true); }

} // namespace Kickvale
