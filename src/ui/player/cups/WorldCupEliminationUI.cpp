#include "ui/player/cups/WorldCupEliminationUI.h"

#include "competitions/LeagueManager.h"

namespace Kickvale {

namespace {

const ScreenEntry<WorldCupEliminationUI> entry{ScreenIds::WorldCupEliminationUI};

} // namespace

WorldCupEliminationUI::WorldCupEliminationUI() {
    Button(*this, "nextBtn").OnClick([this] { matchMap.IsPlaying() ? matchMap.End() : Finish(); });
}

void WorldCupEliminationUI::OnPropertiesSet() {
    const CupBase* cup = LeagueManager::Instance().GetWorldCupLeague();
    EliminationRounds rounds = cup ? KnockoutsOf(*cup) : EliminationRounds{};
    titleText.SetText(cup ? cup->GetName() : std::string());
    noteText.SetText(rounds.nowTitle);
    matchMap.Show(std::move(rounds), true);
}

} // namespace Kickvale
