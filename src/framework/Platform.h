#pragma once

#include <string>

namespace Tavo {

// Facts about the device. A desktop has no SIM card, no outer storage and no advertising id.
class Platform {
public:
    // As the desktop names them: "DE" and "de-DE".
    static std::string GetCountryCode();
    static std::string GetSystemLanguage();

    static std::string GetSimCountryCode() { return {}; }
    static std::string GetCountryName() { return {}; }
    static std::string GetPackageName();

    static bool HasExternalStoragePermission() { return false; }
    static std::string GetExternalStorageDirectory() { return {}; }
    static void RequestExternalStoragePermission() {}

    // A random id that is made at the first call and kept with the settings.
    static std::string GetDeviceId();
    static void ForgetDeviceId(); // the next call makes a new one

    // An id that differs between this device and one with a copy of its data folder; both have the same device id.
    static std::string GetSeat();

    static std::string GetIDFA() { return {}; } // the advertising id
    static int GetIDFAAuthorizationStatus() { return 0; }
    static void RequireIDFA() {}
    static void JumpToIDFASetting() {}
    static void ShowAdMobTest();
};

} // namespace Tavo
