/*
 * Plays the part of a club's owner. PlaySeason alternates Decide and a round of the game; when a
 * visit is due, Decide takes the sponsor's money, heals the squad, goes to the market and then
 * picks the team. What the character cares about switches the single steps on, and what they cost
 * and bring is added up in _deeds until TakeDeeds fetches it. The team comes from trying out
 * formations as Drafts and keeping the one with the highest worth.
 */
#include "Tactics.h"
#include "VersusGame.h"
#include "VersusOwner.h"
#include "data/constants/VersusConst.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "match/CoachBattlePropertyLogic.h"
#include "match/ManualFormationHelper.h"
#include "versus/club/VersusClubManager.h"
#include "versus/market/VersusMarket.h"
#include "versus/market/VersusScouts.h"
#include "versus/match/VersusMatchClub.h"
#include "versus/season/VersusRounds.h"
#include "versus/user/VersusCare.h"
#include "versus/user/VersusSponsors.h"
#include "versus/user/VersusUser.h"
#include "world/BattleMiniData.h"

#include <algorithm>
#include <set>

namespace Kickvale::sim {

namespace {

constexpr int Better = 4;  // buys footballers who are better by this many points
constexpr int Tired = 100; // of 200

VersusUser& User() { return VersusUser::Instance(); }
VersusClubBase& Record() { return *User().MyClubBase; }
VersusClub& Club() { return *User().GetCurrentSeason()->GetVersusClub(User().ClubId()); }
bool IsDone(VersusCare::Result result) { return result == VersusCare::Result::Done; }

// The best eleven of the fit footballers in a formation. Its worth is attack times defence.
struct Draft {
    explicit Draft(int formationId) : formationId(formationId) {
        AutoFormationMaker::Candidates men;
        for (const VersusPlayer* man : Club().GetVersusPlayers())
            if (man->CanPlay(BattleType::LEAGUE) == 0)
                men.push_back({man->id, man->GetPositionType(), [man](int positionId) {
                                   // A man counts for what he can do in his present condition. The
                                   // fraction is cut off: an ability of 81 at a ratio of 0.75
                                   // gives 60.
                                   return static_cast<int>(
                                       static_cast<float>(man->GetPositionAbilityScore(positionId)) *
                                       man->GetPropertyRatio());
                               }});
        slots = AutoFormationMaker::MakeFormation(formationId, men);
        // Lines the eleven up in a side made for this draft, so that attack and defence are those
        // of the men in their places.
        VersusMatchClub side(Club());
        ManualFormationHelper::MakeFormation(side, BattleState::INIT, formationId, slots);
        side.FormationId = formationId;
        double atk = 0, def = 0;
        for (const BattlePlayer* player : side.PlayingList) {
            atk += player->GetAtk();
            def += player->GetDef();
        }
        // A product favours balance: 700 and 700 give 490,000, while 900 and 500 give only
        // 450,000, although both add up to 1,400. The formation's bonuses raise each factor, so a
        // ratio of 0.1 turns an attack of 800 into 880.
        worth = atk * (1 + side.GetFormationAddRatio(CoachBattleProperty::ATK)) * def *
                (1 + side.GetFormationAddRatio(CoachBattleProperty::DEF));
    }

