#include "competitions/leagues/Season.h"

#include "competitions/ClubManager.h"
#include "competitions/leagues/League.h"
#include "competitions/leagues/SeasonAwards.h"
#include "data/common/GameTime.h"
#include "data/common/Lang.h"
#include "data/common/XShake.h"
#include "data/tables/ConfigManger.h"
#include "engine/core/Date.h"
#include "engine/core/Log.h"
#include "match/RoundHelp.h"

#include <algorithm>

namespace Kickvale {

namespace {

constexpr int FixturesAFrame = 5;

} // namespace

CourseRound::CourseRound(const RoundConfig& config) : _config(&config) {
    RoundID = config.id;
    RoundName = config.round;
    Time = config.time;
}

void CourseRound::MakeBattleCourse(const Tavo::OrderedMap<int, int>& clubMap) {
    for (const BattleStruct& battle : RoundHelp::GetNormalRoundBattles(*_config)) {
        int home = GetClubInMap(battle.home, clubMap), away = GetClubInMap(battle.away, clubMap);
        if (home != 0 && away != 0) AddBattleData(BattleType::LEAGUE, battle.battleID, home, away, _config->time);
    }
}

void CourseRound::LoadData(const CourseRoundSaveData& data) {
    State = data.State;
    for (const CourseRoundBattleMiniSaveData& saved : data.BattleList) {
        BattleMiniData* battle = Tavo::Find(BattleDic, saved.BattleId);
        if (!battle) continue;
        battle->BattleEnd(saved.HomeGoal, saved.AwayGoal, false);
        ClubManager::Instance().LoadResult(*battle);
    }
}

std::string CourseRound::GetRoundTitle() const {
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(_config->league);
    return Lang::Get(LangID::LeagueRoundName, {{"LeagueShortName", league ? league->ShortName() : std::string()},
                                               {"RoundName", std::to_string(RoundName)}});
}

Season::Season(League& league, int seasonRound) : SeasonBase(league.Lid, seasonRound), _league(league) {}

void Season::SeasonBegin() {
    SeasonBase::SeasonBegin();
    GroupedClub();
    InitBattleCourse();
}

void Season::GroupedClub() {
    std::vector<Club*> clubs;
    for (const auto& [id, club] : _league.Clubs) clubs.push_back(club);
    int last = static_cast<int>(clubs.size()) - 1;
    for (Club*& club : clubs) std::swap(club, clubs[static_cast<size_t>(XShake::GetPoint(last))]);
    for (int slot = 0; Club * club : clubs) AddClub(++slot, club);
}

void Season::AddClub(int slot, Club* club) {
    if (!club) return;
    _clubGrouped[slot] = club->Id;
    ClubList.push_back(club);
}

void Season::InitBattleCourse() {
    for (const RoundConfig* config : RoundHelp::GetRoundConfigs(Lid, SeasonRound)) {
        CourseRound round(*config);
        round.MakeBattleCourse(_clubGrouped);
        Courses.emplace(config->id, std::move(round));
    }
}

const CourseRound* Season::GetRound(int id) const { return Tavo::Find(Courses, id); }

engine::Routine<> Season::BattleByDate(int64_t date) {
    for (auto round = Courses.begin(); round != Courses.end(); ++round) {
        if (round->second.IsPlayed() || !round->second.IsOn(date)) continue;
        NowRoundId = round->second.RoundID;
        co_await DoRound(round.value());
    }
}

engine::Routine<> Season::DoRound(CourseRound& round) {
    int count = 0;
    for (auto fixture = round.BattleDic.begin(); fixture != round.BattleDic.end(); ++fixture) {
        if (++count % FixturesAFrame == 0) co_await engine::NextFrame();
        PlayBattle(fixture.value(), round);
    }
    round.State = CourseRoundState::BATTLE_END;
}

void Season::PlayBattle(BattleMiniData& fixture, const CourseRound& round) {
    Club* home = ClubManager::Instance().GetClub(fixture.HomeId);
    Club* away = ClubManager::Instance().GetClub(fixture.AwayId);
    if (!home || !away) {
        engine::LogError("DoRound battle round error roundid = {} home = {} away = {}", round.RoundID, fixture.HomeId,
                         fixture.AwayId);
        return;
    }
    auto battle = std::make_unique<PlayerLeagueBattle>(fixture.BattleID, *home, *away, Lid, Id, round.RoundID);
    battle->RoundName = round.RoundName;
    battle->BeginBattle();
    _league.EndBattle(std::move(battle), fixture);
}

const BattleMiniData* Season::GetUserBattleByDate(int64_t date) const {
    for (const auto& [id, round] : Courses) {
        if (round.IsPlayed() || !round.IsOn(date)) continue;
        for (const auto& [battleId, battle] : round.BattleDic)
            if (battle.CheckUserIn()) return &battle;
    }
    return nullptr;
}

// Points, goal difference, goals; what is level after that stays in a fixed order, so that a table never jumps.
void Season::UpdateRank() {
    auto key = [](const Club* club) {
        return std::tuple(-club->GetScore(), -club->GetGoalDifference(), -club->TotalGetGoal, club->Id);
    };
    std::sort(ClubList.begin(), ClubList.end(), [&](const Club* a, const Club* b) { return key(a) < key(b); });
    for (int rank = 0; Club * club : ClubList) {
        club->LastRank = club->Rank;
        club->Rank = ++rank;
    }
}

bool Season::CheckSeasonEnd() const {
    return !Courses.empty() && std::none_of(Courses.begin(), Courses.end(), [](const auto& entry) {
        return !entry.second.IsPlayed() && entry.second.Time >= GameTime::NowTime;
    });
}

void Season::SeasonEnd() {
    SeasonBase::SeasonEnd();
    SeasonAwards(_league, *this).Give();
    for (Club* club : ClubList) {
        club->CheckSeasonTargetAchieve();
        club->SeasonEnd(Lid, Id);
    }
}

SeasonSaveData Season::PackData() const {
    SeasonSaveData data{Id, SeasonRound, NowRoundId, BeginTime, EndTime, State, StatisticsHelper, _clubGrouped, {}};
    for (const auto& [id, round] : Courses)
        if (round.State != CourseRoundState::INIT) data.CourseRound.emplace(id, round.PackData());
    return data;
}

void Season::LoadData(const SeasonSaveData& data) {
    Id = data.Id;
    SeasonRound = data.SeasonRound;
    NowRoundId = data.NowRoundId;
    StatisticsHelper = data.StatisticsHelper;
    BeginTime = data.BeginTime;
    EndTime = data.EndTime;
    State = data.State;
    // A season cannot have begun after the career's clock: such a save is a year or more ahead of its tables.
    for (engine::Date begin = engine::Date::FromSeconds(data.BeginTime); GameTime::NowTime < BeginTime;) {
        --begin.year;
        BeginTime = begin.ToSeconds();
        --SeasonRound;
        engine::Log("load season time substract {} vs {}", BeginTime, GameTime::NowTime);
    }
    for (const auto& [slot, clubId] : data.ClubGrouped) AddClub(slot, _league.GetClub(clubId));
    InitBattleCourse();
    for (const auto& [id, saved] : data.CourseRound)
        if (Kickvale::CourseRound* round = Tavo::Find(Courses, id)) round->LoadData(saved);
    UpdateRank();
}

} // namespace Kickvale
