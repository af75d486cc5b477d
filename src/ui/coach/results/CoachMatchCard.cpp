/*
 * Fills the coach's card in stages. `Show` clears what an earlier match left, `ShowRating` adds
 * score and verdict, and `ShowExperience` counts up what he has learnt or says why he learnt
 * nothing. `_counting` holds the running count, so that a later call can end it.
 */
#include "ui/coach/results/CoachMatchCard.h"

#include "career/person/Person.h"
#include "coach/match/CoachBattleClub.h"
#include "data/common/GameTime.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "ui/common/AudioManager.h"
#include "world/BattleMiniData.h"

#include <cmath>

namespace Kickvale {

void CoachMatchCard::Show(const BattleCoach& coach) {
    // A count still running would go on writing into the experience text.
    _counting.Kill();
    scoreText.SetText("–");
    Set("grade", "");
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
    // The grade uses the unlimited score: 10.8 is shown as 10 and is "good", 0.4 is shown as 1 and
    // is "poor".
    Set("grade", coach.Score >= Good ? "good" : coach.Score >= Fair ? "fair" : "poor");
    // `ResultType` must be -1, 0 or 1; a defeat, -1, gives index 0.
    Set("verdict", Verdicts[coach.Club.ResultType + 1]);
    Scale(scoreText, From(1.6), 0.3).Play();
}

void CoachMatchCard::ShowExperience(int experience, int bonus) {
    constexpr double Time = 0.5;
    _counting.Kill();
    bool hasLearnt = experience > 0, hasPotion = Person::Current()->HasExpBuff();
    experienceGo.SetActive(hasLearnt);
    // A potion is offered if none is active or the active one can be upgraded, but not to a coach
    // who learnt nothing.
    potionBtn.SetActive(hasLearnt && (!hasPotion || Person::Current()->CanExpBuffUpgrade()));
    Set("hasPotion", hasPotion);
    benchText.SetActive(!hasLearnt);
    benchText.SetText(Lang::Get(LangID::NotPlayCoachHpNotEnough));
    if (!hasLearnt) return;
    Set("hasBonus", bonus > 0);
    AudioManager::Instance().PlaySound(SoundId::EXPERIENCE_NUMBER);
    // An experience of 60 with a bonus of 20 counts from 0 to "+80"; the steps between are
    // fractions and are rounded.
    _counting = Count(experienceText, 0, experience + bonus, Time, [this](double value) {
                    experienceText.SetText("+" + StringUtil::Grouped(std::llround(value)));
                }).Play();
}

} // namespace Kickvale
