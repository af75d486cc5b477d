#include "ui/guide/HonorGetUI.h"

#include "data/constants/HonorId.h"
#include "screen/Clips.h"
#include "ui/common/AudioManager.h"
#include "ui/common/UIController.h"
#include "ui/modes/PlayMode.h"

namespace Kickvale {

namespace {

// Only modes that have these honours show the sample.
template <int... ids>
std::optional<HonorProperties> Sample() {
    bool areKnown = (PlayMode::Current().FindHonor(ids).has_value() && ...);
    return areKnown ? std::optional(HonorProperties{{ids...}}) : std::nullopt;
}

const ScreenEntry<HonorGetUI> entry{ScreenIds::HonorGetUI, Sample<HonorId::CHAMPIONS_LEAGUE_CHAMPION>,
                                    Sample<HonorId::EUROPE_GOLDEN_BOOT_AWARD, HonorId::LEAGUE_CHAMPION>,
                                    Sample<HonorId::VERSUS_LEAGUE_CHAMPION, HonorId::VERSUS_MOST_GOAL>,
                                    Sample<HonorId::MVP>};

// A view of the bar; empty while the bar is closed.
View OnBar(std::string_view id) {
    const engine::ScreenBase* bar = UIController::Instance().GetScreenById(PlayMode::Current().screens.bar);
    return bar && bar->IsVisible() && bar->Has(id) ? View(*bar, id) : View();
}

// The tab of the page with the honours.
View HonourTab() {
    View tab = OnBar("honorBtn");
    return tab ? tab : OnBar("clubBtn");
}

// Shows or hides the bar's tip about training, which would reach into this screen.
void ShowTrainingTip(bool isShown) {
    if (View tip = OnBar("trainPointTip")) tip.SetAlpha(isShown);
}

} // namespace

HonorGetUI::HonorGetUI() {
    _honour.EnableHalo();
    Button(*this, "btn").OnClick([this] { OnClose(); });
}

void HonorGetUI::OnPropertiesSet() {
    _flight.Kill();
    UIController::Instance().HidePanels(); // a page would be seen between the bar and this screen
    ShowTrainingTip(false);
    _ids = Properties().ids;
    std::erase_if(_ids, [](int id) { return !PlayMode::Current().FindHonor(id); });
    if (_ids.empty()) engine::Motion(*this).Call([this] { Finish(); }).Play(); // closes at once without honours
    else ShowHonor(0);
}

void HonorGetUI::OnHide() {
    _flight.Kill();
    ShowTrainingTip(true);
}

void HonorGetUI::ShowHonor(size_t index) {
    _index = index;
    HonorText honour = *PlayMode::Current().FindHonor(_ids[index]);
    nameText.SetText(honour.name);
    whatForText.SetText(_ids[index] == HonorId::MVP ? honour.desc : ""); // the other names say what they are for
    honorImg.SetPicture(honour.icon);
    plaque.Set("text", PlayMode::Current().Engraving(_ids[index]));
    Set("count", _ids.size() > 1 ? fmt::format("{} / {}", index + 1, _ids.size()) : std::string());
    stage.SetOffset({});
    stage.SetScale(1);
    stage.SetAlpha(1);
    words.SetAlpha(1);
    _honour.Play();
    AudioManager::Instance().PlaySound(SoundId::MVP);
}

// Sends the honour to its page. A second touch ends the flight at once.
void HonorGetUI::OnClose() {
    constexpr double Way = 0.6;
    if (_ids.empty()) return;
    if (_flight.IsRunning()) return _flight.Complete();
    View tab = HonourTab();
    engine::Point from = stage.Center(), to = tab ? tab.Center() : engine::Point{from.x, from.y + 900};
    _flight = Move(stage, {to.x - from.x, to.y - from.y}, Way)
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
    if (_index + 1 < _ids.size()) return ShowHonor(_index + 1);
    stage.SetAlpha(0);
    Finish();
}

} // namespace Kickvale
