#pragma once

#include "ui/Screens.h"
#include "versus/club/VersusScreenProperties.h"

namespace Kickvale {

struct VersusPlayer;

// The card of a footballer in the player's squad. It is updated after each change, and with the clock.
class VersusPlayerDetailInfoUI : public Panel<VersusPlayerDetailInfoProperties> {
public:
    VersusPlayerDetailInfoUI();

private:
    void OnPropertiesSet() override;
    void OnUpdate() override;

    void ShowPlayer();
    void ShowPlayerBaseInfo(const VersusPlayer& player);
    void ShowPlayerStatusInfo(const VersusPlayer& player);
    void ShowPlayerHpInfo(const VersusPlayer& player);
    void ShowPlayerInjuredInfo(const VersusPlayer& player);
    void ShowDismissal();

    void OnBtnStatusUp();
    void OnBtnDismiss();

    Text titleText{*this, "titleText"}, positionText{*this, "positionText"}, valueText{*this, "valueText"},
        statusText{*this, "statusText"}, praiseQuestion{*this, "praiseQuestion"}, hpText{*this, "hpText"},
        countDown{*this, "countDown"};
    View face{*this, "face"}, score{*this, "score"};
    Image clubIcon{*this, "clubIcon"};
    Button statusUpBtn{*this, "statusUpBtn"}, hpBtn{*this, "hpBtn"}, treatBtn{*this, "treatBtn"},
        dismissBtn{*this, "dismissBtn"};
    int64_t LastServerTime = 0; // for which the countdown was drawn
};

} // namespace Kickvale
