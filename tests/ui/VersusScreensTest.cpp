#include "tests/ui/RandomPlayer.h"

#include "backend/Service.h"
#include "data/common/StringUtil.h"
#include "framework/net/ServiceChoice.h"
#include "screen/ScreenEntry.h"
#include "ui/common/SampleCareer.h"
#include "ui/widgets/Amount.h"
#include "versus/VersusSession.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/storage/VersusService.h"
#include "versus/user/VersusUser.h"

using namespace Kickvale;
using testing::PrintToString;

namespace {

constexpr int Minute = 60, Hour = 60 * Minute;

// Buttons that the player wants to press, and for how many seconds he does not press them again.
constexpr Wish wishes[] = {
    {"Enrol your club"},     {"Play with friends", 72 * Hour},
    {"Rules", 72 * Hour},    {"What comes next?"},
    {"Club", Hour},          {"Squad", Hour},
    {"Legends", 24 * Hour},  {"Honours", 2 * Hour},
    {"Treat him"},           {"Let him rest"},
    {"Sign him for ", Hour},
};

// Screens that twelve seasons may not contain: footballers may leave the club before they are sixty, and the rules are
// for beginners. VersusClubPlayerExtraUI opens only with --show.
constexpr std::string_view byLuck[] = {"Versus/VersusClubPlayerExtraUI", ScreenIds::VersusScrollTextTipUI,
                                       ScreenIds::VersusRookieUI,        ScreenIds::VersusHonorDetail,
                                       ScreenIds::VersusTreatmentUI,     ScreenIds::VersusTradeSuccUI};

constexpr std::string_view NoteOfSilence = " does not answer. Just wait: nothing is lost.";

VersusUser& Me() { return VersusUser::Instance(); }

// Plays the versus mode for some minutes now and then, while the leagues go on.
class VersusScreensTest : public RandomPlayer {
protected:
    VersusScreensTest() {
        const std::string address = service->Address();
        _options.port = std::stoi(address.substr(address.rfind(':') + 1)); // the service comes back at the same address
    }
    ~VersusScreensTest() override { Leave(); }

    void FoundClub() {
        StartGame();
        _money = _coins = 0;
        Tavo::ServiceChoice::JoinService(service->Address());
        ASSERT_TRUE(PressUntil("Versus", ScreenIds::VersusCreateUI));
        ASSERT_TRUE(Wait([this] {
            std::vector<std::string> buttons = reader.Buttons();
            return std::ranges::any_of(buttons,
                                       [this](auto& name) { return name.starts_with("Badge") && reader.Press(name); });
        }));
        ASSERT_TRUE(PressUntil("Found the club", ScreenIds::VersusMainUI));
    }

    void PlayAWhile() {
        const unsigned presses = 10 + choice() % 50;
        for (unsigned i = 0; i < presses && !HasFailure(); ++i) {
            PressOnce();
            WaitForTurn();
        }
    }

    // The game says that the service is silent, and can still be used. When the service is back, it gets everything
    // that it has missed.
    void PlayWithoutService() {
        allowsWarnings = true;
        engine::SetTerminalLog({});
        service.reset();
        WaitForNextRequest();
        bool isAtHome = IsOpen(ScreenIds::VersusMainUI) && !UIController::Instance().IsHubCovered();
        EXPECT_TRUE(!isAtHome || Reads(Tavo::ServiceChoice::SharedService().append(NoteOfSilence)));
        PlayAWhile();
        service.emplace(_options);
        WaitForNextRequest();
        engine::SetTerminalLog(engine::LogType::Warning);
        allowsWarnings = false;
        EXPECT_TRUE(VersusService::IsAnswering() || !Me().MyClubBase);
    }

