#pragma once

#include "career/achievements/AchievementManager.h"
#include "coach/CoachSession.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/inbox/CoachUserMessageManager.h"
#include "coach/market/MarketManager.h"
#include "coach/person/CoachUser.h"
#include "coach/world/CoachClubManager.h"
#include "coach/world/CoachPlayerManager.h"
#include "data/common/GameTime.h"
#include "data/common/PlayModel.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "engine/Random.h"
#include "persistence/Ports.h"
#include "persistence/RecordManager.h"
#include "tests/framework/TestRun.h"
#include "world/BattleMiniData.h"

namespace Kickvale {

// A coach on the first day of his career, in the shipped world, with a save folder of his own.
class CoachTest : public testing::Test {
    // Seeds the random numbers whenever a career is loaded, so that tests can compare what happens afterwards.
    struct SeedAtLoad : CoachCareerPort {
        engine::Routine<bool> LoadData() override {
            bool loaded = co_await CoachSession::Instance().LoadData();
            engine::Random::Seed(Seed);
            co_return loaded;
        }
        void SaveAll() override { CoachSession::Instance().SaveAll(); }
        void SaveOnTimeChange() override { CoachSession::Instance().SaveOnTimeChange(); }
    };
    std::optional<SeedAtLoad> _seedAtLoad;

    const std::filesystem::path _shipped = engine::Resources::Directory(); // before the run has assets of its own

protected:
    static constexpr int Seed = 7;

    CoachTest() {
        engine::Resources::SetDirectory(_shipped);
        Begin();
        CoachSession::Instance().Regist({.name = "Ned Cole",
                                         .icon = "101",
                                         .position = PositionId::FW,
                                         .country = CountryType::Germany,
                                         .money = 9999});
    }
    ~CoachTest() override {
        CoachSession::Instance().Logout();
        run.End();
        PlayModel::Type = PlayModelType::Player;
        engine::Resources::SetDirectory(_shipped);
    }

    static CoachUser& coach() { return CoachUser::Instance(); }
    static MarketManager& market() { return MarketManager::Instance(); }
    static std::vector<CoachClub*> Clubs() { return CoachClubManager::Instance().GetClubs(); }
    static const std::vector<UserMessage>& Messages() { return coach().MessageManager->MessageList; }

    // Gives the coach the first club of a league.
    static CoachClub& Hire(int leagueId = 1011) {
        std::vector<CoachClub*> clubs = Clubs();
        CoachClub& club = **std::ranges::find(clubs, leagueId, &CoachClub::LeagueId);
        Contract offer{.Id = 1000, .Salary = 5000, .ClubId = club.Id};
        coach().ClubManager->ContractDic[offer.Id] = offer;
        coach().ClubManager->AgreeContract(offer.Id);
        return club;
    }

    // Saves, ends the program and starts it again.
    void Restart() {
        int id = coach().Id;
        CoachSession::Instance().SaveAll();
        engine::Step(0);
        StartAgain(id);
    }

    // Ends the program without saving, and starts it again.
    void Kill() {
        SaveHold lost;
        StartAgain(coach().Id);
    }

    TestRun run;

private:
    void Begin() {
        run.Start();
        GameTables::LoadAll();
        engine::Random::Seed(1);
        RecordManager::Instance().Init();
        AchievementManager::Instance().LoadData();
    }
    void StartAgain(int id) {
        CoachSession::Instance().Logout();
        run.End();
        Begin();
        CoachSession& session = CoachSession::Instance();
        _seedAtLoad.emplace();
        ASSERT_TRUE(engine::RunToEnd(session.Login(id)));
    }
};

} // namespace Kickvale
