#include "versus/market/VersusMarket.h"

#include "data/common/Names.h"
#include "data/common/ScreenProperties.h"
#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "data/constants/SoundId.h"
#include "data/constants/VersusConst.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "engine/core/Random.h"
#include "framework/EventManager.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/market/VersusCandidates.h"
#include "versus/market/VersusScouts.h"
#include "versus/results/VersusBattleResultUIManager.h"
#include "versus/season/VersusRivals.h"
#include "versus/season/VersusUser.h"
#include "versus/storage/VersusStorageHelper.h"

namespace Kickvale {

using engine::Random;
using Tavo::EventManager;

namespace {

constexpr int64_t AuctionTime = 300, TooOld = 172'800; // two days
constexpr int NewPlayers = 10, NewClubs = 3, DrawAttempts = 149;
constexpr int FirstNpcClub = 40, EndOfNpcClubs = 100;

constexpr VersusDraw Auctions = {{{{55, 70}, {65, 80}, {75, 95}}}, 40, 70, {70, 75, 80, 85, 90}};

VersusUser& User() { return VersusUser::Instance(); }
bool IsUsers(const VersusMarketPlayer& player) { return player.AuctionClubId == User().ClubId(); }

std::string NameOf(int playerId) {
    const PlayerConfig* row = FindConfig<PlayerConfigTable>(playerId);
    return row ? row->name() : "";
}

// Names the footballers for whom the player was outbid, in a short notice.
void TellWhoIsLost(const std::vector<std::string>& names) {
    if (names.empty()) return;
    EventManager::Dispatch(EventConfig::PlaySound, SoundId::TIPS_POPUP);
    ErrorTips::Show(Lang::Get(LangID::VersusOutbid, {{"PlayerName", StringUtil::List(names)}}));
}

} // namespace

// --- The clock ---------------------------------------------------------------------------------------------------

int64_t VersusMarket::GetTime() { return VersusTimeManager::Instance().ServerGameTime; }

void VersusMarket::Open() {
    StopMarketTrade();
    _isOpen = true;
    _market = VersusStorageHelper::Instance().LoadCurrentMarketTradePlayerList().value_or(VersusMarketSave());
    if (_market.version != VersusMarketSave::CurrentVersion) _market = {.version = VersusMarketSave::CurrentVersion};
    int64_t now = GetTime();
    SetClock(now);
    if (now - _market.lastRefreshTradeListTimeInSec >= TooOld) _market.tradePlayerList.clear();
    for (VersusMarketPlayer& player : _market.tradePlayerList) player.UpdatePrice();
    for (const VersusMarketPlayer& player : _market.newcomers)
        VersusBattleResultUIManager::Instance().ShowTradePlayer(player);
    VersusScouts::Init(now);
    OnNewSeason(); // a season may have ended or begun meanwhile
}

void VersusMarket::StopMarketTrade() {
    _isOpen = _isShown = false;
    _asking.End();
    ForgetLost();
    _market = {};
    previewTradePlayer = 0;
    _time = 0;
}

// An auction that the player leads runs to its end even when the footballer has found a club; only then he is told.
void VersusMarket::OnNewSeason() {
    int64_t now = GetTime();
    OnNpcAuctiton(now);
    for (VersusMarketPlayer& player : _market.tradePlayerList) {
        std::optional<int> age = VersusCandidates::AgeNow(player);
        if (age) player.GrowTo(*age);
        else if (!IsUsers(player)) player.EndTime = std::min(player.EndTime, now);
    }
    TradePlayerExpired(now);
    VersusScouts::OnNewSeason();
    Changed();
}

void VersusMarket::SetShown(bool isShown) {
    _isShown = isShown;
    if (isShown) ForgetLost();
    _time = 0; // makes OnUpdate refresh the list at once
    OnUpdate();
}

void VersusMarket::OnUpdate() {
    if (!_isBusy && std::exchange(_hasToAsk, false)) ShowNpcAuctionOnMyPlayerTip();
    int64_t now = GetTime();
    if (!_isOpen || now < 1 || now == _time) return;
    if (IsAboutToWin(_time, now)) CheckSignedElsewhere();
    SetClock(now);
    bool hasChanged = OnNpcAuctiton(now);
    bool isOld = now - _market.lastRefreshTradeListTimeInSec >= AuctionTime || _market.tradePlayerList.empty();
    if (_isShown && isOld) RefreshTradePlayerList(now);
    else hasChanged |= TradePlayerExpired(now);
    if (hasChanged || (_isShown && isOld)) Changed();
    if (_isShown) VersusScouts::CheckDay(now);
    EventManager::Dispatch(EventConfig::VersusRefreshMarketCountDown);
}

// When the service's clock was set back, moves the auctions back too: otherwise they would last for days.
void VersusMarket::SetClock(int64_t now) {
    _time = now;
    int64_t ahead = _market.lastRefreshTradeListTimeInSec - now;
    if (ahead <= 0) return;
    _market.lastRefreshTradeListTimeInSec = now;
    for (VersusMarketPlayer& player : _market.tradePlayerList) player.EndTime -= ahead;
    for (VersusMarketNpcClub& club : _market.npcClubDic.Values())
        if (int64_t& time = club.NextAuctionTime; time > 0) time = std::max<int64_t>(time - ahead, 1);
}

// Computes anew how many coins the open bids take, and saves the market.
void VersusMarket::Changed() {
    int reserved = 0;
    for (const VersusMarketPlayer& player : _market.tradePlayerList)
        if (IsUsers(player)) reserved += player.AuctionPrice;
    if (std::exchange(User().TradeCoin, reserved) != reserved)
        EventManager::Dispatch(EventConfig::VersusMoneyCoinChanged);
    VersusStorageHelper::Instance().SaveCurrentMarketTradePlayerList(_market);
    EventManager::Dispatch(EventConfig::VersusMarketChanged);
}

// --- Bids --------------------------------------------------------------------------------------------------------

const VersusMarketPlayer* VersusMarket::GetVersusTradePlayerById(int playerId) const {
    auto found = std::ranges::find(_market.tradePlayerList, playerId, &VersusMarketPlayer::PlayerId);
    return found == _market.tradePlayerList.end() ? nullptr : &*found;
}

bool VersusMarket::IsSquadFull() const {
    const VersusClubBase* club = User().MyClubBase;
    auto won = std::ranges::count_if(_market.tradePlayerList, IsUsers);
    return !club || std::ssize(club->defaultPlayerDict) + won >= VersusConst::MAX_PLAYER_NUMBER;
}

VersusMarket::Bid VersusMarket::CanBid(int playerId) const {
    const VersusMarketPlayer* player = GetVersusTradePlayerById(playerId);
    if (!player || player->EndTime <= GetTime()) return Bid::Over;
    if (IsUsers(*player)) return Bid::Leads;
    if (VersusCandidates::FindClubOf(playerId)) return Bid::IsGone;
    if (IsSquadFull()) return Bid::SquadIsFull;
    return User().ShowCoin() < player->NextAuctionPrice() ? Bid::TooFewCoins : Bid::Done;
}

VersusMarket::Bid VersusMarket::MakeUserAuction(int playerId) {
    if (Bid refused = CanBid(playerId); refused != Bid::Done) return refused;
    constexpr int SoonestAnswer = 5, LatestAnswer = 30;
    VersusMarketPlayer& player = *std::ranges::find(_market.tradePlayerList, playerId, &VersusMarketPlayer::PlayerId);
    player.MakeAuction(User().ClubId(), GetTime(), true);
    if (Random::Range(0, 100) < player.GetNpcAucPercent())
        PlanBid(playerId, GetTime() + Random::Range(SoonestAnswer, LatestAnswer));
    Changed();
    return Bid::Done;
}

VersusMarketNpcClub* VersusMarket::GetARandNpcClub() {
    std::vector<VersusMarketNpcClub*> idle;
    for (VersusMarketNpcClub& club : _market.npcClubDic.Values())
        if (club.NextAuctionTime == 0) idle.push_back(&club);
    return idle.empty() ? nullptr : idle[static_cast<size_t>(Random::Range(0, static_cast<int>(idle.size())))];
}

void VersusMarket::PlanBid(int playerId, int64_t time) {
    VersusMarketNpcClub* club = GetARandNpcClub();
    if (!club) return;
    club->NextAuctionTime = time;
    club->NextAuctionPlayerID = playerId;
}

// One dialog names all footballers for whom the player was outbid, and can lead him to the market.
void VersusMarket::ShowNpcAuctionOnMyPlayerTip() {
    std::vector<std::string> outbid, gone;
    for (int id : _lost) {
        const VersusMarketPlayer* player = GetVersusTradePlayerById(id);
        (player && player->EndTime > GetTime() ? outbid : gone).push_back(NameOf(id));
    }
    SecondaryConfirmationProperties notice;
    for (auto [names, text] :
         {std::pair(&outbid, LangID::VersusMarketAutionTip), {&gone, LangID::VersusMarketAutionTip2}})
        if (!names->empty())
            notice.description +=
                (notice.description.empty() ? "" : "\n") + Lang::Get(text, {{"PlayerName", StringUtil::List(*names)}});
    notice.cancelAction = [this] { ForgetLost(); };
    notice.confirmAction = [this] {
        ForgetLost();
        EventManager::Dispatch(EventConfig::VersusMarket);
    };
    notice.interrupts = true;
    notice.topic = "auctions";
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI, std::move(notice));
}

