#include "persistence/records/PlayerRecord.h"
#include "tests/persistence/ChangeRecord.h"
#include "tests/player/CareerRun.h"

using namespace Kickvale;

namespace {

class SavedWholeTest : public CareerRun {
protected:
    using Paths = ChangeRecord::Paths;

    // Enters a career in which one part of the record was changed, saves it, and compares. `kept` are members that must
    // not be changed, `reckoned` those that are computed anew.
    template <class Part>
    void Check(const char* what, Part Record::*part, Paths kept = {}, Paths reckoned = {}) {
        SCOPED_TRACE(what);
        Record before = Read(), changed = before;
        ChangeRecord(std::move(kept)).Change(changed.*part);
        Enter(changed);
        Record back = Read();
        EXPECT_EQ(ChangeRecord::Compare(changed.*part, back.*part), reckoned);
        Enter(before);
    }

private:
    static Record Read() {
        RecordManager::Instance().SaveRecord();
        engine::Step(0);
        return *RecordLogic::GetData<Record>("Player", "Save1");
    }
    static void Enter(const Record& record) {
        RecordLogic::SaveData("Player", "Save1", record);
        ASSERT_TRUE(CareerSession::Instance().Login(1));
    }
};

TEST_F(SavedWholeTest, NothingOfAFootballersCareerIsForgotten) {
    while (Today() < "2027/06/20") { // every competition has been played
        Turn();
        me().ForceClearSeasonCd();
    }
    // Teams, groups and days must exist, and only a finished match has a result.
    const Paths cup = {"0.0",         "0.1",       "0.3.7.1.0", "0.3.7.1.1", "0.3.7.2.1",
                       "0.3.7.2.6.5", "0.3.8.1.0", "0.3.8.1.1", "0.3.8.2.1", "0.3.8.2.6.5"};
    const Paths worldCup = {"0.0",       "0.3.7.1.0", "0.3.7.1.1", "0.3.7.1.3", "0.3.7.2.1",  "0.3.7.2.5.5",
                            "0.3.8.1.0", "0.3.8.1.1", "0.3.8.1.3", "0.3.8.2.1", "0.3.8.2.5.5"};
    Check("user", &Record::User, {"4", "34.11"}, {"47"}); // both members are stored, but not used any more
    Check("time", &Record::Time);
    Check("events", &Record::GameEvent, {"3", "5"}); // clubs and an event that exist
    Check("tutorial", &Record::TutorialData);
    Check("clubs", &Record::ClubManagerData, {"0.0"});
    Check("teams", &Record::NationalTeamManagerData, {"0.0"});
    Check("cup", &Record::LeagueManagerSaveData, cup, {"0.3.7.1.6"}); // computed from the group's table
    Check("world cup", &Record::WCLSaveData, worldCup);
    Check("leagues", &Record::Leagues, {"0", "1", "4.0", "4.1", "4.7", "4.8.1.0"});
}

} // namespace
