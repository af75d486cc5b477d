/*
 * Runs a club's season squad: who belongs to it, how fit he is, who starts and what the club has
 * achieved. The footballers are made from the club's VersusClubBase, which VersusClubManager finds
 * by ClubId, so Init or Describe has to set that id before the lookups. Automatic line-ups pass
 * the squad as Candidates to AutoFormationMaker, whereas GetLineUpForKickOff checks and fills the
 * eleven slots itself. Condition lives in clubPlayersDic; GetState and SetState carry it out and
 * back in.
 */
#include "versus/club/VersusClub.h"

#include "data/constants/Vocabulary.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "engine/Number.h"
#include "match/LineUp.h"
#include "persistence/records/GameData.h"
#include "versus/club/VersusClubManager.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/club/VersusUserPort.h"

#include <algorithm>
#include <ranges>
#include <tuple>

namespace Kickvale {

namespace {

constexpr size_t Eleven = 11;
// Both ranks are included: 3 still rises and 17 already falls.
constexpr int LastToRise = 3, FirstToFall = 17;
constexpr int StealsForAMark = 5;
// Lies below a score of 0, so that a footballer worth 0 can still be picked while an unwanted one
// cannot.
constexpr int NotWanted = -1;

// The best first; of equal ones the lower id.
template <class Score>
std::vector<const VersusPlayer*> SortedBy(const OrderedMap<int, VersusPlayer>& players, Score score) {
    // Scores are negated so that the plain ascending sort puts the best first. Ids are unique
    // keys, so a comparison is settled before it reaches the pointers.
    std::vector<std::tuple<int, int, const VersusPlayer*>> ranked;
    for (const auto& [id, player] : players) ranked.emplace_back(-score(player), id, &player);
    std::ranges::sort(ranked);
    std::vector<const VersusPlayer*> sorted;
    for (const auto& [negated, id, player] : ranked) sorted.push_back(player);
    return sorted;
}

std::vector<const VersusPlayer*> SortedByPositionScore(const OrderedMap<int, VersusPlayer>& players) {
    return SortedBy(players, [](const VersusPlayer& player) { return player.GetPositionAbilityScore(0); });
}

bool IsIn(const OrderedMap<int, int>& lineUp, int id) {
    return std::ranges::any_of(lineUp, [=](const auto& place) { return place.second == id; });
}

} // namespace

// Takes over the club's identity and builds the squad anew. The old squad is cleared first because
// UpdateFromClubBase keeps footballers it already finds, along with their condition. The table
// line and the statistics are not reset here.
void VersusClub::Init(const VersusClubBase& sav) {
    ClubId = sav.ClubId;
    Name = sav.Name;
    Icon = sav.Icon;
    Country = sav.Country;
    Grade = sav.Grade;
    clubPlayersDic.clear();
    UpdateFromClubBase(sav);
}

// Brings the squad in line with the record in two passes: newcomers are created, then those who
// are no longer in the record are dropped. A footballer in both keeps his object, and so his
// health and form.
void VersusClub::UpdateFromClubBase(const VersusClubBase& sav) {
    for (const auto& [id, player] : sav.defaultPlayerDict)
        if (!GetVersusPlayer(id)) CreateNewVersusPlayer(player);
    // Erasing yields the next entry, so the iterator is advanced by hand only for a footballer who
    // stays.
    for (auto entry = clubPlayersDic.begin(); entry != clubPlayersDic.end();)
        if (sav.GetVersusDefaultPlayer(entry.key())) ++entry;
        else entry = clubPlayersDic.erase(entry);
}

// Sets up the entry for this id, and would set up an existing one again. UpdateFromClubBase and
// AddAuctionPlayer therefore check first that he is not in the squad. The reference leads into
// clubPlayersDic and ends with his entry.
VersusPlayer& VersusClub::CreateNewVersusPlayer(const VersusDefaultPlayer& player) {
    VersusPlayer& created = clubPlayersDic[player.id];
    created.Init(player);
    created.SetClub(*this);
    return created;
}

// The footballer is built from the club's record, so he must be added there before this is called.
bool VersusClub::AddAuctionPlayer(int playerId) {
    const VersusClubBase* sav = VersusClubManager::Instance().GetVersusClubBase(ClubId);
    const VersusDefaultPlayer* player = sav ? sav->GetVersusDefaultPlayer(playerId) : nullptr;
    if (!player || GetVersusPlayer(playerId)) return false;
    CreateNewVersusPlayer(*player);
    return true;
}

// The pointers lead into clubPlayersDic, so they must not be kept once a footballer is removed.
std::vector<VersusPlayer*> VersusClub::GetVersusPlayers() {
    std::vector<VersusPlayer*> players;
    players.reserve(clubPlayersDic.size());
    for (VersusPlayer& player : clubPlayersDic.Values()) players.push_back(&player);
    return players;
}

// Books one match, with the club's own goals first. A 3:1 adds 3 and 1 to the goals, asks
// GetLeagueScore for a difference of 2 and raises WinCount.
void VersusClub::UpdateGoalAndScore(int winGoal, int lostGoal) {
    TotalGoal += winGoal;
    ToalGoalLost += lostGoal;
    Score += VersusFunctionHelper::GetLeagueScore(winGoal - lostGoal);
    ++(winGoal > lostGoal ? WinCount : winGoal == lostGoal ? DrawCount : LostCount);
}

// The old rank moves to LastRank: going from 5 to 3 leaves LastRank at 5. Setting the same rank
// twice makes both equal, so the earlier movement is lost.
void VersusClub::SetClubRank(int v) { LastRank = std::exchange(Rank, v); }

// From grade 4, rank 3 leads to 5, rank 10 keeps 4 and rank 17 leads to 3. Grade 1 is the floor
// for a club that falls; no upper limit is applied here.
int VersusClub::GetNextGrade(int grade, int rank) {
    if (rank <= LastToRise) return grade + 1;
    return rank >= FirstToFall && grade > 1 ? grade - 1 : grade;
}

// Writes to the record alone; the Grade of this season's club keeps its value.
void VersusClub::AdjustLeagueGradeWithRank(int rank) const {
    if (VersusClubBase* sav = VersusClubManager::Instance().GetVersusClubBase(ClubId))
        sav->Grade = GetNextGrade(sav->Grade, rank);
}

void VersusClub::AddPlayerStatistics(int type, int playerid, const std::string& playerName, int count) {
    // The name is noted only if the count was accepted, and the first name noted for an id stays.
    if (VersusCounts::Add(PlayerStatistics, type, playerid, count)) PlayerNameDic.try_emplace(playerid, playerName);
}

int VersusClub::GetPlayerStatistics(int type, int playerid) const {
    return VersusCounts::Get(PlayerStatistics, type, playerid);
}

int VersusClub::GetTotalStatistics(int type) const { return VersusCounts::GetTotal(PlayerStatistics, type); }

std::string VersusClub::GetStatisticPlayerName(int playerId) const {
    const std::string* name = Tavo::Find(PlayerNameDic, playerId);
    // An id without a noted name gives an empty string.
    return name ? *name : std::string();
}

VersusCounts::Rank VersusClub::GetTopStatisticRank(int type, int count) const {
    return VersusCounts::GetTop(PlayerStatistics, type, count);
}

const VersusPlayer* VersusClub::GetBestPlayerDuringSeason(int& maxScore) const {
    const VersusPlayer* best = nullptr;
    maxScore = 0;
    for (const auto& [id, player] : clubPlayersDic) {
        // The division drops the remainder: 3 goals, 2 assists and 14 steals make 3 + 2 + 2 = 7.
        int mark = GetPlayerStatistics(StatisticsType::Goal, id) + GetPlayerStatistics(StatisticsType::Assists, id) +
                   GetPlayerStatistics(StatisticsType::StealsStls, id) / StealsForAMark;
        // Equal marks leave the earlier footballer in front, and a mark of 0 never makes anybody
        // the best.
        if (mark <= maxScore) continue;
        maxScore = mark;
        best = &player;
    }
    return best;
}

const VersusPlayer* VersusClub::GetTopClubPlayerByPosition(int position, int& positionScore) const {
    auto ranked = SortedByPositionScore(clubPlayersDic);
    // The list is sorted by score, so the first man with this position is also the best one there.
    auto top = std::ranges::find(ranked, position, &VersusPlayer::Position);
    positionScore = top == ranked.end() ? 0 : (*top)->GetPositionAbilityScore(0);
    return top == ranked.end() ? nullptr : *top;
}

std::vector<const VersusPlayer*> VersusClub::GetTopClubPlayer(int count) const {
    auto ranked = SortedByPositionScore(clubPlayersDic);
    ranked.resize(std::min(ranked.size(), static_cast<size_t>(count)));
    return ranked;
}

// The eleven are chosen by total ability whatever is summed, so total, attack and defence strength
// describe the same men. A squad of fewer than eleven is summed as it is, and banned men count
// too.
int VersusClub::SumOfEleven(int (VersusPlayer::*strength)() const) const {
    auto ranked = SortedBy(clubPlayersDic, std::mem_fn(&VersusPlayer::GetTotalAbilityScore));
    ranked.resize(std::min(ranked.size(), Eleven));
    int sum = 0;
    for (const VersusPlayer* player : ranked) sum += (player->*strength)();
    return sum;
}

int VersusClub::GetClubStrength() const { return SumOfEleven(&VersusPlayer::GetTotalAbilityScore); }
int VersusClub::GetAttackStrength() const { return SumOfEleven(&VersusPlayer::GetAtk); }
int VersusClub::GetDefenceStrength() const { return SumOfEleven(&VersusPlayer::GetDef); }

OrderedMap<int, int> VersusClub::GetBattleFormationPlayers() const {
    const VersusClubBase* sav = VersusClubManager::Instance().GetVersusClubBase(ClubId);
    if (!sav) return {};
    // Without a saved placement the line-up is made automatically; otherwise the saved slots are
    // handed over together with the men available now.
    if (sav->FormationPosition.empty()) return GetFormationById(sav->FormationId);
    return AutoFormationMaker::MakeLastBattleFormation(sav->FormationId, Candidates(), sav->FormationPosition);
}

OrderedMap<int, int> VersusClub::GetFormationById(int formationId) const {
    return AutoFormationMaker::MakeFormation(formationId, Candidates());
}

OrderedMap<int, int> VersusClub::GetFormationById(int formationId, const std::vector<int>& men) const {
    std::vector<LineUpCandidate> chosen = Candidates();
    // The list can only narrow the candidates: a banned man stays out even if men names him.
    std::erase_if(chosen, [&](const LineUpCandidate& man) { return std::ranges::count(men, man.Id) == 0; });
    return AutoFormationMaker::MakeFormation(formationId, chosen);
}

// Works in three steps: keep the chosen men who can play, fill gaps with men of the exact
// position, then fill what is left with whoever suits best. An unknown club or formation gives an
// empty line-up, and a slot stays missing when no free man remains.
OrderedMap<int, int> VersusClub::GetLineUpForKickOff() const {
    const VersusClubBase* sav = VersusClubManager::Instance().GetVersusClubBase(ClubId);
    const auto* formation = sav ? FindConfig<CoachFormationConfigTable>(sav->FormationId) : nullptr;
    OrderedMap<int, int> lineUp;
    if (!formation) return lineUp;
    const OrderedMap<int, int> chosen =
        sav->FormationPosition.empty() ? GetFormationById(sav->FormationId) : sav->FormationPosition;
    std::vector<int> gaps;
    for (int slot = 1; slot <= static_cast<int>(Eleven); ++slot) {
        const int* id = Tavo::Find(chosen, slot);
        const VersusPlayer* man = id ? GetVersusPlayer(*id) : nullptr;
        // A man named for two slots keeps the lower one; the other becomes a gap like that of a
        // missing man.
        if (man && man->CanPlay(0) == 0 && !IsIn(lineUp, *id)) lineUp[slot] = *id;
        else gaps.push_back(slot);
    }
    // Gives a slot to the free man with the highest worth; of equal ones the first in the squad
    // wins. It reads and writes the same lineUp, so a man placed in one gap is taken for the next.
    // Only bans are checked, which is why an injured man can come back here.
    auto fill = [&](int slot, auto worth) {
        const VersusPlayer* best = nullptr;
        int most = NotWanted;
        for (const auto& [id, man] : clubPlayersDic)
            if (int score = man.BeBan() || IsIn(lineUp, id) ? NotWanted : worth(man); score > most)
                std::tie(best, most) = std::pair(&man, score);
        if (best) lineUp[slot] = best->id;
    };
    // This pass must finish before the next one, or a man could be used up in a foreign slot while
    // his own position still has a gap. With gaps 3 and 9 it handles 9 first, then 3.
    for (int slot : gaps | std::views::reverse)
        fill(slot, [position = formation->GetIndexPosition(slot)](const VersusPlayer& man) {
            return man.Position == position ? man.GetAtkAndDef() : NotWanted;
        });
    for (int slot : gaps)
        if (!lineUp.contains(slot))
            fill(slot, [position = formation->GetIndexPosition(slot)](const VersusPlayer& man) {
                // Position does not exclude anybody here; it only shapes the score, which the
                // man's property ratio then scales.
                return engine::ToInt(static_cast<float>(man.GetPositionAbilityScore(position)) *
                                     man.GetPropertyRatio());
            });
    return lineUp;
}

// Each candidate's score function holds a pointer to his entry in clubPlayersDic, so the list is
// for use at once, before the squad changes. Injured men are included.
std::vector<LineUpCandidate> VersusClub::Candidates() const {
    std::vector<LineUpCandidate> candidates;
    for (const auto& [id, player] : clubPlayersDic)
        if (!player.BeBan())
            candidates.push_back(
                {id, player.GetPositionType(), [man = &player](int at) { return man->GetPositionAbilityScore(at); }});
    return candidates;
}

bool VersusClub::RecoverPlayersCondition(int64_t passSec) {
    constexpr float Hour = 3'600, LevelsForOneMore = 300;
    // The owner's recovery speed stretches the time itself, so it quickens both health and
    // injuries; the ability levels below affect health alone.
    passSec *= VersusUserPort::Current().GetRecoverySpeed();
    bool hasChanged = false;
    for (VersusPlayer* player : GetVersusPlayers()) {
        // Endurance counts twice. Levels of 100 and 100 give 300, hence 1 + 300 / 300 = 2 points
        // an hour, and 1,800 seconds at speed 1 restore 1 point.
        int levels = player->GetAbilityLevelFromTotal(AbilityId::WILL_POWER) +
                     2 * player->GetAbilityLevelFromTotal(AbilityId::ENDURANCE);
        float perHour = 1 + static_cast<float>(levels) / LevelsForOneMore;
        // The compound assignment runs the call for every footballer; a short-circuiting "or"
        // would stop the recovery after the first change.
        hasChanged |= player->AddHp(static_cast<float>(passSec) / Hour * perHour);
        hasChanged |= player->RecoverInjury(passSec);
    }
    return hasChanged;
}

void VersusClub::RecoverPlayersConditionForNextRound(const VersusClubBase& clubBase) {
    for (VersusPlayer* player : GetVersusPlayers()) {
        const VersusDefaultPlayer* bought = clubBase.GetVersusDefaultPlayer(player->id);
        // Men who are in the squad but not in the record are passed over.
        if (!bought) continue;
        player->AddHp(static_cast<float>(bought->AddHp));
        player->RecoverInjury(bought->AddInjuredRecoverTime);
        // Form can only be raised here; a negative amount counts as 0.
        player->ChangeStatus(std::max(bought->AddStatus, 0));
    }
}

OrderedMap<int, VersusSquadState::Man> VersusClub::GetState() const {
    OrderedMap<int, VersusSquadState::Man> men;
    for (const auto& [id, player] : clubPlayersDic)
        men[id] = {static_cast<int>(player._hp), player.Status, player.InjuredEndTime};
    return men;
}

// The stored condition has to be set before the recovery is added to it. A man missing from the
// state keeps his present condition and recovers as well.
void VersusClub::SetState(const VersusSquadState& state, int64_t now) {
    for (VersusPlayer* player : GetVersusPlayers())
        if (const VersusSquadState::Man* man = Tavo::Find(state.Men, player->id)) player->SetState(*man);
    // A state from 1,000 read at 4,600 brings 3,600 seconds of recovery; one that lies ahead of
    // now brings none.
    RecoverPlayersCondition(std::max<int64_t>(now - state.Time, 0));
}

} // namespace Kickvale
