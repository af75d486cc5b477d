/*
 * Shows a message or a diamond reward as a toast and takes it away again. Setting the properties
 * resets the views, picks one of the two forms and starts the clock. The update then watches the
 * message's age and the player's presses until Leave() plays the exit, whose last step raises the
 * event that closes the screen.
 */
#include "ui/common/TipsUI.h"

#include "data/constants/LangID.h"
#include "engine/Clock.h"
#include "screen/Display.h"
#include "screen/Markup.h"
#include "ui/common/UIController.h"

namespace Kickvale {

namespace {

constexpr double stayTime = 1.2, fadeoutTime = 0.3;
constexpr double Rise = 60, Faded = 0.3;

// Gives longer texts more time to be read.
double StayTime(const std::string& text) {
    constexpr double Glance = 40, ASecond = 20; // letters
    // Up to 40 letters stay for 1.2 seconds; a reading length of 80 gives 1.2 + 40 / 20 = 3.2
    // seconds.
    return stayTime + std::max(0.0, engine::ReadingLength(text) - Glance) / ASecond;
}

const ScreenEntry<TipsUI> entry{ScreenIds::TipsUI, [] { return TipProperties("The training is saved"); },
                                [] { return TipProperties("Season bonus", 25); },
                                [] { return TipProperties(Lang::Get(LangID::ErrorJobHopping12Week)); }};

} // namespace

void TipsUI::OnPropertiesSet() {
    const TipProperties& tip = Properties();
    bool isDiamond = tip.diamondCnt != 0;
    const View& message = isDiamond ? tipObject : messageText;

    const engine::ScreenBase* result = UIController::Instance().ShownResult();
    Set("isHigh", result != nullptr);
    Set("inSky", result && result->Is("hasSky"));
    Set("onHub", !UIController::Instance().IsHubCovered());
    // A new message can arrive while the old one is still rising, so its motion stops before the
    // place and alpha are reset.
    _rise.Kill();
    toast.SetOffset({});
    background.SetAlpha(1);
    message.SetAlpha(1);
    messageText.SetActive(!isDiamond);
    tipObject.SetActive(isDiamond);
    // For a text of nothing but line ends the search gives npos, and npos + 1 wraps to 0, which
    // leaves an empty text.
    messageText.SetText(
        tip.message1.substr(0, tip.message1.find_last_not_of('\n') + 1)); // without the line end of a list
    messageText1.SetText(tip.message1);
    messageText2.SetText(tip.diamondCnt);
    _since = engine::Clock::Time();
    _isLeaving = false;
}

// A press after the first moment ends the message, because it would cover the page that the player opens.
void TipsUI::OnUpdate() {
    constexpr double Glance = 0.7;
    double age = engine::Clock::Time() - _since;
    // The difference is the toast's age at the last press: at age 2, a press 1.1 seconds ago came
    // at 0.9 and counts.
    bool hasPressed = age - engine::Display::TimeSincePress() > Glance;
    if (!_isLeaving && (hasPressed || age > StayTime(Properties().message1))) Leave();
}

void TipsUI::Leave() {
    // Keeps OnUpdate() from starting the exit anew in each frame.
    _isLeaving = true;
    const View& message = Properties().diamondCnt != 0 ? tipObject : messageText;
    _rise.Kill();
    _rise = Motion()
                .Append(Move(toast, {0, -Rise}, fadeoutTime))
                .Join(Fade(background, Faded, fadeoutTime))
                .Join(Fade(message, Faded, fadeoutTime))
                .Call([] { EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::TipsUI); })
                .Play();
}

} // namespace Kickvale
