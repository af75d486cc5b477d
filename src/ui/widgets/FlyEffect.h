#pragma once

#include "screen/Layout.h"
#include "screen/Tween.h"

namespace Kickvale {

// A shower of small icons. Play: they scatter, then fly into a counter. PlayBoom: they burst and disappear.
class FlyEffect {
public:
    explicit FlyEffect(std::string picture) : _picture(std::move(picture)) {}

    // `callback` runs whenever an icon has arrived, `completeCallback` after the last one. Either may be empty.
    void Play(const engine::View& target, std::function<void()> callback, std::function<void()> completeCallback);
    void PlayBoom(std::function<void()> callback, std::function<void()> completeCallback);

    engine::View parentOfCurrency; // where the icons start, and wait between two flights
    int maxIcon = 30;
    double range = 120;

private:
    void MakeIcons();
    void FlyAll(double radius, const engine::Point* end, std::function<void()> callback,
                std::function<void()> completeCallback);
    void Fly(const engine::View& icon, double radius, const engine::Point* end, std::function<void()> arrived);

    std::string _picture;
    std::vector<std::unique_ptr<engine::Layout>> currencyObj;
};

} // namespace Kickvale
