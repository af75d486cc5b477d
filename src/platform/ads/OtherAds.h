#pragma once

namespace Kickvale {

// Advertising on strips and on whole screens needs a phone's services. Whoever has room for it asks first.
struct BannerAdManager {
    static constexpr bool IsReady() { return false; }
};
struct AppOpenAdManager {
    static constexpr bool IsSupportOpenAdv() { return false; }
};

} // namespace Kickvale
