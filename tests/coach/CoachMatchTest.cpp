#include "tests/coach/CoachCareerTest.h"
#include "coach/person/CoachUserModel.h"

using namespace Kickvale;

namespace {

class CoachMatchTest : public CoachCareerTest {};

TEST_F(CoachMatchTest, Explore) {
    int n = 0;
    double goals=0, hw=0, dr=0, shots=0, right=0, corner=0, ycard=0, score=0, exp=0;
    auto t0 = std::chrono::steady_clock::now();
    double worst=0;
    for (int turn = 0; turn < 80; ++turn) {
        auto t = std::chrono::steady_clock::now();
        Next();
        worst = std::max(worst, std::chrono::duration<double>(std::chrono::steady_clock::now() - t).count());
        if (!desk().IsWaiting()) continue;
        FirstHalf();
        SecondHalf();
        CoachBattle& b = Match();
        ++n;
        goals += b.HomeGoalTotal() + b.AwayGoalTotal();
        hw += b.HomeGoalTotal() > b.AwayGoalTotal(); dr += b.HomeGoalTotal() == b.AwayGoalTotal();
        for (auto* s : {&b.HomeClub, &b.AwayClub}) shots += s->ShootCount, right += s->ShootRightCount, corner += s->CornerKickCount, ycard += s->YellowCardCount;
        score += b.GetUserCoach()->Score; exp += coach().UserModel->AssignedExp;
        if (turn < 5) fmt::print("{} {}-{} {} atk {} def {} | atk {} def {} ball {} {}\n", GameTime::GetNowTimeDate(), b.HomeGoalTotal(), b.AwayGoalTotal(), b.RoundId, b.HomeClub.GetPlayingAtk(), b.HomeClub.GetPlayingDef(), b.AwayClub.GetPlayingAtk(), b.AwayClub.GetPlayingDef(), b.HomeClub.BallControl, b.AwayClub.BallControl);
        coach().AddHP(15, false);
    }
    fmt::print("{} n {} goals {:.2f} hw {:.2f} dr {:.2f} shots {:.1f} right {:.1f} corner {:.1f} yc {:.1f} score {:.2f} exp {:.0f}\n", GameTime::GetNowTimeDate(), n, goals/n, hw/n, dr/n, shots/n/2, right/n/2, corner/n/2, ycard/n/2, score/n, exp/n);
    fmt::print("time {:.2f} worst turn {:.1f} ms\n", std::chrono::duration<double>(std::chrono::steady_clock::now() - t0).count(), worst*1000);
    for (auto& m : Messages()) fmt::print("{} {}\n", m.Type, m.Message);
    for (auto& p : run.problems) fmt::print("{}\n", p);
}

} // namespace
