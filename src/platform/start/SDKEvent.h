#pragma once

#include <string_view>

namespace Kickvale {

// Events between the start-up and the screens that talk to the player.
struct SDKEvent {
    // The start ends here, for the loading screen, which says why. The player can only leave. For the first three,
    // ErrorTips::NetwordErrorReason has the number of the reason.
    static constexpr std::string_view ShowGetEnviromentFailedTip = "ShowGetEnviromentFailedTip";
    static constexpr std::string_view ShowGetVersionInfoFailedTip = "__ShowGetVersionInfoFailedTip";
    static constexpr std::string_view CheckChineseFailed = "__CheckChineseFailed";
    static constexpr std::string_view ChineseIp = "__ChineseIp"; // this edition is not played where he is

    // There is a newer version: for the loading screen, which opens "ForceUpdateUI" or "AskUpdateUI". Their buttons
    // answer with ForceUpdate, without arguments, or with AskUpdate: true fetches it, false goes on with the old one.
    static constexpr std::string_view ShowForceUpdateTip = "__ShowForceUpdateTip";
    static constexpr std::string_view ShowAskUpdateTip = "__ShowAskUpdateTip";
    static constexpr std::string_view ForceUpdate = "__ForceUpdate";
    static constexpr std::string_view AskUpdate = "__AskUpdate";

    // The game's window comes to the front (true) or leaves it.
    static constexpr std::string_view ApplicationFocus = "ApplicationFocus";

    // For the game, which opens "RealnameVerifyUI" once it has loaded, or "AntiAddictionUI" when a minor has to stop, and
    // ends when nobody can tell whether he may go on.
    static constexpr std::string_view ShowRealnameVerifyPanel = "ShowRealnameVerifyPanel";
    static constexpr std::string_view AntiAddiction = "AntiAddiction";
    static constexpr std::string_view AntiAddictionFailed = "AntiAddictionFailed";

    // "RealnameVerifyUI" sends a name and the number of an identity card, and hears a RealnameVerifyErrorCode.
    static constexpr std::string_view RealnameVerify = "RealnameVerify";
    static constexpr std::string_view RealnameVerifyResult = "RealnameVerifyResult";

    // A question about the advertising id opens and closes. A desktop has no such id, so nobody raises these.
    static constexpr std::string_view ShowIDFATip = "__ShowIDFATip";
    static constexpr std::string_view HideIDFATip = "__HideIDFATip";
};

struct RealnameVerifyErrorCode {
    static constexpr int Succ = 0, NetworkError = 1, InputInvalid = 2;
};

} // namespace Kickvale
