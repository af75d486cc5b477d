#pragma once

#include "career/achievements/AchievementManager.h"
#include "coach/inbox/CoachUserMessageManager.h"
#include "coach/market/MarketManager.h"
#include "coach/person/CoachUser.h"
#include "coach/world/CoachClubManager.h"
#include "coach/world/CoachPlayerManager.h"
#include "data/common/GameTime.h"
#include "data/common/PlayModel.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/world/BattleMiniData.h"
#include "engine/core/Random.h"
#include "persistence/Ports.h"
#include "persistence/RecordManager.h"
#include "tests/framework/TestRun.h"

namespace Kickvale {

// A coach on the first day of his career, in the shipped world, with a save folder of his own.
class CoachTest : public testing::Test, protected CoachCareerPort {
    const std::filesystem::path _shipped = engine::Resources::Directory(); // before the run has assets of its own

protected:
    CoachTest() {
        engine::Resources::SetDirectory(_shipped);
        Begin();
        MarketManager::Instance().Init();
        NewCoach newcomer{.id = RecordManager::Instance().CreateNewCoach(),
                          .name = "Ned Cole",
                          .icon = "101",
                          .position = PositionId::FW,
                          .country = CountryType::Germany,
                          .money = 9999};
        coach().Regist(newcomer);
        RecordManager::Instance().CreateNewCoachRecord();
    }
    ~CoachTest() override {
        Leave();
        run.End();
        engine::Resources::SetDirectory(_shipped);
    }

    static CoachUser& coach() { return CoachUser::Instance(); }
    static MarketManager& market() { return MarketManager::Instance(); }
    static std::vector<CoachClub*> Clubs() { return CoachClubManager::Instance().GetClubs(); }
    static const std::vector<UserMessage>& Messages() { return coach().MessageManager->MessageList; }

    // He takes a club of a strong or a small league.
    static CoachClub& Hire(int leagueId = 1011) {
        std::vector<CoachClub*> clubs = Clubs();
        CoachClub& club = **std::ranges::find(clubs, leagueId, &CoachClub::LeagueId);
        club.UserCoachAdd(coach());
        return club;
    }

    // The program ends and starts again; the calendar would remember the day.
    void Restart() {
        int64_t today = GameTime::NowTime;
        int id = coach().Id, clubId = coach().GetClubId();
        engine::Step(0);
        Leave();
        run.End();
        Begin();
        GameTime::SetTime(today);
        ASSERT_TRUE(engine::RunToEnd(coach().Login(id)));
        if (clubId != 0) CoachClubManager::Instance().GetClub(clubId)->LoadUserIn(coach());
    }

    TestRun run;

private:
    void Begin() {
        run.Start();
        GameTables::LoadAll();
        engine::Random::Seed(1);
        PlayModel::Type = PlayModelType::Coach;
        GameTime::SetTime(CoachConst::FIRST_DAY_TICK(GameConst::NEW_CONFIG_VER));
        RecordManager::Instance().Init();
        AchievementManager::Instance().Init();
        AchievementManager::Instance().LoadData();
        CoachManager::Instance().LoadConfig();
        CoachClubManager::Instance().LoadConfig();
        CoachPlayerManager::Instance().Init();
        CoachPlayerManager::Instance().LoadConfig();
    }
    static void Leave() {
        RecordManager::Instance().LeaveCareer();
        coach().Logout();
        market().Logout();
        CoachClubManager::Instance().Logout();
        CoachPlayerManager::Instance().Logout();
        CoachManager::Instance().Logout();
        PlayModel::Type = PlayModelType::Player;
    }

    // The part of a career that this world is.
    engine::Routine<bool> LoadData() override {
        co_return CoachClubManager::Instance().LoadData() && CoachPlayerManager::Instance().LoadData() &&
            coach().LoadData() && market().LoadData();
    }
    void SaveAll() override {
        CoachClubManager::Instance().SaveData();
        market().SaveData();
        coach().SaveAll();
    }
    void SaveOnTimeChange() override { CoachPlayerManager::Instance().SaveData(); }
};

} // namespace Kickvale
