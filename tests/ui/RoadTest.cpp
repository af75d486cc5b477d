#include "tests/ui/StartTest.h"

#include "data/common/GameTime.h"
#include "data/constants/EventConfig.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/screen/ScreenEntry.h"
#include "framework/net/HttpService.h"
#include "persistence/SaveFolder.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserModel.h"
#include "player/training/UserTrainManager.h"
#include "player/turn/TimeManager.h"
#include "ui/widgets/Amount.h"

#include <QKeyEvent>
#include <deque>
#include <random>
#include <set>

using namespace Kickvale;
using testing::Contains;
using testing::PrintToString;

namespace {

int Number(const char* variable, int usual) {
    const char* text = std::getenv(variable);
    return text ? std::atoi(text) : usual;
}

// Somebody who knows nothing of the game. Enter leads on; but he is curious, and presses whatever he reads.
class RoadTest : public StartTest {
protected:
    explicit RoadTest(int seed = Number("KICKVALE_SEED", 7)) : _choice(unsigned(seed)) {}

    void Begin() {
        engine::Clock::UseDevice();
        Start();
        Watch();
        ASSERT_TRUE(PressUntil("Play", ScreenIds::CreateUI));
        engine::Random::Seed(_choice());
        ASSERT_TRUE(PressUntil("Sign the form", ScreenIds::MainUI));
        engine::Random::Seed(_choice());
    }
    void GoOnTheNextDay() {
        const double money = Me().GetMoney();
        const int diamonds = DiamondServiceManager::Instance().Diamond();
        const int64_t day = GameTime::NowTime;
        engine::Clock::UseDevice();
        Start();
        Watch();
        ASSERT_TRUE(PressUntil("Play", ScreenIds::SaveUI));
        ASSERT_TRUE(PressUntil("Play on", ScreenIds::MainUI));
        EXPECT_EQ(Me().GetMoney(), money);
        EXPECT_EQ(DiamondServiceManager::Instance().Diamond(), diamonds);
        EXPECT_EQ(GameTime::NowTime, day);
        engine::Random::Seed(_choice());
    }

    void PlayUntil(const std::function<bool()>& done) {
        constexpr int MostPresses = 2000; // without a day that passes
        int64_t day = 0;
        for (int presses = 0; !done() && !HasFailure(); ++presses) {
            if (std::exchange(day, GameTime::NowTime) != GameTime::NowTime) presses = 0;
            ASSERT_LT(presses, MostPresses) << "There is no way out of " << PrintToString(reader.Texts());
            PressOnce();
        }
    }

    static User& Me() { return User::Instance(); }
    static double Money() { return Me().IsPlayed() ? Me().GetMoney() : 0; }

    std::set<std::string> seen;

private:
    void Watch() {
        engine::Clock::SetByHand(engine::Clock::UnixMilliseconds());
        _events.Clear();
        _events.On(EventConfig::Money, [this] { CountMoney(); });
        _events.On(EventConfig::UIOpenPanel,
                   [this](const Tavo::EventArgs& args) { seen.insert(args.Get<std::string>(0)); });
    }

    // Nobody pays for what he has not read, and while the days go by only his trainers cost him anything.
    void CountMoney() {
        if (!Me().IsPlayed()) return;
        double spent = std::exchange(_money, Me().GetMoney()) - _money;
        EXPECT_GE(_money, 0);
        if (spent <= 0 || IsOpen(ScreenIds::UserRandomEventUI)) return; // whose answers have their price
        if (TimeManager::Instance().IsRunning()) EXPECT_LE(spent, Me().TrainManager->GetWeekCost());
        else EXPECT_THAT(_read, Contains(testing::HasSubstr(Amount(int64_t(spent))))) << PrintToString(_story);
    }

    void PressOnce() {
        ++presses;
        if (std::getenv("KICKVALE_TRAIL")) {
            std::string top;
            for (auto* entry : engine::ScreenEntryBase::All()) if (auto* screen = UIController::Instance().GetScreenById(entry->id); screen && screen->IsVisible() && entry->id != "NavigationUI" && entry->id != "MainUI" && entry->id != "DiamondAnimUI") top += entry->id + (screen->IsLeaving() ? "(leaving) " : " ");
            std::cout << GameTime::NowTime / 86400 << " " << (_story.empty() ? "" : _story.back()) << " -> " << top << "\n";
        }
        if (std::getenv("KICKVALE_TEXTS")) {
            std::string top;
            for (auto* entry : engine::ScreenEntryBase::All()) if (auto* screen = UIController::Instance().GetScreenById(entry->id); screen && screen->IsVisible() && screen->Item()->isEnabled() && entry->id != "NavigationUI" && entry->id != "MainUI" && entry->id != "DiamondAnimUI" && entry->id != "TipsUI") top += entry->id + "+";
            for (std::string text : reader.Texts()) {
                std::string key;
                for (char c : text) if (!std::isdigit(c)) key += c;
                else if (key.empty() || key.back() != '#') key += '#';
                texts.try_emplace(top + ": " + key, text);
            }
        }
        bool isCurious = _choice() % (IsHome() ? 6 : 2) == 0; // who has left the straight way looks around
        if (!KeepsHisCareer()) {
            if (isCurious) PressSomething();
            else if (IsHome() || _choice() % 2) PressKey(Qt::Key_Return);
            else PressKey(Qt::Key_Escape);
        }
        Wait();
    }

