/*
 * Fills a dialog that compares two clubs before they meet. OnPropertiesSet writes the whole of it;
 * after that a match change rewrites only the kick-off or result through ShowKickOff. Figures of
 * both sides pass through Compare, which yields two texts and the home share, and ComparisonRow
 * puts these into the layout. VersusStarRow adds faces to such a row.
 */
#include "ui/versus/tactics/VersusMatchPreviewUI.h"

#include "data/common/StringUtil.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "ui/versus/VersusFootballers.h"
#include "ui/versus/VersusLines.h"
#include "ui/widgets/Shirt.h"
#include "versus/club/VersusClubManager.h"
#include "versus/season/VersusRounds.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

constexpr int Stars = 3;

std::optional<VersusMatchPreviewProperties> NextMatchSample() {
    const VersusSeason* season = VersusUser::Instance().GetCurrentSeason();
    const VersusBattleMiniData* battle =
        season ? VersusRounds::GetNextBattle(season->RoundSchedule, VersusUser::Instance().ClubId()) : nullptr;
    return battle ? std::optional(VersusMatchPreviewProperties(*season, *battle)) : std::nullopt;
}

const ScreenEntry<VersusMatchPreviewUI> entry{ScreenIds::VersusMatchPreviewUI, NextMatchSample};

// Home 60 and away 40 give a part of 0.6. A sum of zero gives the even 0.5 instead of a division
// by zero.
ComparisonLine Compare(int home, int away) {
    return {StringUtil::Grouped(home), StringUtil::Grouped(away), home + away > 0 ? double(home) / (home + away) : 0.5};
}

} // namespace

void ComparisonRow::Show(const ComparisonLine& line, int) {
    Set("home", line.home);
    Set("away", line.away);
    Set("part", line.part);
}

void VersusStarRow::Show(const StarLine& line, int) {
    // Named in full because this class's own Show hides the inherited one.
    ComparisonRow::Show(line.skill);
    Set("homeFace", line.homeFace);
    Set("awayFace", line.awayFace);
    Set("isHome", line.isHome);
}

// Stays open when the match is played meanwhile. Otherwise a click on this dialog could hit the page below.
VersusMatchPreviewUI::VersusMatchPreviewUI() {
    Listen(EventConfig::VersusMatchChange, [this] { ShowKickOff(); });
    Button(*this, "returnBtn").OnClick([this] { Hide(); });
}

void VersusMatchPreviewUI::OnPropertiesSet() {
    const auto& [season, battle, home, away] = Properties();
    // With a club missing, nothing is drawn, since the code below dereferences both.
    if (!home || !away) return Hide();
    FixtureLine fixture = FixtureOf(*season, *battle);
    bool isHome = fixture.own == "home";
    _sides.Show(fixture);
    ShowKickOff();
    Set("isHome", isHome);
    Set("hasBegun", season->CurrentRoundPlayed > 0);
    ShowHabits(*home, "home");
    ShowHabits(*away, "away");
    strength.Show(Compare(home->GetClubStrength(), away->GetClubStrength()));
    attack.Show(Compare(home->GetAttackStrength(), away->GetAttackStrength()));
    defence.Show(Compare(home->GetDefenceStrength(), away->GetDefenceStrength()));
    std::vector<const VersusPlayer*> ours = home->GetTopClubPlayer(Stars), theirs = away->GetTopClubPlayer(Stars);
    std::vector<StarLine> lines;
    // Pairs men by their place in both lists and stops at the shorter: three against two give two
    // rows.
    for (size_t i = 0; i < std::min(ours.size(), theirs.size()); ++i) {
        ComparisonLine skill = Compare(ours[i]->GetPositionAbilityScore(0), theirs[i]->GetPositionAbilityScore(0));
        // The names join the texts only after Compare has taken the share from the bare numbers.
        // The away side is mirrored: scores 90 and 85 give "90 Name" and "Name 85".
        skill.home += " " + Shirt::NameOn(ours[i]->Name());
        skill.away = Shirt::NameOn(theirs[i]->Name()) + " " + skill.away;
        lines.push_back({std::move(skill), FootballerOf(*ours[i], fixture.homeIcon).face,
                         FootballerOf(*theirs[i], fixture.awayIcon).face, isHome});
    }
    stars.SetData(lines);
}

void VersusMatchPreviewUI::ShowKickOff() {
    // Worked out anew on each call, because the score text changes once the match is played.
    FixtureLine fixture = FixtureOf(*Properties().season, *Properties().battle);
    Set("kickOff", fixture.score);
    Set("isPlayed", fixture.played);
}

// Shows the formation and tactic that the club has used most in this league, not those for the next match. Those
// are shown only before the club's first match.
void VersusMatchPreviewUI::ShowHabits(const VersusClub& club, std::string_view side) {
    // Builds the layout's names for either side: "away" and "Tactic" give "awayTactic".
    auto of = [side](std::string_view what) { return std::string(side).append(what); };
    const VersusSeason& season = *Properties().season;
    View(*this, of("Team")).Set("rank", RankOf(season, club.ClubId));
    Set(of("Results"), LastFiveOf(season, club.ClubId, side == "home")); // empty places are at the outer ends
    const VersusClubBase* record = VersusClubManager::Instance().GetVersusClubBase(club.ClubId);
    // Rank and results come from the season and are already set; formation and tactic need the
    // club's record.
    if (!record) return;
    const auto* tactic = FindConfig<CoachTacticsConfigTable>(record->GetMostUsedTaticId(season.LeagueId));
    Set(of("Formation"), record->GetMostUsedFormationId(season.LeagueId));
    Set(of("Tactic"), tactic ? std::string(tactic->name()) : std::string());
}

} // namespace Kickvale
