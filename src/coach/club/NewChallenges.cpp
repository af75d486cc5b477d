#include "coach/club/NewChallenges.h"

#include "coach/market/MarketManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "coach/world/CoachClubManager.h"
#include "coach/world/CoachPlayerManager.h"
#include "coach/world/FirstTeam.h"
#include "data/common/GameTime.h"
#include "data/common/GlobalizationResource.h"
#include "data/common/StringUtil.h"
#include "data/common/Wordings.h"

#include <algorithm>

namespace Kickvale {

namespace {

// How many want to leave: more after each title, fewer after each season without one. An eleven and its bench always
// stay.
int CountLeaving(const CoachClub& club) {
    constexpr int ForEachTitle = 3, Staying = 16;
    const ContinuousCountWithClub& recent = CoachUser::Instance().StatisticsManager->PackData().RecentSLeagueChampion;
    int titles = recent.clubId == club.Id ? recent.count : 0;
    return std::min(std::min(titles, NewChallenges::MostTitles) * ForEachTitle, club.GetPlayerTotalCount() - Staying);
}

CoachNPCPlayer* FindBest(const CoachClub& club) {
    CoachNPCPlayer* best = nullptr;
    for (CoachNPCPlayer* player : club.CoachNpcPlayers)
        if (!player->IsSold() && !club.IsLastGoalkeeper(*player) &&
            (!best || player->GetPositionAbilityScore() > best->GetPositionAbilityScore()))
            best = player;
    return best;
}

// The best three others of the last season who have room for one more.
std::vector<CoachClub*> FindRivals(const CoachClub& club) {
    constexpr size_t Count = 3;
    std::vector<CoachClub*> rivals = CoachClubManager::Instance().GetClubs();
    std::erase_if(rivals, [&](const CoachClub* other) {
        return other == &club || other->LeagueId != club.LeagueId ||
               other->GetPlayerTotalCount() >= PlayerDealConst::CLUB_PLAYER_MAX;
    });
    std::ranges::sort(rivals, {}, &CoachClub::LastSeasonRank);
    rivals.resize(std::min(rivals.size(), Count));
    return rivals;
}

// He goes where the fewest others go, because a club with too many sells them again, and else where he improves the
// eleven most. The club pays half his price, and he stays until the continental cup has been decided. Null when nobody
// can take him.
const PlayerDeal* Leave(CoachNPCPlayer& player) {
    constexpr int64_t UntilLastWeekOfJune = 3 * GameConst::WEEK;
    std::vector<CoachClub*> rivals = FindRivals(*player.Club);
    auto need = [&](const CoachClub* rival) {
        int newcomers = MarketManager::Instance().GetClubInDealPlayerCount(rival->Id);
        return std::pair(-newcomers, FirstTeam(*rival).GetRival(player).lead);
    };
    auto next = std::ranges::max_element(rivals, {}, need);
    if (next == rivals.end()) return nullptr;
    PlayerDeal& deal =
        MarketManager::Instance().CreateDeal(PlayerDealType::Normal, player, player.GetSystemSellPrice() / 2);
    if (!(*next)->DoDeal(deal)) return nullptr;
    deal.DealTime += UntilLastWeekOfJune;
    return &deal;
}

// A line for each new club: who goes there.
std::string Describe(const std::vector<const PlayerDeal*>& deals) {
    Tavo::OrderedMap<int, std::vector<std::string>> menByClub;
    for (const PlayerDeal* deal : deals)
        menByClub[deal->BuyerClubId].push_back(CoachPlayerManager::Instance().GetNpcPlayer(deal->PlayerId)->Name());
    std::string text;
    for (const auto& [clubId, men] : menByClub)
        text += fmt::format("\n{}: {}", CoachClubManager::Instance().GetClub(clubId)->Name, StringUtil::List(men));
    return text;
}

// The letter stays until they have gone.
void Tell(const std::vector<const PlayerDeal*>& deals) {
    int64_t income = 0, farewell = deals.front()->ExpectComeTime();
    for (const PlayerDeal* deal : deals) income += deal->Price;
    std::string letter =
        Lang::Get(NewChallengeWordings.Draw(), {{"Date", GlobalizationResource::GetDateString(farewell)},
                                                {"TotalMoney", BigMoneyLogic::Show(income)}});
    UserMessage message = UserMessage::Make(MessageType::CLUB_SELL_SUCCESS, letter + Describe(deals));
    message.StaysUntil = farewell;
    CoachUser::Instance().AddMessage(std::move(message));
}

} // namespace

void NewChallenges::LetMenLeave() {
    CoachClub* club = CoachUser::Instance().GetClub();
    if (!club) return;
    std::vector<const PlayerDeal*> deals;
    for (int left = CountLeaving(*club); left > 0; --left) {
        CoachNPCPlayer* best = FindBest(*club);
        const PlayerDeal* deal = best ? Leave(*best) : nullptr;
        if (!deal) break;
        deals.push_back(deal);
    }
    if (deals.empty()) return;
    std::vector<PlayerDeal>& sold = club->SellSuccessList;
    sold.erase(sold.end() - std::ssize(deals), sold.end()); // the usual letter would tell it again
    Tell(deals);
}

} // namespace Kickvale
