/*
 * Celebrates honours one after another. Setting the properties keeps the ids that can be found,
 * and ShowHonor puts one on the stage. A touch sends the stage off towards the tab of the honours,
 * and when it arrives ShowNext brings the next one or finishes the page. Between these steps _ids
 * and _index hold the place in the list.
 */
#include "ui/career/season/HonorGetUI.h"

#include "data/common/GameTime.h"
#include "data/constants/HonorId.h"
#include "data/world/CareerPort.h"
#include "engine/screen/Clips.h"
#include "ui/common/AudioManager.h"
#include "ui/common/UIController.h"
#include "ui/modes/PlayMode.h"

namespace Kickvale {

namespace {

const ScreenEntry<HonorGetUI> entry{
    ScreenIds::HonorGetUI, [] { return HonorProperties{{HonorId::CHAMPIONS_LEAGUE_CHAMPION}}; },
    [] {
        return HonorProperties{{HonorId::EUROPE_GOLDEN_BOOT_AWARD, HonorId::LEAGUE_CHAMPION}};
    }};

// Where the honours have their page. It is not there when the bar is closed.
View HonourTab() {
    static constexpr std::pair<std::string_view, const char*> tabs[] = {{ScreenIds::NavigationUI, "honorBtn"},
                                                                        {ScreenIds::CoachNavigationUI, "honorBtn"},
                                                                        {"Versus/VersusNavigationUI", "clubBtn"}};
    // The first visible bar that has its tab is taken. Otherwise the result is an empty View,
    // which OnClose tests for.
    for (auto [bar, tab] : tabs) {
        const engine::ScreenBase* screen = UIController::Instance().GetScreenById(bar);
        if (screen && screen->IsVisible() && screen->Has(tab)) return View(*screen, tab);
    }
    return {};
}

} // namespace

HonorGetUI::HonorGetUI() : QueuePanel(ScreenIds::HonorGetUI) {
    _honour.EnableHalo();
    Button(*this, "btn").OnClick([this] { OnClose(); });
}

void HonorGetUI::OnPropertiesSet() {
    // The end of an earlier flight calls ShowNext, which must not happen on the new list.
    _pocket.Kill();
    std::string name = CareerPort::Current().Name();
    plaque.Set("text", name.empty() ? name : fmt::format("{} · {}", name, GameTime::GetYearInt()));
    _ids = Properties().ids;
    // ShowHonor dereferences what FindHonor returns without a test, so ids that are not found have
    // to go here.
    std::erase_if(_ids, [](int id) { return !PlayMode::Current().FindHonor(id); });
    if (_ids.empty()) engine::Motion(*this).Call([this] { Finish(); }).Play(); // nothing to celebrate
    else ShowHonor(0);
}

void HonorGetUI::ShowHonor(size_t index) {
    _index = index;
    HonorText honour = *PlayMode::Current().FindHonor(_ids[index]);
    nameText.SetText(honour.name);
    honorImg.SetPicture(honour.icon);
    Set("count", _ids.size() > 1 ? fmt::format("{} / {}", index + 1, _ids.size()) : std::string());
    // Undoes the last flight, which left the stage moved and shrunk and the words faded.
    stage.SetOffset({});
    stage.SetScale(1);
    stage.SetAlpha(1);
    words.SetAlpha(1);
    _honour.Play();
    AudioManager::Instance().PlaySound(SoundId::MVP);
}

// A second touch does not wait until it is put away.
void HonorGetUI::OnClose() {
    constexpr double Way = 0.6;
    if (_ids.empty()) return;
    if (_pocket.IsRunning()) return _pocket.Complete();
    View tab = HonourTab();
    // Move gets the way, not the target. Without a tab the stage goes straight along y: from (100,
    // 200) the way is (0, 900).
    engine::Point from = stage.Center(), to = tab ? tab.Center() : engine::Point{from.x, from.y + 900};
    _pocket = Move(stage, {to.x - from.x, to.y - from.y}, Way)
                  .With(Ease::InCirc)
                  .Join(Scale(stage, 0.1, Way))
                  .Join(Fade(words, 0, Way / 2))
                  .Call([this, tab] {
                      if (tab) engine::PlayClip(tab, engine::Clip::Flash);
                      ShowNext();
                  })
                  .Play();
}

void HonorGetUI::ShowNext() {
    // With two ids, index 0 leads on to 1, and index 1 ends the page.
    if (_index + 1 < _ids.size()) return ShowHonor(_index + 1);
    stage.SetAlpha(0);
    Finish();
}

} // namespace Kickvale
