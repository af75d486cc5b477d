/*
 * Keeps a pool of icons that is filled when a flight needs them and used again later. Play and
 * PlayBoom hand FlyAll a radius and an end point, where a null end point means a burst, and FlyAll
 * starts one Fly per icon. After its flight an icon is reset to wait at the start with scale 0,
 * and then the callbacks run.
 */
#include "ui/widgets/FlyEffect.h"

#include "engine/Random.h"

#include <numbers>

namespace Kickvale {

using namespace engine;

namespace {

double AnyAngle(int from = 0) { return Random::Range(from, 360); }

Point AnyPointWithin(double radius) {
    // The root spreads the points evenly over the disc: a quarter of its area lies within half the
    // radius, and a random 0.25 gives just that half.
    double angle = Random::Real(0, 2 * std::numbers::pi), distance = radius * std::sqrt(Random::Real(0, 1));
    return {distance * std::cos(angle), distance * std::sin(angle)};
}

void ResetIcon(const View& icon) {
    icon.SetScale(0);
    icon.SetOffset({});
    icon.SetRotation(AnyAngle());
}

} // namespace

void FlyEffect::MakeIcons() {
    // The pool does not shrink: after maxIcon is lowered, the icons that exist still fly.
    while (int(currencyObj.size()) < maxIcon) {
        auto& icon = currencyObj.emplace_back(std::make_unique<Layout>("FlyingIcon"));
        icon->Set("picture", _picture);
        icon->SetParent(parentOfCurrency);
        ResetIcon(*icon);
    }
}

void FlyEffect::Play(const View& target, std::function<void()> callback, std::function<void()> completeCallback) {
    if (!target || !parentOfCurrency) return;
    Point from = parentOfCurrency.Center(), to = target.Center();
    Point way{to.x - from.x, to.y - from.y};
    FlyAll(range, &way, std::move(callback), std::move(completeCallback));
}

void FlyEffect::PlayBoom(std::function<void()> callback, std::function<void()> completeCallback) {
    if (parentOfCurrency) FlyAll(2 * range, nullptr, std::move(callback), std::move(completeCallback));
}

void FlyEffect::FlyAll(double radius, const Point* end, std::function<void()> callback,
                       std::function<void()> completeCallback) {
    MakeIcons();
    // Shared by the flights; the one that brings it to 0 is the last. With an empty pool there is
    // no flight, so completeCallback does not run.
    auto left = std::make_shared<size_t>(currencyObj.size());
    for (const auto& icon : currencyObj)
        Fly(*icon, radius, end, [=] {
            if (callback) callback();
            if (--*left == 0 && completeCallback) completeCallback();
        });
}

void FlyEffect::Fly(const View& icon, double radius, const Point* end, std::function<void()> arrived) {
    constexpr double Scatter = 0.5, Boom = 0.8, Grow = 0.2;
    double scattering = end ? Scatter : Boom;
    icon.SetScale(1);
    Motion flight = Move(icon, AnyPointWithin(radius), scattering).With(Ease::OutCirc);
    flight.Join(Turn(icon, AnyAngle(180), scattering));
    // The random time lets the icons arrive one after another, 1 to 1.7 seconds after the start
    // with the scattering included.
    if (end) flight.Join(Scale(icon, 1.5, Grow)).Append(Move(icon, *end, Random::Real(0.5, 1.2)).With(Ease::InCirc));
    else flight.Join(Scale(icon, 0, scattering));
    flight
        .Call([icon, arrived] {
            ResetIcon(icon);
            arrived();
        })
        .Play();
}

} // namespace Kickvale
