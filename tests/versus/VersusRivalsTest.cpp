#include "data/constants/Vocabulary.h"
#include "match/Condition.h"
#include "tests/versus/VersusServiceTest.h"
#include "versus/market/VersusScouts.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusCare.h"

using namespace Kickvale;

namespace {

// Two owners in one league. Each test checks what one of them sees after the other has played.
class VersusRivalsTest : public VersusServiceTest {
protected:
    VersusRivalsTest() {
        FoundClub("ada");
        FoundClub("eve");
        Skip(QuarterOfAnHour + Round);
        VersusDevice ada = Login("ada");
        DoWhatIsDue();
        EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    static VersusPlayer& ManOf(int clubId) { return Season().GetVersusClub(clubId)->clubPlayersDic.begin().value(); }
    static VersusPlayer& OwnMan() { return ManOf(User().ClubId()); }
};

TEST_F(VersusRivalsTest, ANewNameIsSeenWithItsBadge) {
    backend::Store clubs(run.directory / "service/versus.db", "");
    clubs.Run("INSERT INTO titles SELECT 'champion', id, 1, 90, 0, 0, 'eve', '101101' FROM clubs");
    int changed = 0;
    {
        VersusDevice eve = Login("eve");
        changed = User().ClubId();
        EXPECT_TRUE(Session().ChangeName("Night Owls", 101102));
        EXPECT_TRUE(eve.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    VersusDevice ada = Login("ada");
    EXPECT_EQ(Season().GetVersusClub(changed)->Name, "Night Owls");
    EXPECT_EQ(Season().GetVersusClub(changed)->Icon, 101102);
    auto inRankings = clubs.Read<std::string, std::string>("SELECT name, icon FROM titles WHERE club = ?", changed);
    EXPECT_EQ(inRankings.at(0), std::tuple("Night Owls", "101102"));
}

TEST_F(VersusRivalsTest, AManWhoWasTreatedPlaysOnEveryDevice) {
    int eve = 0;
    {
        VersusDevice device = Login("eve"); // here the footballer has never been injured
        DoWhatIsDue();
        eve = User().ClubId();
        VersusStorageHelper::Instance().SaveVersusClubBase();
        EXPECT_TRUE(device.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    VersusDevice ada = Login("ada");
    ManOf(eve).SetHurt(10 * 86'400);
    Skip(Round);
    DoWhatIsDue();
    // The round may have injured him again, but not for so long.
    EXPECT_LE(ManOf(eve).InjuredEndTime, Condition::Versus.InjuryUnit * Condition::Versus.Serious.Longest);
}

// The connection fails after each of the two requests that a signing sends. On another device the footballer is there
// and paid for, or neither.
TEST_F(VersusRivalsTest, ASignedManAndHisPriceAreSavedTogether) {
    int men = 0, money = 0, place = 0;
    for (const char* lost : {"/versus/User/save", "/versus/Season/save"}) {
        SCOPED_TRACE(lost);
        {
            VersusDevice laptop = Login("ada", "laptop");
            EXPECT_TRUE(laptop.Run(VersusStorageHelper::Instance().SendAll(10)));
            men = static_cast<int>(User().MyClubBase->defaultPlayerDict.size());
            money = User().VersusMoney();
            connection.CauseFault(lost, FaultyConnection::Fault::HoldsRequest);
            User().UserSaveData.ScoutPlayerPrice.fill(1'000);
            EXPECT_EQ(VersusScouts::SignScoutPlayer(false, place++), VersusScouts::Result::Done);
            laptop.Pass(4);
        }
        VersusDevice phone = Login("ada", "phone");
        int signedMen = static_cast<int>(User().MyClubBase->defaultPlayerDict.size()) - men;
        EXPECT_EQ(money - User().VersusMoney(), 1'000 * signedMen);
        EXPECT_EQ(Season().GetVersusClub(User().ClubId())->clubPlayersDic.size(),
                  User().MyClubBase->defaultPlayerDict.size());
        EXPECT_TRUE(phone.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
}

// The footballers have recovered since the last round, and no other was played.
TEST_F(VersusRivalsTest, AnotherDeviceGetsTheSeasonAsItStands) {
    int64_t now = 0;
    {
        VersusDevice laptop = Login("ada", "laptop");
        DoWhatIsDue();
        for (VersusCourseRound& round : Season().RoundSchedule)
            if (!round.IsPlayed()) round.RoundTime += QuarterOfAnHour;
        Skip(QuarterOfAnHour);
        DoWhatIsDue();
        now = engine::Clock::UnixMilliseconds() / 1000;
        EXPECT_TRUE(laptop.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    VersusDevice phone = Login("ada", "phone");
    EXPECT_EQ(Season().LastSysTime, now);
}

// The service forgets the rounds of a league in which nobody has played for three months, and the phone has never had
// their match records.
TEST_F(VersusRivalsTest, ASeasonThatWasLeftForMonthsEndsOnAnotherDevice) {
    Skip(4 * Month);
    FoundClub("bob");
    Skip(QuarterOfAnHour);
    Login("bob"); // his league is formed
    VersusDevice phone = Login("ada", "phone");
    EXPECT_GT(Season().CurrentRoundPlayed, 0);
    DoWhatIsDue();
    EXPECT_TRUE(Season().IsEnd());
    EXPECT_EQ(phone.Run(Session().Enroll(0)), VersusErrorCode::OK);
}

// The owner pays for a better form after a round that his next device does not know yet.
TEST_F(VersusRivalsTest, FormThatTheOwnerHasPaidForIsKeptOnEveryDevice) {
    int played = 0;
    {
        VersusDevice laptop = Login("ada", "laptop");
        EXPECT_TRUE(laptop.Run(VersusStorageHelper::Instance().SendAll(10)));
        auto holdSeason = [&] { connection.CauseFault("/versus/Season/save", FaultyConnection::Fault::HoldsRequest); };
        holdSeason();
        Skip(Round);
        DoWhatIsDue();
        OwnMan().ChangeStatus(PlayerStatus::VERY_DOWN - PlayerStatus::VERY_GOOD);
        while (VersusCare::RaiseStatus(OwnMan().id) == VersusCare::Result::Done) {
        }
        EXPECT_EQ(OwnMan().Status, PlayerStatus::VERY_GOOD);
        played = Season().CurrentRoundPlayed;
        double end = engine::Clock::RealTime() + 4;
        VersusDevice::Wait([&] { return holdSeason(), engine::Clock::RealTime() >= end; });
    }
    VersusDevice phone = Login("ada", "phone");
    EXPECT_LT(Season().CurrentRoundPlayed, User().UserSaveData.Progress.Round);
    DoWhatIsDue();
    CheckEachMatchCountsOnce(Season().CurrentRoundPlayed);
    int roundsSince = Season().CurrentRoundPlayed - played; // each may cost him a step of form
    EXPECT_GE(OwnMan().Status, PlayerStatus::VERY_GOOD - roundsSince);
}

// No round has been played since the laptop was left.
TEST_F(VersusRivalsTest, FormFromAnotherDeviceIsKeptAfterARestart) {
    auto send = [] { EXPECT_TRUE(VersusDevice::Run(VersusStorageHelper::Instance().SendAll(10))); };
    {
        VersusDevice laptop = Login("ada", "laptop");
        DoWhatIsDue();
        OwnMan().ChangeStatus(PlayerStatus::VERY_DOWN - PlayerStatus::VERY_GOOD);
        VersusStorageHelper::Instance().SaveVersusClubBase();
        VersusStorageHelper::Instance().SaveClubSeasonData(Season().LeagueId);
        send();
    }
    {
        VersusDevice phone = Login("ada", "phone");
        while (VersusCare::RaiseStatus(OwnMan().id) == VersusCare::Result::Done) {
        }
        send();
    }
    for (int start = 0; start < 2; ++start) {
        VersusDevice laptop = Login("ada", "laptop");
        EXPECT_EQ(OwnMan().Status, PlayerStatus::VERY_GOOD) << start;
        send();
    }
}

} // namespace
