/*
 * Copies a ClubLine into the views and layout values of the card.
 */
#include "ui/widgets/ClubCard.h"

#include "data/common/RankString.h"

namespace Kickvale {

void ClubCard::Show(const ClubLine& club) {
    clubIcon.SetPicture(club.icon);
    clubNameText.SetText(club.name);
    leagueText.SetText(club.league);
    rankText.SetText(RankString(club.rank));
    winText.SetText(club.won);
    drawText.SetText(club.drawn);
    loseText.SetText(club.lost);
    clubTargetText.SetText(club.target);
    contractText.SetText(club.contractEnd);
    Set("isContractEnding", club.isContractEnding);
    Set("isJudged", club.rank > 0 && club.targetRank > 0);
    Set("isOver", club.isOver);
    // A higher number is a lower place: 8 misses a target of 6. It has to be read with isJudged,
    // as rank 1 exceeds a target of 0 too.
    Set("isTooLow", club.rank > club.targetRank);
}

} // namespace Kickvale