    // He likes his career: he destroys nothing, and comes back when he has left.
    bool KeepsHisCareer() {
        if (IsOpen(ScreenIds::SecondaryConfirmationUI)) for (const char* question : {"Delete this career for good?", "Log out? That removes your careers from this device."})
            if (Reads(question)) return Tell("Not now"), true;
        for (auto [screen, way] : {std::pair(ScreenIds::LoadingUI, "Play"), {ScreenIds::SaveUI, "Play on"}, {ScreenIds::CreateUI, "Back"}})
            if (IsOpen(screen) && !Me().IsPlayed()) return Tell(way), true;
        return false;
    }
    bool Tell(const std::string& name) {
        _story.push_back(name);
        if (_story.size() > 40) _story.pop_front();
        return reader.Press(name);
    }

    static bool IsHome() { return IsOpen(ScreenIds::MainUI) && !UIController::Instance().IsHubCovered(); }

    void PressKey(Qt::Key which) {
        _story.push_back(which == Qt::Key_Return ? "Enter" : "Escape");
        for (QEvent::Type type : {QEvent::KeyPress, QEvent::KeyRelease}) {
            QKeyEvent key(type, which, Qt::NoModifier);
            QCoreApplication::sendEvent(display.Canvas()->window(), &key);
        }
    }
    void PressSomething() {
        std::vector<std::string> buttons = reader.Buttons();
        if (buttons.empty()) return;
        _read = reader.Texts();
        std::string next = buttons[_choice() % buttons.size()], other = buttons[_choice() % buttons.size()];
        if (_pressed[other] < _pressed[next]) next = other; // he likes what is new
        ++_pressed[next];
        Tell(next);
    }

    // Mostly he waits while the days go by. The service and the disk take no time of his.
    void Wait() {
        constexpr int Frames = 4, Nervousness = 10;
        Pass(Frames);
        if (_choice() % Nervousness == 0) return;
        while (TimeManager::Instance().IsRunning()) Pass(Frames);
    }
    static void Pass(int frames) {
        for (; frames > 0; --frames) {
            engine::Step(0.1);
            while (Tavo::HttpService::IsBusy() || !SaveFolder::Instance().IsFlushed()) {
                std::this_thread::sleep_for(std::chrono::microseconds(100));
                engine::Step(0);
            }
        }
    }

    std::mt19937 _choice;
    std::map<std::string, int> _pressed;
    std::vector<std::string> _read; // before he pressed something
    double _money = 0;
public: std::map<std::string, std::string> texts; private:
public: int presses = 0; private:
    std::deque<std::string> _story; // what he has pressed lately
    Tavo::EventListeners _events;
    engine::LogListener _log{[this](const engine::LogEntry& entry) {
        if (entry.type != engine::LogType::Log) ADD_FAILURE() << entry.text << "\n" << PrintToString(_story);
    }};
};

TEST_F(RoadTest, ACareerFromItsFirstDayToTheNextLife) {
    const int years = Number("KICKVALE_YEARS", 1);
    Begin();
    const int64_t firstDay = GameTime::NowTime;
    auto clock = std::chrono::steady_clock::now();
    for (int year = 1; year <= years && !HasFailure(); ++year) {
        PlayUntil([&] { return GameTime::NowTime >= firstDay + year * GameConst::YEAR || TimeManager::Instance().IsTimeToRetire(); });
        std::chrono::duration<double> passed = std::chrono::steady_clock::now() - clock;
        std::cout << year << ": " << passed.count() << " s, money " << Money() << ", presses " << presses << ", saves " << RecordManager::Instance().GetRecords().size() << ", seen " << seen.size() << std::endl;
        if (year % 3 == 0) GoOnTheNextDay();
    }
    if (const char* file = std::getenv("KICKVALE_TEXTS")) {
        std::ofstream out(file);
        for (auto& [key, text] : texts) out << key.substr(0, key.find(':')) << "\t" << text << "\n";
    }
    for (const auto* entry : engine::ScreenEntryBase::All())
        if (!seen.contains(entry->id) && !entry->id.starts_with("Coach/")) std::cout << "not seen: " << entry->id << "\n";
}

} // namespace
