#include "ui/career/contracts/ContractUI.h"

#include "data/common/GlobalizationResource.h"
#include "data/common/RankString.h"
#include "data/constants/LangID.h"
#include "data/tables/LeagueConfig.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Amount.h"
#include "ui/widgets/Faces.h"

namespace Kickvale {

namespace {

ClubRelation& Clubs() { return CareerMode::Current().Clubs(); }

int LevelOf(const ClubBase& club) {
    const auto* league = FindConfig<LeagueConfigTable>(club.LeagueId);
    return league ? league->Level : 0;
}

} // namespace

std::optional<UserClubContractProperties> ContractUI::Offer() {
    const Contract* best = nullptr;
    for (const auto& [id, offer] : Clubs().ContractDic)
        if (!best || offer.Salary > best->Salary) best = &offer;
    if (!best) return {};
    return UserClubContractProperties{*best, {}};
}

std::optional<UserClubContractProperties> ContractUI::Renewal() {
    auto offer = Clubs().GetClub() ? Offer() : std::nullopt;
    if (offer) offer->data.ClubId = Clubs().GetClubId(), offer->data.Type = ContractType::RENEWAL;
    return offer;
}

std::string ContractUI::DivisionOf(const ClubBase& club) {
    constexpr LangID divisions[] = {LangID::TopDivision, LangID::SecondDivision, LangID::ThirdDivision};
    const auto* league = FindConfig<LeagueConfigTable>(club.LeagueId);
    int level = league ? league->Level : 0;
    return level >= 1 && level <= int(std::size(divisions)) ? Lang::Get(divisions[level - 1]) : std::string();
}

ContractUI::ContractUI(std::string_view id) : Panel(id) {
    Listen(EventConfig::AgreeContract, [this](const EventArgs& args) {
        Hide();
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserClubSignUI,
                               UserClubSignProperties{args.Get<int>(0)});
    });
    confirmBtn.OnClick([this] { Sign(); });
    cancelBtn.OnClick([this] { Refuse(); });
}

void ContractUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    const Contract& contract = Properties().data;
    bool isRenewal = contract.Type == ContractType::RENEWAL;
    titleText.SetText(Lang::Get(isRenewal ? LangID::RenewalContractTitle : LangID::NormalContractTitle));
    confirmBtn.SetText(Lang::Get(isRenewal ? LangID::Renewal : LangID::Join));
    timeTipsText.SetText(Lang::Get(LangID::UIContractTimeTips,
                                   {{"EndTime", GlobalizationResource::GetDayString(contract.EndTime)}}));

    const ClubBase *club = CareerMode::Current().World().FindClub(contract.ClubId), *own = Clubs().GetClub();
    questionContentText.SetText(
        club ? Lang::Get(isRenewal ? LangID::RenewalContractShow : LangID::ContractShow, {{"ClubName", club->Name}})
             : std::string());
    int salary = Person::Current()->GetSalary();
    offer.SetActive(club);
    if (club) ShowTerms(offer, *club, contract.Salary);
    present.SetActive(own);
    if (own) ShowTerms(present, *own, salary);
    auto sign = [](int64_t difference) { return int(difference > 0) - int(difference < 0); };
    bool canCompare = own && club;
    bool isHigher = canCompare && LevelOf(*own) != LevelOf(*club); // places in different divisions cannot be compared
    bool haveTables = canCompare && own->GetPlace() > 0 && club->GetPlace() > 0;
    offer.Set("higherDivision", isHigher ? sign(LevelOf(*own) - LevelOf(*club)) : 0);
    offer.Set("higher", haveTables && !isHigher ? sign(own->GetPlace() - club->GetPlace()) : 0);
    offer.Set("moreMoney", canCompare ? sign(int64_t(contract.Salary) - salary) : 0);
    offer.Set("lighter", canCompare ? sign(DemandOf(*own).weight - DemandOf(*club).weight) : 0);
}

void ContractUI::ShowTerms(const View& side, const ClubBase& club, int salary) {
    const auto* league = FindConfig<LeagueConfigTable>(club.LeagueId);
    Demand demand = DemandOf(club);
    side.Set("club", club.Name);
    side.Set("picture", BadgePath(club.Icon));
    side.Set("league", league ? league->Name() : std::string());
    side.Set("division", DivisionOf(club));
    side.Set("cup", league && league->LeadsToTheCup(club.GetPlace()));
    bool isLast = club.GetPlace() <= 0; // no table yet: most offers come in summer
    int rank = isLast ? club.LastSeasonRank : club.GetPlace();
    side.Set("rank", rank > 0 ? RankString(rank) : std::string());
    side.Set("isLastRank", isLast);
    Standing strength = CareerMode::Current().StrengthOf(club);
    side.Set("strength", strength.place > 0 ? RankString(strength.place) : "");
    side.Set("rivals", strength.of);
    side.Set("salary", Amount(salary));
    side.Set("demand", demand.words);
    side.Set("remark", demand.remark);
}

// Asks first if the player would leave his present club.
void ContractUI::Sign() {
    const Contract& contract = Properties().data;
    auto sign = [id = contract.Id] { Clubs().AgreeContract(id); };
    if (!Clubs().GetClub() || contract.Type == ContractType::RENEWAL) return sign();
    std::string question = leaveQuestion.GetText();
    if (Clubs().IsOnBadTerms())
        question += "\n" + Lang::Get(LangID::CoachBlacklistMessage1, {{"ClubName", Clubs().GetClubName()}});
    EventManager::Dispatch(
        EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
        SecondaryConfirmationProperties{.description = question, .confirmAction = sign, .speaker = "agent"});
}

void ContractUI::Refuse() {
    Clubs().RefuseContract(Properties().data.Id);
    Hide();
    if (Properties().entry == ScreenIds::UserTalksUI)
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserTalksUI);
}

} // namespace Kickvale
