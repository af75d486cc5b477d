#pragma once

#include "career/results/ScreenProperties.h"
#include "platform/account/ThirdLoginManager.h"
#include "ui/Screens.h"

namespace Kickvale {

// An outside platform, and the button that binds or unbinds the player's account there.
class ThirdLoginItem : public Layout {
public:
    static constexpr std::string_view File = "ThirdLoginItem";
    using Layout::Layout;

    void Show(ThirdLoginType type, int index);

private:
    Text userName{*this, "userName"};
    Button btn{*this, "btn"};
};

// The settings: sound, language and account. In a career there is also a button that leaves it.
class UserSetUI : public Panel<UserSetProperties> {
public:
    UserSetUI();

private:
    void OnPropertiesSet() override;
    void UpdateThirdLoginButtons();
    bool IsEnableRedeem();
    void OnIdPanelClick();
    void OnReturn();
    engine::Routine<> OnLog();
    void GoTo(std::string_view screen);

    Toggle bgmOpenBtn{*this, "bgmOpenBtn"}, soundOpenBtn{*this, "soundOpenBtn"};
    Text accountIdText{*this, "accountIdText"}, versionCodeText{*this, "versionCodeText"},
        serverNumText{*this, "serverNumText"};
    // Restores careers of which this device has no save, only a copy at the service.
    Button copiesBtn{*this, "copiesBtn"};
    Button idPanelBtn{*this, "idPanelBtn"}, redeemBtn{*this, "redeemBtn"}, languageBtn{*this, "languageBtn"},
        logBtn{*this, "logBtn"}, returnBtn{*this, "returnBtn"}, logoutBtn{*this, "logoutBtn"},
        deleteBtn{*this, "deleteBtn"};
    Several<ThirdLoginItem> loginBtns{*this, "loginBtns"};
    View noLogins{*this, "noLogins"};
};

} // namespace Kickvale
