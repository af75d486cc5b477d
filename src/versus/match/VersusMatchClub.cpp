/*
 * Sets up one side from a club's season and its stored record, supplies the bonuses for tactics
 * and formation during play, and packs the outcome afterwards. The men are copied into _men, while
 * _season stays a reference to the club, which must therefore outlive this object.
 * ChooseFirstPlayers comes before play; PackData comes after it, when goals, cards and injuries
 * are final. GetBattleAward needs only a club and a goal difference, so it also works without a
 * match.
 */
#include "versus/match/VersusMatchClub.h"

#include "data/constants/Vocabulary.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/VersusConfig.h"
#include "engine/Log.h"
#include "engine/Number.h"
#include "match/Condition.h"
#include "match/PlayerShowHelper.h"
#include "versus/club/VersusClubManager.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/club/VersusUserPort.h"
#include "world/BattleMiniData.h"

#include <algorithm>
#include <tuple>

namespace Kickvale {

namespace {

constexpr int Slots = 11;

} // namespace

VersusMatchClub::VersusMatchClub(const VersusClub& club)
    : HalvesBattleClub(club.ClubId, club.Name, std::to_string(club.Icon)), _season(club) {
    // Room for all men is made first: AddPlayer is handed references to elements of _men, and a
    // vector that grew on the way would move them.
    _men.reserve(club.clubPlayersDic.size());
    for (const auto& [id, player] : club.clubPlayersDic) AddPlayer(_men.emplace_back(player));
    // Without a record the formation and tactics keep the values of the base class.
    if (const VersusClubBase* record = VersusClubManager::Instance().GetVersusClubBase(club.ClubId)) {
        FormationId = record->FormationId;
        TacticsId = record->TacticId;
    }
}

bool VersusMatchClub::IsUsers() const { return Id() == VersusUserPort::Current().ClubId(); }

// A club whose owner has never set a line-up keeps the first automatic one.
void VersusMatchClub::ChooseFirstPlayers() {
    VersusClubBase* record = VersusClubManager::Instance().GetVersusClubBase(Id());
    // Without a record nobody is chosen here.
    if (!record) return;
    // Written into the club's record itself, so it outlasts this match and the next one finds it
    // filled.
    if (record->FormationPosition.empty()) record->FormationPosition = _season.GetFormationById(FormationId);
    ManualFormationHelper::MakeFormation(*this, BattleState::INIT, FormationId, _season.GetLineUpForKickOff());
    // A short side is only logged; the match goes on with the men there are.
    if (PlayingList.size() < Slots) engine::Log("{} has only {} men", Name(), PlayingList.size());
}

float VersusMatchClub::GetTacticsAddRatio(CoachBattleProperty property) const {
    // Depends on the opponent's tactics as well, so both sides must be set before this is asked.
    return CoachBattlePropertyLogic::GetTacticsAddition(TacticsId, FormationId, Opponent().GetTacticsId(), 0, 0,
                                                        property);
}

float VersusMatchClub::GetFormationAddRatio(CoachBattleProperty property) const {
    const VersusClubBase* record = VersusClubManager::Instance().GetVersusClubBase(Id());
    return record ? CoachBattlePropertyLogic::GetFormationAddition(FormationId, record->GetFormationLevel(FormationId),
                                                                   0, property)
                  : 0;
}

void VersusMatchClub::BattleResult(int battleState) {
    HalvesBattleClub::BattleResult(battleState);
    const VersusUserPort& user = VersusUserPort::Current();
    if (!IsUsers()) return;
    // These two switches act on the user's own club only, after the base class has done its part.
    // The cards calculated here are added to the side's total.
    if (user.SomeOneYellowCard) YellowCardCount += PlayerShowHelper(GetPlayingToEndList()).CalculateYellowCard(1, 1);
    if (user.SomeOneInjured) PlayerShowHelper(GetPlayingToEndList()).CalculatePlayerHurt(0, 100, 0);
}

VersusBattleClub VersusMatchClub::PackData() {
    // Has to come before Pack, which copies IsCaptain.
    GetShowPlayerList(); // chooses the captain
    VersusBattleClub data;
    // Copies just the shared figures of the side; the other fields follow one by one.
    static_cast<SideFigures&>(data) = *this;
    data.BattleAward = GetBattleAward(_season, Goal.GetTotal() - GetOpponentGoal());
    data.TacticId = TacticsId;
    data.FormationId = FormationId;
    for (const BattlePlayer* player : PlayingList) data.PlayingList.push_back(Pack(*player));
    return data;
}

VersusBattlePlayer VersusMatchClub::Pack(const BattlePlayer& player) const {
    // The cast holds because the constructor adds nobody but the VersusPlayer copies in _men.
    const auto& man = static_cast<const VersusPlayer&>(player.GetPlayer());
    VersusBattlePlayer data;
    data.Id = man.id;
    // Without a name here, the one in the tables counts.
    if (std::max(man.name_cn.size(), man.name_en.size()) <= VersusBattlePlayer::LongestName)
        std::tie(data.name_cn, data.name_en) = std::tie(man.name_cn, man.name_en);
    data.State = player.state;
    data.FakePosition = player.GetPositionId();
    data.EndBattleTime = player.EndBattleTime;
    data.IsCaptain = player.IsCaptain;
    data.score = player.score;
    data.mvp = player.mvp;
    data.GetGoalTime = player.GetGoalTime;
    // A byte holds at most 255. IsPossible accepts far less for a whole side: 15 assists, 35 in
    // stealsStls and 60 in block.
    data.assists = static_cast<uint8_t>(player.assists);
    data.stealsStls = static_cast<uint8_t>(player.stealsStls);
    data.block = static_cast<uint8_t>(player.block);
    data.zeroKeeper = player.zeroKeeper;
    data.yellowCard = player.yellowCard;
    data.versHurt = player.hurt;
    // Despite its name this takes the value of InjuredEndTime, or 0 for a man who is not hurt.
    data.versHurtDuration = player.hurt ? static_cast<int>(man.InjuredEndTime) : 0;
    if (!VersusFunctionHelper::IsNpcClub(Id()))
        data.versChangeStatus = Condition::Versus.CalculateChange(ResultType, player.GetPositionType(), player);
    return data;
}

int VersusMatchClub::GetBattleAward(const VersusClub& club, int goalDifference) {
    const auto* row = FindConfig<VersusLeagueAwardConfigTable>(club.Grade);
    bool isPaid = row && !VersusFunctionHelper::IsNpcClub(club.ClubId);
    // A grade without a row and an NPC club both get a base of 0, and so no money.
    return CalcBattleAward(isPaid ? row->winLostBase : 0, goalDifference);
}

// Single precision and this order of steps give the same money on every device: 599 of 1,000 for a defeat by one goal.
int VersusMatchClub::CalcBattleAward(int winLostBase, int goalDifference) {
    // A win by two gives 0.2 + 1 + 0.3, so 1,500 of 1,000; a draw pays the base itself. A defeat
    // by seven brings the share down to about zero, and one by eight below it.
    float bonus = goalDifference > 0 ? 0.3f : goalDifference < 0 ? -0.3f : 0.0f;
    float share = static_cast<float>(goalDifference) / 10.0f + 1.0f + bonus;
    return engine::ToInt(share * static_cast<float>(winLostBase));
}

} // namespace Kickvale
