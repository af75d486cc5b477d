#include "ui/widgets/lineup/LineUpChoice.h"

#include "data/common/RankString.h"
#include "data/common/StringUtil.h"
#include "data/constants/ResPath.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "match/CoachBattlePropertyLogic.h"

#include <algorithm>
#include <cmath>

namespace Kickvale {

namespace {

constexpr int MostDots = 3;

// Rates a tactic from 0 to MostDots, compared with the one that is best at it.
int DotsOf(const CoachTacticsConfig& tactic, float CoachTacticsConfig::*what) {
    float most = 0;
    for (const CoachTacticsConfig& row : ConfigList<CoachTacticsConfigTable>()) most = std::max(most, row.*what);
    return most > 0 ? static_cast<int>(std::lround(tactic.*what / most * MostDots)) : 0;
}

bool Beats(int tacticsId, int opponentTacticsId) {
    return opponentTacticsId != 0 &&
           !CoachBattlePropertyLogic::CheckRestictTacticsForTactics(opponentTacticsId, tacticsId);
}

std::string TacticsBeatenBy(int tacticsId) {
    std::vector<std::string> names;
    for (const CoachTacticsConfig& row : ConfigList<CoachTacticsConfigTable>())
        if (Beats(tacticsId, row.id)) names.push_back(row.name());
    return fmt::format("{}", fmt::join(names, "\n"));
}

} // namespace

std::string_view TacticRemark(int tacticsId, int formationId, int opponentTacticsId) {
    if (!CoachBattlePropertyLogic::CheckFormationForTactics(tacticsId, formationId)) return "clash";
    if (opponentTacticsId == 0) return "";
    if (!CoachBattlePropertyLogic::CheckRestictTacticsForTactics(tacticsId, opponentTacticsId)) return "beaten";
    return Beats(tacticsId, opponentTacticsId) ? "beats" : "";
}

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
                           .note = level > 0 ? LevelString(level) : "",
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
                           .remark = TacticRemark(row.id, formationId, opponentTacticsId),
                           .beats = Beats(row.id, opponentTacticsId),
                           .beatenTactics = opponentTacticsId == 0 ? TacticsBeatenBy(row.id) : std::string(),
                           .isChosen = row.id == tacticsId});
    return choices;
}

std::string CountTactics(const std::vector<int>& played) {
    constexpr size_t Told = 3;
    std::vector<std::pair<int, std::string>> counts;
    for (const CoachTacticsConfig& row : ConfigList<CoachTacticsConfigTable>())
        if (auto count = std::ranges::count(played, row.id)) counts.emplace_back(-count, row.name());
    std::ranges::stable_sort(counts, {}, &std::pair<int, std::string>::first);
    if (counts.size() > Told) counts.resize(Told);
    std::vector<std::string> texts;
    for (const auto& [count, name] : counts)
        texts.push_back(counts.size() == 1 || count == -1 ? name : fmt::format("{}× {}", -count, name));
    return StringUtil::List(texts);
}

void LineUpChoiceItem::Show(const LineUpChoice& choice, int) {
    Set("name", choice.name);
    Set("picture", choice.picture);
    Set("note", choice.note);
    Set("attack", choice.attack);
    Set("defence", choice.defence);
    Set("remark", choice.remark);
    Set("beats", choice.beats);
    Set("beatenTactics", choice.beatenTactics);
    Set("chosen", choice.isChosen);
    engine::Button(Item()).OnClick([choose = choice.choose, id = choice.id] { choose(id); });
}

} // namespace Kickvale
