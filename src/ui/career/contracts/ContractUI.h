#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/Screens.h"

namespace Kickvale {

class ClubBase;

// A club wants him: its offer, beside the contract that he has. Each career looks at one more thing before it signs.
class ContractUI : public Panel<UserClubContractProperties> {
public:
    // To look at it with: the best offer that he has, also as if it came from his own club.
    static std::optional<UserClubContractProperties> Offer();
    static std::optional<UserClubContractProperties> Renewal();

    static std::string DivisionOf(const ClubBase& club); // the name of a league abroad says little

protected:
    explicit ContractUI(std::string_view id);

    // What a club asks of him: a few words, a remark, and how heavy that is; 0 when nobody can tell.
    struct Demand {
        std::string words, remark = {};
        int weight = 0;
    };
    virtual Demand DemandOf(const ClubBase& club) const = 0;

private:
    void OnPropertiesSet() override;
    void ShowTerms(const View& side, const ClubBase& club, int salary);
    void Refuse();

    Text titleText{*this, "titleText"}, questionContentText{*this, "questionContentText"},
        timeTipsText{*this, "timeTipsText"};
    View present{*this, "present"}, offer{*this, "offer"};
    Button confirmBtn{*this, "confirmBtn"}, cancelBtn{*this, "cancelBtn"};
};

} // namespace Kickvale
