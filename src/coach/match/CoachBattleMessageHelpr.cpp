/*
 * Reads the state of a side after its match and turns it into letters that all leave through Send.
 * The methods keep nothing between calls, so CoachUserBattleManager decides which are called and
 * in what order. A method that finds nothing to tell sends nothing, only the result is told in any
 * case.
 */
#include "coach/match/CoachBattleMessageHelpr.h"

#include "career/inbox/InboxMessages.h"
#include "coach/inbox/CoachMessages.h"
#include "coach/person/CoachUser.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "world/BattleMiniData.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

using Names = std::vector<std::string>;

void Send(UserMessage message) { CareerPort::Current().AddMessage(std::move(message)); }

} // namespace

// Up to three names are listed in full. Of five, the first three go into the AndSoOn text and the
// other two are left out.
std::string CoachBattleMessageHelpr::GetNames(const Names& nameList) {
    constexpr size_t Most = 3;
    if (nameList.size() <= Most) return StringUtil::List(nameList);
    return Lang::Get(LangID::AndSoOn, {{"Names", StringUtil::List({nameList.begin(), nameList.begin() + Most})}});
}

// The letters for no goal tell of penalties.
void CoachBattleMessageHelpr::MakeResultMessage(const CoachBattleClub& club, const CoachBattleClub& opponentClub) {
    const BattleGoal &own = club.Goal, &theirs = opponentClub.Goal;
    // A shootout cannot end level, so unequal counts show that there was one.
    bool isShootout = own.ShootoutGoal != theirs.ShootoutGoal;
    // Outside a shootout this is the goals of the side that did not lose: a 1:3 defeat gives 3, a
    // 2:2 draw gives 2.
    int goals = isShootout ? 0 : (club.ResultType == BattleResultType::LOSE ? theirs : own).GetBattleGoal();
    Send(CoachBattleResultMessage(club.GetCoachName(), club.Name(), club.ResultType, goals));
}

void CoachBattleMessageHelpr::MakePlayerStateMessage(const CoachBattleClub& club) {
    Names booked, sentOff, banned, tired;
    for (const BattlePlayer* player : club.PlayingList) {
        const CoachNPCPlayer& man = CoachBattleClub::GetNpcPlayer(*player);
        // A banned man is never listed as booked, even with one yellow card from this match. A red
        // card in this match decides which of the two ban letters names him. Tiredness is asked
        // separately, so he may also appear there.
        if (man.IsBanned()) (player->HaveRedCard() ? sentOff : banned).push_back(man.Name());
        else if (player->yellowCard == 1) booked.push_back(man.Name());
        if (man.HpNotEnough()) tired.push_back(man.Name());
    }
    std::string coach = club.GetCoachName();
    if (!tired.empty()) Send(CoachBattlePlayerHPLackMessage(coach, GetNames(tired), club.ResultType));
    if (!booked.empty()) Send(CoachBattlePlayerYellowCardMessage(coach, GetNames(booked), club.ResultType));
    if (!sentOff.empty()) Send(CoachBattlePlayerBanMessage(true, GetNames(sentOff)));
    if (!banned.empty()) Send(CoachBattlePlayerBanMessage(false, GetNames(banned)));
}

bool CoachBattleMessageHelpr::MakeLockerRoomRiotPlayerMessage(const CoachBattleClub& club) {
    if (club.LockerRoomRiotPlayerIdList.empty()) return false;
    Send(LockerRoomRiotMessage(club.LockerRoomRiotPlayerIdList.front()->GetName(), club.ResultType));
    return true;
}

void CoachBattleMessageHelpr::MakeResultTacticsMessage(CoachBattleClub& club, CoachBattleClub& opponentClub) {
    using Logic = CoachBattlePropertyLogic;
    using Kind = BattleTacticsRestraintType;
    int own = club.GetTacticsId(), opponent = opponentClub.GetTacticsId();
    // The lambda returns nothing, which lets the checks below send a letter and leave the method
    // in one statement.
    auto tell = [&](int kind) { Send(BattleTacticsMessage(kind, club.ResultType, own, club.GetCoachName())); };
    if (!Logic::CheckRestictTacticsForTactics(own, opponent)) return tell(Kind::Restrained);
    if (!Logic::CheckRestictTacticsForTactics(opponent, own)) return tell(Kind::Restraint);
    // Formation is looked at only after a defeat in which neither tactic restrained the other.
    if (club.ResultType == BattleResultType::LOSE && !Logic::CheckFormationForTactics(own, club.FormationId))
        Send(BattleTacticsFormationMessage());
}

} // namespace Kickvale
