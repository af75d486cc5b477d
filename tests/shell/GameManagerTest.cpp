/*
 * Runs whole careers without screens and checks what survives a logout, a restart or a damaged
 * save. The fixture starts the game on one data folder, notes the panels it wants to open and
 * answers for the player who would close them. Tests begin a footballer or a coach, restart, log
 * in again and compare the state and the panels. Much of the game lives in shared instances, so
 * the order of start, logout and end matters.
 */
#include "career/achievements/AchievementManager.h"
#include "career/person/Person.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/events/CoachGameEventManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "coach/turn/CoachTimeManager.h"
#include "data/common/GameTime.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/GameTables.h"
#include "engine/Frame.h"
#include "framework/EventManager.h"
#include "persistence/RecordManager.h"
#include "player/events/GameEventManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserStatisticsManager.h"
#include "shell/GameManager.h"
#include "tests/framework/TestRun.h"

#include <gmock/gmock.h>

using namespace Kickvale;
using testing::Contains;
using testing::ElementsAre;
using testing::Not;

namespace {

// The game without its screens. Each start uses the same data folder.
class GameManagerTest : public testing::Test {
    // Declared before the run, so that it is read before that is constructed.
    const std::filesystem::path _shipped = engine::Resources::Directory(); // before the run has assets of its own

protected:
    GameManagerTest() {
        engine::Resources::SetDirectory(_shipped);
        Start();
    }
    ~GameManagerTest() override {
        End();
        // A test may leave another directory set, and the next fixture takes its own value from
        // here.
        engine::Resources::SetDirectory(_shipped);
    }

    // Tables come before the records, and the listener last, so panels opened during loading are
    // not noted.
    void Start() {
        run.Start();
        GameTables::LoadStart();
        engine::RunToEnd(GameTables::LoadCommon());
        GameManager::Instance().LoadRecords();
        _events.On(EventConfig::UIOpenPanel, [this](const Tavo::EventArgs& args) {
            opened.push_back(args.Get<std::string>(0));
            // Without this answer, whatever waits for the panel to be closed would not go on.
            Tavo::EventManager::Dispatch(EventConfig::ShowNextBattleEndUI); // as when the player closes it at once
        });
    }
    // The career is logged out while the tables and the listener are still there; only then is the
    // run ended.
    void End() {
        engine::RunToEnd(game().Logout());
        _events.Clear();
        run.End();
    }
    void Restart() {
        End();
        Start();
        // Lets the start open its own panels, which are then forgotten, so that a test sees only
        // those that follow.
        engine::Step(0);
        opened.clear();
    }

    static GameManager& game() { return GameManager::Instance(); }
    static CoachUser& coach() { return CoachUser::Instance(); }
    // Needs a coach whose managers exist; the pointer is not checked.
    static CoachUserBattleManager& desk() { return *coach().BattleManager; }

    // Begins a coach's career and plays until his first match. Returns its id.
    static int BeginCoach() {
        engine::RunToEnd(game().RegistCoach({.name = "Ned Cole",
                                             .icon = "101",
                                             .position = PositionId::FW,
                                             .country = CountryType::Germany,
                                             .money = 9999}));
        coach().ClubManager->Offers.TriggerContractForNew();
        // Takes the first offer there is, so the call before it must have made at least one.
        coach().ClubManager->AgreeContract(coach().ClubManager->ContractDic.begin()->first);
        // Plays turn by turn. A turn runs over several frames, so the next may begin only when the
        // last has ended.
        while (!desk().IsWaiting()) {
            CoachTimeManager::Instance().Next();
            engine::StepUntil([] { return !CoachTimeManager::Instance().IsRunning(); });
        }
        return coach().Id;
    }

