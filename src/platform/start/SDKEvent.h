#pragma once

#include <string_view>

namespace Kickvale {

// Events between the start-up and its dialogs. A step that ends the start-up for good tells the player itself.
struct SDKEvent {
    // There is a newer version: for the loading screen, which opens "ForceUpdateUI" or "AskUpdateUI". Their buttons
    // answer with ForceUpdate, without arguments, or with AskUpdate: true fetches it, false goes on with the old one.
    static constexpr std::string_view ShowForceUpdateTip = "__ShowForceUpdateTip";
    static constexpr std::string_view ShowAskUpdateTip = "__ShowAskUpdateTip";
    static constexpr std::string_view ForceUpdate = "__ForceUpdate";
    static constexpr std::string_view AskUpdate = "__AskUpdate";

    // The game's window comes to the front (true) or leaves it.
    static constexpr std::string_view ApplicationFocus = "ApplicationFocus";

    // "RealnameVerifyUI" sends a name and the number of an identity card, and hears a RealnameVerifyErrorCode.
    static constexpr std::string_view RealnameVerify = "RealnameVerify";
    static constexpr std::string_view RealnameVerifyResult = "RealnameVerifyResult";
};

struct RealnameVerifyErrorCode {
    static constexpr int Succ = 0, NetworkError = 1, InputInvalid = 2;
};

} // namespace Kickvale
