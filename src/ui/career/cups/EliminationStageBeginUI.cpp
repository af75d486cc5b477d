/*
 * Turns a cup's knockout bracket into pairings and shows them as rows that appear one after
 * another. The same pairing function also decides whether there is a draw to show: the screen
 * entry yields properties only for a cup that has at least one pair. The properties carry just the
 * type, so the panel looks the cup up again and builds its rows from the bracket as it is then.
 */
#include "ui/career/cups/EliminationStageBeginUI.h"

#include "competitions/LeagueManager.h"
#include "data/constants/LangID.h"
#include "screen/Clips.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/LeagueLines.h"

namespace Kickvale {

namespace {

std::vector<FixtureLine> PairingsOf(const CupBase& cup, int battleType) {
    std::vector<FixtureLine> lines;
    if (!cup.NowSeason) return lines;
    // Neighbours in the list meet: 0 and 1, 2 and 3, so 16 teams give 8 lines. Testing `i + 1`
    // also copes with an empty list and leaves out an odd last team.
    const std::vector<CupTeam*>& bracket = cup.NowSeason->GetEliminationStage().AllList;
    for (size_t i = 0; i + 1 < bracket.size(); i += 2) {
        lines.push_back(PairingOf(battleType, bracket[i]->Id(), bracket[i + 1]->Id()));
        lines.back().score = "–";
    }
    return lines;
}

std::optional<EliminationStageBeginProperties> Drawn(EliminationStageBeginType type, int cupId) {
    auto* cup = dynamic_cast<const CupBase*>(FindLeague(cupId));
    // The battle type does not matter here, because the lines are only tested for being there.
    return cup && !PairingsOf(*cup, 0).empty() ? std::optional(EliminationStageBeginProperties{type}) : std::nullopt;
}

const ScreenEntry<EliminationStageBeginUI> entry{
    ScreenIds::EliminationStageBeginUI,
    [] { return Drawn(EliminationStageBeginType::WorldCup, LeagueType::WORLD_CUP); },
    [] { return Drawn(EliminationStageBeginType::ChampionLeague, LeagueType::CHAMPIONS_LEAGUE); }};

} // namespace

void EliminationStageBeginUI::OnPropertiesSet() {
    bool isWorldCup = Properties().type == EliminationStageBeginType::WorldCup;
    Set("isWorldCup", isWorldCup);
    titleText.SetText(Lang::Get(isWorldCup ? LangID::WCLKnockDraw : LangID::QCLKnockDraw));
    matchTimeText.SetText(Lang::Get(isWorldCup ? LangID::WCLKnockDrawTime : LangID::QCLKnockDrawTime));
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    auto* cup =
        dynamic_cast<const CupBase*>(FindLeague(isWorldCup ? LeagueType::WORLD_CUP : LeagueType::CHAMPIONS_LEAGUE));
    std::vector<FixtureLine> pairings;
    if (cup) pairings = PairingsOf(*cup, isWorldCup ? BattleType::WORLD_CUP : BattleType::CHAMPIONS_LEAGUE);
    // True when at least one pairing has a side of the player's own; without pairings it is false.
    Set("isIn", !std::ranges::all_of(pairings, &std::string_view::empty, &FixtureLine::own));
    itemList.SetData(pairings);
    for (size_t i = 0; i < itemList.Count(); ++i) engine::PlayClip(itemList[i], engine::Clip::Show, 0.15 * double(i));
}

} // namespace Kickvale