    std::vector<std::string> opened;
    TestRun run;

private:
    Tavo::EventListeners _events;
};

TEST_F(GameManagerTest, ACoachsWaitingMatchIsPlayedAtTheNextLogin) {
    // The club is read after the career has begun, as the declarations are worked off from left to
    // right.
    int id = BeginCoach(), clubId = coach().GetClubId();
    std::string today = GameTime::GetNowTimeDate();
    EXPECT_TRUE(game().IsPlaying());
    EXPECT_THAT(opened, Contains(ScreenIds::CoachMainUI));
    engine::RunToEnd(game().Logout());
    EXPECT_FALSE(game().IsPlaying());
    EXPECT_FALSE(coach().IsPlayed());

    // Meanwhile a footballer's career is played.
    engine::RunToEnd(game().Regist("Ada Brook", "1", PositionId::FW, CountryType::Germany));
    EXPECT_TRUE(User::Instance().IsPlayed());

    Restart();
    ASSERT_TRUE(engine::RunToEnd(game().LoginCoach(id)));
    EXPECT_EQ(std::tuple(coach().GetName(), coach().GetClubId(), GameTime::GetNowTimeDate()),
              std::tuple("Ned Cole", clubId, today));
    EXPECT_FALSE(User::Instance().IsPlayed());
    EXPECT_EQ(std::pair(desk().TotalPlayTimes, desk().PlayingTimes), std::pair(1, 0));
    // Frames of no length let waiting steps run without any time passing.
    for (int frame = 0; frame < 20; ++frame) engine::Step(0);
    EXPECT_THAT(opened, Contains(ScreenIds::CoachMainUI));
    EXPECT_THAT(opened, Not(Contains(ScreenIds::FormationSettingUI)));
}

// Otherwise a player could close the game to avoid a bad one.
TEST_F(GameManagerTest, AnEventComesBackUntilItIsAnswered) {
    constexpr int Footballers = 105, Coachs = 101;
    // Returns how often the event's screen was opened after a new start and login: 1 while the
    // event is open, 0 once it is answered.
    auto restart = [&](bool isCoach, int id) {
        Restart();
        EXPECT_TRUE(engine::RunToEnd(isCoach ? game().LoginCoach(id) : game().Login(id)));
        for (int frame = 0; frame < 20; ++frame) engine::Step(0);
        return std::ranges::count(opened, ScreenIds::UserRandomEventUI);
    };
    // Takes the Instance function of either manager rather than an object and asks it anew each
    // time, as the event is replaced by every login.
    auto check = [&](auto& events, int event, bool isCoach, int id) {
        using Event = std::remove_reference_t<decltype(*events().UserGameEvent)>;
        events().UserGameEvent = std::make_unique<Event>(1, event);
        // The event is put in by hand, so it has to be saved before the restart or it would be
        // lost.
        Person::Current()->SaveData();
        // Twice, because showing the event at a login must not use it up.
        for (int start = 0; start < 2; ++start) {
            EXPECT_EQ(restart(isCoach, id), 1);
            ASSERT_TRUE(events().UserGameEvent);
            EXPECT_EQ(events().UserGameEvent->ConfigId, event);
        }
        // Answers with the last choice and saves, so that the next start finds no open event.
        events().ChooseUserGameEvent(events().UserGameEvent->GetChooseList().back()->id);
        Person::Current()->SaveData();
        EXPECT_EQ(restart(isCoach, id), 0);
    };
    engine::RunToEnd(game().Regist("Ada Brook", "1", PositionId::FW, CountryType::Germany));
    check(GameEventManager::Instance, Footballers, false, RecordManager::Instance().RecordId);
    engine::RunToEnd(game().RegistCoach({.name = "Ned Cole", .icon = "101", .country = CountryType::Germany}));
    check(CoachGameEventManager::Instance, Coachs, true, coach().Id);
}

TEST_F(GameManagerTest, InheritedLevelsDoNotCountAsLearntInTheFirstSeason) {
    PlayerRebornData former{.name = "Ada Brook", .sourceName = "Ada Brook", .abilities = {{AbilityId::SHOOT, 100}}};
    engine::RunToEnd(game().Regist("Ada Brook II", "1", PositionId::FW, CountryType::Germany, former));
    const User& heir = User::Instance();
    EXPECT_EQ(heir.AbilityManager->GetAbilityLevel(AbilityId::SHOOT), 10);
    // The levels noted for the start of the year must equal those of now. Had they been noted
    // before the inheritance, the level of 10 would count as learnt in this season.
    for (const AbilityMin& before : heir.StatisticsManager->PackData().NewYearLogData.AbilityList)
        EXPECT_EQ(before.Level, heir.AbilityManager->GetAbilityLevel(before.Id)) << before.GetName();
}

TEST_F(GameManagerTest, ADamagedCoachIsRefusedAndStaysAsHeIs) {
    int id = BeginCoach();
    engine::RunToEnd(game().Logout());
    for (const char* file : {"UserCreateData", "ClubManager"}) {
        SCOPED_TRACE(file);
        // Writes what is still waiting, so that it cannot replace the damaged text later.
        RecordManager::Instance().Flush();
        std::filesystem::path path = RecordLogic::MakeFileDir(std::to_string(id), file);
        std::string sound = engine::ReadFile(path);
        engine::WriteFile(path, "not a save");
        // A new start makes the login read the file and not what is still in memory.
        Restart();
        EXPECT_FALSE(engine::RunToEnd(game().LoginCoach(id)));
        engine::Step(0);
        EXPECT_THAT(opened, ElementsAre(ScreenIds::TipsUI));
        EXPECT_FALSE(game().IsPlaying());
        // If the refused login had left anything to write, it would reach the file now and the
        // next check would show it.
        RecordManager::Instance().Flush();
        EXPECT_EQ(engine::ReadFile(path), "not a save");
        // Made whole again, so that only one file is damaged at a time and the login at the end
        // can succeed.
        engine::WriteFile(path, sound);
    }
    Restart();
    EXPECT_TRUE(engine::RunToEnd(game().LoginCoach(id)));
}

// The tables of a newer version are no part of this one, so that installing it again would not help.
TEST_F(GameManagerTest, OnlyTheNoticeOfAMissingTableAsksForAnotherInstallation) {
    const int coachId = BeginCoach();
    engine::RunToEnd(game().Regist("Ada Brook", "1", PositionId::FW, CountryType::Germany));
    const int footballer = RecordManager::Instance().RecordId;
    Restart();
    // Expects the login to fail and returns the panels it opened. The frame in between gives the
    // notice time to appear.
    auto login = [&](bool isCoach) {
        opened.clear();
        EXPECT_FALSE(engine::RunToEnd(isCoach ? game().LoginCoach(coachId) : game().Login(footballer)));
        engine::Step(0);
        return opened;
    };
    // A folder without tables makes the login of either career fail.
    engine::Resources::SetDirectory(run.directory / "nothing");
    for (bool isCoach : {false, true}) EXPECT_THAT(login(isCoach), ElementsAre(ScreenIds::SecondaryConfirmationUI));
    RecordManager::Instance().InitMiniRecords();
    UserMiniSaveData newer = *RecordManager::Instance().GetPlayerMiniSaveData(footballer);
    newer.Version = 209901;
    RecordManager::Instance().SaveMiniRecord(footballer, newer);
    // The tables are still missing here, and yet the plain notice comes: the newer version of the
    // save counts first.
    EXPECT_THAT(login(false), ElementsAre(ScreenIds::TipsUI));
}

} // namespace
