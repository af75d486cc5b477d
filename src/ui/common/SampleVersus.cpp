#include "data/constants/HonorId.h"
#include "data/constants/Vocabulary.h"
#include "engine/Clock.h"
#include "engine/Frame.h"
#include "engine/RoutineSet.h"
#include "persistence/records/GameData.h"
#include "ui/common/SampleLife.h"
#include "ui/common/SampleVersusService.h"
#include "versus/VersusSession.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/club/VersusTutorialManager.h"
#include "versus/results/VersusBattleResultUIManager.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

std::optional<SampleVersusService> service;

VersusUser& Me() { return VersusUser::Instance(); }

void SetClock(int64_t time) {
    engine::Clock::SetByHand(time * 1000);
    VersusTimeManager::Instance().ServerGameTime = time;
}

// Sets the clock and does all that is due by then. The clock stands still meanwhile: on a busy machine it would
// otherwise go on by whole rounds.
void SkipTo(int64_t time) {
    SetClock(time);
    engine::FrameHook stands(engine::Phase::Input, [time] { SetClock(time); });
    engine::RunToEnd(VersusSession::Instance().OnTimeChanged(time));
}

void PlaySeason(int rounds) {
    engine::RunToEnd(VersusSession::Instance().Enroll());
    SkipTo(service->NextLeague());
    SkipTo(Me().GetCurrentSeason()->RoundSchedule.at(static_cast<size_t>(rounds) - 1).RoundTime + 1);
}

void FillHonours() {
    int64_t time = SampleVersusService::FirstDay();
    VersusClubLegendStat& legend = Me().ClubLegendStat;
    legend.AddHornorStatistics(HonorId::VERSUS_LEAGUE_CHAMPION, 1, time, 0, "", "");
    for (auto [id, goals] : legend.GetTopStatisticRank(StatisticsType::Goal, 1))
        legend.AddHornorStatistics(HonorId::VERSUS_MOST_GOAL, 1, time, id, legend.GetLegendPlayerName(id),
                                   fmt::format(":{}", goals));
}

void Begin(int country) {
    constexpr int Badge = 104211;
    service.emplace();
    engine::RunToEnd(VersusSession::Instance().Regist("Cobblestone Wanderers", Badge, country));
}

void Play() {
    constexpr int Prize = 1400; // enough for a star in the auctions
    using TutorialId = VersusTutorialManager::TutorialId;
    for (auto step :
         {TutorialId::VersusStart, TutorialId::VersusEnroll, TutorialId::VersusOperateTip, TutorialId::VersusOperate})
        VersusTutorialManager::Instance().Save(step);
    PlaySeason(VersusConst::LEAGUE_ROUNDS);
    PlaySeason(19);
    FillHonours();
    Me().AddCoin(Prize, "prize");
    VersusBattleResultUIManager::Instance().Init(); // no queue: its screens are shown one by one
}

// Deletes the club. Otherwise the next sample, which has the same club, would continue its seasons.
void End() {
    engine::RunToEnd(VersusSession::Instance().DeleteClub());
    VersusSession::Instance().Logout();
    service.reset();
}

} // namespace

const SampleLife SampleLife::versus{PlayModelType::Versus, [](int) { return SampleVersusService::FirstDay(); }, Begin,
                                    Play, End};

} // namespace Kickvale
