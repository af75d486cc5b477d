#include "ui/coach/results/CoachMatchCard.h"

#include "match/BattleCoach.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

void CoachMatchCard::Show(const BattleCoach& coach) {
    _counting.Kill();
    scoreText.SetText("–");
    Set("grade", "");
    Set("verdict", coach.Playing ? "leads" : "away");
    for (const View& later : {View(experienceGo), View(benchText), View(potionBtn)}) later.SetActive(false);
}

void CoachMatchCard::ShowRating(const BattleCoach& coach) {
    constexpr double Good = 7.5, Fair = 6;
    if (!coach.Playing) return;
    constexpr std::string_view Verdicts[] = {"lost", "drawn", "won"};
    scoreText.SetText(fmt::format("{:.1f}", coach.Score));
    Set("grade", coach.Score >= Good ? "good" : coach.Score >= Fair ? "fair" : "poor");
    Set("verdict", Verdicts[coach.Club.ResultType + 1]);
    Scale(scoreText, From(1.6), 0.3).Play();
}

void CoachMatchCard::ShowExperience(int experience, int bonus) {
    constexpr double Time = 0.5;
    _counting.Kill();
    bool hasLearnt = experience > 0;
    experienceGo.SetActive(hasLearnt);
    potionBtn.SetActive(hasLearnt);
    benchText.SetActive(!hasLearnt);
    benchText.SetText(Lang::Get(LangID::NotPlayCoachHpNotEnough));
    if (!hasLearnt) return;
    Set("hasBonus", bonus > 0);
    AudioManager::Instance().PlaySound(SoundId::EXPERIENCE_NUMBER);
    _counting = Count(experienceText, 0, experience + bonus, Time, [this](double value) {
                    experienceText.SetText(fmt::format("+{}", int(value)));
                }).Play();
}

} // namespace Kickvale
