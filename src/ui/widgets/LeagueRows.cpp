/*
 * Copies the fields of table and ranking lines into the texts, pictures and layout properties of
 * their list rows.
 */
#include "ui/widgets/LeagueRows.h"

#include <fmt/format.h>

namespace Kickvale {

void LeagueRow::Show(const TableLine& line, int) {
    Set("own", line.own);
    Set("prospect", line.prospect);
    Set("isGoal", line.isGoal);
    // Positive when the club has climbed: from place 5 to 3 gives 2. Without an earlier place it
    // is 0.
    Set("climbed", line.lastRank < 0 ? 0 : line.lastRank - line.rank);
    rankText.SetText(line.rank);
    clubIcon.SetPicture(line.icon);
    clubIcon.Set("led", line.led);
    clubNameText.SetText(line.name);
    matchText.SetText(line.played);
    winText.SetText(line.won);
    drawText.SetText(line.drawn);
    loseText.SetText(line.lost);
    Set("countsGoals", !line.goals.empty());
    // The difference is written with its sign, as in +7 or -3, but zero stays a plain 0.
    if (!line.goals.empty()) goalText.SetText(line.goals);
    else goalText.SetText(line.goalDifference ? fmt::format("{:+}", line.goalDifference) : "0");
    scoreText.SetText(line.points);
}

void RankingRow::Show(const RankingLine& line, int) {
    Set("own", line.own);
    Set("leads", line.rank == 1);
    rankText.SetText(line.rank);
    clubIcon.SetPicture(line.icon);
    playerNameText.SetText(line.name);
    playerNameText.Set("note", line.position.empty() ? line.team : line.position + " · " + line.team);
    face.SetPicture(line.face);
    countText.SetText(line.count);
}

} // namespace Kickvale
