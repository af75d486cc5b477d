#include "coach/world/CoachClub.h"

#include "coach/market/MarketManager.h"
#include "coach/world/ClubAssetLogic.h"
#include "coach/world/CoachClubManager.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "data/world/BattleMiniData.h"
#include "engine/core/Number.h"
#include "match/LineUp.h"
#include "match/ManualFormationHelper.h"

#include <algorithm>
#include <cmath>

namespace Kickvale {

namespace {

constexpr double EveryWin = 0.01;

// Adds to a prestige that has not reached its mark yet.
void Grow(double& prestige, double addon, double mark) {
    if (prestige < mark) prestige = std::min(prestige + addon, mark);
}

// What domestic wins alone can bring, by the league's level.
double LeagueMark(int level) {
    constexpr double marks[] = {0, 1.05, 0.85, 0.65};
    return level >= 1 && level <= 3 ? marks[level] : 0;
}

} // namespace

CoachNPCPlayer* CoachClub::GetCoachNpcPlayer(int playerId) const {
    auto found = std::ranges::find(CoachNpcPlayers, playerId, &CoachNPCPlayer::GetID);
    return found == CoachNpcPlayers.end() ? nullptr : *found;
}

void CoachClub::LoadNpcPlayer(CoachNPCPlayer& player) {
    player.IsCaptain = player.GetID() == CaptainId;
    AddNpcPlayer(player);
    ++InitPlayerCount;
}

void CoachClub::AddNpcPlayer(CoachNPCPlayer& player) {
    player.Club = this;
    Players.push_back(&player);
    CoachNpcPlayers.push_back(&player);
}

// Only the user's footballers tire and get injured. A man who leaves the club is fit again, because no other club lets
// its men recover.
void CoachClub::PlayerLeave(CoachNPCPlayer& player) {
    if (UserIn) player.ClearStatus();
    player.ClearClub();
    player.IsCaptain = false;
    std::erase(Players, &player);
    std::erase(CoachNpcPlayers, &player);
}

void CoachClub::ChooseCaptain() {
    auto rank = [first = GetConfig()->captain](const CoachNPCPlayer* player) {
        return std::tuple(player->GetID() == first, player->GetAtkAndDef(), -player->GetID());
    };
    auto captain = std::ranges::max_element(CoachNpcPlayers, {}, rank);
    if (captain != CoachNpcPlayers.end()) SetCaptain((*captain)->GetID());
}

void CoachClub::UserCoachAdd(CoachBase& coach) {
    LoadUserIn(coach);
    UserChanged();
}

void CoachClub::LoadUserIn(CoachBase& coach) {
    Coach = &coach;
    coach.SetClub(this);
    UserIn = true;
}

void CoachClub::CoachLeave() {
    Coach->ClearClub();
    SetCoach(GetConfig()->coach);
    UserIn = false;
    UserChanged();
}

// Makes the whole squad fit and takes back its offers.
void CoachClub::UserChanged() {
    Trade.SellSuccessList.clear();
    for (CoachNPCPlayer* player : CoachNpcPlayers) player->ClearStatus();
    MarketManager::Instance().CallBackClubDeals(Id);
}

int64_t CoachClub::GetAsset() const { return engine::ToInt<int64_t>(_asset); }

void CoachClub::AddClubAsset(int64_t addon) {
    _asset += static_cast<double>(addon);
    CoachClubManager::Instance().SaveData();
}

void CoachClub::DelClubAsset(int64_t num) {
    _asset = std::max(_asset - static_cast<double>(num), 0.0);
    CoachClubManager::Instance().SaveData();
}

void CoachClub::CalculateAsset() {
    const ClubAssetConfig* row = FindConfig<ClubAssetConfigTable>(GetConfig()->Grade);
    _asset = row ? GetPrestige() * row->Asset * (1 + ClubAssetLogic::GetLastLeagueRate(LastSeasonRank)) +
                       ClubAssetLogic::GetLastCLLeaguePackage(LastCLRank)
                 : 0;
}

void CoachClub::SeasonBegin() {
    ClubBase::SeasonBegin();
    CalculateAsset();
}

double CoachClub::GetPrestige() const { return _prestige == 0 ? ClubBase::GetPrestige() : _prestige; }

void CoachClub::UpdatePrestige() {
    _prestige = GetPrestige();
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(LeagueId);
    if (!league) return;
    Grow(_prestige, WinCount * EveryWin, LeagueMark(league->Level));
    if (CLRank == ChampionsLeagueRankType::NOT_IN) return;
    Grow(_prestige, 0.02 + CLGroupWinCount * EveryWin, 1.25);
    Grow(_prestige, (CLWinCount - CLGroupWinCount) * EveryWin, 1.45);
    if (CLRank == ChampionsLeagueRankType::CHAMPION) Grow(_prestige, 0.02, 1.55);
    _prestige = std::nearbyint(_prestige * 100) / 100;
}

// A club without a season behind it counts as the champion of its league.
const ClubTargetConfig* CoachClub::GetTargetIn(int leagueId) const {
    bool isFirst = LastSeasonRank == 0 && LastSeasonLid == 0;
    return FindSeasonTarget(ConfigList<CoachClubTargetConfigTable>(), leagueId, isFirst ? 1 : LastSeasonRank,
                            isFirst ? LeagueId : LastSeasonLid);
}

void CoachClub::OnTimeChange(int days) {
    if (!UserIn) return;
    for (CoachNPCPlayer* player : CoachNpcPlayers) {
        player->BackHP(days);
        player->CheckInjured();
    }
}

void CoachClub::OnWeekChange(int extraChance) {
    if (!UserIn) return;
    for (CoachNPCPlayer* player : CoachNpcPlayers) player->BackStatues(extraChance);
}

namespace {

// The footballers who can play. Stamina and form do not count.
AutoFormationMaker::Candidates CandidatesOf(const std::vector<CoachNPCPlayer*>& players) {
    AutoFormationMaker::Candidates candidates;
    for (const CoachNPCPlayer* player : players)
        if (player->CanPlay(BattleType::LEAGUE) == 0)
            candidates.push_back({player->GetID(), player->GetPositionType(),
                                  [player](int positionId) { return player->GetPositionAbilityScore(positionId); }});
    return candidates;
}

} // namespace

int CoachClub::GetLastBattleFormation() const {
    if (_lastFormationId != 0 || !Coach) return _lastFormationId;
    return Coach->GetLastBattleFormation();
}

void CoachClub::SetLastFormationPlayers(int formationId, Slots indexPlayerIdMap) {
    _lastFormationId = formationId;
    _lastBattleFormationPosition = std::move(indexPlayerIdMap);
}

CoachClub::Slots CoachClub::GetLastFormationPlayers() const {
    int id = GetLastBattleFormation();
    if (!FindConfig<CoachFormationConfigTable>(id) || _lastBattleFormationPosition.empty()) return GetFormationById(id);
    return AutoFormationMaker::MakeLastBattleFormation(id, CandidatesOf(CoachNpcPlayers), _lastBattleFormationPosition);
}

CoachClub::Slots CoachClub::GetFormationById(int formationId, const std::vector<CoachNPCPlayer*>& playingList) {
    return AutoFormationMaker::MakeFormation(formationId, CandidatesOf(playingList));
}

int CoachClub::GetStrength() const {
    const ClubConfig* row = GetConfig();
    int formation = row && !row->Formations.empty() ? row->Formations.front() : 1;
    return StrengthOf(formation, GetFormationById(formation), [this](int id) { return GetCoachNpcPlayer(id); });
}

namespace {

// Copies fields of the same name between the club and its record, in both directions.
void CopyFields(const auto& from, auto& to) {
    to.LastSeasonRank = from.LastSeasonRank;
    to.LastSeasonLid = from.LastSeasonLid;
    to.TargetAchieve = from.TargetAchieve;
    to.JudgedTargetId = from.JudgedTargetId;
    to.JudgedLastRank = from.JudgedLastRank;
    to.WinCount = from.WinCount;
    to.LoseCount = from.LoseCount;
    to.DrawCount = from.DrawCount;
    to.TotalGetGoal = from.TotalGetGoal;
    to.TotalLoseGoal = from.TotalLoseGoal;
    to.CLWinCount = from.CLWinCount;
    to.CLDrawCount = from.CLDrawCount;
    to.CLLoseCount = from.CLLoseCount;
    to.CLTotalGetGoal = from.CLTotalGetGoal;
    to.CLTotalLoseGoal = from.CLTotalLoseGoal;
    to.Rank = from.Rank;
    to.LastRank = from.LastRank;
    to.CLRank = from.CLRank;
    to.LastCLRank = from.LastCLRank;
    to.CLGroupWinCount = from.CLGroupWinCount;
}

} // namespace

CoachClubSaveData CoachClub::PackData() const {
    CoachClubSaveData data;
    CopyFields(*this, data);
    data.Id = Id;
    data.ContinueWin = _continueWin;
    data.ContinueLose = _continueLose;
    data.LastBattleFormationPosition = _lastBattleFormationPosition;
    data.LastFormationId = _lastFormationId;
    data.Asset = _asset;
    data.Prestige = _prestige;
    return data;
}

void CoachClub::LoadData(const CoachClubSaveData& data) {
    CopyFields(data, *this);
    _continueWin = data.ContinueWin;
    _continueLose = data.ContinueLose;
    _lastBattleFormationPosition = data.LastBattleFormationPosition;
    _lastFormationId = data.LastFormationId;
    _asset = data.Asset;
    _prestige = data.Prestige;
}

} // namespace Kickvale
