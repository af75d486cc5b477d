#pragma once

#include "career/club/ClubRelation.h"
#include "coach/results/CoachScreenProperties.h"
#include "coach/world/CoachClub.h"
#include "persistence/IRecord.h"

#include <optional>

namespace Kickvale {

class CoachBattle;
class CoachBattleClub;
class League;

// The coach and his employers: his contract, the board's patience, clubs that want him or never again, the talks with his
// squad, and what he buys and sells for the club.
class CoachUserClubManager : public ClubRelation, public IRecord {
public:
    using ClubRelation::ClubRelation;

    // His club; null without one.
    CoachClub* GetClub() const override;
    League* GetLeague() const;
    int64_t GetClubAsset() const;
    int64_t CurClubStartTime = 0; // when he came
    int64_t JoinTime = 0;         // when he signed, also for longer

    // The calendar: after a turn, after a week, after his match, and when a season begins.
    void OnTimeChange(int days);
    void OnWeekChange();
    void BattleEnd(CoachBattle& battle);
    void DoClubTarget();
    void ReviewTarget(); // in the middle of it

    // The target of a season, met or not. The flag is about his last season here: who is new has missed none. The first two
    // counts are forgotten when the next season begins.
    void ClubSeasonTargetAchieve(bool targetAchieve);
    bool LastSeasonTargetAchieve = true;
    int TargetAchieveTimes = 0, TargetNotAchieveTimes = 0, ContinuousTargetAchieveCount = 0;

    // Dismissals. Clubs on the blacklist make him no offer any more.
    int64_t GetFireDamage() const;
    bool IsOnNotice() const override;
    int FireTimes = 0;     // in this season: clubs forget
    bool WasFired = false; // ever

    // What the board wrote last: of its lost patience every other week, and of a run without a win once while it lasts, or
    // until the program ends. In summer it does not grow.
    bool IsLetterDue = false;
    int ToldRun = 0;

    Tavo::OrderedMap<int, int> BlackClubDic;

    // Offers.
    void AgreeContract(int cid) override;
    void TriggerContractForNew(); // his first ones
    void TriggerContractJobHopping() override;
    int GetClubGradeByLevel() const; // of the clubs that are interested in him; 0 for none
    int ContinueLostJob = 0;         // weeks without a club and without an offer
    int ClubChangeCount = 0;         // moves in a row to a club of another grade

    // What he earns: the rise that he asks for, and the one at a season's end.
    bool CheckCanSalaryAdjustment() const override;
    int ApplySalaryAdjustmentPerformance() const; // wins in the last five matches here
    int ApplySalaryAdjustmentSuccessPercentage() const override;
    std::optional<CoachSalaryAdjustmentProperties> GetSalaryAdjustmentInfo(int seasonId); // gives it
    int GetHighestSalary() const; // that his club would ever pay him

    // After a poor match his men want to hear something. A good talk helps their form for a week.
    void DoCollectiveTalk();
    void CancelCollectiveTalk();
    bool CollectiveTalkBuff() const;
    int GetCollectiveTalkState() const { return _collectiveTalkState; }
    void DropNotices(); // what he left unanswered: the talk, and unrest in the dressing room

    // The transfer market.
    void SellPlayer(int playerId, int64_t price); // who sells too many is dismissed
    bool IsOneTooMany(int playerId) const;        // to sell
    bool DoPlayerDeal(PlayerDeal& deal);          // false when the club cannot buy him, or his own does not let him go
    void DoScoutsSearch(int position, int scoreMin, int scoreMax, int64_t priceMax, int showType); // 0: any
    int GetMarketTalkSuccessProbabilityType(const CoachNPCPlayer* player) const; // MarketTalkSuccessProbabilityType
    int GetBestWhoListens() const;    // his skill; better men want far more money, or do not listen at all
    int GetCharmFor(int skill) const; // the level at which men of this skill listen
    int GetMarketTalkSuccessP(const CoachNPCPlayer* player, int64_t talkPrice) const;
    bool CanWin(const CoachNPCPlayer& player) const;             // with all the money of his club
    bool MarketTalkSuccess(PlayerDeal& deal, int64_t talkPrice); // he said yes; false when his club does not
    void MarketTalkFail(const PlayerDeal& deal);
    int playersSignedByScout = 0;

    bool LoadData() override;
    void Save() override;

private:
    bool IsCareerOver() const override;
    int64_t LastDay() const override;
    bool GiveClub(int clubId) override;
    void LeaveClub() override;
    bool CheckClubWillRenewal() const override;
    int GetApplySalaryAdjustmentSalary() const override;
    std::string TellPerformance() const override;
    LangID GetRenewalTerms() const override;

    void TriggerFire();
    bool IsImpatient(int run) const; // after so many matches without a win
    void BeFire(int reason);
    void BeFireImpl(int64_t damages);
    void SellPlayerTooMuch();
    void AddToBlack(int clubId);
    void AllClubToBlack();

    int TriggerContract(int type, int grade, int count); // the number of offers
    int MakeOffers(int type, const std::vector<CoachClub*>& clubs, int count);
    int TriggerContractInFree(int type);
    void TriggerContractWeek();
    void TriggerContractPoaching();

    void TriggerCollectiveTalk(const CoachBattleClub& userClub);
    void SetCollectiveTalk(int state, int64_t buffEndTime);
    bool CanBuy(int64_t price) const;

    int _curClubTargetAchieveTimes = 0; // under the present contract
    int _collectiveTalkState = CollectiveTalkState::INIT;
    int64_t _collectiveTalkBuffEndTime = 0; // 0: they hear nothing new
};

} // namespace Kickvale
