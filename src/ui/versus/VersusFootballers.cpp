/*
 * Turns a footballer into the texts and the picture that rows and cards show. Both forms of
 * FootballerOf gather name, position, age and face, one from the config tables and one from a
 * VersusPlayer, and hand them to LineOf, which joins them into the long and the short note.
 * OtherPositions ranks positions by a score that the caller supplies. Nothing is kept between
 * calls.
 */
#include "ui/versus/VersusFootballers.h"

#include "data/common/Lang.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "data/constants/VersusConst.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "ui/widgets/Faces.h"
#include "versus/user/VersusUser.h"

#include <algorithm>
#include <ranges>

#include <fmt/format.h>

namespace Kickvale {

namespace {

// A position that the table lacks gives no error: the notes then start with the dot and hold just
// the age.
FootballerLine LineOf(std::string name, int position, int age, std::string face) {
    const PositionConfig* row = FindConfig<PositionConfigTable>(position);
    std::string years = " · " + Lang::Count(LangID::YearOld, age);
    return {std::move(name), PositionName(position) + years, (row ? row->abbreviation() : std::string()) + years,
            std::move(face)};
}

} // namespace

FootballerLine FootballerOf(int playerId, int age, std::string_view badge) {
    const PlayerConfig* row = FindConfig<PlayerConfigTable>(playerId);
    return row ? LineOf(row->name(), row->position, age, FaceOf(playerId, badge)) : FootballerLine();
}

FootballerLine FootballerOf(const VersusPlayer& player, std::string_view badge) {
    return LineOf(player.Name(), player.Position, player.CurAge, FaceOf(player.id, badge));
}

std::string OwnBadge() { return BadgePath(VersusUser::Instance().ClubIconAsInt()); }

std::string PositionName(int position) {
    const PositionConfig* row = FindConfig<PositionConfigTable>(position);
    return row ? row->name() : std::string();
}

std::string StaminaOf(const VersusPlayer& player) {
    return fmt::format("{}/{}", static_cast<int>(player._hp), VersusConst::INIT_HP);
}

// For a goalkeeper the loop adds nothing, so the list stays empty, nothing is shown and the text
// is empty.
std::string OtherPositions(int position, const std::function<int(int position)>& score) {
    std::vector<std::pair<int, std::string>> places;
    for (const PositionConfig& row : ConfigList<PositionConfigTable>())
        if (position != PositionId::GK && row.id != PositionId::GK && row.id != position)
            places.emplace_back(score(row.id), row.abbreviation());
    // Stable, so positions with equal scores keep the order of the table.
    std::ranges::stable_sort(places, std::ranges::greater(), &std::pair<int, std::string>::first);
    size_t equals = static_cast<size_t>(
        std::ranges::count(places, places.empty() ? 0 : places.front().first, &std::pair<int, std::string>::first));
    std::string text; // "ST, LW 72": he is equally strong in both
    // Two positions are shown, or more if they tie for the best score, up to four: 72, 70, 68
    // shows two, 72, 72, 72, 65 shows three.
    size_t shown = std::min({places.size(), size_t{4}, std::max<size_t>(equals, 2)});
    std::vector<std::string> alike;
    for (size_t i = 0; i < shown; ++i) {
        alike.push_back(places[i].second);
        // Equal neighbours wait in the list until the score changes or the last shown position is
        // reached, so that their score is written once after them.
        if (i + 1 < shown && places[i + 1].first == places[i].first) continue;
        text += fmt::format("{}{} {}", text.empty() ? "" : " · ", StringUtil::List(alike), places[i].first);
        alike.clear();
    }
    return text;
}

} // namespace Kickvale