    int formationId;
    FormationSlots slots;
    double worth = 0;
};

} // namespace

const VersusSeason& VersusOwner::PlaySeason(VersusGame& game) {
    const VersusSeason& season = game.BeginSeason();
    // Decides before the first round too, but not after the last, as PlayRound then returns false.
    // The returned season stays valid until the game begins another.
    do Decide(season);
    while (game.PlayRound());
    return season;
}

void VersusOwner::Decide(const VersusSeason& season) {
    // The test for 0 must come first, since it also keeps the remainder from dividing by zero.
    // With 4 the owner acts when 0, 4, 8 and so on rounds are played; with LEAGUE_ROUNDS only
    // before the first.
    if (_character.rounds == 0 || season.CurrentRoundPlayed % _character.rounds != 0) return;
    VersusSponsors::TakePrimary();
    Heal();
    GoToMarket();
    // Comes last, so that the men who were just signed or rested are there for the drafts.
    PickTeam(season, _character.cares);
}

// Restoring stamina costs nothing, the doctor a coin for each hour, and a word that raises a man's form 20 coins. The
// paid ones are for the best 13 only, also when others play in their places.
void VersusOwner::Heal() {
    constexpr int Best = 13;
    int coins = User().VersusCoin();
    std::set<int> best;
    for (const VersusPlayer* man : Club().GetTopClubPlayer(Best)) best.insert(man->id);
    std::vector<VersusPlayer*> squad = Club().GetVersusPlayers();
    for (VersusPlayer* man : squad) {
        // Stands before the test for the best men, because rest is free and everyone below 100
        // gets it; a man at exactly 100 does not. Adding the result counts only what was really
        // done.
        if (Does(Rest) && man->_hp < Tired) _deeds.rested += IsDone(VersusCare::RestoreHp(man->id));
        if (!best.contains(man->id)) continue;
        if (Does(Doctor)) _deeds.treated += IsDone(VersusCare::Treat(man->id));
        if (Does(Words) && man->Status < PlayerStatus::NORMAL)
            _deeds.encouraged += IsDone(VersusCare::RaiseStatus(man->id));
    }
    // Takes the cost from the balance before and after, so no price has to be known here and
    // refused treatments cost nothing.
    _deeds.coins += coins - User().VersusCoin();
}

void VersusOwner::GoToMarket() {
    VersusMarket::Instance().SetShown(true);
    // Room is made before anyone is signed. Scouts are paid with money and auctions with coins,
    // and the scouts come first, so ChangeMoney exchanges only from what they have left.
    if (VersusMarket::Instance().IsSquadFull()) MakeRoom();
    if (Does(Scouts)) AskScouts();
    if (Does(Auctions)) {
        ChangeMoney();
        Bid();
    }
    VersusMarket::Instance().SetShown(false);
}

// Releases the weakest men, except those of the first team.
void VersusOwner::MakeRoom() {
    int places = 5;
    std::vector<VersusPlayer*> squad = Club().GetVersusPlayers();
    std::ranges::sort(squad, {}, [](const VersusPlayer* man) { return man->GetPositionAbilityScore(0); });
    // A man whom Dismiss refuses does not use up a place, so the search goes on to the next
    // weakest until five are gone or the squad has been gone through.
    for (const VersusPlayer* man : squad)
        if (places > 0 && VersusCare::Dismiss(man->id)) --places;
}

// Changes money that is not needed into coins for the next auction.
void VersusOwner::ChangeMoney() {
    constexpr int Kept = 150'000, Enough = 400;
    int spare = std::max(User().VersusMoney() - Kept, 0) / VersusSponsors::ExchangeMoneyPricePerCoin;
    // The smallest of three limits counts. If a coin cost 1,000, a club with 250,000 money and 350
    // coins could spare 100 coins' worth, but would take only the 50 that are missing from 400, or
    // fewer if GetExchangeMax says so.
    int coins = std::min({spare, VersusSponsors::GetExchangeMax(), Enough - User().VersusCoin()});
    if (VersusSponsors::Exchange(coins)) _deeds.money += coins * VersusSponsors::ExchangeMoneyPricePerCoin;
}

// Looks first at both lists as they are. Each free refresh is followed by the list for false, each
// paid one by the list for true.
void VersusOwner::AskScouts() {
    SignScouted(true);
    SignScouted(false);
    while (VersusScouts::RefreshFree() == VersusScouts::Result::Done) SignScouted(false);
    constexpr int Looks = 5, ShareOfSquad = 8;
    // Pays for scouts only when enough is left to sign the footballers whom they find.
    int savings = std::max(Record().GetClubTotalValue() / ShareOfSquad, 500'000);
    // The money is read again before each look, because the signings of the last one have reduced
    // it. A squad worth 6,000,000 means that more than 750,000 must be there, one worth 2,000,000
    // still more than 500,000.
    for (int look = 0; look < Looks && User().VersusMoney() > savings; ++look) {
        VersusScouts::RefreshForMoney();
        _deeds.money += VersusScouts::ScoutRefreshMoneyCost;
        SignScouted(true);
    }
}

// Whether the footballer is better than one of the eleven in his position.
bool VersusOwner::IsBetter(const VersusMarketPlayer& player) const {
    const PlayerConfig* row = FindConfig<PlayerConfigTable>(player.PlayerId);
    int places = 0, good = 0;
    const auto* formation = FindConfig<CoachFormationConfigTable>(Record().FormationId);
    for (int slot = 1; slot <= 11; ++slot) places += formation->GetIndexPosition(slot) == row->position;
    // Counts the men of the whole squad, not just the eleven, who are less than Better points
    // behind him. With two places, own men of 75, 70 and 60 and a newcomer of 74, only the 75
    // counts, as 70 + 4 is not more than 74.
    for (const VersusPlayer* man : Club().GetVersusPlayers())
        good += man->Position == row->position && man->GetPositionAbilityScore(0) + Better > player.TotalScore;
    // In that example 1 is less than 2, so he is wanted. If the formation has no place for his
    // position, this is never true.
    return good < places;
}

void VersusOwner::SignScouted(bool isSenior) {
    auto players = VersusScouts::GetPlayers(isSenior);
    for (int place = 0; const VersusMarketPlayer& player : players) {
        // Moves on for skipped footballers too, since SignScoutPlayer goes by the place in the
        // list.
        int index = place++;
        // IsBetter is asked right before each signing rather than once for the whole list.
        if (VersusScouts::IsSigned(player) || !IsBetter(player)) continue;
        if (VersusScouts::SignScoutPlayer(isSenior, index) != VersusScouts::Result::Done) continue;
        _deeds.money += player.ScoutPrice;
        _deeds.signings.push_back(player);
    }
}

// Bids for the best footballer on the market until the auction is over.
void VersusOwner::Bid() {
    constexpr int Look = 20;
    VersusMarket& market = VersusMarket::Instance();
    const VersusMarketPlayer* best = nullptr;
    for (const VersusMarketPlayer& player : market.GetTradePlayerList())
        if (IsBetter(player) && market.CanBid(player.PlayerId) == VersusMarket::Bid::Done &&
            (!best || player.TotalScore > best->TotalScore))
            best = &player;
    if (!best) return;
    // A copy, because the market's own entry may be gone once the clock runs on, while the id and
    // the signing are needed until the end.
    VersusMarketPlayer wanted = *best;
    int coins = User().VersusCoin();
    // Bids again every 20 seconds of game time until the market no longer lists him. Whether the
    // auction was won shows only afterwards, by his being in the club's record; if it was lost,
    // nothing is noted.
    do {
        market.MakeUserAuction(wanted.PlayerId);
        VersusGame::Wait(Look);
    } while (market.GetVersusTradePlayerById(wanted.PlayerId));
    if (!Record().GetVersusDefaultPlayer(wanted.PlayerId)) return;
    _deeds.coins += coins - User().VersusCoin();
    _deeds.signings.push_back(wanted);
}

// Knows what the page of the next opponent tells: how it has played most in this league.
int VersusOwner::ChooseTactic(const VersusSeason& season, int formationId, const VersusClubBase& opponent) {
    int tactic = opponent.GetMostUsedTaticId(season.LeagueId);
    // Without sim:: the name would find this method instead of the free function.
    return sim::ChooseTactic(formationId, {&tactic, 1}, opponent.GetMostUsedFormationId(season.LeagueId));
}

void VersusOwner::PickTeam(const VersusSeason& season, int cares) {
    // An owner who does not care about formations gets formation 1, not the one he has.
    int formations = cares & Formation ? VersusConst::MAX_FORMATION_CNT : 1;
    std::vector<Draft> drafts;
    for (int id = 1; id <= formations; ++id) drafts.emplace_back(id);
    // Among equals the lowest formation number wins. This refers into drafts, so the vector must
    // not grow from here on.
    Draft& best = *std::ranges::max_element(drafts, {}, &Draft::worth);
    const VersusBattleMiniData* next = VersusRounds::GetNextBattle(season.RoundSchedule, User().ClubId());
    // Takes whichever side is not the own club, or 0 if no battle is left. If no club is found for
    // that id, the present tactic stays.
    int opponent = !next ? 0 : next->HomeId == User().ClubId() ? next->AwayId : next->HomeId;
    const VersusClubBase* other = VersusClubManager::Instance().GetVersusClubBase(opponent);
    int tacticId = other && (cares & Tactics) ? ChooseTactic(season, best.formationId, *other) : Record().TacticId;
    Record().SaveTatics(best.formationId, tacticId, std::move(best.slots));
}

} // namespace Kickvale::sim