    // Skips some minutes or hours, with the game open or closed.
    void SkipTime() {
        constexpr int Longest = 10;
        int64_t time =
            engine::Clock::UnixMilliseconds() / 1000 + (choice() % 3 ? Minute : Hour) * (1 + choice() % Longest);
        if (choice() % 2 || IsOpen(ScreenIds::LoadingUI)) engine::Clock::SetByHand(time * 1000);
        else StartAgain(time);
        WaitForNextRequest();
    }

private:
    // Starts the game again. The club must still have what it had.
    void StartAgain(int64_t time) {
        const std::string name = Me().ClubName();
        const int money = Me().VersusMoney(), coins = Me().ShowCoin(), seasons = Me().UserSaveData.VersusSeasonPlayed;
        const size_t squad = Me().MyClubBase->defaultPlayerDict.size();
        StartGame();
        engine::Clock::SetByHand(time * 1000);
        ASSERT_TRUE(PressUntil("Versus", ScreenIds::VersusMainUI));
        EXPECT_EQ(Me().ClubName(), name);
        EXPECT_GE(Me().VersusMoney(), money);
        EXPECT_GE(Me().ShowCoin(), coins);
        EXPECT_GE(Me().UserSaveData.VersusSeasonPlayed, seasons);
        EXPECT_GE(Me().MyClubBase->defaultPlayerDict.size(), squad);
    }

    void StartGame() {
        RandomPlayer::StartGame();
        events.On(EventConfig::VersusMoneyCoinChanged, [this] { CheckPrice(); });
    }

    // Checks that the player only pays prices that he has read.
    void CheckPrice() {
        for (auto [purse, now] : {std::pair(&_money, Me().VersusMoney()), {&_coins, Me().ShowCoin()}}) {
            const int spent = std::exchange(*purse, now) - now;
            EXPECT_GE(now, 0);
            if (spent <= 0) continue;
            EXPECT_THAT(_read, testing::Contains(testing::AnyOf(testing::HasSubstr(Amount(spent)),
                                                                testing::HasSubstr(StringUtil::MoneyToString(spent)))))
                << "the player paid " << spent << " without having read the price, after pressing "
                << PrintToString(pressed);
        }
    }

    // Waits long enough for the next request to the service, which is sent every half minute.
    static void WaitForNextRequest() {
        constexpr int Frames = 70;
        for (int frame = 0; frame < Frames; ++frame) {
            engine::Step(0.5);
            WaitForTurn();
        }
    }
    static void WaitForTurn() {
        do {
            WaitForServices();
            std::this_thread::sleep_for(std::chrono::microseconds(100));
        } while (VersusSession::Instance().IsProcessing());
    }

    void PressOnce() {
        _read = reader.Texts();
        if (StayInClub()) return;
        if (choice() % 2 && PressWish(wishes, reader.Buttons(), engine::Clock::UnixMilliseconds() / 1000)) return;
        if (choice() % 2) PressAny(reader.Buttons());
        else PressKey(choice() % 2 ? Qt::Key_Return : Qt::Key_Escape);
    }
    bool StayInClub() {
        if (IsOpen(ScreenIds::SecondaryConfirmationUI) && Reads("Log out?")) return PressButton("Not now");
        return IsOpen(ScreenIds::LoadingUI) && PressButton("Versus");
    }

    int _money = 0, _coins = 0;
    std::vector<std::string> _read; // the texts on the screen before the last press
    backend::ServiceOptions _options{.folder = data / "elsewhere"};
    std::optional<backend::Service> service{std::in_place, _options};
};

// Plays two seasons by default. KICKVALE_YEARS=12 plays twelve.
TEST_F(VersusScreensTest, AClubIsLedThroughItsSeasonsWithRestarts) {
    constexpr int ManySeasons = 12, MostVisits = 100; // in one season
    const int seasons = int(Number("KICKVALE_YEARS", 2));
    FoundClub();
    for (int visits = 0; Me().UserSaveData.VersusSeasonPlayed < seasons && !HasFailure(); ++visits) {
        ASSERT_LT(visits, MostVisits * seasons)
            << "the season does not end; on the screen: " << PrintToString(reader.Texts());
        if (visits % 7 == 6) PlayWithoutService();
        else PlayAWhile();
        SkipTime();
    }
    if (seasons < ManySeasons || HasFailure()) return;
    for (const auto* entry : engine::ScreenEntryBase::All()) {
        if (SampleCareer::ModeOf(*entry) != PlayModelType::Versus || seen.contains(entry->id)) continue;
        EXPECT_TRUE(std::ranges::count(byLuck, entry->id)) << entry->id << " was never opened";
        std::cout << "not seen: " << entry->id << "\n";
    }
}

} // namespace
