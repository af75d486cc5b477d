/*
 * Keeps a club's squad, captain, coach, money, prestige and last line-up. The user's arrival and
 * departure both pass through UserChanged, and UserIn decides whether the men lose and regain
 * fitness over time. Prestige feeds the budget, which SeasonBegin works out anew. Line-ups are
 * made by AutoFormationMaker from the men who can play, and the saved state is copied as whole
 * base classes.
 */
#include "coach/world/CoachClub.h"

#include "coach/market/MarketManager.h"
#include "coach/world/ClubAssetLogic.h"
#include "coach/world/CoachClubManager.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "engine/Number.h"
#include "match/LineUp.h"
#include "match/ManualFormationHelper.h"
#include "world/BattleMiniData.h"

#include <algorithm>
#include <cmath>

namespace Kickvale {

namespace {

constexpr double EveryWin = 0.01;

// Adds to a prestige that has not reached its mark yet.
void Grow(double& prestige, double addon, double mark) {
    // From 1.04, an addon of 0.03 with the mark 1.05 gives 1.05, while a prestige of 1.10 stays
    // untouched.
    if (prestige < mark) prestige = std::min(prestige + addon, mark);
}

// What domestic wins alone can bring, by the league's level.
double LeagueMark(int level) {
    // The first entry only fills index 0, so that the level can be the index. Any level outside 1
    // to 3 gives the mark 0, with which Grow adds nothing to a positive prestige.
    constexpr double marks[] = {0, 1.05, 0.85, 0.65};
    return level >= 1 && level <= 3 ? marks[level] : 0;
}

} // namespace

CoachNPCPlayer* CoachClub::GetCoachNpcPlayer(int playerId) const {
    auto found = std::ranges::find(CoachNpcPlayers, playerId, &CoachNPCPlayer::GetID);
    return found == CoachNpcPlayers.end() ? nullptr : *found;
}

void CoachClub::LoadNpcPlayer(CoachNPCPlayer& player) {
    // CaptainId must be loaded before the men, since the mark is derived from it.
    player.IsCaptain = player.GetID() == CaptainId;
    AddNpcPlayer(player);
    // Only men who come with the loaded squad are counted; AddNpcPlayer by itself leaves this
    // number alone.
    ++InitPlayerCount;
}

void CoachClub::AddNpcPlayer(CoachNPCPlayer& player) {
    player.Club = this;
    // Both lists hold the same men, so whatever adds or removes one must change both.
    Players.push_back(&player);
    CoachNpcPlayers.push_back(&player);
}

// Only the user's footballers tire and get injured. A man who leaves the club is fit again, because no other club lets
// its men recover.
void CoachClub::PlayerLeave(CoachNPCPlayer& player) {
    if (UserIn) player.ClearStatus();
    player.ClearClub();
    player.IsCaptain = false;
    // Erasing moves the later entries, so this must not be called from a loop over either list.
    // The footballer himself is not destroyed.
    std::erase(Players, &player);
    std::erase(CoachNpcPlayers, &player);
}

void CoachClub::ChooseCaptain() {
    auto rank = [first = GetConfig()->captain](const CoachNPCPlayer* player) {
        // Compared from left to right: the captain named in the config wins whatever his ability,
        // then the higher ability, then the lower id. With equal ability, ids 7 and 12 compare as
        // -7 and -12, so 7 is chosen.
        return std::tuple(player->GetID() == first, player->GetAtkAndDef(), -player->GetID());
    };
    auto captain = std::ranges::max_element(CoachNpcPlayers, {}, rank);
    if (captain != CoachNpcPlayers.end()) SetCaptain((*captain)->GetID());
}

void CoachClub::UserCoachAdd(CoachBase& coach) {
    // LoadUserIn only sets the links. A new appointment also needs UserChanged, which resets
    // fitness and offers.
    LoadUserIn(coach);
    UserChanged();
}

void CoachClub::LoadUserIn(CoachBase& coach) {
    Coach = &coach;
    coach.SetClub(this);
    UserIn = true;
}

void CoachClub::CoachLeave() {
    // The leaving coach has to be released before SetCoach puts the config's coach in his place.
    // Coach must not be null here.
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

int64_t CoachClub::GetAsset() const { return engine::ToInt<int64_t>(Asset); }

void CoachClub::AddClubAsset(int64_t addon) {
    Asset += static_cast<double>(addon);
    CoachClubManager::Instance().SaveData();
}

void CoachClub::DelClubAsset(int64_t num) {
    // Never goes below zero: taking 50 from 30 leaves 0.
    Asset = std::max(Asset - static_cast<double>(num), 0.0);
    CoachClubManager::Instance().SaveData();
}

void CoachClub::CalculateAsset() {
    const ClubAssetConfig* row = FindConfig<ClubAssetConfigTable>(GetConfig()->Grade);
    // The league rate scales the budget, while the continental sum is added unscaled. With
    // prestige 1, a row asset of 100,000,000 and second place in both, it is 100,000,000 * 1.3 +
    // 70,000,000 = 200,000,000. A grade without a row gives 0.
    Asset = row ? GetPrestige() * row->Asset * (1 + ClubAssetLogic::GetLastLeagueRate(LastSeasonRank)) +
                      ClubAssetLogic::GetLastCLLeaguePackage(LastCLRank)
                : 0;
}

void CoachClub::SeasonBegin() {
    ClubBase::SeasonBegin();
    // Replaces what was left of the old budget; nothing is carried over.
    CalculateAsset();
}

// A Prestige of 0 means that none has been worked out yet, so the base class's value stands in.
double CoachClub::GetPrestige() const { return Prestige == 0 ? ClubBase::GetPrestige() : Prestige; }

void CoachClub::UpdatePrestige() {
    // The steps build on each other, each with a higher mark. From 1.00 with 10 wins at level 1,
    // the sum 1.10 is cut to 1.05. Four group wins add 0.02 + 0.04, giving 1.11; two later wins
    // give 1.13, and the title 1.15.
    Prestige = GetPrestige();
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(LeagueId);
    if (!league) return;
    Grow(Prestige, WinCount * EveryWin, LeagueMark(league->Level));
    if (CLRank == ChampionsLeagueRankType::NOT_IN) return;
    Grow(Prestige, 0.02 + CLGroupWinCount * EveryWin, 1.25);
    Grow(Prestige, (CLWinCount - CLGroupWinCount) * EveryWin, 1.45);
    if (CLRank == ChampionsLeagueRankType::CHAMPION) Grow(Prestige, 0.02, 1.55);
    Prestige = std::nearbyint(Prestige * 100) / 100;
}

// A club without a season behind it counts as the champion of its league.
const ClubTargetConfig* CoachClub::GetTargetIn(int leagueId) const {
    // Both values must be 0; the target is then looked up with rank 1 in the club's present
    // league.
    bool isFirst = LastSeasonRank == 0 && LastSeasonLid == 0;
    return FindSeasonTarget(ConfigList<CoachClubTargetConfigTable>(), leagueId, isFirst ? 1 : LastSeasonRank,
                            isFirst ? LeagueId : LastSeasonLid);
}

void CoachClub::CheckInjured() {
    for (CoachNPCPlayer* player : CoachNpcPlayers) player->CheckInjured();
}

void CoachClub::OnTimeChange(int days) {
    if (!UserIn) return;
    for (CoachNPCPlayer* player : CoachNpcPlayers) player->BackHP(days);
}

void CoachClub::OnWeekChange(int extraChance) {
    if (!UserIn) return;
    for (CoachNPCPlayer* player : CoachNpcPlayers) player->BackStatues(extraChance);
}

namespace {

// The footballers who can play. Stamina and form do not count.
AutoFormationMaker::Candidates CandidatesOf(const std::vector<CoachNPCPlayer*>& players) {
    // CanPlay gives 0 when nothing keeps the man out, and it is asked about a league match
    // whatever comes next. Each candidate's score function keeps a pointer to the footballer, so
    // the candidates must not outlive him.
    AutoFormationMaker::Candidates candidates;
    for (const CoachNPCPlayer* player : players)
        if (player->CanPlay(BattleType::LEAGUE) == 0)
            candidates.push_back({player->GetID(), player->GetPositionType(),
                                  [player](int positionId) { return player->GetPositionAbilityScore(positionId); }});
    return candidates;
}

} // namespace

int CoachClub::GetLastBattleFormation() const {
    // 0 means that the club has no last formation of its own; the coach's is used then, and
    // without a coach the result is 0.
    if (LastFormationId != 0 || !Coach) return LastFormationId;
    return Coach->GetLastBattleFormation();
}

void CoachClub::SetLastFormationPlayers(int formationId, Slots indexPlayerIdMap) {
    LastFormationId = formationId;
    LastBattleFormationPosition = std::move(indexPlayerIdMap);
}

CoachClub::Slots CoachClub::GetLastFormationPlayers() const {
    int id = GetLastBattleFormation();
    // An unknown formation or an empty memory of positions leads to a fresh line-up. Otherwise the
    // remembered one is rebuilt from the men who can play now.
    if (!FindConfig<CoachFormationConfigTable>(id) || LastBattleFormationPosition.empty()) return GetFormationById(id);
    return AutoFormationMaker::MakeLastBattleFormation(id, CandidatesOf(CoachNpcPlayers), LastBattleFormationPosition);
}

CoachClub::Slots CoachClub::GetFormationById(int formationId, const std::vector<CoachNPCPlayer*>& playingList) {
    return AutoFormationMaker::MakeFormation(formationId, CandidatesOf(playingList));
}

int CoachClub::GetStrength() const {
    const ClubConfig* row = GetConfig();
    // Measured in the formation from the config, or 1 without a row, and not in the one last
    // played.
    int formation = row ? row->GetCoachFormation() : 1;
    return StrengthOf(formation, GetFormationById(formation), [this](int id) { return GetCoachNpcPlayer(id); });
}

CoachClubSaveData CoachClub::PackData() const {
    CoachClubSaveData data;
    data.Id = Id;
    // Each cast picks one base class that the club shares with the record, so a field added to
    // such a base is saved and loaded without a change here.
    static_cast<ClubState&>(data) = *this;
    static_cast<ClubResults&>(data) = *this;
    static_cast<CoachClubState&>(data) = *this;
    return data;
}

void CoachClub::LoadData(const CoachClubSaveData& data) {
    // Id is not set from the record, so the caller must pick the club that data.Id names.
    static_cast<ClubState&>(*this) = data;
    static_cast<ClubResults&>(*this) = data;
    static_cast<CoachClubState&>(*this) = data;
}

} // namespace Kickvale
