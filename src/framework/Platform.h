#pragma once

#include <string>

namespace Tavo {

// What only the device knows. A desktop has no SIM card, no outer storage and no advertising id.
class Platform {
public:
    // From the desktop's locale: "DE" and "de-DE".
    static std::string GetCountryCode();
    static std::string GetSystemLanguage();

    static std::string GetSimCountryCode() { return {}; }
    static std::string GetCountryName() { return {}; }
    static std::string GetPackageName();

    static bool HasExternalStoragePermission() { return false; }
    static std::string GetExternalStorageDirectory() { return {}; }
    static void RequestExternalStoragePermission() {}

    // Made by chance at the first question and kept with the settings.
    static std::string GetDeviceId();
    static void ForgetDeviceId(); // the next one has nothing to do with it

    // Tells this device from one with a copy of its data folder: both have the same device id.
    static std::string GetSeat();

    // "null" when there is none.
    static std::string GetIDFA();
    static int GetIDFAAuthorizationStatus() { return 0; }
    static void RequireIDFA() {}
    static void JumpToIDFASetting() {}
    static void ShowAdMobTest();
};

} // namespace Tavo
