#pragma once

#include "tests/ui/StartTest.h"

#include "data/constants/EventConfig.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "framework/net/HttpService.h"
#include "persistence/SaveFolder.h"

#include <QKeyEvent>
#include <deque>
#include <random>
#include <set>

// KICKVALE_SEED=8 plays another life, KICKVALE_YEARS=3 the beginning of one.
inline unsigned Number(const char* variable, unsigned usual) {
    const char* text = std::getenv(variable);
    return text ? unsigned(std::atoi(text)) : usual;
}

// What somebody wants, and for how long he is content when he has had it. Words with a blank at their end are the
// beginning of what he reads.
struct Wish {
    std::string_view words;
    int pause = 0;

    bool IsFor(std::string_view button) const {
        return words.ends_with(' ') ? button.starts_with(words) : button == words;
    }
};

// Somebody who knows nothing of the game. He presses what he reads, and he is curious.
class Wanderer : public StartTest {
protected:
    // The game starts in its own time, and then waits for him.
    void SitDown() {
        engine::Clock::UseDevice();
        Start();
        engine::Clock::SetByHand(engine::Clock::UnixMilliseconds());
        engine::Random::Seed(choice());
        events.Clear();
        events.On(Kickvale::EventConfig::UIOpenPanel,
                  [this](const Tavo::EventArgs& args) { seen.insert(args.Get<std::string>(0)); });
    }

    bool GetsWhatHeWants(std::span<const Wish> wishes, std::vector<std::string> buttons, int64_t now) {
        std::ranges::shuffle(buttons, choice);
        for (const std::string& button : buttons)
            for (const Wish& wish : wishes) {
                if (!wish.IsFor(button) || now < _contentUntil[wish.words]) continue;
                _contentUntil[wish.words] = now + wish.pause;
                return PressThis(button);
            }
        return false;
    }
    void PressSomething(const std::vector<std::string>& buttons) {
        if (buttons.empty()) return;
        const std::string &one = buttons[choice() % buttons.size()], &other = buttons[choice() % buttons.size()];
        PressThis(_known[one] <= _known[other] ? one : other); // he prefers what is new
    }
    bool PressThis(const std::string& name) {
        ++_known[name];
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

    // The service and the disk take none of his time: the same seed is the same life.
    static void PassAMoment() {
        for (int frame = 0; frame < 4; ++frame) {
            engine::Step(0.1);
            while (Tavo::HttpService::IsBusy() || !Kickvale::SaveFolder::Instance().IsFlushed()) {
                std::this_thread::sleep_for(std::chrono::microseconds(100));
                engine::Step(0);
            }
        }
    }

    std::mt19937 choice{Number("KICKVALE_SEED", 7)};
    std::deque<std::string> pressed;         // lately
    std::set<std::string, std::less<>> seen; // screens
    bool mayComplain = false;                // the game, of what he knows
    Tavo::EventListeners events;             // since he has sat down

private:
    void Remember(const std::string& name) {
        constexpr size_t Most = 12;
        pressed.push_back(name);
        if (pressed.size() > Most) pressed.pop_front();
    }

    std::map<std::string, int> _known; // how often he has pressed it
    std::map<std::string_view, int64_t> _contentUntil;
    engine::LogListener _log{[this](const engine::LogEntry& entry) {
        if (entry.type != engine::LogType::Log && !mayComplain)
            ADD_FAILURE() << entry.text << " after " << testing::PrintToString(pressed);
    }};
};
