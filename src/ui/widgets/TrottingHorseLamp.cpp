/*
 * Moves a text left by its own width, puts it back and repeats. Showing the mask starts this
 * unless StopShow was called; hiding it kills the motion.
 */
#include "ui/widgets/TrottingHorseLamp.h"

namespace Kickvale {

using namespace engine;

TrottingHorseLamp::TrottingHorseLamp(const View& mask, Text content)
    : mask(mask), content(content), _presence(mask, [this](bool isThere) {
          if (isThere && show) Show();
          else sequence.Kill();
      }) {}

// Measures the text again after every pass, as it may have changed.
void TrottingHorseLamp::Show() {
    // Otherwise two loops would move the same text.
    sequence.Kill();
    show = true;
    content.SetOffset({});
    double width = content.PreferredWidth();
    // A width of 300 at speed 100 scrolls for 3 seconds after the wait.
    sequence = Motion()
                   .Pause(waitTime)
                   .Append(Move(content, {-width, 0}, width / speed).With(Ease::Linear))
                   .Call([this, width] {
                       content.SetOffset({});
                       if (!show) sequence.Kill();
                       else if (content.PreferredWidth() != width) Show();
                   })
                   .Loop()
                   .Play();
}

} // namespace Kickvale
