#pragma once

#include "career/results/ResultQueue.h"
#include "data/constants/ScreenIds.h"

namespace Kickvale {

class PlayerBattle;

// The screens that follow a turn of the player career.
class BattleResultUIManager : public Tavo::Singleton<BattleResultUIManager>, public ResultQueue {
public:
    BattleResultUIManager() : ResultQueue(ScreenIds::PropertyUI) {}

protected:
    void AddBattle() override;
    void AddLast() override { CheckEvaluation(); }
    bool IsComplete() const override;
    void EndShow() override;

private:
    void CheckEvaluation();
};

} // namespace Kickvale
