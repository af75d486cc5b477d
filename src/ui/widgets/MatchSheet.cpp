#include "ui/widgets/MatchSheet.h"

#include "data/common/Lang.h"
#include "data/constants/ResPath.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/WorldCupConfig.h"
#include "match/BattleBase.h"

namespace Kickvale {

namespace {

MatchSide SideOf(const BattleClubBase& club, bool isNation) {
    MatchSide side{.name = club.Name(),
                   .icon = fmt::format("{}{}", ResPath::CLUB_ICON, club.Club.Icon),
                   .coach = club.GetCoachName(),
                   .goals = club.Goal.GetBattleGoal(),
                   .penalties = club.Goal.ShootoutGoal};
    const auto* team = isNation ? FindConfig<WorldCupNationalTeamConfigTable>(club.Id()) : nullptr;
    if (!team) return side;
    const auto* coach = FindConfig<WorldCupCoachConfigTable>(team->coach);
    side.name = team->Name();
    side.icon = fmt::format("{}{}", ResPath::NATIONALTEAM_ICON, team->id);
    side.coach = coach ? coach->Name() : Lang::Get(LangID::None);
    return side;
}

SheetMan ManOf(const BattlePlayer& player, bool isOver) {
    const auto* position = FindConfig<PositionConfigTable>(player.GetPositionId());
    SheetMan man{.position = position ? position->abbreviation : std::string(),
                 .name = player.GetName(),
                 .isCaptain = player.IsPlaying() && player.IsCaptain,
                 .own = player.IsUser(),
                 .stayed = player.IsPlayingToEnd()};
    if (!isOver) {
        man.stayed = player.state == BattlePlayerState::FIRST;
        return man;
    }
    man.rating = player.IsPlaying() ? player.GetScoreString() : "–";
    man.goals = player.goal;
    man.cards = player.yellowCard;
    man.isMvp = player.mvp;
    return man;
}

std::vector<SheetMan> SquadOf(BattleClubBase& club, bool isOver) {
    std::vector<SheetMan> men;
    for (const BattlePlayer* player : club.GetShowPlayerList()) men.push_back(ManOf(*player, isOver));
    return men;
}

} // namespace

MatchTale TaleOf(const BattleBase& battle) {
    bool isNation = battle.Type == BattleType::WORLD_CUP;
    MatchTale tale{.home = SideOf(battle.Home(), isNation), .away = SideOf(battle.Away(), isNation)};
    for (const BattleClubBase* club : {&battle.Home(), &battle.Away()})
        for (const BattlePlayer* player : club->PlayingList) {
            for (int minute : player->GetGoalTime)
                tale.goals.push_back({minute, club == &battle.Home(), player->GetName(), player->IsUser()});
            tale.minutes = std::max(tale.minutes, player->EndBattleTime);
        }
    std::ranges::stable_sort(tale.goals, {}, &MatchGoal::minute);
    if (const BattleClubBase* own = battle.GetUserSide()) {
        tale.own = own == &battle.Home() ? "home" : "away";
        tale.result = own->ResultType > 0 ? "won" : own->ResultType < 0 ? "lost" : "drawn";
    }
    return tale;
}

std::vector<SheetLine> SquadsOf(const BattleBase& battle, bool isOver) {
    return PairUp(SquadOf(battle.Home(), isOver), SquadOf(battle.Away(), isOver));
}

Shootout ShootoutOf(const BattleBase& battle) {
    Shootout shootout;
    bool isNation = battle.Type == BattleType::WORLD_CUP;
    for (int i = 0; i < 2; ++i) {
        BattleClubBase& club = i == 0 ? battle.Home() : battle.Away();
        MatchSide side = SideOf(club, isNation);
        shootout.names[i] = side.name;
        shootout.icons[i] = side.icon;
        shootout.goals[i] = side.penalties;
        for (const ShootoutResult& kick : club.ShootoutResult)
            if (const BattlePlayer* taker = club.GetPlayer(kick.PlayerId))
                shootout.kicks[i].push_back({ManOf(*taker, false).position, taker->GetName(), kick.Result});
    }
    return shootout;
}

} // namespace Kickvale
