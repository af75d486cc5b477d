#include "ui/widgets/HonorAnimation.h"

#include "engine/core/Clock.h"

namespace Kickvale {

using namespace engine;

HonorAnimation::HonorAnimation(const View& honor, const View& halo, const View& haloGroup)
    : honor(honor), halo(halo), haloGroup(haloGroup), _lights(haloGroup.Children()),
      _presence(honor, [this](bool isThere) {
          if (!isThere) sequence.Kill();
      }) {}

void HonorAnimation::Init() {
    honor.SetScale(1);
    halo.SetScale(1.3);
    halo.SetAlpha(1); // the last burst left it faded
}

void HonorAnimation::Play() {
    sequence.Kill();
    Init();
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
}

void HonorAnimation::DisableHalo() {
    halo.SetActive(false);
    haloGroup.SetActive(false);
    canRotate = false;
}

void HonorAnimation::Turn() {
    double time = Clock::Time(), angle = angleSpeed * Clock::DeltaTime();
    double wave[] = {std::abs(std::sin(time)), std::abs(std::cos(time))};
    for (size_t i = 0; i < std::min<size_t>(_lights.size(), 2); ++i) {
        _lights[i].SetRotation(_lights[i].Rotation() + (i == 0 ? angle : -angle));
        _lights[i].SetAlpha(wave[i] * 0.4 + 0.4);
    }
    haloGroup.SetScale(wave[0] * 0.15 + 0.85);
}

} // namespace Kickvale
