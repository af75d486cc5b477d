#include "ui/coach/results/CoachMatchCard.h"

#include "career/person/Person.h"
#include "coach/match/CoachBattleClub.h"
#include "data/common/GameTime.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "data/world/BattleMiniData.h"
#include "match/MatchReason.h"
#include "ui/common/AudioManager.h"

#include <cmath>

namespace Kickvale {

namespace {

// What formation and tactic added to the strength of both halves. A plan that was changed at half time counts for both.
int GetCoachsPart(const CoachBattleClub& side) {
    constexpr int Men = 1000;
    int tacticsId = side.LockerRoomRiot ? 0 : side.GetTacticsId();
    int added = side.GetCoachsPart(Men, side.FormationId, tacticsId, side.Opponent().GetTacticsId());
    return static_cast<int>(int64_t{side.StrengthInAll} * added / (Men + added));
}

SideInMatch SideOf(CoachBattleClub& side) {
    return {.tacticsId = side.GetTacticsId(),
            .formationId = side.FormationId,
            .strength = side.StrengthInAll,
            .coachsPart = GetCoachsPart(side),
            .shots = side.ShootCount,
            .goals = side.Goal.GetBattleGoal(),
            .wasSentOff = std::ranges::any_of(side.PlayingList, &BattlePlayer::HaveRedCard),
            .hadUnrest = !side.LockerRoomRiotPlayerIdList.empty(),
            .playedBadly = side.HavePlayedBadly()};
}

} // namespace

void CoachMatchCard::Show(const BattleCoach& coach) {
    _counting.Kill();
    scoreText.SetText("–");
    Set("grade", "");
    Set("reason", "");
    Set("week", GameTime::NowTime / GameConst::WEEK);
    Set("verdict", coach.Playing ? "leads" : "away");
    for (const View& later : {View(experienceGo), View(benchText), View(potionBtn)}) later.SetActive(false);
}

void CoachMatchCard::ShowRating(const BattleCoach& coach) {
    // The limits of footballers' ratings. The coach's score can be lower or higher, and is shown within them.
    constexpr double Worst = 1, Fair = 6, Good = 7.5, Best = 10;
    if (!coach.Playing) return;
    constexpr std::string_view Verdicts[] = {"lost", "drawn", "won"};
    scoreText.SetText(StringUtil::Decimal(std::clamp(coach.Score, Worst, Best)));
    Set("grade", coach.Score >= Good ? "good" : coach.Score >= Fair ? "fair" : "poor");
    Set("verdict", Verdicts[coach.Club.ResultType + 1]);
    Scale(scoreText, From(1.6), 0.3).Play();
}

void CoachMatchCard::ShowReason(CoachBattleClub& side) {
    constexpr int Far = 5; // places
    if (!side.Coach.Playing) return;
    Set("reason", ReasonOf(side.ResultType, SideOf(side), SideOf(side.Opponent())));
    if (side.Club.LeagueId != side.Opponent().Club.LeagueId) return; // they stand in different tables
    if (side.ResultType == BattleResultType::WIN && side.PlacesBelowOpponent >= Far) Set("verdict", "surprised");
    if (side.ResultType == BattleResultType::LOSE && side.PlacesBelowOpponent <= -Far) Set("verdict", "shamed");
}

void CoachMatchCard::ShowExperience(int experience, int bonus) {
    constexpr double Time = 0.5;
    _counting.Kill();
    bool hasLearnt = experience > 0, hasPotion = Person::Current()->HasExpBuff();
    experienceGo.SetActive(hasLearnt);
    potionBtn.SetActive(hasLearnt && (!hasPotion || Person::Current()->CanExpBuffUpgrade()));
    Set("hasPotion", hasPotion);
    benchText.SetActive(!hasLearnt);
    benchText.SetText(Lang::Get(LangID::NotPlayCoachHpNotEnough));
    if (!hasLearnt) return;
    Set("hasBonus", bonus > 0);
    AudioManager::Instance().PlaySound(SoundId::EXPERIENCE_NUMBER);
    _counting = Count(experienceText, 0, experience + bonus, Time, [this](double value) {
                    experienceText.SetText("+" + StringUtil::Grouped(std::llround(value)));
                }).Play();
}

} // namespace Kickvale
