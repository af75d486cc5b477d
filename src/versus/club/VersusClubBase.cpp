/*
 * Maintains a club's lasting record: its footballers and their shirts, its tactics, and the
 * effects waiting for the next round. Ageing drives the squad's renewal, as AdjustClubPlayerAge
 * retires the old and then refills the squad from the config table. Formations and tactics are
 * counted per league, and the most used ids and a formation's level are derived from these counts.
 * Effects collect on the footballers under one round number and are cleared when a different one
 * arrives.
 */
#include "versus/club/VersusClubBase.h"

#include "data/common/StringUtil.h"
#include "data/constants/VersusConst.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"

#include <algorithm>
#include <numeric>
#include <set>

namespace Kickvale {

using Tavo::Find;

namespace {

// Shirts 1 to 999 are given once each; when all are worn, further footballers share 1001.
constexpr int LastShirt = 999, ShirtOfTheRest = 1001;
constexpr size_t RetiredKept = 20;

// Limits for the footballers who fill up a squad for nothing.
constexpr int YoungestAge = VersusConst::INIT_PLAYER_AGE, OldestAge = 40, DearestValue = 99'999,
              DrawsWithoutRetired = 100;

struct Candidate {
    int playerId, age;
};

std::vector<Candidate> FindCandidates(const VersusClubBase& club) {
    std::vector<Candidate> found;
    for (const PlayerConfig& row : ConfigManger::Instance().GetTable<PlayerConfigTable>()->GetConfigList()) {
        if (row.tableIndex > 0 || club.GetVersusDefaultPlayer(row.id)) continue;
        // The age is drawn before the value is checked because the value depends on it. It is kept
        // in the candidate, so that he joins at the very age at which he passed the limit.
        int age = XShake::GetPointBetween(YoungestAge, OldestAge);
        if (VersusDefaultPlayer::GetValueAt(age, row.InitAge, row.GrowType, row.NormalValue) <= DearestValue)
            found.push_back({row.id, age});
    }
    return found;
}

// The id that was used most in a league; of equal ones the one in use now, then the lowest.
int MostUsed(const auto* counts, int current) {
    if (!counts) return current;
    // Ids start at 1 and indexes at 0, and the first maximum is taken. Counts of 2, 5 and 5 give
    // id 3 if that is in use now, but id 2 if the current one is 1.
    auto most = std::max_element(counts->begin(), counts->end());
    if (*most == 0 || *most == (*counts)[static_cast<size_t>(current) - 1]) return current;
    return static_cast<int>(most - counts->begin()) + 1;
}

} // namespace

void VersusClubBase::ForEachPlayer(const auto& change) {
    for (VersusDefaultPlayer& player : defaultPlayerDict.Values()) change(player);
}

VersusDefaultPlayer* VersusClubBase::GetVersusDefaultPlayer(int playerId) { return Find(defaultPlayerDict, playerId); }

const VersusDefaultPlayer* VersusClubBase::GetVersusDefaultPlayer(int playerId) const {
    return Find(defaultPlayerDict, playerId);
}

bool VersusClubBase::AddVersusDefaultPlayer(int playerId, int age) {
    if (GetVersusDefaultPlayer(playerId)) return false;
    VersusDefaultPlayer player{.id = playerId, .Age = age};
    player.AddPlayerExtraData(FindConfig<PlayerConfigTable>(playerId));
    // The number is chosen before he is inserted, so only the others' shirts are compared.
    player.Num = GenNewNum();
    defaultPlayerDict.emplace(playerId, std::move(player));
    return true;
}

std::optional<VersusDefaultPlayer> VersusClubBase::RemoveVersusDefaultPlayer(int playerId) {
    VersusDefaultPlayer* player = GetVersusDefaultPlayer(playerId);
    if (!player) return {};
    // He must be moved out before the erase, which destroys the entry the pointer leads to. The
    // caller then owns him.
    std::optional removed = std::move(*player);
    defaultPlayerDict.erase(playerId);
    return removed;
}

int VersusClubBase::GenNewNum() const {
    std::set<int> worn;
    for (const auto& [id, player] : defaultPlayerDict) worn.insert(player.Num);
    // Takes the lowest free number, so gaps are reused: with 1, 2 and 4 worn the next is 3.
    for (int num = 1; num <= LastShirt; ++num)
        if (!worn.contains(num)) return num;
    return ShirtOfTheRest;
}

// FormationPosition can still name somebody who has left, since removing a footballer does not
// touch it. Membership is therefore checked as well.
bool VersusClubBase::IsPlayerInFirstTeam(int playerId) const {
    return GetVersusDefaultPlayer(playerId) &&
           std::ranges::any_of(FormationPosition, [&](const auto& slot) { return slot.second == playerId; });
}

int VersusClubBase::GetClubTotalValue() const {
    return std::accumulate(defaultPlayerDict.begin(), defaultPlayerDict.end(), 0,
                           [](int sum, const auto& entry) { return sum + entry.second.GetValue(); });
}

void VersusClubBase::CheckPlayerExtraData() {
    Name = StringUtil::NameOfOther(Name);
    const auto* table = ConfigManger::Instance().GetTable<PlayerConfigTable>();
    ForEachPlayer([&](VersusDefaultPlayer& player) {
        if (player.Version > 0) return;
        const PlayerConfig* row = table->GetConfigByID(player.id);
        // A footballer whose id has no row gets the data of a randomly drawn one.
        player.AddPlayerExtraData(row ? row : table->Draw([](const PlayerConfig&) { return true; }));
    });
}

// The order matters: ages rise first, then the old leave, and only then is the squad counted and
// filled. The newly retired are already in RetiredPlayerDict by then, which keeps them from being
// drawn straight back.
VersusClubBase::Farewells VersusClubBase::AdjustClubPlayerAge(int added) {
    ForEachPlayer([&](VersusDefaultPlayer& player) { player.Age += added; });
    std::vector<std::string> retired = CheckRetiredPlayers();
    return {std::move(retired), RebornPlayersIfNecessary()};
}

std::vector<std::string> VersusClubBase::CheckRetiredPlayers() {
    // Ids are collected first because removing entries would disturb the loop over the same
    // dictionary.
    std::vector<int> retired;
    for (const auto& [id, player] : defaultPlayerDict)
        if (player.Age >= VersusConst::PLAYER_RETIRE_AGE) retired.push_back(id);
    std::vector<std::string> names;
    for (int id : retired) {
        // The result can be dereferenced without a check, as the id was just read from the squad.
        names.push_back(RemoveVersusDefaultPlayer(id)->GetName());
        RetiredPlayerDict[id] = true;
    }
    // Random entries are forgotten until 20 remain; 23 lose three, and somebody who retired just
    // now can be among them.
    while (RetiredPlayerDict.size() > RetiredKept)
        RetiredPlayerDict.erase(RetiredPlayerDict.nth(
            static_cast<size_t>(XShake::GetPoint(static_cast<int>(RetiredPlayerDict.size()) - 1))));
    return names;
}

// Adds as many footballers as are missing from the minimum and returns their ids. It adds fewer
// when the candidates run out.
std::vector<int> VersusClubBase::RebornPlayersIfNecessary() {
    int need = VersusConst::MIN_PLAYER_NUMBER - static_cast<int>(defaultPlayerDict.size());
    std::vector<int> added;
    if (need < 1) return added;
    std::vector<Candidate> candidates = FindCandidates(*this);
    for (int draw = 0; std::ssize(added) < need && !candidates.empty(); ++draw) {
        auto drawn = candidates.begin() + XShake::GetPoint(static_cast<int>(candidates.size()) - 1);
        // Skipped draws count too, so after 100 draws the retired are accepted. Without that limit
        // the loop could not end once only retired candidates were left.
        if (draw < DrawsWithoutRetired && RetiredPlayerDict.contains(drawn->playerId)) continue;
        AddVersusDefaultPlayer(drawn->playerId, drawn->age);
        added.push_back(drawn->playerId);
        // Removing him from the list keeps him from being drawn twice.
        candidates.erase(drawn);
    }
    return added;
}

void VersusClubBase::SaveTatics(int formationId, int tacticId, OrderedMap<int, int> formationPosition) {
    FormationId = formationId;
    TacticId = tacticId;
    FormationPosition = std::move(formationPosition);
}

void VersusClubBase::AddFormationAndTaticStatistics(int leagueId) {
    // Id 1 is counted at index 0. An id outside the table makes at() throw instead of writing past
    // the end.
    ++FormationStatistics[leagueId].at(static_cast<size_t>(FormationId) - 1);
    ++TaticsStatistics[leagueId].at(static_cast<size_t>(TacticId) - 1);
}

void VersusClubBase::RemoveFormationAndTactic(int leagueId) {
    FormationStatistics.erase(leagueId);
    TaticsStatistics.erase(leagueId);
}

int VersusClubBase::GetMostUsedFormationId(int leagueId) const {
    return MostUsed(Find(FormationStatistics, leagueId), FormationId);
}

int VersusClubBase::GetMostUsedTaticId(int leagueId) const {
    return MostUsed(Find(TaticsStatistics, leagueId), TacticId);
}

// Adds up the formation's uses over the leagues still held, so RemoveFormationAndTactic takes a
// league's uses away. The rows' UpTimes are summed as steps and must come in rising level. With
// steps of 10 and 20, 10 uses give the first level, 11 the second; beyond the last step the last
// level stays.
int VersusClubBase::GetFormationLevel(int formationId) const {
    int used = 0, needed = 0, level = 0;
    for (const auto& [leagueId, counts] : FormationStatistics) used += counts.at(static_cast<size_t>(formationId) - 1);
    for (const auto& row : ConfigManger::Instance().GetTable<CoachFormationUpgradeConfigTable>()->GetConfigList()) {
        needed += row.UpTimes;
        level = row.Level;
        if (used <= needed) break;
    }
    return level;
}

void VersusClubBase::CheckResetNextRoundData(int round) {
    // Effects for the same round are kept, so several purchases can add up.
    if (round == TreatEffectLeagueRound) return;
    TreatEffectLeagueRound = round;
    ForEachPlayer(
        [](VersusDefaultPlayer& player) { player.AddHp = player.AddStatus = player.AddInjuredRecoverTime = 0; });
}

void VersusClubBase::AddForNextRound(int round, int playerId, int VersusDefaultPlayer::*effect, int amount) {
    // Clearing comes before adding, or the new amount would be wiped with the old ones. A round
    // after the last one counts as round 1. The reset takes place even if the footballer is not
    // found.
    CheckResetNextRoundData(round <= VersusConst::LEAGUE_ROUNDS ? round : 1);
    if (VersusDefaultPlayer* player = GetVersusDefaultPlayer(playerId)) player->*effect += amount;
}

void VersusClubBase::AddHpForNextRound(int round, int playerId, int addHp) {
    // The member pointer picks the field to raise, so the three kinds of effect share one path and
    // one reset.
    AddForNextRound(round, playerId, &VersusDefaultPlayer::AddHp, addHp);
}

void VersusClubBase::AddStatusForNextRound(int round, int playerId, int addStatus) {
    AddForNextRound(round, playerId, &VersusDefaultPlayer::AddStatus, addStatus);
}

void VersusClubBase::AddInjuredRecoverTimeForNextRound(int round, int playerId, int injuredRecoverTime) {
    AddForNextRound(round, playerId, &VersusDefaultPlayer::AddInjuredRecoverTime, injuredRecoverTime);
}

} // namespace Kickvale
