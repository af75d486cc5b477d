/*
 * Tells the footballer's part in one match on a card. Show resets the card and keeps the player
 * only if he takes part; ShowMinute then updates the live figures, ShowRating replaces them with
 * the final ones, and ShowExperience counts up what he has earned. These later calls rest on the
 * kept pointer, so Show has to come first, and the card does not own the player, who must live as
 * long as it is in use.
 */
#include "ui/player/results/OwnMatchCard.h"

#include "data/common/GameTime.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "match/BattlePlayer.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"
#include "player/results/Milestone.h"
#include "ui/common/AudioManager.h"

#include <cmath>

namespace Kickvale {

namespace {

std::string WhyLeftOut(const BattlePlayer* player) {
    if (!player) return Lang::Get(LangID::NotPlay);
    switch (player->NotPlayReason) {
    case Reason::NotPlayGoodFeeling: return Lang::Get(LangID::NotPlayGoodFeeling);
    case Reason::NotPlayBan: return Lang::Get(LangID::NotPlayBan);
    case Reason::NotPlayHurt: return Lang::Get(LangID::NotPlayHurt);
    case Reason::NotPlayHpNotEnough: return Lang::Get(LangID::NotPlayHpNotEnough);
    default: return Lang::Get(LangID::NotPlayCompete);
    }
}

} // namespace

void OwnMatchCard::Show(const BattlePlayer* player, const std::string& icon) {
    bool isPlaying = player && player->IsPlaying(), isKeeper = player && player->GetPositionId() == PositionId::GK;
    // A count that still runs from the last match would go on writing into the card.
    _counting.Kill();
    Set("isOver", false);
    // Null here means that he does not take part, even if he was in the squad. The other methods
    // test this pointer and not the state of the player.
    _player = isPlaying ? player : nullptr;
    scoreText.SetText("–");
    Set("grade", "");
    Set("match", User::Instance().BattleManager->TotalPlayTimes);
    Set("week", GameTime::NowTime / GameConst::WEEK);
    Set("verdict", !isPlaying ? "" : player->state == BattlePlayerState::FIRST ? "starts" : "comesOn");
    for (const Text& figure : {playTimeText, goalText, assistText}) figure.SetActive(isPlaying);
    stealText.SetActive(isPlaying && !isKeeper);
    blockText.SetActive(isPlaying && isKeeper);
    bonusText.SetActive(false);
    benchText.SetText(isPlaying ? "" : WhyLeftOut(player));
    Set("isThere", isPlaying);
    Set("side", icon);
    portrait.SetPicture(ResPath::PORTRAIT, User::Instance().Model->Icon);
    experienceGo.SetActive(false);
    benchGo.SetActive(false);
    medicineBtn.SetActive(false);
    medicineUpgradeBtn.SetActive(false);
    // For a player who takes part, this also counts _goals anew, so that the number from an
    // earlier match does not hold back the animation of his first goal.
    ShowMinute(0);
}

// Only goals are known by their minute; the rest is counted at the end.
void OwnMatchCard::ShowMinute(int minute) {
    if (!_player) return;
    int begin = _player->BeginBattleTime;
    // One who comes on in minute 60 and plays 30 minutes shows 0 at minute 50, 15 at minute 75 and
    // 30 at minute 95. The clamp needs a playing time that is not negative.
    playTimeText.SetText(fmt::format("{}'", std::clamp(minute - begin, 0, _player->GetBattleTime())));
    Set("takenOff", !_player->IsPlayingToEnd() && !_player->HaveRedCard() && minute >= _player->EndBattleTime);
    auto goals = int(std::ranges::count_if(_player->GetGoalTime, [=](int goal) { return goal <= minute; }));
    goalText.SetText(goals);
    // The exchange stores the new number and gives back the old one, so the figure jumps when the
    // number has risen and not at each minute. Two goals between two calls make one jump.
    if (goals > std::exchange(_goals, goals)) Scale(goalText, From(1.8), 0.4).Play();
    for (const Text& figure : {assistText, stealText, blockText}) figure.SetText("–");
}

void OwnMatchCard::ShowRating() {
    Set("isOver", true);
    if (!_player) return;
    constexpr double Good = 7, Fair = 6;
    // Goes before the final figures, because it writes dashes over assists, steals and blocks.
    ShowMinute(BattleTime::EXTRA_TIME);
    goalText.SetText(_player->goal);
    assistText.SetText(_player->assists);
    stealText.SetText(_player->stealsStls);
    blockText.SetText(_player->block);
    bonusText.SetActive(_player->bonus > 0);
    bonusText.SetText("+" + BigMoneyLogic::Show(_player->bonus));
    scoreText.SetText(_player->GetScoreString());
    Set("grade", _player->score >= Good ? "good" : _player->score >= Fair ? "fair" : "poor");
    Set("verdict", VerdictOf(*_player));
    Scale(scoreText, From(1.6), 0.3).Play();
}

std::string_view OwnMatchCard::VerdictOf(const BattlePlayer& player) const {
    constexpr int HatTrick = 3;
    constexpr std::string_view Milestones[] = {"", "firstMatch", "firstMatchAndGoal", "firstGoal"};
    // The names are picked by the value of the enum, so their order has to follow that of
    // Milestone. The empty first name stands for None and is not returned.
    if (Milestone milestone = MilestoneOf(&player); milestone != Milestone::None) return Milestones[size_t(milestone)];
    // The first match decides, so the order is one of importance: three goals and a red card give
    // "sentOff", and the best player of the match with three goals is "best".
    if (player.HaveRedCard()) return "sentOff";
    if (player.mvp) return "best";
    if (player.goal >= HatTrick) return "hatTrick";
    if (player.goal > 0) return "scorer";
    if (player.zeroKeeper) return "cleanSheet";
    if (!player.IsPlayingToEnd() && !player.hurt)
        return "takenOff"; // for no fault of his: the changes do not depend on the rating
    // Reached without a goal or another special event, or by one who went off hurt. A score of 8.2
    // is "great" here, while the grade in ShowRating stops at "good".
    return player.score >= 8 ? "great" : player.score >= 7 ? "good" : player.score >= 6 ? "fair" : "poor";
}

void OwnMatchCard::ShowExperience(const MatchExperience& experience) {
    constexpr double Time = 0.5;
    _counting.Kill();
    experienceGo.SetActive(_player && experience.total > 0); // else it is left from an earlier match
    // He has played but earned nothing, so this group takes the place of the experience.
    benchGo.SetActive(_player && experience.total == 0);
    if (!_player || experience.total == 0) return;
    baseEXPText.SetText(StringUtil::Grouped(experience.base));
    leaguePrestigeText.SetText(StringUtil::Factor(experience.competition));
    clubPrestigeText.SetText(StringUtil::Factor(experience.team));
    // A factor of 1 changes nothing and is hidden. It still goes into the product below: 1.5, 1.2
    // and a potion of 2 make 3.6.
    medicineText.SetActive(experience.potion > 1);
    medicineText.SetText(StringUtil::Factor(experience.potion));
    totalPrestigeText.SetText(StringUtil::Factor(experience.competition * experience.team * experience.potion));
    // At most one of the two buttons is shown: the first while no potion works, the second when
    // one does and a stronger one is on sale.
    medicineBtn.SetActive(!experience.hasPotion);
    medicineUpgradeBtn.SetActive(experience.hasPotion && experience.canUpgrade);
    AudioManager::Instance().PlaySound(SoundId::EXPERIENCE_NUMBER);
    _counting = Count(experienceText, 0, experience.total, Time, [this](double value) {
                    experienceText.SetText("+" + StringUtil::Grouped(std::llround(value)));
                }).Play();
}

} // namespace Kickvale
