/*
 * Readies a person for each sample turn, and tells the loops that play those turns whether the
 * league has come far enough.
 */
#include "ui/common/SampleLife.h"

#include "career/person/Person.h"
#include "competitions/leagues/League.h"

namespace Kickvale {

void SampleLife::PrepareForTurn(Person& me) {
    std::vector<int> abilities = me.GetAbilitys();
    // Goes round the abilities: of three, the fourth assignment goes to the first again.
    for (size_t i = 0; me.CheckCanAssignExpOnce(); ++i) me.AssignExpOnce(abilities[i % abilities.size()]);
    me.ForceClearSeasonCd();
    me.AddHP(me.GetMaxHP() - me.GetHP(), false);
}

bool SampleLife::HasReached(const League* league, int season, int round) {
    const CourseBase* now = league ? league->GetNowRound() : nullptr;
    return now && league->NowSeason->SeasonRound >= season && now->RoundName >= round;
}

} // namespace Kickvale
