#include "ui/career/life/AchievementPopUI.h"

#include "career/achievements/AchievementManager.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "engine/core/Clock.h"
#include "engine/screen/HeldPress.h"
#include "ui/common/AudioManager.h"
#include "ui/common/UIController.h"
#include "ui/modes/PlayMode.h"

namespace Kickvale {

namespace {

constexpr double stayTime = 2, fadeoutTime = 1.5, readTime = 0.8, BetweenPages = 0.3;

const ScreenEntry<AchievementPopUI> entry{ScreenIds::AchievementPopUI, [] {
                                              AchievementManager::Instance().PopList = {AchievementId::MVP};
                                              return engine::NoProperties();
                                          }};

// Only on the hub: on the other pages it would hide the title and the first buttons. And not while the player holds a
// button down, because he only passes the hub then.
bool HasRoom() {
    if (engine::HeldPress::IsOn()) return false;
    const UIController& screens = UIController::Instance();
    const engine::ScreenBase* home = screens.GetScreenById(PlayMode::Current().screens.home);
    return !screens.IsHubCovered() && (!home || home->IsVisible());
}

} // namespace

void AchievementPopUI::OnShown() {
    Stop(_run);
    _run = Start(Announce());
}

// The next achievement opens this screen again, which then also announces those that are still waiting.
void AchievementPopUI::OnHide() { AchievementManager::Instance().ResetPoping(); }

// Also announces achievements that come meanwhile. Stops when a match begins, and announces the others after it. Pauses
// while another page covers the hub. Shows an achievement a second time if the player had no time to read it.
engine::Routine<> AchievementPopUI::Announce() {
    AchievementManager& book = AchievementManager::Instance();
    while (!book.PopList.empty() && !book.AreAnnouncementsPaused()) {
        popItem.SetActive(HasRoom());
        if (!HasRoom()) {
            co_await engine::Seconds(BetweenPages);
            continue;
        }
        int achievement = book.PopList.front();
        book.PopList.pop_front();
        Show(achievement);
        double begin = engine::Clock::Time(), end = begin + stayTime + fadeoutTime;
        while (engine::Clock::Time() < end && !book.AreAnnouncementsPaused() && HasRoom()) co_await engine::NextFrame();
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
