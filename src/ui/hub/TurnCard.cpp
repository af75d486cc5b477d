#include "ui/hub/TurnCard.h"

#include "data/constants/Vocabulary.h"
#include "data/world/BattleMiniData.h"

namespace Kickvale {

namespace {

const char* ColorOf(int kind) {
    return kind == BattleType::WORLD_CUP ? "worldCup" : kind == BattleType::CHAMPIONS_LEAGUE ? "continental" : "league";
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
    Count(*this, 0, 1, seconds, [this](double part) { Set("rested", part); })
        .With(Ease::Linear)
        .Call([allow] { allow(true); })
        .Play();
}

void TurnCard::ShowMatch(const NextMatch& match) {
    ShowOnly(&nextMatch);
    Set("kind", ColorOf(match.kind));
    crown.SetActive(false);
    bubble.SetActive(false);
    homeTeam.Set("name", match.homeName);
    homeTeam.Set("picture", match.homeIcon);
    homeTeam.Set("own", match.own == "home");
    awayTeam.Set("name", match.awayName);
    awayTeam.Set("picture", match.awayIcon);
    awayTeam.Set("own", match.own == "away");
    competitionIcon.SetPicture(match.competitionIcon);
    competitionName.SetText(match.competition);
    matchDate.SetText(match.date);
}

} // namespace Kickvale
