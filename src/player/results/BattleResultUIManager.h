#pragma once

#include "career/results/ResultQueue.h"

namespace Kickvale {

class PlayerBattle;

// The screens that follow a turn of the player career.
class BattleResultUIManager : public Tavo::Singleton<BattleResultUIManager>, public ResultQueue {
public:
    // After a career was entered: points of its last match may still wait to be spent.
    void OfferAssignedExp();

protected:
    void AddBattle() override;
    void AddLast() override { CheckEvaluation(); }
    bool IsComplete() const override;
    void EndShow() override;

private:
    void CheckEvaluation();
};

} // namespace Kickvale
