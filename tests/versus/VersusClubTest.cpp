/*
 * Checks the rules that hold inside one club or one ranking, without a service or a second device.
 * Several tests build a VersusLeague and look at the same club through two objects, the owner's
 * record from Record() and the playing club in Clubs, because a step on one of them can have to
 * show in the other. Others fill a bare object by hand, so that the expected numbers follow from
 * the test alone. The configuration tables and the round schedule outlive a test.
 */
#include "engine/Frame.h"
#include "tests/versus/VersusLeague.h"
#include "versus/club/VersusClubLegendStat.h"
#include "versus/season/VersusScheduleHelper.h"

#include <gmock/gmock.h>

#include <set>

#include <fmt/ranges.h>

using namespace Kickvale;

namespace {

TEST(VersusClubTest, AYearRetiresTheOldAndFillsTheSquadUp) {
    VersusLeague league;
    VersusClubBase& club = league.Record();
    std::vector<int> old;
    for (const auto& [id, player] : club.defaultPlayerDict)
        if (old.size() < 5) old.push_back(id);
    for (int id : old) club.GetVersusDefaultPlayer(id)->Age = 59;
    // Eighteen remembered ids leave room for two. Five more footballers retire now, so without the
    // limit the list would grow past 20, as long as at least three of their ids are new.
    for (int id = 1; id <= 18; ++id) club.RetiredPlayerDict[id] = true;

    size_t before = club.defaultPlayerDict.size();
    auto [retired, reborn] = club.AdjustClubPlayerAge(1);

    EXPECT_EQ(reborn.size(), 18 - (before - old.size()));
    EXPECT_EQ(club.defaultPlayerDict.size(), 18u);
    EXPECT_EQ(club.RetiredPlayerDict.size(), 20u) << "only 20 retired footballers may be remembered";
    for (int id : old) {
        EXPECT_FALSE(club.GetVersusDefaultPlayer(id));
        EXPECT_THAT(retired, testing::Contains(FindConfig<PlayerConfigTable>(id)->name()));
    }
    std::set<int> shirts;
    for (const auto& [id, player] : club.defaultPlayerDict) shirts.insert(player.Num);
    EXPECT_EQ(shirts.size(), 18u);
    for (int id : reborn) EXPECT_LE(club.GetVersusDefaultPlayer(id)->GetValue(), 99'999);
    EXPECT_TRUE(club.AdjustClubPlayerAge(0).joined.empty());
}

// FindDamaged names the table that is lacking and returns an empty text when the mode is complete.
// The tables are loaded again between the two removals, because otherwise the footballers' table
// would still be missing when the squads' table is tried.
TEST(VersusClubTest, TheModeIsIncompleteWithoutFootballersOrSquads) {
    GameTables::LoadAll(PlayModelType::Versus);
    EXPECT_EQ(GameTables::FindDamaged(TableSet::Versus), "");
    ConfigManger::Instance().RemoveTable<PlayerConfigTable>();
    EXPECT_EQ(GameTables::FindDamaged(TableSet::Versus), "cfg_player");
    GameTables::LoadAll(PlayModelType::Versus);
    ConfigManger::Instance().RemoveTable<VersusPlayerConfigTable>();
    EXPECT_EQ(GameTables::FindDamaged(TableSet::Versus), "cfg_versus_players");
}

// A new club is a little weaker than the computer's clubs, so that it wins only when its owner looks after it. Each
// grade is clearly stronger than the one below.
TEST(VersusClubTest, TheComputersClubsAreStrongerInEachGrade) {
    int below = 0;
    for (int grade = 1; grade <= 8; ++grade) {
        VersusLeague league(1, grade);
        int strength = 0;
        // Adds up the mean of the 19 other clubs. Each share is cut to a whole number before it is
        // added, so the sum can be lower than the exact mean, but by less than 19.
        for (const auto& [id, club] : league.Clubs) strength += id == league.Own ? 0 : club.GetClubStrength() / 19;
        int own = league.Clubs.at(league.Own).GetClubStrength();
        EXPECT_TRUE(grade > 1 || (own < strength && own > strength - 33))
            << "a new club must be weaker than the computer's, but by less than 3 points for each footballer";
        EXPECT_GT(strength, below + 11) << grade; // at least a point for each of the eleven
        below = strength;
    }
}

TEST(VersusClubTest, TagsInAClubsNameAreShownAsText) {
    VersusClubBase club;
    club.Name = "<b>Rot</b> <color=red>";
    club.CheckPlayerExtraData();
    for (std::string_view tag : {"<b>", "</b>", "<color"}) EXPECT_EQ(club.Name.find(tag), std::string::npos) << tag;
    std::string name = club.Name;
    club.CheckPlayerExtraData();
    EXPECT_EQ(club.Name, name) << "a second check must not change the name again";
}

TEST(VersusClubTest, ShirtsFormationsAndLevelsComeFromWhatWasUsed) {
    VersusClubBase club;
    for (int num : {1, 2, 4}) club.defaultPlayerDict[num].Num = num;
    EXPECT_EQ(club.GenNewNum(), 3);
    for (int num = 1; num <= 999; ++num) club.defaultPlayerDict[num].Num = num;
    EXPECT_EQ(club.GenNewNum(), 1001);

    GameTables::LoadAll(PlayModelType::Versus);
    // Entry n of the list, counted from 0, holds the matches with formation n + 1. On a tie the
    // current formation stays, so 3 remains 3 with its five matches. When the current one is not
    // among the most used, the first of those counts, so 1 becomes 2.
    club.FormationStatistics[7] = {3, 5, 5};
    for (auto [current, most] : {std::pair(3, 3), std::pair(1, 2)}) {
        club.FormationId = current;
        EXPECT_EQ(club.GetMostUsedFormationId(7), most);
        EXPECT_EQ(club.GetMostUsedFormationId(8), current)
            << "without matches in a league the current formation counts";
    }
    int used = 0;
    for (const auto& row : ConfigManger::Instance().GetTable<CoachFormationUpgradeConfigTable>()->GetConfigList()) {
        used += row.UpTimes;
        // The sum of UpTimes grows from row to row. It is split over two leagues, an odd one
        // without a loss (5 becomes 2 and 3), so the level is right only when the matches of all
        // leagues are counted together.
        club.FormationStatistics = {{1, {used / 2}}, {2, {used - used / 2}}};
        EXPECT_EQ(club.GetFormationLevel(1), row.Level);
    }
}

// The state of a rival's squad comes from another game, so it may hold impossible values.
TEST(VersusClubTest, ImpossibleValuesOfARivalsSquadAreLimited) {
    VersusLeague league;
    VersusClub& club = league.Clubs[VersusLeague::Own];
    VersusPlayer& man = club.clubPlayersDic.begin().value();
    constexpr int64_t Longest = std::numeric_limits<int64_t>::max();
    struct Case {
        VersusSquadState::Man told;
        int hp, status, injury;
    };
    for (const Case& row :
         {Case{{120, 4, 0}, 120, 4, InjuryType::NORMAL}, Case{{150, 2, 3'600}, 150, 2, InjuryType::SLIGHT_INJURY},
          Case{{-5, 0, -1}, 0, 1, InjuryType::NORMAL},
          Case{{9'999, 99, Longest}, 200, 5, InjuryType::SERIOUS_INJURY}}) {
        // The state was taken at the very second at which it is read, so no recovery blurs the
        // limits: stamina stays within 0 to 200 and form within 1 to 5. The second entry has an id
        // that belongs to nobody in the club and must be passed over.
        club.SetState({7, 1, 1'000, {{man.id, row.told}, {-1, row.told}}}, 1'000);
        EXPECT_EQ(std::tuple(int(man._hp), man.Status, man.InjuredType), std::tuple(row.hp, row.status, row.injury));
        EXPECT_LT(man.InjuredEndTime, 60 * 86'400);
    }
    club.SetState({7, 1, 1'000, {{man.id, {150, 3, 3'600}}}}, 1'000 + 3'600);
    EXPECT_EQ(man.InjuredType, InjuryType::NORMAL) << "the injury must have healed in the hour since then";
    EXPECT_GT(man._hp, 150);
}

TEST(VersusClubTest, WhatIsBoughtForARoundCountsInThatRoundOnly) {
    VersusLeague league;
    VersusClubBase& club = league.Record();
    int id = club.defaultPlayerDict.begin().key();
    const VersusDefaultPlayer& player = *club.GetVersusDefaultPlayer(id);
    club.AddHpForNextRound(12, id, 200);
    club.AddStatusForNextRound(12, id, 1);
    EXPECT_EQ(player.AddHp, 200);
    club.AddInjuredRecoverTimeForNextRound(39, id, 5'000);
    EXPECT_EQ(club.TreatEffectLeagueRound, 1) << "after the last round the next one must be round 1";
    EXPECT_EQ(player.AddHp + player.AddStatus, 0);

    VersusPlayer& man = *league.Clubs[VersusLeague::Own].GetVersusPlayer(id);
    man.SetHurt(36'000);
    // The treatment is noted in the record but heals the footballer of the playing club: 36'000 -
    // 5'000 seconds leave 31'000.
    league.Clubs[VersusLeague::Own].RecoverPlayersConditionForNextRound(club);
    EXPECT_EQ(man.InjuredEndTime, 31'000);
}

struct Healing {
    int hurt, after, type, left;
};

TEST(VersusClubTest, TimeHealsAndRestsEachSquad) {
    VersusLeague league;
    VersusClub& club = league.Clubs[VersusLeague::Own];
    VersusPlayer& man = *club.GetVersusPlayers().front();
    for (const Healing& healing : {Healing{30'000, 10'000, 2, 20'000}, Healing{40'000, 20'000, 2, 20'000},
                                   Healing{60'000, 10'000, 3, 50'000}, Healing{40'000, 50'000, 1, 0}}) {
        // Heals what the row before has left, at most 50'000 seconds. Otherwise the new injury
        // would not be taken, because a footballer who is hurt keeps the injury he has.
        man.RecoverInjury(1'000'000);
        man.SetHurt(healing.hurt);
        man.SetHurt(1); // a second injury does not replace the first
        club.RecoverPlayersCondition(healing.after);
        EXPECT_EQ(man.InjuredType, healing.type);
        EXPECT_EQ(man.InjuredEndTime, healing.left);
    }
    for (auto [speed, level, hp] : {std::tuple(4, 0, 104.0f), {1, 0, 101.0f}, {1, 60, 101.6f}}) {
        VersusPlayer& rested = club.clubPlayersDic[7];
        // Starts afresh in each row, or the loss of 100 would add up. An hour at speed 1 brings
        // one point back; level 60 in both abilities adds 0.6 of a point, so 100 becomes 101.6.
        rested = {};
        rested._allAbilitydic = {{10, uint8_t(level)}, {12, uint8_t(level)}};
        rested.DelHP(100);
        league.RecoverySpeed = speed;
        club.RecoverPlayersCondition(3'600);
        EXPECT_FLOAT_EQ(rested._hp, hp);
    }
}

TEST(VersusClubTest, StaminaRecoversAsMuchPerRoundAtAnyPace) {
    constexpr int Day = 86'400;
    for (int minutes : {3, 15, 60, 240}) {
        std::vector<int> times;
        for (int time = 0; time < Day; time += 60 * minutes) times.push_back(time);
        std::string text = fmt::to_string(fmt::join(times, "|"));
        VersusScheduleHelper::ParseRoundSchedule("0", text, text);
        // The speed is in points per hour, and a round must bring about 5 points back. With a
        // round every 240 minutes that is about 1.25 an hour, with one every 3 minutes about 100.
        EXPECT_NEAR(VersusScheduleHelper::GetRecoverySpeed(false) * minutes / 60.0, 5, 1) << minutes;
    }
    // The schedule is static and would otherwise stay in force for the tests that follow.
    VersusScheduleHelper::Clear();
}

TEST(VersusClubTest, InjuriesAndCardsFromAnothersGameAreLimited) {
    constexpr int Most = std::numeric_limits<int>::max(), Longest = 30 * 3'600;
    // Three reported values, then what may remain of them. Form starts at 3, so -1 gives 2; the
    // largest int must lead to 5 and not wrap around when it is added to 3.
    struct {
        int cards, hurt, steps;
        int cardsLeft, hurtLeft, form;
    } reports[] = {
        {1, 40'000, -1, 1, 40'000, 2},
        {Most, Most, Most, 2, Longest, 5},
        {-Most, Longest, -Most, 0, Longest, 1},
    };
    for (const auto& report : reports) {
        VersusPlayer man;
        man.ClubId = VersusLeague::Own;
        man.Status = 3;
        man.BattleSummary({.yellowCard = report.cards,
                           .EndBattleTime = 93,
                           .versHurt = true,
                           .versHurtDuration = report.hurt,
                           .versChangeStatus = report.steps});
        EXPECT_EQ(man.YellowCard, report.cardsLeft);
        EXPECT_EQ(man.InjuredEndTime, report.hurtLeft);
        EXPECT_EQ(man.Status, report.form);
    }
}

TEST(VersusClubTest, CardsBanUntilAMatchIsMissed) {
    VersusPlayer man;
    // Despite its name the method adds: 1 + 1 + 1 makes the third card, which bans. Two cards from
    // separate calls do not ban, but two in one call do, as the end shows.
    man.SetYellowCard(1);
    man.SetYellowCard(1);
    EXPECT_FALSE(man.BeBan());
    man.ClearBanState();
    EXPECT_EQ(man.YellowCard, 2) << "a footballer who is not banned must keep his cards";
    man.SetYellowCard(1);
    EXPECT_TRUE(man.BeBan());
    man.ClearBanState();
    EXPECT_EQ(man.YellowCard, 0);
    man.SetYellowCard(2);
    EXPECT_TRUE(man.BeBan());
}

TEST(VersusClubTest, EqualFootballersAreRankedInAFixedOrder) {
    VersusClub club;
    // Footballer 3 leads with 7 goals. Among the three with 5 goals, 2 has played most, while 1
    // and 4 are equal in both counts, so there the higher id comes first.
    for (auto [id, goals, played] : {std::tuple(1, 5, 8), {2, 5, 10}, {3, 7, 9}, {4, 5, 8}}) {
        club.AddPlayerStatistics(StatisticsType::Goal, id, "", goals);
        club.AddPlayerStatistics(StatisticsType::PlayingCount, id, "", played);
    }
    std::vector<int> order;
    for (auto [id, goals] : club.GetTopStatisticRank(StatisticsType::Goal, 9)) order.push_back(id);
    EXPECT_EQ(order, (std::vector{3, 2, 4, 1}));

    VersusBattleStatisticsHelper season;
    season.Add(StatisticsType::Goal, 1, 30, "", 1, 5);
    EXPECT_FALSE(season.GetRankTop(StatisticsType::Goal)) << "a ranking needs at least two footballers";
    season.Add(StatisticsType::Goal, 1, 20, "", 1, 5);
    season.Add(StatisticsType::Goal, 2, 10, "", 1, 5);
    season.Add(StatisticsType::Assists, 2, 10, "", 1, 1);
    season.Add(StatisticsType::PlayingCount, 2, 10, "", 1, 1);
    order.clear();
    for (const VersusPlayerStatisticsMin* row : season.GetRank(StatisticsType::Goal, 9)) order.push_back(row->Id);
    EXPECT_EQ(order, (std::vector{10, 20, 30}));
}

TEST(VersusClubTest, GradesFollowTheFinalRank) {
    VersusLeague league;
    VersusClubBase& record = league.Record();
    for (auto [grade, rank, next] : {std::tuple(2, 1, 3), {2, 3, 3}, {2, 4, 2}, {2, 16, 2}, {2, 17, 1}, {1, 20, 1}}) {
        record.Grade = grade;
        league.Clubs[VersusLeague::Own].AdjustLeagueGradeWithRank(rank);
        EXPECT_EQ(record.Grade, next) << "rank " << rank;
    }
    EXPECT_EQ(VersusFunctionHelper::GetLeagueGradeInShow(4, false), "A");
    EXPECT_EQ(VersusFunctionHelper::GetLeagueGradeInShow(7, false), "S3");
}

TEST(VersusClubTest, HonoursAreRememberedAndTheFirstNameStays) {
    VersusClubLegendStat legend;
    // A count of 0 must leave no trace, not even the name. The next two calls add up to 2 + 1 = 3
    // goals, and the later spelling does not replace the first.
    legend.AddLegendStatistics(StatisticsType::Goal, 5, "nobody", 0);
    legend.AddLegendStatistics(StatisticsType::Goal, 5, "Ann", 2);
    legend.AddLegendStatistics(StatisticsType::Goal, 5, "Anna", 1);
    legend.AddHornorStatistics(2001, 1, 10, 0, "", "points:80");
    legend.AddHornorStatistics(2001, 2, 20, 0, "", "points:81");
    EXPECT_EQ(legend.GetLegendPlayerName(5), "Ann");
    EXPECT_EQ(legend.GetTopStatisticRank(StatisticsType::Goal, 3), (VersusCounts::Rank{{5, 3}}));
    EXPECT_EQ(legend.GetHornorStatisticsCount(2001), 2);
    EXPECT_EQ(legend.GetHornorStatistics(2001)->front().Time, 10);
}

} // namespace
