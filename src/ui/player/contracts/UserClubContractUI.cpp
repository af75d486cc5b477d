#include "ui/player/contracts/UserClubContractUI.h"

#include "competitions/ClubManager.h"
#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/Amount.h"

namespace Kickvale {

namespace {

UserClubManager& Clubs() { return *User::Instance().ClubManager; }

std::optional<UserClubContractProperties> OfferOf(bool isRenewal) {
    if (!Clubs().Club) return {};
    for (const auto& [id, contract] : Clubs().ContractDic) {
        Contract shown = contract;
        if (isRenewal) shown.ClubId = Clubs().Club->Id, shown.Type = ContractType::RENEWAL;
        return UserClubContractProperties{shown, {}};
    }
    return {};
}

const ScreenEntry<UserClubContractUI> entry{
    ScreenIds::UserClubContractUI, [] { return OfferOf(false); }, [] { return OfferOf(true); },
    [] {
        return UserClubContractProperties{Contract{.EndTime = GameTime::NowTime, .Salary = 123456, .ClubId = 106102},
                                          {}};
    }};

// A club without a table yet plays for nothing continental.
bool PlaysForTheCup(const Club& club, const LeagueConfig& league) {
    return league.Level == 1 && club.Rank > 0 && club.Rank <= league.ChampionsLeaguePlaces;
}

// Those who play where he does.
int RivalsAt(const Club& club) {
    return int(club.GetPlayerByPositionId(User::Instance().Model->Position).size()) - (club.UserIn ? 1 : 0);
}

// Less is better: first the division, then the place in it.
int StandingOf(const Club& club) {
    constexpr int Division = 100;
    const auto* league = FindConfig<LeagueConfigTable>(club.LeagueId);
    return (league ? league->Level : 0) * Division + club.Rank;
}

LangID RivalryWith(int footballers) {
    return footballers >= 3   ? LangID::FierceCompetition
           : footballers >= 1 ? LangID::SomeCompetition
                              : LangID::MayNotMatch;
}

} // namespace

UserClubContractUI::UserClubContractUI() : Panel(ScreenIds::UserClubContractUI) {
    Listen(EventConfig::AgreeContract, [this](const EventArgs& args) {
        Hide();
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserClubSignUI,
                               UserClubSignProperties{args.Get<int>(0)});
    });
    confirmBtn.OnClick([this] { Clubs().AgreeContract(Properties().data.Id); });
    cancelBtn.OnClick([this] { Refuse(); });
}

void UserClubContractUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    const Contract& contract = Properties().data;
    bool isRenewal = contract.Type == ContractType::RENEWAL;
    titleText.SetText(Lang::Get(isRenewal ? LangID::RenewalContractTitle : LangID::NormalContractTitle));
    confirmBtn.SetText(Lang::Get(isRenewal ? LangID::Renewal : LangID::Join));
    timeTipsText.SetText(
        Lang::Get(LangID::UIContractTimeTips,
                  {{"EndTime", TimeStamp::GetUnixTimeString(contract.EndTime, Lang::Get(LangID::TimeTemplate))}}));

    const Club* club = ClubManager::Instance().GetClub(contract.ClubId);
    questionContentText.SetText(
        club ? Lang::Get(isRenewal ? LangID::RenewalContractShow : LangID::ContractShow, {{"ClubName", club->Name}})
             : std::string());
    offer.SetActive(club);
    if (club) ShowTerms(offer, *club, contract.Salary);
    const Club* own = Clubs().Club;
    present.SetActive(own);
    if (own) ShowTerms(present, *own, User::Instance().GetSalary());
    auto sign = [](int64_t difference) { return int(difference > 0) - int(difference < 0); };
    bool canCompare = own && club;
    bool haveTables = canCompare && own->Rank > 0 && club->Rank > 0;
    offer.Set("higher", haveTables ? sign(StandingOf(*own) - StandingOf(*club)) : 0);
    offer.Set("moreMoney", canCompare ? sign(int64_t(contract.Salary) - User::Instance().GetSalary()) : 0);
    offer.Set("lessRivals", canCompare ? sign(RivalsAt(*own) - RivalsAt(*club)) : 0);
}

void UserClubContractUI::ShowTerms(const View& side, const Club& club, int salary) {
    const auto* league = FindConfig<LeagueConfigTable>(club.LeagueId);
    int rivals = RivalsAt(club);
    side.Set("club", club.Name);
    side.Set("picture", fmt::format("{}{}", ResPath::CLUB_ICON, club.Icon));
    side.Set("league", league ? league->Name() : std::string());
    side.Set("cup", league && PlaysForTheCup(club, *league));
    side.Set("rank", club.Rank == -1 ? Lang::Get(LangID::NotYet)
                                     : Lang::Get(LangID::RankText, {{"Rank", std::to_string(club.Rank)}}));
    side.Set("salary", Amount(salary));
    side.Set("rivals", std::to_string(rivals));
    side.Set("rivalry", Lang::Get(RivalryWith(rivals)));
}

void UserClubContractUI::Refuse() {
    Clubs().RefuseContract(Properties().data.Id);
    Hide();
    if (Properties().entry == ScreenIds::UserTalksUI)
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserTalksUI);
}

} // namespace Kickvale
