#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/Screens.h"

namespace Kickvale {

class Club;

// A club wants the footballer: its offer, beside the contract that he has.
class UserClubContractUI : public Panel<UserClubContractProperties> {
public:
    UserClubContractUI();

private:
    void OnPropertiesSet() override;
    void ShowTerms(const View& side, const Club& club, int salary);
    void Refuse();

    Text titleText{*this, "titleText"}, questionContentText{*this, "questionContentText"},
        timeTipsText{*this, "timeTipsText"};
    View present{*this, "present"}, offer{*this, "offer"};
    Button confirmBtn{*this, "confirmBtn"}, cancelBtn{*this, "cancelBtn"};
};

} // namespace Kickvale
