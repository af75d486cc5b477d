/*
 * Sets a club's offer beside the present club and carries out the answer. `OnPropertiesSet` fills
 * both sides through `ShowTerms`, then marks on `offer` how it differs in division, place, salary
 * and demand; derived classes supply the demand. `Sign` and `Refuse` pass the contract's id to
 * `ClubRelation`. An agreement comes back as the `AgreeContract` event, which hides this page and
 * opens the one that celebrates it.
 */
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

} // namespace

std::optional<UserClubContractProperties> ContractUI::Offer() {
    const Contract* best = nullptr;
    // Only a higher salary replaces the best one, so among equal offers the first in the
    // dictionary's order stays.
    for (const auto& [id, offer] : Clubs().ContractDic)
        if (!best || offer.Salary > best->Salary) best = &offer;
    if (!best) return {};
    return UserClubContractProperties{*best, {}};
}

std::optional<UserClubContractProperties> ContractUI::Renewal() {
    auto offer = Clubs().GetClub() ? Offer() : std::nullopt;
    // `Offer` has returned a copy, so the stored contract keeps its own club and type.
    if (offer) offer->data.ClubId = Clubs().GetClubId(), offer->data.Type = ContractType::RENEWAL;
    return offer;
}

int ContractUI::LeaguePlace::Level() const { return league ? league->Level : 0; }

std::string ContractUI::LeaguePlace::Division() const {
    constexpr LangID divisions[] = {LangID::TopDivision, LangID::SecondDivision, LangID::ThirdDivision};
    int level = Level();
    // Levels count from 1: level 2 reads `divisions[1]`, the second division. Level 0, which
    // stands for no league, and levels above 3 give an empty text.
    return level >= 1 && level <= int(std::size(divisions)) ? Lang::Get(divisions[level - 1]) : std::string();
}

ContractUI::LeaguePlace ContractUI::PlaceOf(const ClubBase& club) {
    const LeagueManagerBase& world = CareerMode::Current().World();
    const League* now = world.GetDomesticLeague(club.LeagueId);
    bool isOver = now && now->NowSeason && now->NowSeason->State == SeasonState::END;
    int coming = world.GetComingLeague(club);
    const auto* league = FindConfig<LeagueConfigTable>(coming);
    // Once the season has ended, its table no longer counts, because the club may play elsewhere
    // in the coming one. The place is then taken as 0, which leads to the line below.
    if (int place = isOver ? 0 : world.GetPlace(club); place > 0) return {league, place};
    // Last season's rank is used only if it was reached in the league shown here. A club that was
    // 2nd in league 12 and comes to league 11 gets rank 0, not 2.
    return {league, club.LastSeasonLid == coming ? club.LastSeasonRank : 0, true};
}

ContractUI::ContractUI(std::string_view id) : Panel(id) {
    // The agreement may follow at once or only after the question in `Sign`. Both ways meet in
    // this event, so the next page is opened in one place.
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
    // Reduces a difference to -1, 0 or 1. The operands below are ordered so that 1 favours the
    // offer: a present 9th place against an offered 4th gives sign(9 - 4) = 1, since a smaller
    // rank is better.
    auto sign = [](int64_t difference) { return int(difference > 0) - int(difference < 0); };
    bool canCompare = own && club;
    LeaguePlace here = own ? PlaceOf(*own) : LeaguePlace(), there = club ? PlaceOf(*club) : LeaguePlace();
    // Ranks from different divisions say nothing about each other, and rank 0 means that there is
    // none. Without one of the clubs its rank is 0 too, so this also covers a missing side.
    bool haveRanks = here.Level() == there.Level() && here.rank > 0 && there.rank > 0; // in the same division
    offer.Set("higherDivision", canCompare ? sign(here.Level() - there.Level()) : 0);
    offer.Set("higher", haveRanks ? sign(here.rank - there.rank) : 0);
    // Widened before the subtraction, so that the difference of two salaries cannot overflow.
    offer.Set("moreMoney", canCompare ? sign(int64_t(contract.Salary) - salary) : 0);
    offer.Set("lighter", canCompare ? sign(DemandOf(*own).weight - DemandOf(*club).weight) : 0);
}

void ContractUI::ShowTerms(const View& side, const ClubBase& club, int salary) {
    LeaguePlace place = PlaceOf(club);
    Demand demand = DemandOf(club);
    side.Set("club", club.Name);
    side.Set("picture", BadgePath(club.Icon));
    side.Set("league", place.league ? place.league->Name() : std::string());
    side.Set("division", place.Division());
    side.Set("cup", place.league && place.league->LeadsToTheCup(place.rank));
    side.Set("rank", place.rank > 0 ? RankString(place.rank) : std::string());
    side.Set("isLastRank", place.isLast);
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
    // Holds a copy of the id, because the confirmation page may run this later, when the reference
    // to the properties may no longer be valid.
    auto sign = [id = contract.Id] { Clubs().AgreeContract(id); };
    // Without a club, or with a renewal, there is nothing to leave and so nothing to ask.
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
    // `UserTalksUI` closes itself when it opens an offer, so the player is taken back to it here.
    if (Properties().entry == ScreenIds::UserTalksUI)
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserTalksUI);
}

} // namespace Kickvale
