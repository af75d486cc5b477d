/*
 * Plays a fixture to its end inside the constructor, with a local VersusHalves that owns both
 * sides. The result is copied out as goals and a packed record, and that record, not the played
 * sides, is then booked into the clubs.
 */
#include "versus/match/VersusMatch.h"

#include "data/common/XShake.h"
#include "match/HalvesBattle.h"
#include "versus/club/VersusUserPort.h"
#include "versus/match/VersusMatchClub.h"
#include "world/BattleMiniData.h"

namespace Kickvale {

namespace {

// League matches have no extra time: a draw stands.
class VersusHalves : public HalvesBattle {
public:
    VersusHalves(const VersusClub& homeClub, const VersusClub& awayClub)
        : HalvesBattle(BattleType::LEAGUE, 0, 0, 0, 0), HomeClub(homeClub), AwayClub(awayClub) {
        // The base class is built before the two members exist, so it can get them only here.
        SetSides(HomeClub, AwayClub);
    }

    VersusMatchClub HomeClub, AwayClub;

protected:
    void ChooseFirstPlayers(HalvesBattleClub& side) override {
        static_cast<VersusMatchClub&>(side).ChooseFirstPlayers();
    }
    const SubstituteRule& GetSubstituteRule() const override { return SubstituteRule::Versus; }
    void BattleSummary() override {} // VersusMatch books the record

    void ApplyDeveloperBuffs(int BattleGoal::*half) override {
        const VersusUserPort& user = VersusUserPort::Current();
        if (user.AlwaysWinStatus == 0 || user.ClubId() == 0) return;
        bool home = HomeClub.Id() == user.ClubId();
        if (!home && AwayClub.Id() != user.ClubId()) return;
        int &own = (home ? HomeClub : AwayClub).Goal.*half, &others = (home ? AwayClub : HomeClub).Goal.*half;
        // `half` picks the half whose goals are replaced. Status 1 sets both sides' goals; any
        // other value but 0 sets only the opponent's and leaves the user's as played.
        if (user.AlwaysWinStatus == 1) own = XShake::GetPointBetween(3, 5);
        others = user.AlwaysWinStatus == 1 ? XShake::GetPoint(2) : XShake::GetPointBetween(3, 5);
    }
};

} // namespace

VersusMatch::VersusMatch(VersusClub& homeClub, VersusClub& awayClub) {
    VersusHalves halves(homeClub, awayClub);
    halves.BeginBattle();
    HomeGoalTotal = halves.HomeGoalTotal();
    AwayGoalTotal = halves.AwayGoalTotal();
    // Both sides are packed before either club is booked, because they still refer to the clubs.
    BattleData = {halves.HomeClub.PackData(), halves.AwayClub.PackData()};
    BattleData.FakeBattleSummary(homeClub, awayClub, HomeGoalTotal, AwayGoalTotal);
}

} // namespace Kickvale
