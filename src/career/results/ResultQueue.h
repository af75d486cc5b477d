#pragma once

#include "career/results/ResultReports.h"
#include "framework/EventManager.h"

#include <deque>

namespace Kickvale {

// The screens that follow a turn: made from its reports in a fixed order, then shown one after another. Each raises
// "ShowNextBattleEndUI" when it is closed. Only the queue of the career that is played listens. While the player holds
// the button down, the game goes past screens that only report.
class ResultQueue {
public:
    // When a career is entered, and when it is left.
    void Init();
    void Logout();

    // Before and after a turn.
    void Clear();
    void MakeBattleResultUIList();

    // After a career was entered: shows what the last turn has left open. Experience may wait to be spent, and an event
    // for its answer.
    void ShowUnanswered();

    // What is still to be shown.
    const std::deque<BattleResultUIItem>& GetQueue() const { return _queue; }

protected:
    explicit ResultQueue(std::string_view propertyScreen = {}) : _propertyScreen(propertyScreen) {}
    virtual ~ResultQueue() = default;

    virtual void AddBattle() = 0; // the user's match of the turn, if there was one
    virtual void AddLast() {}     // what comes after all reports
    virtual bool IsComplete() const { return true; }
    virtual void EndShow();

    void Add(std::string_view screenId, std::any properties, bool onlyReports) {
        _queue.push_back({screenId, std::move(properties), onlyReports});
    }

    void AddAssignedExp(); // the screen on which the user spends experience, unless there is none

private:
    void AddSlots(ResultSlot first, ResultSlot last);
    void ShowNextUI();

    const std::string_view _propertyScreen;
    std::deque<BattleResultUIItem> _queue;
    std::string_view _opened; // the screen that came last
    Tavo::EventListeners _events;
};

} // namespace Kickvale
