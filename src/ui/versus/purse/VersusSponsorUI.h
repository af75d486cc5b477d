#pragma once

#include "ui/Screens.h"
#include "ui/versus/purse/VersusPurse.h"

namespace Kickvale {

struct VersusSponsorProperties {
    enum { Sponsors, Exchange };

    int tab = Sponsors;
};

// Sponsors give money and coins, and the exchange sells coins for money.
class VersusSponsorUI : public Panel<VersusSponsorProperties> {
public:
    VersusSponsorUI();

private:
    void OnPropertiesSet() override;
    void OnUpdate() override;

    void UpdateSponsors();
    static void Ask(const Text& question, std::function<void()> yes); // before diamonds or money are spent
    void ShowGain(int type, int amount);

    void UpdateExchange();
    void Choose(int coins); // at most as many as the player can get
    void OnBtnExchange();

    ToggleGroup tabs{*this, "tabs"};
    VersusPurse purse{*this, "purse"};
    Button primaryBtn{*this, "primaryBtn"}, mediumBtn{*this, "mediumBtn"}, highBtn{*this, "highBtn"};
    Text bankQuestion{*this, "bankQuestion"}, mintQuestion{*this, "mintQuestion"},
        exchangeQuestion{*this, "exchangeQuestion"};
    View numberStepper{*this, "numberStepper"};
    Button minBtn{*this, "minBtn"}, minusBtn{*this, "numberStepper/minusBtn"}, plusBtn{*this, "numberStepper/plusBtn"},
        maxBtn{*this, "maxBtn"}, exchangeBtn{*this, "exchangeBtn"};
    int exchangeCoinNum = 0;
    int64_t _shown = 0; // the service's time at the last update
};

struct VersusSponsorSuccProperties {
    enum { Money, Coins };

    int type = Money;
    int sponsorNum = 0;
};

// What a sponsor has given.
class VersusSponsorSuccUI : public Panel<VersusSponsorSuccProperties> {
public:
    VersusSponsorSuccUI();

private:
    void OnPropertiesSet() override;
};

} // namespace Kickvale
