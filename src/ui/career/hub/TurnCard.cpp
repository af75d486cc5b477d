/*
 * Fills the hub card for the next turn and holds back its turn buttons for a time. The showing
 * methods go through ShowOnly, so at most one of the four parts is active. A block is a timed
 * tween plus its end time, which BlockAtMost compares before it starts a shorter one.
 */
#include "ui/career/hub/TurnCard.h"

#include "competitions/LeagueBase.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "engine/Clock.h"

namespace Kickvale {

namespace {

const char* ColorOf(int leagueType) {
    return leagueType == LeagueType::WORLD_CUP          ? "worldCup"
           : leagueType == LeagueType::CHAMPIONS_LEAGUE ? "continental"
                                                        : "league";
}

} // namespace

// Compares addresses, so `part` must point to one of the four members; null hides them all.
void TurnCard::ShowOnly(const View* part) {
    for (const View* each : {&nextMatch, &nextWeek, &retirement, &rebirth}) each->SetActive(each == part);
}

void TurnCard::BlockButtons(double seconds) {
    auto setBlocked = [this](bool isBlocked) {
        Set("isBlocked", isBlocked);
        nextMatchBtn.SetInteractable(!isBlocked);
        nextWeekBtn.SetInteractable(!isBlocked);
    };
    setBlocked(true);
    _blockEnd = engine::Clock::Time() + seconds;
    // A tween left from an earlier block would otherwise release the buttons before the new end.
    _block.Kill();
    _block = Motion(*this).Pause(seconds).Call([setBlocked] { setBlocked(false); }).Play();
}

// Blocked until 13, a call at 11 with 1 second moves the end to 12. At 12.5 it would be 13.5, so
// the block stays.
void TurnCard::BlockAtMost(double seconds) {
    if (_block.IsRunning() && _blockEnd > engine::Clock::Time() + seconds) BlockButtons(seconds);
}

void TurnCard::ShowWeek(const WeekLine& week) {
    ShowOnly(&nextWeek);
    nextWeek.Set("opponent", week.opponent);
    nextWeek.Set("picture", week.opponentIcon);
    nextWeek.Set("date", week.date);
    nextWeek.Set("isHome", week.isHome);
    nextWeek.Set("opponentRank", week.opponentRank);
    nextWeek.Set("rank", week.rank);
    nextWeek.Set("results", fmt::format("{}", fmt::join(week.results, " ")));
}

void TurnCard::ShowMatch(const FixtureLine& match, int leagueId, bool isFinal) {
    ShowOnly(&nextMatch);
    Set("isFinal", isFinal);
    crown.SetActive(false);
    bubble.SetActive(false);
    _sides.Show(match);
    matchDate.SetText(match.score);

    const auto* league = FindConfig<LeagueConfigTable>(leagueId);
    Set("kind", ColorOf(league ? league->Type : 0));
    competitionIcon.SetPicture("Sprites/LeagueIcon/", leagueId);
    competitionName.SetText(league ? league->Name() : std::string());
}

} // namespace Kickvale
