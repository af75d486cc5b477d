#include "ui/versus/VersusFootballers.h"

#include "data/constants/ResPath.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "ui/widgets/Faces.h"
#include "versus/season/VersusUser.h"

#include <fmt/format.h>

namespace Kickvale {

namespace {

std::string NoteOf(int position, int age) { return fmt::format("{} · {}", PositionName(position), age); }

} // namespace

FootballerLine FootballerOf(int playerId, int age, std::string_view badge) {
    const PlayerConfig* row = FindConfig<PlayerConfigTable>(playerId);
    if (!row) return {};
    return {row->name(), NoteOf(row->position, age), FaceOf(playerId, badge)};
}

FootballerLine FootballerOf(const VersusPlayer& player, std::string_view badge) {
    return {player.Name(), NoteOf(player.Position, player.CurAge), FaceOf(player.id, badge)};
}

std::string BadgePath(int icon) { return fmt::format("{}{}", ResPath::CLUB_ICON, icon); }

std::string OwnBadge() { return BadgePath(VersusUser::Instance().ClubIconAsInt()); }

std::string PositionName(int position) {
    const PositionConfig* row = FindConfig<PositionConfigTable>(position);
    return row ? row->name() : std::string();
}

} // namespace Kickvale
