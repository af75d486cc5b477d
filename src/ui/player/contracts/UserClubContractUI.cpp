/*
 * Works out how much competition awaits the footballer at a club, and hands the contract screen a
 * count, a verdict and the bare number. The entry supplies sample contracts to open the screen
 * with.
 */
#include "ui/player/contracts/UserClubContractUI.h"

#include "data/common/GameTime.h"
#include "data/constants/LangID.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"
#include "world/Club.h"

namespace Kickvale {

namespace {

const ScreenEntry<UserClubContractUI> entry{
    ScreenIds::UserClubContractUI, ContractUI::Offer, ContractUI::Renewal, [] {
        return UserClubContractProperties{Contract{.EndTime = GameTime::NowTime, .Salary = 118'500, .ClubId = 106102},
                                          {}};
    }};

// Three or more rivals are fierce competition, one or two are some, and none gives MayNotMatch.
LangID RivalryWith(int footballers) {
    return footballers >= 3   ? LangID::FierceCompetition
           : footballers >= 1 ? LangID::SomeCompetition
                              : LangID::MayNotMatch;
}

} // namespace

UserClubContractUI::UserClubContractUI() : ContractUI(ScreenIds::UserClubContractUI) {}

// Counts the club's other footballers of his position.
ContractUI::Demand UserClubContractUI::DemandOf(const ClubBase& club) const {
    const IPlayer& me = *User::Instance().Model;
    std::vector<IPlayer*> men = club.GetPlayerByPositionId(me.GetPositionId());
    // Compares addresses, so that he is not his own rival when the club is the one he plays for:
    // three men there, himself included, make 2 rivals.
    int rivals = int(std::ranges::count_if(men, [&](const IPlayer* other) { return other != &me; }));
    return {Lang::Count(LangID::RivalCount, rivals), Lang::Get(RivalryWith(rivals)), rivals};
}

} // namespace Kickvale
