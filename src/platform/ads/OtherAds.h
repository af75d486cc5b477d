#pragma once

namespace Kickvale {

// Banners and full-screen advertisements need a phone's services, so they are never ready here.
struct BannerAdManager {
    static constexpr bool IsReady() { return false; }
};
struct AppOpenAdManager {
    static constexpr bool IsSupportOpenAdv() { return false; }
};

} // namespace Kickvale