void VersusMarket::ForgetLost() {
    _lost.clear();
    _hasToAsk = false;
}

// Makes the planned bids that are due. Each counts at its planned time, also when the game was closed then.
bool VersusMarket::OnNpcAuctiton(int64_t now) {
    bool hasChanged = false;
    std::vector<std::string> lost;
    for (VersusMarketNpcClub& club : _market.npcClubDic.Values()) {
        if (club.NextAuctionTime < 1 || club.NextAuctionTime > now) continue;
        hasChanged = true;
        int64_t time = std::exchange(club.NextAuctionTime, 0);
        int playerId = std::exchange(club.NextAuctionPlayerID, 0);
        auto player = std::ranges::find(_market.tradePlayerList, playerId, &VersusMarketPlayer::PlayerId);
        bool isThere = player != _market.tradePlayerList.end() && player->AuctionClubId != club.ClubId;
        if (!isThere || time > player->EndTime) continue;
        bool wasUsers = IsUsers(*player);
        player->MakeAuction(club.ClubId, time, false);
        if (wasUsers && (_isShown || _isBusy)) lost.push_back(NameOf(playerId));
        if (wasUsers && !_isShown) {
            _lost.push_back(playerId);
            _hasToAsk = true;
        }
        if (playerId == previewTradePlayer) EventManager::Dispatch(EventConfig::VersusRefreshMarketPlayer);
    }
    TellWhoIsLost(lost);
    return hasChanged;
}

