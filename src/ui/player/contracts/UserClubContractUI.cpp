#include "ui/player/contracts/UserClubContractUI.h"

#include "data/common/GameTime.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "data/world/Club.h"
#include "match/FormationHelper.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"

namespace Kickvale {

namespace {

const ScreenEntry<UserClubContractUI> entry{
    ScreenIds::UserClubContractUI, ContractUI::Offer, ContractUI::Renewal, [] {
        return UserClubContractProperties{Contract{.EndTime = GameTime::NowTime, .Salary = 118'500, .ClubId = 106102},
                                          {}};
    }};

LangID RivalryWith(int footballers) {
    return footballers >= 3   ? LangID::FierceCompetition
           : footballers >= 1 ? LangID::SomeCompetition
                              : LangID::MayNotMatch;
}

// Where he plays in the formation that the club chooses most often.
std::vector<int> PlacesAt(const ClubBase& club, int position) {
    const ClubConfig* row = club.GetConfig();
    const auto* formation =
        row && !row->GetFormations().empty() ? FindConfig<FormationConfigTable>(row->GetFormations().front()) : nullptr;
    return formation ? FormationHelper::GetUserPlaces(position, *formation) : std::vector{position};
}

} // namespace

UserClubContractUI::UserClubContractUI() : ContractUI(ScreenIds::UserClubContractUI) {}

// Counts the other footballers who play where the club's usual formation would have him; if it has several places for
// him, those for one of them.
ContractUI::Demand UserClubContractUI::DemandOf(const ClubBase& club) const {
    const IPlayer& me = *User::Instance().Model;
    int men = 0, places = 0;
    std::vector<std::string> names;
    for (int place : PlacesAt(club, me.GetPositionId())) {
        std::vector<IPlayer*> others = club.GetPlayerByPositionId(place);
        men += int(std::ranges::count_if(others, [&](const IPlayer* other) { return other != &me; }));
        ++places;
        if (const auto* row = FindConfig<PositionConfigTable>(place)) names.push_back(row->name());
    }
    int rivals = places ? (men + places - 1) / places : 0;
    return {Lang::Count(LangID::RivalCount, rivals), Lang::Get(RivalryWith(rivals)), rivals, StringUtil::List(names)};
}

} // namespace Kickvale
