#include "ui/widgets/lineup/LineUpChoice.h"

#include "data/constants/ResPath.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "match/CoachBattlePropertyLogic.h"

#include <algorithm>
#include <cmath>

namespace Kickvale {

namespace {

constexpr int MostDots = 3;

// Compared with the tactic that does most for it.
int DotsOf(const CoachTacticsConfig& tactic, float CoachTacticsConfig::*what) {
    float most = 0;
    for (const CoachTacticsConfig& row : ConfigList<CoachTacticsConfigTable>()) most = std::max(most, row.*what);
    return most > 0 ? static_cast<int>(std::lround(tactic.*what / most * MostDots)) : 0;
}

bool Beats(int tacticsId, int opponentTacticsId) {
    return opponentTacticsId != 0 &&
           !CoachBattlePropertyLogic::CheckRestictTacticsForTactics(opponentTacticsId, tacticsId);
}

std::string_view Remark(int tacticsId, int formationId, int opponentTacticsId) {
    if (!CoachBattlePropertyLogic::CheckFormationForTactics(tacticsId, formationId)) return "clash";
    if (opponentTacticsId == 0) return "";
    if (!CoachBattlePropertyLogic::CheckRestictTacticsForTactics(tacticsId, opponentTacticsId)) return "beaten";
    return Beats(tacticsId, opponentTacticsId) ? "beats" : "";
}

} // namespace

std::vector<LineUpChoice> FormationChoices(const std::vector<PlayableFormation>& known, int formationId,
                                           int tacticsId) {
    std::vector<LineUpChoice> choices;
    for (auto [id, level] : known) {
        const auto* row = FindConfig<CoachFormationConfigTable>(id);
        if (!row) continue;
        bool suits = CoachBattlePropertyLogic::CheckFormationForTactics(tacticsId, id);
        choices.push_back({.id = id,
                           .name = row->Name(),
                           .picture = fmt::format("{}{}", ResPath::FORMATION_ICON, id),
                           .note = level > 0 ? fmt::format("Lv{}", level) : "",
                           .remark = suits ? "" : "clash",
                           .isChosen = id == formationId});
    }
    return choices;
}

std::vector<LineUpChoice> TacticChoices(int tacticsId, int formationId, int opponentTacticsId) {
    const auto* formation = FindConfig<CoachFormationConfigTable>(formationId);
    std::vector<LineUpChoice> choices;
    for (const CoachTacticsConfig& row : ConfigList<CoachTacticsConfigTable>())
        choices.push_back({.id = row.id,
                           .name = row.name(),
                           .note = formation ? formation->Name() : "",
                           .attack = DotsOf(row, &CoachTacticsConfig::atk),
                           .defence = DotsOf(row, &CoachTacticsConfig::def),
                           .remark = Remark(row.id, formationId, opponentTacticsId),
                           .beats = Beats(row.id, opponentTacticsId),
                           .isChosen = row.id == tacticsId});
    return choices;
}

void LineUpChoiceItem::Show(const LineUpChoice& choice, int) {
    Set("name", choice.name);
    Set("picture", choice.picture);
    Set("note", choice.note);
    Set("attack", choice.attack);
    Set("defence", choice.defence);
    Set("remark", choice.remark);
    Set("beats", choice.beats);
    Set("chosen", choice.isChosen);
    engine::Button(Item()).OnClick([choose = choice.choose, id = choice.id] { choose(id); });
}

} // namespace Kickvale
