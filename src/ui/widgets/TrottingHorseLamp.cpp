#include "ui/widgets/TrottingHorseLamp.h"

namespace Kickvale {

using namespace engine;

TrottingHorseLamp::TrottingHorseLamp(const View& mask, Text content)
    : mask(mask), content(content), _presence(mask, [this](bool isThere) {
          if (isThere && show) Show();
          else sequence.Kill();
      }) {}

// Measures the text before every pass, as it may have changed.
void TrottingHorseLamp::Show() {
    sequence.Kill();
    show = true;
    content.SetOffset({});
    double width = content.PreferredWidth();
    sequence = Motion()
                   .Pause(waitTime)
                   .Append(Move(content, {-width, 0}, width / speed).With(Ease::Linear))
                   .Call([this] {
                       content.SetOffset({});
                       if (show) Show();
                   })
                   .Play();
}

} // namespace Kickvale
