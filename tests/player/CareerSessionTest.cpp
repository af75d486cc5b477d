/*
 * Compares whole packed careers to show that save slots stay apart and that a refused login leaves
 * the stored career as it was. Both tests play turns, change the session or the tables, log in
 * again and compare Everything with the earlier string.
 */
#include "persistence/records/PlayerRecord.h"
#include "tests/player/CareerRun.h"

using namespace Kickvale;

namespace {

class CareerSessionTest : public CareerRun {
protected:
    CareerSession& session() { return CareerSession::Instance(); }
    std::string Everything() { return Tavo::PackRecord(session().PackData()); }
};

TEST_F(CareerSessionTest, EachSlotKeepsItsOwnCareer) {
    Turn();
    std::string bob = Everything();
    session().Regist("Ann Ash", "2", PositionId::GK, CountryType::Germany);
    me().ClubManager->FirstGiveClub();
    Turn();
    Turn();
    std::string ann = Everything();
    ASSERT_TRUE(session().Login(1));
    EXPECT_EQ(Everything(), bob);
    // Career 1 is still open here; deleting its record must not touch slot 2.
    RecordManager::Instance().DeleteRecord(1);
    ASSERT_TRUE(session().Login(2));
    EXPECT_EQ(Everything(), ann);
}

// A save from a newer version has tables that are missing here. Opening it would replace its world with an empty one.
TEST_F(CareerSessionTest, ACareerWithoutItsTablesStaysClosed) {
    Turn();
    std::string before = Everything();
    session().Logout();
    GameTables::LoadAll(PlayModelType::Player, 209901);
    EXPECT_FALSE(session().Login(1));
    // Saving after the refused login must not write over slot 1, as the last check shows.
    RecordManager::Instance().SaveRecord();
    engine::Step(0);
    GameTables::LoadAll();
    ASSERT_TRUE(session().Login(1));
    EXPECT_EQ(Everything(), before);
}

} // namespace
