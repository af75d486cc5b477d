/*
 * Fills the World Cup bracket from the current cup; without a cup, the title is empty and the map
 * gets empty rounds.
 */
#include "ui/player/cups/WorldCupEliminationUI.h"

#include "competitions/LeagueManager.h"

namespace Kickvale {

namespace {

const ScreenEntry<WorldCupEliminationUI> entry{ScreenIds::WorldCupEliminationUI};

} // namespace

void WorldCupEliminationUI::OnPropertiesSet() {
    const CupBase* cup = LeagueManager::Instance().GetWorldCupLeague();
    EliminationRounds rounds = cup ? KnockoutsOf(*cup) : EliminationRounds{};
    titleText.SetText(cup ? cup->GetName() : std::string());
    // Has to come before the next line, which moves the rounds away.
    noteText.SetText(rounds.nowTitle);
    matchMap.Show(std::move(rounds), nextBtn);
}

} // namespace Kickvale
