#pragma once

#include "competitions/cups/EliminationStageBase.h"
#include "match/PlayerBattle.h"

#include <optional>

namespace Kickvale {

// The knockouts of the continental cup. A pair plays on every day that the table has for its round, with
// changing hosts, and all its goals count. The days of a round are made when the one before is decided.
class CLEliminationStage : public EliminationStageBase {
public:
    using EliminationStageBase::EliminationStageBase;

    void GroupedClub() override;
    bool BattleByDate(int64_t date) override;

    std::vector<CLClub*> GetPlayingClubs() const; // still in, in the order of the bracket

    // The result of two clubs at the first one's ground; nothing while they have not played.
    std::optional<CLEliminationBattleResult> GetClubResult(int homeId, int awayId) const;

protected:
    void MakeCourse(int roundType) override;

    // A coach's match may end after its day. The round is decided at once, because he may have another club tomorrow.
    void RoundEnded(const ClCourseRound&) override { CheckUpgrade(); }

private:
    void CheckUpgrade();
    void DoUpgrade();
};

} // namespace Kickvale
