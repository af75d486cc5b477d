#include "ui/career/hub/TurnCard.h"

#include "competitions/LeagueBase.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "engine/core/Clock.h"

namespace Kickvale {

namespace {

const char* ColorOf(int leagueType) {
    return leagueType == LeagueType::WORLD_CUP          ? "worldCup"
           : leagueType == LeagueType::CHAMPIONS_LEAGUE ? "continental"
                                                        : "league";
}

} // namespace

void TurnCard::ShowOnly(const View* part) {
    for (const View* each : {&nextMatch, &nextWeek, &retirement, &rebirth}) each->SetActive(each == part);
}

void TurnCard::Rest(double seconds) {
    auto allow = [this](bool allowed) {
        nextMatchBtn.SetInteractable(allowed);
        nextWeekBtn.SetInteractable(allowed);
    };
    allow(false);
    _restEnds = engine::Clock::Time() + seconds;
    _rest.Kill();
    _rest = Count(*this, 0, 1, seconds, [this](double part) { Set("rested", part); })
                .With(Ease::Linear)
                .Call([allow] { allow(true); })
                .Play();
}

void TurnCard::CutRest(double seconds) {
    if (_rest.IsRunning() && _restEnds > engine::Clock::Time() + seconds) Rest(seconds);
}

void TurnCard::ShowWeek(const WeekLine& week) {
    ShowOnly(&nextWeek);
    nextWeek.Set("opponent", week.opponent);
    nextWeek.Set("picture", week.opponentIcon);
    nextWeek.Set("date", week.date);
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
