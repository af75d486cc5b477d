/*
 * Animates changes of the diamond balance. The first screen remembers the balance before its last
 * change, so that a counter without an exact number still knows where to start; it then counts the
 * text up or down while an effect plays from the middle of the window. The second screen moves a
 * picture to its target and closes itself on arrival.
 */
#include "ui/guide/DiamondAnimUI.h"

#include "data/common/StringUtil.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "screen/Display.h"

namespace Kickvale {

namespace {

const ScreenEntry<DiamondAnimUI> animation{ScreenIds::DiamondAnimUI};
const ScreenEntry<DiamondGetUI> gain{ScreenIds::DiamondGetUI, [] { return DiamondGetUIProperties{12}; }};

// The number that a counter shows, like "1,250". For short ones like "120K", which are not exact, returns `otherwise`.
int NumberOn(const Text& counter, int otherwise) {
    return int(StringUtil::ReadGrouped(counter.GetText()).value_or(otherwise));
}

} // namespace

DiamondAnimUI::DiamondAnimUI() {
    Instance = this;
    BalanceBefore();
    ListenAlways(DiamondServiceManager::DiamondChanged, [this] { BalanceBefore(); });
}

DiamondAnimUI::~DiamondAnimUI() {
    // A newer screen may have taken the place already, and its pointer must stay.
    if (Instance == this) Instance = nullptr;
}

// This screen and the counters get the event in any order, so whoever calls this first keeps the old balance for all.
int DiamondAnimUI::BalanceBefore() {
    int now = DiamondServiceManager::Instance().Diamond();
    // When 100 becomes 112, the first call stores both and returns 100. Later calls find 112
    // unchanged and still return 100.
    if (now != _balance) _balanceBefore = std::exchange(_balance, now);
    return _balanceBefore;
}

void DiamondAnimUI::PlayFlyDiamond(const Text& diamondText, const View& flyTarget) {
    constexpr double CountTime = 2;
    // Finished effects are cleared here and not in `end`, which runs as a callback of the effect
    // itself. The list keeps the other effects in place, so the references held by their callbacks
    // stay valid.
    _effects.remove_if([](const Effect& effect) { return effect.isOver; });
    Effect& effect = _effects.emplace_back();
    Point size = engine::Display::Instance().Size();
    effect.place.SetParent(*this);
    effect.place.MoveTo({size.x / 2, size.y / 2});
    effect.fly.parentOfCurrency = effect.place;

    int balance = DiamondServiceManager::Instance().Diamond(), start = NumberOn(diamondText, BalanceBefore());
    auto end = [&effect] { effect.isOver = true; };
    // From 100 to 112 diamonds fly, from 112 to 100 they burst. With equal numbers the effect is
    // over at once and goes at the next call.
    if (start < balance)
        effect.fly.Play(
            flyTarget, [flyTarget] { PlayJumpEffec(flyTarget); }, end);
    else if (balance < start) effect.fly.PlayBoom({}, end);
    else end();
    // An older count would go on writing its own numbers into the same text.
    Tween::KillAll(diamondText);
    Count(diamondText, start, balance, CountTime,
          [diamondText](double now) { diamondText.SetText(StringUtil::MoneyToString(std::trunc(now))); })
        .With(Ease::Linear)
        .Play();
}

void DiamondAnimUI::PlayJumpEffec(const View& target) {
    constexpr double High = 3, Seconds = 0.2;
    Tween::KillAll(target);
    // A jump that was cut short may have left the target enlarged.
    target.SetScale(1);
    Scale(target, High, Seconds).Append(Scale(target, 1, Seconds)).Play();
}

void DiamondGetUI::OnPropertiesSet() {
    constexpr double Seconds = 1;
    diamondCount.SetText("+" + std::to_string(Properties().diamond));
    sequence.Kill();
    diamondObj.SetOffset({});
    // The centres are measured after the offset is reset, or a second showing would start from
    // where the last flight ended.
    Point from = diamondObj.Center(), to = targetObj.Center();
    sequence = Move(diamondObj, {to.x - from.x, to.y - from.y}, Seconds)
                   .With(Ease::OutQuad)
                   .Call([] { EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::DiamondGetUI); })
                   .Play();
}

} // namespace Kickvale
