#include "VersusOwner.h"
#include "VersusGame.h"
#include "data/constants/GameConst.h"
#include "data/constants/VersusConst.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/world/BattleMiniData.h"
#include "match/CoachBattlePropertyLogic.h"
#include "match/ManualFormationHelper.h"
#include "versus/club/VersusClubManager.h"
#include "versus/market/VersusMarket.h"
#include "versus/market/VersusScouts.h"
#include "versus/season/VersusRounds.h"
#include "versus/season/VersusUser.h"

#include <algorithm>

namespace Kickvale::sim {

namespace {

constexpr int Better = 3;  // points of ability for which he pays
constexpr int Tired = 100; // of 200

VersusUser& User() { return VersusUser::Instance(); }
VersusClubBase& Record() { return *User().MyClubBase; }
VersusClub& Club() { return *User().GetCurrentSeason()->GetVersusClub(User().ClubId()); }

// The fit men in a formation, and what it is worth: goals need attack and defence.
struct Draft {
    explicit Draft(int formationId) : formationId(formationId) {
        AutoFormationMaker::Candidates men;
        for (const VersusPlayer* man : Club().GetVersusPlayers())
            if (man->CanPlay(BattleType::LEAGUE) == 0)
                men.push_back({man->id, man->GetPositionType(), [man](int positionId) {
                                   return static_cast<int>(
                                       static_cast<float>(man->GetPositionAbilityScore(positionId)) *
                                       man->GetPropertyRatio());
                               }});
        slots = AutoFormationMaker::MakeFormation(formationId, men);
        double atk = 0, def = 0;
        for (auto [slot, id] : slots) {
            const VersusPlayer* man = Club().GetVersusPlayer(id);
            if (!man) continue;
            atk += man->GetAtk() * man->GetPropertyRatio();
            def += man->GetDef() * man->GetPropertyRatio();
        }
        worth = atk * def;
    }

