/*
 * Decides when clubs make the coach an offer, and which ones. The triggers for a new coach, for a
 * week without a club and for a winning run each settle the chance, the grade and the number of
 * offers, then hand over to TriggerContract. That method draws among the clubs of the grade and
 * has the manager behind _clubs make the contracts.
 */
#include "coach/club/CoachOffers.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachCreateModel.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserAbilityManager.h"
#include "coach/results/CoachBattleResultUIManager.h"
#include "coach/world/CoachClubManager.h"
#include "data/common/XShake.h"
#include "data/tables/ConfigManger.h"
#include "engine/Number.h"

namespace Kickvale {

namespace {

CoachUser& Me() { return CoachUser::Instance(); }

} // namespace

int CoachOffers::GetClubGradeByLevel() const {
    int level = Me().AbilityManager->GetTotalAbilityLevel();
    // Both ends of a row count as inside it, and the first row that fits wins. A level outside all
    // rows gives 0.
    for (const CoachMatchClubGradeConfig& row : ConfigList<CoachMatchClubGradeConfigTable>())
        if (row.MinLevel <= level && level <= row.MaxLevel) return row.Grade;
    return 0;
}

// A coach without a club gets more offers from his own country, a coach with a club more from his league.
int CoachOffers::TriggerContract(int type, int grade, int count) {
    constexpr int Usual = 100, Keen = 200, Patriotic = 300;
    int leagueId = _clubs.GetClub() ? _clubs.GetClub()->LeagueId : 0;
    XShakeBucket<CoachClub*> interested;
    for (CoachClub* club :
         CoachClubManager::Instance().GetPlayerContractClubList(_clubs.GetClubId(), grade, _clubs.BlackClubDic)) {
        // A club with an offer still open is passed over, so it does not make a second one.
        if (_clubs.HasOfferOf(club->Id)) continue;
        bool isNear =
            type == ContractType::IN_FREE ? club->Country() == Me().CreateModel->Country : club->LeagueId == leagueId;
        // These are weights, not percentages: a club from his own country is three times as likely
        // to be drawn as a usual one, a club from his league twice.
        interested.AddItem(!isNear ? Usual : type == ContractType::IN_FREE ? Patriotic : Keen, club);
    }
    std::vector<CoachClub*> drawn = interested.GetN(count);
    for (const CoachClub* club : drawn) _clubs.MakeClubContract(type, *club);
    return static_cast<int>(drawn.size());
}

void CoachOffers::TriggerContractForNew() {
    constexpr int Smallest = 5, Offers = 3;
    if (_clubs.GetClub()) return;
    TriggerContract(ContractType::IN_FREE, Smallest, Offers);
    _clubs.SaveData();
}

// The chance depends on the targets that the coach has met, and on how often he was dismissed.
int CoachOffers::TriggerContractInFree(int type) {
    // Three targets met, one missed and two dismissals give 100 + 20 - 40 = 80 percent.
    int chance = 100 + 10 * (_clubs.TargetAchieveTimes - _clubs.TargetNotAchieveTimes) - 20 * _clubs.FireTimes;
    if (!XShake::PercentageResult(chance)) return 0;
    return TriggerContract(type, GetClubGradeByLevel(), XShake::GetPointBetween(1, 2));
}

void CoachOffers::TriggerContractWeek() {
    if (_clubs.GetClub() || _clubs.IsCareerOver()) return;
    // A week counts as lost both when the draw fails and when no club could be found. The count
    // must be updated before HasLostJob is asked below.
    _clubs.ContinueLostJob = TriggerContractInFree(ContractType::IN_FREE) > 0 ? 0 : _clubs.ContinueLostJob + 1;
    if (_clubs.HasLostJob()) CoachBattleResultUIManager::Instance().AddLostJob();
}

// Five wins in a row can bring an offer.
void CoachOffers::TriggerContractPoaching() {
    constexpr int Matches = 5;
    double score = _clubs.GetClub() ? Me().BattleManager->GetContinueWinBattleScore(_clubs.GetClubId(), Matches) : 0;
    // The score is stretched from 20 to 50 onto 0 to 100 percent, so 35 gives an even chance.
    // Without a club the score is 0 and the draw is skipped.
    if (score > 0 && XShake::PercentageResult(engine::ToInt((score - 20) / 30 * 100)))
        TriggerContract(ContractType::POACHING, GetClubGradeByLevel(), 1);
}

} // namespace Kickvale
