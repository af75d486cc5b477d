#include "ui/common/NetworkDelayUI.h"

#include "persistence/RecordManager.h"

namespace Kickvale {

namespace {

constexpr double Round = 2;     // seconds
constexpr double Patience = 10; // seconds before the player may close it
constexpr double Brief = 1;     // seconds before the ball is shown

const ScreenEntry<NetworkDelayUI> entry{ScreenIds::NetworkDelayUI, [] { return NetworkDelayProperties{true, true}; }};

} // namespace

NetworkDelayUI::NetworkDelayUI() {
    btn.OnClick([this] {
        if (canClose) Hide();
    });
    Listen(RecordManager::ProgressEvent, [this](const EventArgs& args) {
        if (const std::string* done = args.Find<std::string>(0)) ShowNetwordDelayText(*done);
    });
}

void NetworkDelayUI::OnPropertiesSet() {
    canClose = false;
    Set("isLong", false);
    _patience.Kill();
    processingText.SetText(_usualText);
    processingText.SetActive(Properties().showProcessingText);
    _brief.Kill();
    Set("isSeen", !Properties().isBrief);
    _lock.reset();
    if (!Properties().isBrief) return _delay.reset();
    if (!_delay) _delay.emplace();
    _brief = Motion(*this).Pause(Brief).Call([this] { ShowBall(); }).Play();
}

// Shows the ball after all. What the player pressed before that still happens; what he presses from now on does not.
void NetworkDelayUI::ShowBall() {
    Set("isSeen", true);
    _lock.emplace();
}

void NetworkDelayUI::OnHidden() {
    _delay.reset();
    _lock.reset();
}

void NetworkDelayUI::OnShown() {
    _turning.Kill();
    circle.SetRotation(0);
    _turning = Turn(circle, 360, Round).With(Ease::Linear).Loop().Play();
    _patience = Motion(*this)
                    .Pause(Patience)
                    .Call([this] {
                        canClose = Properties().canClose;
                        Set("isLong", true);
                    })
                    .Play();
}

void NetworkDelayUI::ShowNetwordDelayText(std::string_view msg) {
    processingText.SetText(msg);
    processingText.SetActive(true);
}

} // namespace Kickvale
