/*
 * Plays leagues in which one club's data, the report of a round or an owner's own save files are
 * spoiled, and checks that the rounds are still played and counted once. A test founds clubs,
 * moves the clock with Skip, logs an owner in on a device, and lets DoWhatIsDue play what has
 * fallen due. User() and Season() belong to the device in use, so what a later step needs is
 * copied out before the block of that device ends. PlayFirst is the common start of two tests in
 * which Eve's game reports a round before Ada's does.
 */
#include "engine/Files.h"
#include "tests/persistence/DamageRecord.h"
#include "tests/versus/VersusServiceTest.h"
#include "versus/market/VersusMarket.h"
#include "versus/market/VersusMarketPlayer.h"
#include "versus/match/VersusMatch.h"
#include "versus/storage/VersusBlob.h"
#include "versus/storage/VersusStorageHelper.h"

using namespace Kickvale;
using testing::SizeIs;

namespace {

class DamagedClubTest : public VersusServiceTest {
protected:
    // Ada and Eve play in one league. Eve's game is the first to play a round, and changes both sides of each match.
    // Returns the number of that round.
    int PlayFirst(void (*change)(VersusBattleClub& side)) {
        FoundClub("ada");
        FoundClub("eve");
        Skip(QuarterOfAnHour + Round);
        VersusService::Json offer;
        int number = 0;
        {
            VersusDevice eve = Login("eve");
            DoWhatIsDue();
            // Makes one more round due that Eve's game does not play by itself. The lines below
            // play it by hand on a copy of the season.
            Skip(Round);
            VersusSeason season = Season();
            // The number of rounds played serves as an index from zero, so it points at the next
            // round: after 2 rounds it picks entry 2, the third.
            VersusCourseRound& round = season.RoundSchedule[static_cast<size_t>(season.CurrentRoundPlayed)];
            for (VersusBattleMiniData& battle : round.BattleDic.Values()) {
                VersusMatch match(*season.GetVersusClub(battle.HomeId), *season.GetVersusClub(battle.AwayId));
                // The change comes after the match has been played. BattleEnd still gets the goals
                // of the match itself, so the details of a side may contradict the score.
                for (VersusBattleClub* side : {&match.BattleData.HomeClub, &match.BattleData.AwayClub}) change(*side);
                battle.BattleEnd(match.HomeGoalTotal, match.AwayGoalTotal, std::move(match.BattleData));
            }
            round.RoundStatus = VersusRoundStatus::Played;
            number = round.RoundId;
            offer = {{"clubId", User().ClubId()}, {"leagueId", season.LeagueId}};
            offer.update({{"seasonId", season.LeagueId}, {"round", number}});
            // Moves the schedule out of the copied season, so the round's number has to be read
            // before this.
            offer["scheduleData"] =
                VersusBlob::EncryVersusData(VersusSeasonRoundSchedule{number, std::move(season.RoundSchedule)});
        }
        VersusDevice eve = StartDevice("eve"); // she has not logged in: her game would play the round as well
        // The service takes the report, so it is left to Ada's game to cope with the changed
        // sides.
        EXPECT_EQ(eve.Run(VersusService::Ask("/versus/Season/saveSchedule", offer)).state, VersusErrorCode::OK);
        return number;
    }
};

// Eve's game sends damaged data, and Ada's own files are damaged.
TEST_F(DamagedClubTest, DamagedFilesAndRequestsDoNotStopTheLeague) {
    FoundClub("ada");
    FoundClub("eve");
    Skip(QuarterOfAnHour + 2 * Round);
    int rounds = 0;
    {
        VersusDevice ada = Login("ada");
        DoWhatIsDue();
        // Keeps the number of rounds as well, because the later checks count on from it: if it is
        // 2 here, they expect 3 and then 4.
        CheckEachMatchCountsOnce(rounds = Season().CurrentRoundPlayed);
        // What the service receives here is what Ada can get back after her files are overwritten.
        EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    Skip(Round);
    {
        VersusDevice eve = Login("eve");
        VersusService::Json offer = {{"clubId", User().ClubId()}, {"leagueId", Season().LeagueId}};
        // Names the round that has just fallen due, the one after those Ada has sent.
        offer.update({{"seasonId", Season().LeagueId}, {"round", rounds + 1}, {"scheduleData", "QUJD"}});
        EXPECT_EQ(eve.Run(VersusService::Ask("/versus/Season/saveSchedule", offer)).state,
                  VersusErrorCode::INVALID_INPUT);
        // The same text as in the schedule above, but here the request is expected to be done, so
        // a club can be saved with data that is no club.
        VersusService::Json club = {{"clubId", User().ClubId()}, {"clubGrade", 1}, {"clubData", "QUJD"}};
        EXPECT_TRUE(eve.Run(VersusService::Ask("/versus/Club/save", club)).IsDone());
    }
    // Ada's device is gone by now, so no running game can write its own state over the damage. The
    // search looks at the full path: a file counts if its own name or a folder above it begins
    // with "Versus".
    for (const auto& file : std::filesystem::recursive_directory_iterator(run.directory / "ada/GameSave"))
        if (file.path().string().find("/Versus") != std::string::npos && file.is_regular_file())
            engine::WriteFile(file.path(), "mud");
    VersusDevice ada = Login("ada");
    DoWhatIsDue();
    CheckEachMatchCountsOnce(rounds + 1);
    Skip(Round);
    DoWhatIsDue();
    CheckEachMatchCountsOnce(rounds + 2);
}

// A damaged club gets a squad that can play, so that the others' league goes on.
TEST_F(DamagedClubTest, ADamagedClubDoesNotStopItsLeague) {
    FoundClub("ada");
    FoundClub("eve");
    Skip(QuarterOfAnHour + Round);
    int eve = 0, rounds = 0;
    VersusClubBase sound;
    {
        VersusDevice device = Login("eve");
        eve = User().ClubId();
        // A copy, since the object behind the pointer belongs to the device that ends with this
        // block.
        sound = *User().MyClubBase;
    }
    struct Case {
        const char* what;
        // A plain function pointer is enough, as none of the lambdas captures anything.
        void (*spoil)(VersusClubBase& club);
    };
    // Each case breaks one thing. The sizes lie far beyond what the checks below let through:
    // 2,000 footballers against 80, and a name of 40,000 letters against 100.
    const Case cases[] = {
        {"no footballers", [](VersusClubBase& club) { club.defaultPlayerDict.clear(); }},
        {"2,000 footballers",
         [](VersusClubBase& club) {
             for (int id = 1; id <= 2'000; ++id) club.defaultPlayerDict[id] = {.id = id, .Age = 20};
         }},
        {"an unknown formation", [](VersusClubBase& club) { club.FormationId = 99; }},
        {"a long name", [](VersusClubBase& club) { club.Name.assign(40'000, 'a'); }},
        {"a footballer with a long name",
         [](VersusClubBase& club) { club.defaultPlayerDict.begin().value().name_en.assign(61, 'a'); }},
        {"5,000 places in the line-up", [](VersusClubBase& club) {
             for (int slot = 1; slot <= 5'000; ++slot) club.FormationPosition[slot] = 1;
         }}};
    for (const auto& [what, spoil] : cases) {
        SCOPED_TRACE(what);
        // Starts from the sound club each time, so that the damage of one case does not add to
        // that of the next.
        VersusClubBase club = sound;
        spoil(club);
        {
            VersusDevice device = StartDevice("eve");
            VersusService::Json request = {{"clubId", eve}, {"clubGrade", 1}};
            // The packing is in order and the damage lies in the values, so unlike "QUJD" this can
            // be unpacked into a club.
            request["clubData"] = VersusBlob::EncryVersusData(club);
            EXPECT_TRUE(device.Run(VersusService::Ask("/versus/Club/save", request)).IsDone());
        }
        Skip(Round);
        VersusDevice ada = Login("ada");
        DoWhatIsDue();
        // Compares with the count of the case before and stores the new one in the same step. With
        // 0 stored and 2 rounds played, 2 > 0 holds, 2 is stored, and the next case needs at least
        // 3.
        EXPECT_GT(Season().CurrentRoundPlayed, std::exchange(rounds, Season().CurrentRoundPlayed));
        const VersusClub& known = *Season().GetVersusClub(eve);
        // The lower bound matters for the case without footballers, the upper one for the case
        // with 2,000: Ada's game must hold a team of eleven and no endless squad.
        EXPECT_THAT(known.clubPlayersDic.size(), testing::AllOf(testing::Ge(11u), testing::Le(80u)));
        EXPECT_LE(known.Name.size(), 100u);
        // Ada's season now contains the replaced club, and must itself be fit for sending.
        EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
}

TEST_F(DamagedClubTest, TheGameThatPlaysARoundCannotChooseThePay) {
    int rounds = PlayFirst([](VersusBattleClub& side) {
        side.BattleAward = 2'000'000'000;
        for (VersusBattlePlayer& player : side.PlayingList) player.GetGoalTime.clear();
        // Must follow the clearing above, which would otherwise remove these goals too. Together
        // with the twin added below, the side lists twice MostGoals / 2 goals, which is not more
        // than MostGoals.
        side.PlayingList.front().GetGoalTime.assign(VersusBattleClub::MostGoals / 2, INT_MIN);
        side.BallControl = INT_MIN;
        side.PlayingList.push_back(VersusBattlePlayer(side.PlayingList.front()));
    });
    VersusDevice ada = Login("ada");
    DoWhatIsDue();
    CheckEachMatchCountsOnce(rounds);
    // A loose bound that leaves room for honest rewards, while the invented award of 2,000,000,000
    // would break it.
    EXPECT_LT(User().VersusMoney(), 2 * VersusConst::INIT_MONEY);
    const VersusClub& club = *Season().GetVersusClub(User().ClubId());
    // The goals of the men must add up to those of the club, although the report gave them all to
    // one man and his twin.
    EXPECT_EQ(club.GetTotalStatistics(StatisticsType::Goal), club.TotalGoal);
    // Rounds are numbered from 1 and the schedule is indexed from 0, so this is the round that
    // Eve's game reported.
    for (const auto& [id, battle] : Season().RoundSchedule[static_cast<size_t>(rounds) - 1].BattleDic) {
        if (battle.HomeId != club.ClubId && battle.AwayId != club.ClubId) continue;
        ASSERT_TRUE(battle.BattleData);
        EXPECT_GE(battle.BattleData->HomeClub.BallControl, 0);
        for (const VersusBattlePlayer& player : battle.BattleData->HomeClub.PlayingList)
            EXPECT_THAT(player.GetGoalTime, testing::Each(testing::Ge(1)));
    }
    auto matches = VersusCounts::GetTop(User().ClubLegendStat.LegendStatistics, StatisticsType::PlayingCount, 1);
    // The first man stands twice in the report. Counted for both entries, he could reach one match
    // more than there were rounds.
    EXPECT_EQ(matches.front().second, rounds);
}

TEST_F(DamagedClubTest, InventedMenTakeNoMatchAndNoGoalFromTheOwnersMen) {
    int rounds = PlayFirst([](VersusBattleClub& side) {
        side.PlayingList.clear();
        // Sets nothing but the id, so these men bring no goals of their own to set against the
        // score.
        for (int id = 1; id <= VersusBattleClub::LeastMen; ++id) side.PlayingList.push_back({.Id = id});
    });
    VersusDevice ada = Login("ada");
    DoWhatIsDue();
    CheckEachMatchCountsOnce(rounds);
    const VersusClub& club = *Season().GetVersusClub(User().ClubId());
    EXPECT_EQ(club.GetTotalStatistics(StatisticsType::Goal), club.TotalGoal);
    // Eleven of the owner's men must be credited for each round, so 3 rounds give at least 33. The
    // reported round counts too, though its list names none but invented men.
    EXPECT_GE(club.GetTotalStatistics(StatisticsType::PlayingCount), 11 * rounds);
}

// Everybody has left the club since his last match.
TEST_F(DamagedClubTest, AnOldReportNamesThoseWhoPlayed) {
    FoundClub("ada");
    Skip(QuarterOfAnHour + Round);
    // Returns the ids in the order of the report, so the last check compares the order as well. It
    // needs a season with at least one round played, because it takes the first of the battles
    // found.
    auto eleven = [] {
        int own = User().ClubId();
        const VersusBattleMiniData& last = *VersusRounds::GetLastBattle(Season().RoundSchedule, own, 1).front();
        std::vector<int> men;
        for (const VersusBattlePlayer& man :
             (last.HomeId == own ? last.BattleData->HomeClub : last.BattleData->AwayClub).PlayingList)
            men.push_back(man.Id);
        return men;
    };
    std::vector<int> played;
    {
        VersusDevice laptop = Login("ada", "laptop");
        DoWhatIsDue();
        played = eleven();
        VersusClubBase& club = *User().MyClubBase;
        // The exchange empties the squad and lets the loop run over the former one, so that no
        // entry is added to a container while it is being walked. Footballer 7 becomes 1,007, and
        // no former id has to remain.
        for (auto [id, man] : std::exchange(club.defaultPlayerDict, {})) {
            man.id = id + 1'000;
            club.defaultPlayerDict[man.id] = man;
        }
        // Saving comes before sending, so that the phone gets the new squad along with the old
        // reports.
        VersusStorageHelper::Instance().SaveVersusClubBase();
        EXPECT_TRUE(laptop.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    VersusDevice phone = Login("ada", "phone");
    EXPECT_EQ(eleven(), played);
}

// The rivals have the largest squads and the longest names that a game takes over, and reports that list each of their
// men in every table.
TEST_F(DamagedClubTest, RivalsCannotMakeASeasonTooLongToBeSaved) {
    // With Ada's club the 19 rivals fill a league of 20. Ids from 1,000,000,000 on have ten
    // digits.
    constexpr int Rivals = 19, LongId = 1'000'000'000, Abilities = 37;
    auto letters = [](int count) {
        std::string text;
        // At four bytes a letter, a footballer's name of 10 letters has 40 bytes and a club's name
        // of 24 has 96.
        for (int i = 0; i < count; ++i) text += "\U0001F600"; // has four bytes
        return text;
    };
    VersusDefaultPlayer man{.Age = 20, .Version = 1, .name_cn = letters(10), .name_en = letters(10), .position = 1};
    // The keys run from 200 to 236, which still fits into eight bits, and keys and values all take
    // three digits.
    for (int i = 0; i < Abilities; ++i) man.ability[static_cast<uint8_t>(200 + i)] = 200;
    FoundClub("ada");
    for (int rival = 0; rival < Rivals; ++rival) {
        std::string owner = fmt::format("eve{}", rival);
        FoundClub(owner);
        VersusClubBase club;
        {
            VersusDevice eve = Login(owner);
            club = *User().MyClubBase;
        }
        club.Name = letters(24);
        club.defaultPlayerDict.clear();
        // The id starts again for each rival, so their squads share the same ids. The loop ends
        // when the squad is full.
        for (man.id = LongId; club.defaultPlayerDict.size() < VersusConst::MAX_PLAYER_NUMBER; ++man.id)
            club.defaultPlayerDict[man.id] = man;
        VersusDevice eve = StartDevice(owner);
        VersusService::Json request = {{"clubId", club.ClubId}, {"clubGrade", 1}};
        request["clubData"] = VersusBlob::EncryVersusData(club);
        EXPECT_TRUE(eve.Run(VersusService::Ask("/versus/Club/save", request)).IsDone());
    }
    Skip(QuarterOfAnHour + Round);
    VersusDevice ada = Login("ada");
    DoWhatIsDue();
    size_t men = 0;
    for (VersusClub* club : Season().GetClubs())
        for (const VersusPlayer* player : club->GetVersusPlayers()) {
            ++men;
            // Walks over a copy, because the calls in the body add to the club's own statistics.
            for (const auto& [type, counts] : VersusStatistics(club->PlayerStatistics)) {
                club->AddPlayerStatistics(type, player->id, player->Name(), 999);
                Season().StatisticsHelper.Add(type, club->ClubId, player->id, player->Name(), player->Position, 999);
            }
        }
    // Makes sure that the rivals' full squads were taken over. With smaller ones the season would
    // be short, and sending it would prove little.
    EXPECT_GE(men, Rivals * VersusConst::MAX_PLAYER_NUMBER);
    VersusStorageHelper::Instance().SaveClubSeasonData(Season().LeagueId);
    EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
}

TEST_F(DamagedClubTest, ASeasonThatTheServiceRefusesHoldsNoOtherUp) {
    FoundClub("ada");
    Skip(Month);
    VersusDevice ada = Login("ada");
    DoWhatIsDue();
    const int former = Season().LeagueId;
    // This makes 4,194,304 letters.
    Season().GetClubs().front()->Name.assign(4 << 20, 'a'); // longer than any request may be
    VersusStorageHelper::Instance().SaveClubSeasonData(former);
    EXPECT_FALSE(ada.Run(VersusStorageHelper::Instance().SendAll(1)));
    EXPECT_EQ(ada.Run(Session().Enroll()), VersusErrorCode::OK);
    Skip(QuarterOfAnHour);
    DoWhatIsDue();
    // Without a new league the query at the end would look for the season that was refused.
    ASSERT_NE(Season().LeagueId, former);
    // The game has to send the new season by itself in this time, while the refused one is still
    // waiting.
    ada.Pass(2 * VersusConst::TIME_INTERVAL);
    backend::Store store(run.directory / "service/versus.db", "");
    EXPECT_GT(store.Find<int64_t>("SELECT length(text) FROM seasons WHERE league = ?", Season().LeagueId), 0);
}

TEST_F(DamagedClubTest, AClubThatTheServiceForgetsIsReplacedUntilItRemembers) {
    FoundClub("ada");
    FoundClub("eve");
    Skip(QuarterOfAnHour + 2 * Round);
    auto namesEve = [] {
        return std::ranges::any_of(Season().GetLeagueClubList(),
                                   [](const VersusClub* club) { return club->Name == "eve"; });
    };
    // A fault holds for one request, since FaultyConnection resets it when it is taken. It is
    // therefore set again before the rounds are played.
    connection.CauseFault("/versus/Club/getClubs", FaultyConnection::Fault::KnowsNobody);
    VersusDevice ada = Login("ada");
    // The league is full even without Eve's club, so another one stands in its place.
    EXPECT_THAT(Season().GetLeagueClubList(), SizeIs(20));
    EXPECT_FALSE(namesEve());
    connection.CauseFault("/versus/Club/getClubs", FaultyConnection::Fault::KnowsNobody);
    DoWhatIsDue();
    int rounds = Season().CurrentRoundPlayed;
    EXPECT_GT(rounds, 0);
    Skip(Round);
    DoWhatIsDue();
    CheckEachMatchCountsOnce(rounds + 1);
    EXPECT_TRUE(namesEve());
}

// The owner's files are newer than the service's, and one number in them is damaged.
TEST_F(DamagedClubTest, ADamagedNumberStopsNoClub) {
    FoundClub("ada");
    Skip(QuarterOfAnHour + 3 * Round);
    VersusUserSave user;
    VersusClubBase club;
    VersusClubLegendStat legend;
    VersusSeason season;
    VersusMarketSave market;
    std::string folder;
    {
        VersusDevice ada = Login("ada");
        DoWhatIsDue();
        VersusMarket::Instance().SetShown(true);
        folder = VersusStorageHelper::Instance().Folder().Dir();
        user = User().UserSaveData;
        club = *User().MyClubBase;
        legend = User().ClubLegendStat;
        season = Season();
        market = *VersusStorageHelper::Instance().LoadCurrentMarketTradePlayerList();
        EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    const int rounds = season.CurrentRoundPlayed;
    const std::string seasonFile = "user_season_" + std::to_string(season.LeagueId);
    // Fixed once, one round later, so that each replay starts at the same moment and has one round
    // to play.
    const int64_t now = engine::Clock::UnixMilliseconds() + Round * 1000;
    // Gets a mere description of the damage. The records are captured by reference, so the files
    // are written from their state at the time of the call.
    auto play = [&](const std::string& damage) {
        SCOPED_TRACE(damage);
        engine::Clock::SetByHand(now);
        // The files are written before the login in the same step, so the game reads the damaged
        // ones from the start.
        VersusDevice ada(run.directory, "ada", connection.Address(), [&] {
            RecordLogic::SaveData(folder, "user_data", user);
            RecordLogic::SaveData(folder, "club_base", club);
            RecordLogic::SaveData(folder, "club_legend", legend);
            RecordLogic::SaveData(folder, seasonFile, season);
            RecordLogic::SaveData(folder, "market_data", market);
            RecordLogic::SaveData(folder, "uploads", VersusUploadSave{true, true, true, false, {}, {}});
            EXPECT_EQ(VersusDevice::Run(Session().Login()), VersusErrorCode::OK);
        });
        VersusMarket::Instance().SetShown(true);
        DoWhatIsDue();
        // Leaves just this call of the lambda when it fails, so the other damages are still tried.
        ASSERT_TRUE(User().GetCurrentSeason());
        EXPECT_EQ(Season().CurrentRoundPlayed, rounds + 1);
    };
    DamageRecord(user).ForEach(play);
    DamageRecord(club).ForEach(play);
    DamageRecord(legend).ForEach(play);
    DamageRecord(market).ForEach(play);
    DamageRecord(season).ForEach(play);
}

TEST_F(DamagedClubTest, ALostFileIsNotDeletedAtTheService) {
    FoundClub("ada");
    Skip(Month);
    std::string folder;
    int former = 0;
    {
        VersusDevice ada = Login("ada");
        DoWhatIsDue();
        folder = VersusStorageHelper::Instance().Folder().Dir();
        // Taken before the owner enrolls again, since Season() then gives the new league.
        former = Season().LeagueId;
        EXPECT_EQ(ada.Run(Session().Enroll()), VersusErrorCode::OK);
        Skip(QuarterOfAnHour);
        DoWhatIsDue();
        ASSERT_TRUE(User().IsInGameStatus());
        EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    VersusDevice ada(run.directory, "ada", connection.Address(), [&] {
        RecordLogic::DeleteFile(folder, "user_season_" + std::to_string(former));
        // Lists the season as one still to be sent, although its file has just been deleted.
        RecordLogic::SaveData(folder, "uploads", VersusUploadSave{.Seasons = {former}, .Ranks = {}});
        EXPECT_EQ(VersusDevice::Run(Session().Login()), VersusErrorCode::OK);
    });
    EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
    // Fetches the season from the service, which shows that sending without the file has not
    // removed it there.
    EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().GetClubSeasonData(former)));
    EXPECT_TRUE(User().UserSaveData.GetSeasonByLeagueId(former));
}

} // namespace
