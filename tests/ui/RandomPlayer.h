#pragma once

#include "tests/ui/StartTest.h"

#include "data/constants/EventConfig.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "framework/net/HttpService.h"
#include "persistence/SaveFolder.h"

#include <QKeyEvent>
#include <deque>
#include <random>
#include <set>

// KICKVALE_SEED=8 plays another life, KICKVALE_YEARS=3 only its first three years.
inline unsigned Number(const char* variable, unsigned usual) {
    const char* text = std::getenv(variable);
    return text ? unsigned(std::atoi(text)) : usual;
}

// A button that is pressed before others, and the pause until it is pressed again. Words that end with a space are the
// beginning of the button's text.
struct Wish {
    std::string_view words;
    int pause = 0;

    bool IsFor(std::string_view button) const {
        return words.ends_with(' ') ? button.starts_with(words) : button == words;
    }
};

// Plays without knowing the game: presses buttons by their texts, and prefers those that he has pressed least.
class RandomPlayer : public StartTest {
protected:
    // The game starts in real time. Then the clock stands still until the test moves it.
    void StartGame() {
        engine::Clock::UseDevice();
        Start();
        engine::Clock::SetByHand(engine::Clock::UnixMilliseconds());
        engine::Random::Seed(choice());
        events.Clear();
        events.On(Kickvale::EventConfig::UIOpenPanel,
                  [this](const Tavo::EventArgs& args) { seen.insert(args.Get<std::string>(0)); });
    }

    bool PressWish(std::span<const Wish> wishes, std::vector<std::string> buttons, int64_t now) {
        std::ranges::shuffle(buttons, choice);
        for (const std::string& button : buttons)
            for (const Wish& wish : wishes) {
                if (!wish.IsFor(button) || now < _notAgainUntil[wish.words]) continue;
                _notAgainUntil[wish.words] = now + wish.pause;
                return PressButton(button);
            }
        return false;
    }
    void PressAny(const std::vector<std::string>& buttons) {
        if (buttons.empty()) return;
        const std::string &one = buttons[choice() % buttons.size()], &other = buttons[choice() % buttons.size()];
        PressButton(_timesPressed[one] <= _timesPressed[other] ? one : other); // the one that was pressed less often
    }
    bool PressButton(const std::string& name) {
        ++_timesPressed[name];
        Remember(name);
        reader.Press(name);
        return true;
    }
    void PressKey(Qt::Key which) {
        Remember(which == Qt::Key_Return ? "(Enter)" : "(Escape)");
        for (QEvent::Type type : {QEvent::KeyPress, QEvent::KeyRelease}) {
            QKeyEvent key(type, which, Qt::NoModifier);
            QCoreApplication::sendEvent(display.Canvas()->window(), &key);
        }
    }

    // Waits for the service and the disk without moving the clock, so that the same seed plays the same life.
    static void WaitForServices() {
        for (int frame = 0; frame < 4; ++frame) {
            engine::Step(0.1);
            while (Tavo::HttpService::IsBusy() || !Kickvale::SaveFolder::Instance().IsFlushed()) {
                std::this_thread::sleep_for(std::chrono::microseconds(100));
                engine::Step(0);
            }
        }
    }

    std::mt19937 choice{Number("KICKVALE_SEED", 7)};
    std::deque<std::string> pressed;         // the last buttons and keys
    std::set<std::string, std::less<>> seen; // screens
    bool allowsWarnings = false;             // in the log, for tests that expect some
    Tavo::EventListeners events;             // since the game was started

private:
    void Remember(const std::string& name) {
        constexpr size_t Most = 12;
        pressed.push_back(name);
        if (pressed.size() > Most) pressed.pop_front();
    }

    std::map<std::string, int> _timesPressed; // how often each button was pressed
    std::map<std::string_view, int64_t> _notAgainUntil;
    engine::LogListener _log{[this](const engine::LogEntry& entry) {
        if (entry.type != engine::LogType::Log && !allowsWarnings)
            ADD_FAILURE() << entry.text << " after pressing " << testing::PrintToString(pressed);
    }};
};
