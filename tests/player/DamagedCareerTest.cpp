/*
 * Plays a career into 2027, saves it, and then logs in to one damaged copy after another. Each
 * copy must be refused at login or get through one more turn.
 */
#include "persistence/records/PlayerRecord.h"
#include "tests/persistence/DamageRecord.h"
#include "tests/player/CareerRun.h"

using namespace Kickvale;

namespace {

class DamagedCareerTest : public CareerRun {
protected:
    // Plays turns until this date, and waits for the breaks after the seasons.
    void TurnUntil(std::string_view date) {
        // Year, month and day have fixed widths, so comparing the texts compares the dates.
        while (Today() < date) {
            Turn();
            me().ForceClearSeasonCd();
        }
    }
};

TEST_F(DamagedCareerTest, ACareerWithADamagedNumberIsRefusedOrPlayable) {
    TurnUntil("2027/01/10");
    RecordManager::Instance().SaveRecord();
    engine::Step(0);
    Record record = *RecordLogic::GetData<Record>("Player", "Save1");
    int refused = 0, played = 0;
    DamageRecord(record).ForEach([&](const std::string& damage) {
        // ForEach damages record itself, so the copy has to be stored again before each login.
        RecordLogic::SaveData("Player", "Save1", record);
        if (!CareerSession::Instance().Login(1)) return void(++refused);
        Turn();
        EXPECT_FALSE(calendar().IsRunning()) << damage;
        ++played;
    });
    // Without these bounds, refusing all copies would also pass.
    EXPECT_GT(played, 200);
    EXPECT_LT(refused, 10);
}

} // namespace