    int formationId;
    FormationSlots slots;
    double worth = 0;
};

} // namespace

void VersusOwner::Decide(const VersusSeason& season) {
    if (_character.rounds == 0 || season.CurrentRoundPlayed % _character.rounds != 0) return;
    TakeSponsors();
    GoToMarket();
    Heal();
    PickTeam(season);
}

// The one that costs nothing: five times a day, half an hour apart.
void VersusOwner::TakeSponsors() {
    constexpr int Money = 50'000, Freeze = 1'800, ADay = 5;
    VersusUserSave& save = User().UserSaveData;
    int64_t now = VersusMarket::GetTime();
    int day = static_cast<int>(now / GameConst::DAY);
    if (std::exchange(save.PrimarySponsorDayOfYear, day) != day) save.PrimarySponsorCount = ADay;
    if (save.PrimarySponsorCount < 1 || now - save.PrimarySponsorLastTime < Freeze) return;
    --save.PrimarySponsorCount;
    save.PrimarySponsorLastTime = now;
    User().AddMoney(Money, "sponsor");
}

// Stamina costs nothing, the doctor an hour's coin, and a word that lifts a man's form twenty.
void VersusOwner::Heal() {
    constexpr int Full = VersusConst::INIT_HP, CoinsKept = 60, FormPrice = 20;
    auto pay = [this](int coins, std::string_view reason) {
        if (User().ShowCoin() < coins + CoinsKept) return false;
        User().AddCoin(-coins, reason);
        _deeds.coins += coins;
        return true;
    };
    for (VersusPlayer* man : Club().GetVersusPlayers()) {
        if (man->_hp < Tired && man->AddHp(Full)) ++_deeds.rested;
        if (!Record().IsPlayerInFirstTeam(man->id)) continue;
        int hours = static_cast<int>((man->InjuredEndTime + GameConst::HOUR - 1) / GameConst::HOUR);
        if (hours > 0 && pay(hours, "injured")) {
            man->RecoverInjury(man->InjuredEndTime);
            ++_deeds.treated;
        }
        if (man->Status < PlayerStatus::NORMAL && pay(FormPrice, "status")) {
            man->ChangeStatus(1);
            ++_deeds.encouraged;
        }
    }
}

// --- Market ----------------------------------------------------------------------------------------------------

void VersusOwner::GoToMarket() {
    VersusMarket::Instance().SetShown(true);
    SignScouted(true);
    SignScouted(false);
    while (VersusScouts::RefreshFree() == VersusScouts::Result::Done) SignScouted(false);
    constexpr int Savings = 1'000'000, Looks = 5;
    for (int look = 0; look < Looks && User().VersusMoney() > Savings; ++look) {
        VersusScouts::RefreshForMoney();
        _deeds.money += VersusScouts::ScoutRefreshMoneyCost;
        SignScouted(true);
    }
    Bid();
    VersusMarket::Instance().SetShown(false);
}

// Better than one of the eleven who plays there.
bool VersusOwner::IsBetter(const VersusMarketPlayer& player) const {
    const PlayerConfig* row = FindConfig<PlayerConfigTable>(player.PlayerId);
    int places = 0, good = 0;
    const auto* formation = FindConfig<CoachFormationConfigTable>(Record().FormationId);
    for (int slot = 1; slot <= 11; ++slot) places += formation->GetIndexPosition(slot) == row->position;
    for (const VersusPlayer* man : Club().GetVersusPlayers())
        good += man->Position == row->position && man->GetPositionAbilityScore(0) + Better > player.TotalScore;
    return good < places;
}

void VersusOwner::SignScouted(bool isSenior) {
    auto players = VersusScouts::GetPlayers(isSenior);
    for (int place = 0; const VersusMarketPlayer& player : players) {
        int index = place++;
        if (VersusScouts::IsSigned(player) || !IsBetter(player)) continue;
        if (VersusScouts::SignScoutPlayer(isSenior, index) != VersusScouts::Result::Done) continue;
        _deeds.money += player.ScoutPrice;
        _deeds.signings.push_back(player);
    }
}

// One auction at a time, the best man first, to its end.
void VersusOwner::Bid() {
    constexpr int Look = 20;
    VersusMarket& market = VersusMarket::Instance();
    const VersusMarketPlayer* best = nullptr;
    for (const VersusMarketPlayer& player : market.GetTradePlayerList())
        if (IsBetter(player) && market.CanBid(player.PlayerId) == VersusMarket::Bid::Done &&
            (!best || player.TotalScore > best->TotalScore))
            best = &player;
    if (!best) return;
    VersusMarketPlayer wanted = *best;
    int coins = User().VersusCoin();
    do {
        market.MakeUserAuction(wanted.PlayerId);
        VersusGame::Wait(Look);
    } while (market.GetVersusTradePlayerById(wanted.PlayerId));
    if (!Record().GetVersusDefaultPlayer(wanted.PlayerId)) return;
    _deeds.coins += coins - User().VersusCoin();
    _deeds.signings.push_back(wanted);
}

// --- Team ------------------------------------------------------------------------------------------------------

// The formation that his men play best, and the tactic that suits it and the next opponent least.
void VersusOwner::PickTeam(const VersusSeason& season) {
    std::vector<Draft> drafts;
    for (int id = 1; id <= VersusConst::MAX_FORMATION_CNT; ++id) drafts.emplace_back(id);
    Draft& best = *std::ranges::max_element(drafts, {}, &Draft::worth);
    const VersusBattleMiniData* next = VersusRounds::GetNextBattle(season.RoundSchedule, User().ClubId());
    int opponent = !next ? 0 : next->HomeId == User().ClubId() ? next->AwayId : next->HomeId;
    const VersusClubBase* other = VersusClubManager::Instance().GetVersusClubBase(opponent);
    float most = -1;
    int tacticId = Record().TacticId;
    for (int id = 1; id <= VersusConst::MAX_TATICS_CNT; ++id) {
        auto add = [&](CoachBattleProperty property) {
            return CoachBattlePropertyLogic::GetTacticsAddition(id, best.formationId, other ? other->TacticId : 0, 0, 0,
                                                                property);
        };
        float sum = add(CoachBattleProperty::ATK) + add(CoachBattleProperty::DEF);
        if (sum > most) std::tie(most, tacticId) = std::pair(sum, id);
    }
    Record().SaveTatics(best.formationId, tacticId, std::move(best.slots));
}

} // namespace Kickvale::sim
