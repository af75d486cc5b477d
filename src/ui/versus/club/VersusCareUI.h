#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// Two small dialogs of the player card.

struct VersusTreatmentUIProperties {
    int playerId = 0;
};

// Heals an injury for coins. The price falls with the time that is left.
class VersusTreatmentUI : public Panel<VersusTreatmentUIProperties> {
public:
    VersusTreatmentUI();

private:
    void OnPropertiesSet() override;
    void OnUpdate() override { ShowCostCoin(); }
    void ShowCostCoin();
    void OnBtnTreat();

    Text countDown{*this, "countDown"};
    Button treatBtn{*this, "treatBtn"};
    int _price = -1; // the price that is shown
};

struct VersusPowerRecoveryUIProperties {
    int playerId = 0;
};

// Restores the stamina of this footballer, free of charge.
class VersusPowerRecoveryUI : public Panel<VersusPowerRecoveryUIProperties> {
public:
    VersusPowerRecoveryUI();

private:
    void OnPropertiesSet() override;
    void OnRecover();

    Text playerName{*this, "playerName"};
    View stamina{*this, "stamina"};
    Button recoverBtn{*this, "recoverBtn"};
};

} // namespace Kickvale
