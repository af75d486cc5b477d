/*
 * Animates an honour in two independent ways: Play runs a short burst of honor and halo, while
 * Turn rotates the lights of haloGroup and lets them pulse. _shone is the time that the lights
 * have run and _drawn its value at the last redraw; both return to 0 when the honour appears or
 * EnableHalo is called.
 */
#include "ui/widgets/HonorAnimation.h"

#include "engine/Clock.h"

namespace Kickvale {

using namespace engine;

HonorAnimation::HonorAnimation(const View& honor, const View& halo, const View& haloGroup)
    : honor(honor), halo(halo), haloGroup(haloGroup), _lights(haloGroup.Children()),
      _presence(honor, [this](bool isThere) {
          if (isThere) _shone = _drawn = 0;
          else sequence.Kill();
      }) {}

void HonorAnimation::Init() {
    honor.SetScale(1);
    halo.SetScale(1.3);
    halo.SetAlpha(1); // the last burst left it faded
}

void HonorAnimation::Play() {
    sequence.Kill();
    Init();
    // Takes 0.5 seconds: the honour swells and shrinks back, while the halo grows throughout and
    // fades in the second half.
    sequence = Scale(honor, 1.3, 0.25)
                   .Append(Scale(honor, 1, 0.25))
                   .Insert(0, Scale(halo, 2.5, 0.5))
                   .Insert(0.25, Fade(halo, 0, 0.25))
                   .Play();
}

void HonorAnimation::EnableHalo() {
    halo.SetActive(true);
    haloGroup.SetActive(true);
    canRotate = true;
    _shone = _drawn = 0;
}

void HonorAnimation::DisableHalo() {
    halo.SetActive(false);
    haloGroup.SetActive(false);
    canRotate = false;
}

// Turns the lights weaker and weaker until they stop. Uses few steps, because each draws much of the window anew.
void HonorAnimation::Turn() {
    constexpr double OneStep = 1.0 / 20;
    _shone += Clock::DeltaTime();
    // Waits until 0.05 seconds have gathered. The angle below covers the whole time since the last
    // redraw, so skipped frames do not slow the turning.
    if (_shone < _drawn + OneStep && _shone < Shine) return;
    double angle = angleSpeed * (_shone - _drawn), left = std::max(1 - _shone / Shine, 0.0);
    // At the start the waves are 0 and 1, which gives alphas of 0.4 and 0.8 and a scale of 0.85.
    // As left falls to 0, both settle at 1.
    double wave[] = {1 - left * (1 - std::abs(std::sin(_shone))), 1 - left * (1 - std::abs(std::cos(_shone)))};
    _drawn = _shone;
    for (size_t i = 0; i < std::min<size_t>(_lights.size(), 2); ++i) {
        _lights[i].SetRotation(_lights[i].Rotation() + (i == 0 ? angle : -angle));
        _lights[i].SetAlpha(wave[i] * 0.4 + 0.4);
    }
    haloGroup.SetScale(wave[0] * 0.15 + 0.85);
}

} // namespace Kickvale
