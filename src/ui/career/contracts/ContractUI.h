#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/Screens.h"

namespace Kickvale {

class ClubBase;
struct LeagueConfig;

// An offer of a club beside the present contract. Each career adds one more thing to compare: the `Demand`.
class ContractUI : public Panel<UserClubContractProperties> {
public:
    // Samples: the best-paid offer, and the same one as a renewal with the present club.
    static std::optional<UserClubContractProperties> Offer();
    static std::optional<UserClubContractProperties> Renewal();

    // Where a club plays, and its place in that league. Once all matches are played, it is the league of the coming
    // season. Until that has a table, the place is last season's, if the club was in the same league.
    struct LeaguePlace {
        const LeagueConfig* league = nullptr;
        int rank = 0; // 0 when it has none
        bool isLast = false;

        int Level() const;
        std::string Division() const; // "Second division" says more than a foreign league's name
    };
    static LeaguePlace PlaceOf(const ClubBase& club);

protected:
    explicit ContractUI(std::string_view id);

    // What a club demands: rivals for the footballer's position, or a coach's season target. `weight` compares two
    // clubs; 0 where that is not possible.
    struct Demand {
        std::string words, remark = {};
        int weight = 0;
    };
    virtual Demand DemandOf(const ClubBase& club) const = 0;

private:
    void OnPropertiesSet() override;
    void ShowTerms(const View& side, const ClubBase& club, int salary);
    void Sign();
    void Refuse();

    Text titleText{*this, "titleText"}, questionContentText{*this, "questionContentText"},
        timeTipsText{*this, "timeTipsText"}, leaveQuestion{*this, "leaveQuestion"};
    View present{*this, "present"}, offer{*this, "offer"};
    Button confirmBtn{*this, "confirmBtn"}, cancelBtn{*this, "cancelBtn"};
};

} // namespace Kickvale
