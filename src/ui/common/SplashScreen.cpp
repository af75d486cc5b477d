/*
 * Hangs the layout on the display's canvas, then fades its background from 0 to 0.7 and calls
 * `whenOver` at the end.
 */
#include "ui/common/SplashScreen.h"

#include "screen/Display.h"

namespace Kickvale {

SplashScreen::SplashScreen(std::function<void()> whenOver) : Layout("SplashScreen") {
    ThrowIfViewsAreMissing();
    SetParent(View(engine::Display::Instance().Canvas()));
    background.SetAlpha(0);
    Fade(background, 0.7, 0.3).With(Ease::Linear).After(0.15).Call(std::move(whenOver)).Play();
}

} // namespace Kickvale
