/*
 * Animates the half-time text as one timed sequence: two copies slide in and meet, one of them
 * shrinks into the title, and the caller's two functions run on the way. Init prepares the hidden
 * start, Play runs the sequence, and Quit stops it and restores the final state. Call Init before
 * Play, because Play measures positions that Quit, called by Init, has reset.
 */
#include "ui/coach/lineup/BattleHalfTopFX.h"

#include "data/constants/SoundId.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

using namespace engine;

BattleHalfTopFX::BattleHalfTopFX(const Layout& screen)
    : titleBack(screen, "titleBack"), expressionImg(screen, "expressionImg"), expressionText(screen, "expressionText"),
      expressionCopy(screen, "expressionCopy"), homePlayerText(screen, "bar/homeNote"),
      awayPlayerText(screen, "bar/awayNote") {}

void BattleHalfTopFX::Init() {
    // Must come first: Quit makes the title and both notes opaque, and in the other order they
    // would be visible too early.
    Quit();
    for (const View& later : {titleBack, homePlayerText, awayPlayerText}) later.SetAlpha(0);
}

void BattleHalfTopFX::Play(std::function<void()> showRatings, std::function<void()> playNumbers) {
    constexpr double Away = 1000, Faint = 0.5, Small = 0.35;
    // With a showTime of 0.5 the text begins to shrink at 1 s, the ratings come at 1.5 s and the
    // numbers at 2 s.
    constexpr double Shrinking = 1, Shrunk = Shrinking + showTime, Counting = 2; // seconds
    for (const View& part : {expressionImg, expressionText, expressionCopy}) part.SetActive(true);
    AudioManager::Instance().PlaySound(SoundId::FORMATION_HALF_PERFORMANCE);
    auto slide = [&](const View& text, double from) {
        return Move(text, From(Point{from, 0}), showTime).Join(Fade(text, From(Faint), showTime).With(Ease::InExpo));
    };
    // Measured before anything moves. The difference is the offset that carries the text onto the
    // title: from (400, 300) to (400, 80) it is (0, -220).
    Point place = titleBack.Center(), start = expressionText.Center();
    _sequence = Fade(expressionImg, From(0), showTime)
                    .Join(slide(expressionText, -Away))
                    .Join(slide(expressionCopy, Away))
                    .Call([this] { expressionCopy.SetActive(false); })
                    .Insert(Shrinking, Fade(expressionImg, 0, showTime))
                    .Join(Move(expressionText, {place.x - start.x, place.y - start.y}, showTime))
                    .Join(Scale(expressionText, Small, showTime))
                    .Join(Fade(expressionText, Faint, showTime).With(Ease::InExpo))
                    .CallAt(Shrunk, std::move(showRatings))
                    .Insert(Shrunk, Fade(titleBack, 1, showTime / 4))
                    .Join(Fade(homePlayerText, 1, showTime))
                    .Join(Fade(awayPlayerText, 1, showTime))
                    .CallAt(Shrunk + showTime / 4, [this] { expressionText.SetActive(false); })
                    .CallAt(Counting, std::move(playNumbers))
                    .Play();
}

void BattleHalfTopFX::Quit() {
    // Stopped before the reset, or a running sequence could overwrite the values set below.
    _sequence.Kill();
    for (const View& part : {expressionImg, expressionText, expressionCopy}) {
        part.SetActive(false);
        part.SetAlpha(1);
        part.SetScale(1);
        part.SetOffset({});
    }
    for (const View& stays : {titleBack, homePlayerText, awayPlayerText}) stays.SetAlpha(1);
}

} // namespace Kickvale
