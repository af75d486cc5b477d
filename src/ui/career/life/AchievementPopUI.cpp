#include "ui/career/life/AchievementPopUI.h"

#include "career/achievements/AchievementManager.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "engine/Clock.h"
#include "screen/HeldPress.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

using engine::HeldPress;

namespace {

constexpr double stayTime = 2, fadeoutTime = 1.5, Glance = 0.5, readTime = 0.8, BetweenLooks = 0.3;

const ScreenEntry<AchievementPopUI> entry{ScreenIds::AchievementPopUI, [] {
                                              AchievementManager::Instance().PopList = {AchievementId::MVP};
                                              return engine::NoProperties();
                                          }};

} // namespace

void AchievementPopUI::OnShown() {
    Stop(_run);
    _run = Start(Announce());
}

// The next achievement opens this screen again, which then also announces those that are still waiting.
void AchievementPopUI::OnHide() { AchievementManager::Instance().ResetPoping(); }

// Also announces achievements that come meanwhile. Stops when a turn begins, and announces the others after it. Waits
// while the player holds a button down, because he does not read then. Shows an achievement a second time if he had no
// time to read it.
engine::Routine<> AchievementPopUI::Announce() {
    AchievementManager& book = AchievementManager::Instance();
    while (!book.PopList.empty() && !book.AreAnnouncementsPaused()) {
        popItem.SetActive(!HeldPress::IsOn());
        if (HeldPress::IsOn()) {
            co_await engine::Seconds(BetweenLooks);
            continue;
        }
        int achievement = book.PopList.front();
        book.PopList.pop_front();
        Show(achievement);
        double begin = engine::Clock::Time(), end = begin + stayTime + fadeoutTime;
        while (engine::Clock::Time() < end && !book.AreAnnouncementsPaused() && !HeldPress::IsOn()) {
            cover.SetActive(engine::Clock::Time() > begin + Glance);
            co_await engine::NextFrame();
        }
        bool isRead = engine::Clock::Time() >= begin + readTime;
        if (!isRead && std::exchange(_cutShort, achievement) != achievement) book.PopList.push_front(achievement);
    }
    Hide();
}

void AchievementPopUI::Show(int achievementId) {
    const auto* row = FindConfig<AchievementConfigTable>(achievementId);
    if (!row) return;
    AudioManager::Instance().PlaySound(SoundId::BIG_NEWS);
    nameText.SetText(Lang::Get(LangID::Achievement_Complete, {{"AchievementName", row->Name()}}));
    desText.SetText(row->Des());
    pointText.Set("text", std::to_string(row->point));
    icon.SetPicture(ResPath::ACHIEVEMENT_ICON, row->icon);
    constexpr double leaveTime = 0.3; // it moves out instead of fading, because text on top of text cannot be read
    Tween::KillAll(popItem);
    popItem.SetOffset({});
    Move(popItem, {0, -popItem.Size().y}, leaveTime).After(stayTime + fadeoutTime - leaveTime).Play();
}

} // namespace Kickvale