// --- Who is gone -------------------------------------------------------------------------------------------------

void VersusMarket::CheckSignedElsewhere() {
    _asking.End(); // the latest answer counts
    _asking.Start(LookWhoIsGone());
}

// Without an answer, the squads count as they were known before the last round.
engine::Routine<> VersusMarket::LookWhoIsGone() {
    co_await VersusRivals::GetCreateSavForOtherClubs(false);
    int64_t now = GetTime();
    for (VersusMarketPlayer& player : _market.tradePlayerList)
        if (VersusCandidates::FindClubOf(player.PlayerId)) player.EndTime = std::min(player.EndTime, now);
    TradePlayerExpired(now);
    Changed();
}

// True ten seconds before an auction that the player leads ends: time to ask again whether the footballer is free.
bool VersusMarket::IsAboutToWin(int64_t before, int64_t now) const {
    constexpr int64_t TimeToAsk = 10;
    return std::ranges::any_of(_market.tradePlayerList, [=](const VersusMarketPlayer& player) {
        int64_t moment = player.EndTime - TimeToAsk;
        return IsUsers(player) && before < moment && moment <= now;
    });
}

bool VersusMarket::TellIfGone(int playerId) {
    const VersusClub* club = VersusCandidates::FindClubOf(playerId);
    if (club)
        ErrorTips::Show(
            Lang::Get(LangID::VersusManIsGone, {{"PlayerName", NameOf(playerId)}, {"ClubName", club->Name}}));
    return club != nullptr;
}

// --- The end of auctions -----------------------------------------------------------------------------------------

bool VersusMarket::TradePlayerExpired(int64_t now) {
    auto& list = _market.tradePlayerList;
    auto ended = std::ranges::stable_partition(list, [=](const auto& player) { return player.EndTime > now; });
    if (ended.empty()) return false;
    std::vector<VersusMarketPlayer> over(ended.begin(), ended.end());
    list.erase(ended.begin(), ended.end());
    for (const VersusMarketPlayer& player : over) {
        if (IsUsers(player)) OnSignMarketPlayer(player, false);
        if (player.PlayerId != previewTradePlayer) continue;
        if (!IsUsers(player)) TellIfGone(player.PlayerId);
        previewTradePlayer = 0;
        EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::VersusTradePlayerPreview);
    }
    return true;
}

