#pragma once

#include "career/ResultReports.h"
#include "framework/EventManager.h"

#include <deque>

namespace Kickvale {

class PlayerBattle;

// The screens that follow a turn: made from its reports in a fixed order, then shown one after another. Each raises
// "ShowNextBattleEndUI" when it is closed.
class BattleResultUIManager : public Tavo::Singleton<BattleResultUIManager> {
public:
    // When a career is entered, and when it is left.
    void Init();
    void Logout();

    // Around a turn.
    void Clear();
    void MakeBattleResultUIList();

    // What is still to be shown.
    const std::deque<BattleResultUIItem>& GetQueue() const { return _queue; }

private:
    void AddBattle(PlayerBattle& battle);
    void AddSlots(ResultSlot first, ResultSlot last);
    void CheckEvaluation();
    void ShowNextUI();
    void EndShow();

    std::deque<BattleResultUIItem> _queue;
    Tavo::EventListeners _events;
};

} // namespace Kickvale
