/*
 * Fits the general cup season to the world cup. Rules hands it the tables, the club counters and
 * the rank after each knockout round, and the constructor adds the group and knockout stages. Each
 * match is played to its end in PlayBattle and given to the league, while SideDecided and
 * BattleByDate report when the user is out or has only looked on.
 */
#include "competitions/worldcup/WCLSeason.h"

#include "competitions/worldcup/NationalTeamManager.h"
#include "competitions/worldcup/WCLConst.h"
#include "competitions/worldcup/WCLEliminationStage.h"
#include "competitions/worldcup/WCLGroupStage.h"
#include "competitions/worldcup/WorldCupLeague.h"
#include "data/common/Lang.h"
#include "data/constants/GameConst.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "engine/Log.h"
#include "match/RoundHelp.h"

namespace Kickvale {

namespace {

using Type = WCLRoundType;
using Rank = WCLRankType;

// Round, then the ranks of winner and loser. They have to agree with the entries of
// WCLEliminationStage: winning in TOP_16 gives TOP_8, the rank by which the next round finds its
// teams.
constexpr CupRules::Place places[] = {
    {Type::TOP_16, Rank::TOP_8, 0},
    {Type::TOP_8, Rank::TOP_4, 0},
    {Type::SEMIFINALS, Rank::SilverMedal, Rank::BronzeMedal},
    {Type::BRONZE_FINAL, Rank::BronzeMedal, Rank::TOP_4},
    {Type::FINALS, Rank::CHAMPION, Rank::SilverMedal},
};

std::string GetRoundTitle(const WCLCourseRound& round) {
    struct Title {
        int roundType, roundName; // 0: whatever its number
        LangID text;
    };
    static constexpr Title titles[] = {
        {Type::GROUP_STAGE, 1, LangID::WCLGroupRound1},
        {Type::GROUP_STAGE, 2, LangID::WCLGroupRound2},
        {Type::GROUP_STAGE, 3, LangID::WCLGroupRound3},
        {Type::TOP_16, 0, LangID::WCLRoundTop16},
        {Type::TOP_8, 0, LangID::WCLRoundTop8},
        {Type::SEMIFINALS, 0, LangID::WCLRoundSemiFinal},
        {Type::BRONZE_FINAL, 0, LangID::WCLRoundBronzeFinal},
        {Type::FINALS, 0, LangID::WCLRoundFinal},
    };
    for (const Title& title : titles)
        if (title.roundType == round.RoundType && (title.roundName == 0 || title.roundName == round.RoundName))
            return Lang::Get(title.text);
    return {};
}

} // namespace

// The member pointers make the shared cup code count in these world cup fields of a club.
const CupRules WCLSeason::Rules = {
    .BattleType = BattleType::WORLD_CUP,
    .RoundIdFactor = 100,
    .GetRounds = &ConfigList<WorldCupRoundConfigTable>,
    .GetGroupBattles = &RoundHelp::GetWCLGroupRoundBattles,
    .GetRoundTitle = &GetRoundTitle,
    .Places = places,
    .WinCount = &ClubBase::WCLWinCount,
    .DrawCount = &ClubBase::WCLDrawCount,
    .LoseCount = &ClubBase::WCLLoseCount,
    .TotalGetGoal = &ClubBase::WCLTotalGetGoal,
    .TotalLoseGoal = &ClubBase::WCLTotalLoseGoal,
    .Rank = &ClubBase::WCLRank,
};

WCLSeason::WCLSeason(WorldCupLeague& league, int seasonRound)
    : CupSeason(Rules, league.Lid, seasonRound), _league(league) {
    // The host is read here once, so the league must know it before it creates the season.
    _groupStage = std::make_unique<WCLGroupStage>(*this, league.GetHostTeam());
    _eliminationStage = std::make_unique<WCLEliminationStage>(*this);
}

ClubBase* WCLSeason::FindClub(int id) const { return NationalTeamManager::Instance().GetNationalTeam(id); }

bool WCLSeason::PlayBattle(BattleMiniData& fixture, const CourseBase& round, ClubBase& home, ClubBase& away) {
    auto battle = std::make_unique<PlayerWCLBattle>(fixture.BattleID, home, away, Lid, Id, round.RoundID);
    battle->RoundType = round.RoundType;
    battle->BeginBattle();
    // The battle is given away here; the log below therefore takes the score from the fixture.
    _league.EndBattle(std::move(battle), fixture);
    engine::Log("WCL battle end ,round = {} , home = {}, away = {}, result = {} : {}", round.RoundID, home.Id, away.Id,
                fixture.HomeGoal, fixture.AwayGoal);
    return true;
}

// Who loses a semi-final plays for the third place.
void WCLSeason::SideDecided(const CupTeam& team, int roundType, bool upgrade) {
    // Winning a quarter-final, 3 < 4, leads on, and a semi-final does so for both sides. After the
    // last two rounds the cup is over for winners too.
    bool playsOn = roundType == Type::SEMIFINALS || (upgrade && roundType < Type::SEMIFINALS);
    if (team.Club->UserIn && !playsOn) CompetitionPort::Current().CupIsOver();
}

// The result screens also show the user the knockout rounds that he does not play in. The match for the third place is on
// the day before the final, whose own screens show both.
void WCLSeason::BattleByDate(int64_t nowTime) {
    // Looking a day ahead keeps a finalist from counting as a spectator on the day of the match
    // for the third place.
    bool plays = GetUserBattleByDate(nowTime) || GetUserBattleByDate(nowTime + GameConst::DAY);
    // Settled before the day is played, so the stage is the one in which the day began, even if
    // its matches end that stage.
    bool watches = State != CLSeasonState::GROUP_STAGE && IsBattleDay(nowTime) && !plays;
    CupSeason::BattleByDate(nowTime);
    if (watches) CompetitionPort::Current().WorldCupRoundWithoutUser();
}

void WCLSeason::SeasonEnd() {
    CupSeason::SeasonEnd();
    _league.SeasonEnd();
}

} // namespace Kickvale