bool VersusMarket::OnSignMarketPlayer(const VersusMarketPlayer& player, bool isScout) {
    VersusUser& user = User();
    VersusClubBase* club = user.MyClubBase;
    if (TellIfGone(player.PlayerId)) return false;
    if (!club || std::ssize(club->defaultPlayerDict) >= VersusConst::MAX_PLAYER_NUMBER) {
        ErrorTips::Show(LangID::ErrorClubPlayerMax);
        return false;
    }
    int price = isScout ? player.ScoutPrice : player.AuctionPrice;
    bool canPay = (isScout ? user.VersusMoney() : user.VersusCoin()) >= price;
    if (!canPay || !club->AddVersusDefaultPlayer(player.PlayerId, player.Age)) return false;
    if (isScout) user.AddMoney(-price, "buy");
    else user.AddCoin(-price, "buy");

    VersusStorageHelper& storage = VersusStorageHelper::Instance();
    storage.SaveVersusClubBase();
    storage.SaveVersusUserData();
    if (VersusSeason* season = user.GetCurrentSeason(); season && !season->IsEnd())
        if (VersusClub* inSeason = season->GetVersusClub(club->ClubId)) {
            inSeason->AddAuctionPlayer(player.PlayerId);
            storage.SaveClubSeasonData(season->LeagueId);
        }
    if (!isScout) _market.newcomers.push_back(player);
    VersusBattleResultUIManager::Instance().ShowTradePlayer(player);
    EventManager::Dispatch(EventConfig::VersusPlayerJoined);
    return true;
}

void VersusMarket::SetSeen(int playerId) {
    if (std::erase_if(_market.newcomers, [=](const auto& player) { return player.PlayerId == playerId; }) > 0)
        VersusStorageHelper::Instance().SaveCurrentMarketTradePlayerList(_market);
}

// --- New footballers ---------------------------------------------------------------------------------------------

void VersusMarket::RefreshTradePlayerList(int64_t now) {
    auto& list = _market.tradePlayerList;
    std::set<int> taken;
    for (const VersusMarketPlayer& player : list) taken.insert(player.PlayerId); // nobody comes back at once
    TradePlayerExpired(now);
    InitNpcClub(NewClubs);
    auto added = VersusCandidates(Auctions).Draw(NewPlayers, DrawAttempts, taken, now + AuctionTime);
    list.insert(list.end(), added.begin(), added.end());
    auto order = [](const VersusMarketPlayer& player) {
        return std::tuple(-player.AuctionClubId, -player.TotalScore, player.Age);
    };
    std::ranges::stable_sort(list, {}, order);
    _market.lastRefreshTradeListTimeInSec = now;
    if (added.empty()) return;

    constexpr int SoonestBid = 3, LatestBid = 240, LeastPicks = 4, MostPicks = 7;
    for (int picks = Random::Range(LeastPicks, MostPicks + 1); picks > 0;) {
        auto place = static_cast<size_t>(Random::Range(0, static_cast<int>(added.size())));
        const VersusMarketPlayer& player = list[list.size() - 1 - place];
        bool isWanted = DrawsBid(player);
        if (isWanted) PlanBid(player.PlayerId, now + Random::Range(SoonestBid, LatestBid));
        if (isWanted || Random::Range(0, 100) % 8 >= 3) --picks;
    }
}

void VersusMarket::InitNpcClub(int count) {
    const auto& icons = VersusConst::VERSUS_CLUB_ICONS;
    for (int i = 0; i < count; ++i) {
        int id = Random::Range(FirstNpcClub, EndOfNpcClubs);
        if (_market.npcClubDic.contains(id)) continue;
        int icon = icons[static_cast<size_t>(Random::Range(0, static_cast<int>(icons.size())))];
        _market.npcClubDic[id] = {id, icon, RandomNameLogic::GetOneClubName()};
    }
}

// Clubs of the computer want stars, footballers better than the player's best man for the position, and young ones who
// can become stars.
bool VersusMarket::DrawsBid(const VersusMarketPlayer& player) const {
    constexpr int StarScore = 80, OldestWanted = 30, StarToCome = 82;
    const PlayerConfig* row = FindConfig<PlayerConfigTable>(player.PlayerId);
    if (!row || !User().MyClubBase) return false;
    if (player.Age <= OldestWanted) {
        if (player.TotalScore >= StarScore) return true;
        VersusClub club;
        club.Init(*User().MyClubBase);
        int ownScore = 0;
        const VersusPlayer* own = club.GetTopClubPlayerByPosition(row->position, ownScore);
        if (own ? ownScore <= player.TotalScore : Random::Range(0, 2) == 0) return true;
    }
    return player.Age < player.BestAge && VersusMarketPlayer::GetScore(*row, player.BestAge) >= StarToCome;
}

} // namespace Kickvale
