/*
 * Runs one versus club through whole league seasons. The constructor makes the club, BeginSeason
 * draws a league of computer clubs around it, and PlayRound is then called until it returns false,
 * after which the next BeginSeason may follow. The club, the season and the clock live in
 * singletons rather than in the object, so there should be one VersusGame at a time.
 */
#include "Game.h"
#include "VersusGame.h"
#include "data/common/Names.h"
#include "data/common/PlayModel.h"
#include "data/constants/VersusConst.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/tables/VersusConfig.h"
#include "engine/Frame.h"
#include "engine/Random.h"
#include "engine/RoutineSet.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/club/VersusClubManager.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/market/VersusMarket.h"
#include "versus/match/VersusMatch.h"
#include "versus/season/VersusRivals.h"
#include "versus/season/VersusRoundProcedure.h"
#include "versus/season/VersusScheduleHelper.h"
#include "versus/season/VersusSeasonEnd.h"
#include "versus/user/VersusUser.h"

#include <fmt/ranges.h>

namespace Kickvale::sim {

namespace {

constexpr int Own = VersusConst::MAX_NPC_CLUBID + 1;
constexpr int64_t FirstDay = 1'767'225'600; // 1 January 2026

VersusUser& User() { return VersusUser::Instance(); }
int64_t& Now() { return VersusTimeManager::Instance().ServerGameTime; }

// Round times as the service sets them by default: every 3 minutes for beginners, every 15 for all others.
std::string Every(int minutes) {
    // Counts in seconds from the start of the day: Every(15) gives 96 times, 0|900|1800 and so on
    // up to 85500.
    std::vector<int> times;
    for (int time = 0; time < 24 * 60; time += minutes) times.push_back(60 * time);
    return fmt::to_string(fmt::join(times, "|"));
}

} // namespace

VersusGame::VersusGame(uint64_t seed) {
    GameTables::LoadAll(PlayModelType::Versus);
    // Comes before the club's name is drawn, so that the same seed gives the same name.
    engine::Random::Seed(seed);
    PlayModel::Type = PlayModelType::Versus;
    VersusScheduleHelper::ParseRoundSchedule(Every(15), Every(15), Every(3));
    VersusClubBase club;
    club.ClubId = Own;
    club.Name = RandomNameLogic::GetOneClubName();
    club.Grade = club.FormationId = club.TacticId = 1;
    club.defaultPlayerDict = VersusFunctionHelper::InitDefaultPlayerList(VersusFunctionHelper::FirstSquad);
    User().MyClubBase = &VersusClubManager::Instance().CreateVersusSave(std::move(club));
    // The clock is not set back: a second game in the same run starts at the time where the first
    // one stopped.
    Now() = std::max(Now(), FirstDay);
    VersusMarket::Instance().Open();
}

VersusGame::~VersusGame() {
    VersusMarket::Instance().StopMarketTrade();
    User().Logout();
    VersusClubManager::Instance().Init();
}

VersusSeason& VersusGame::BeginSeason() {
    VersusUserSave& save = User().UserSaveData;
    std::vector<int> ids = VersusConst::GetNpcClubs(User().ClubGrade());
    ArrayUtil::Shuffle(ids);
    // The last place is overwritten with the own club, so the grade needs at least
    // LEAGUE_TEAM_NUMBER - 1 computer clubs; with fewer, resize would leave zeros among the ids.
    // The second shuffle then moves the own club from the end to a random place.
    ids.resize(VersusConst::LEAGUE_TEAM_NUMBER);
    ids.back() = Own;
    ArrayUtil::Shuffle(ids);
    VersusSeasonConfig config;
    config.LeagueId = config.SeasonId = save.VersusSeasonPlayed + 1;
    config.LeagueGrade = User().ClubGrade();
    config.GroupClubIds = fmt::to_string(fmt::join(ids, "|"));
    config.CreateTime = Now();
    User().CurSeasonCfg = config;
    save.AddSeason(config.LeagueId, config.SeasonId);
    // Ends the life of the season that the last BeginSeason returned, so its results must be read
    // before this.
    save.SeasonDic.clear();
    VersusSeason& season = save.SeasonDic[config.LeagueId] = VersusSeason(config, User().IsRookie);
    season.LastSysTime = Now();
    season.CreateOrUpdateVersusClub(Own);
    // All are clubs of the computer, so no service is asked
    engine::RunToEnd(VersusRivals::GetCreateSavForOtherClubs(true));
    season.SortLeagueClub();
    return season;
}

bool VersusGame::PlayRound() {
    Game::CheckInterrupted();
    VersusSeason& season = *User().GetCurrentSeason();
    // The number of rounds played is also the index of the next one: after the first round it is
    // 1, which finds the second.
    VersusCourseRound& round = season.RoundSchedule[static_cast<size_t>(season.CurrentRoundPlayed)];
    Now() = std::max(Now(), round.RoundTime); // Skips the time to the next round: no other owner bids.
    engine::Step(0);
    VersusRoundProcedure::ProcessPlayerCondition(season, Now(), true);
    {
        // The braces end the booking as soon as the last battle is over, before the round is
        // marked as played.
        VersusUser::Booking booking(season, round.RoundId);
        for (VersusBattleMiniData& battle : round.BattleDic.Values()) {
            // The match is played while it is constructed, so its goals can be read at once.
            // Battles between two computer clubs go the same way as the own one.
            VersusMatch match(*season.GetVersusClub(battle.HomeId), *season.GetVersusClub(battle.AwayId));
            battle.BattleEnd(match.HomeGoalTotal, match.AwayGoalTotal, std::move(match.BattleData));
        }
    }
    round.RoundStatus = VersusRoundStatus::Played;
    season.CurrentRoundPlayed = round.RoundId;
    season.SortLeagueClub();
    if (!season.IsEnd()) return true;
    VersusSeasonEnd::SeasonEnd(season);
    return false;
}

void VersusGame::Wait(int seconds) {
    // One engine step for each second, so that whatever goes by the clock sees every second pass.
    // Zero or less does nothing.
    for (; seconds > 0; --seconds) {
        ++Now();
        engine::Step(0);
    }
}

} // namespace Kickvale::sim
