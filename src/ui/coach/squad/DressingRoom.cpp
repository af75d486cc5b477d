/*
 * Fills the room's picture and up to three portraits from the coach's club; without a club it
 * changes nothing.
 */
#include "ui/coach/squad/DressingRoom.h"

#include "coach/person/CoachUser.h"
#include "coach/world/CoachClub.h"

namespace Kickvale {

void DressingRoom::Show(int ringleader) {
    const CoachClub* club = CoachUser::Instance().GetClub();
    if (!club) return;
    Set("picture", fmt::format("Sprites/DressingRoom/{}", club->Icon));
    int first = club->GetCoachNpcPlayer(ringleader) ? ringleader : club->CaptainId;
    std::vector<int> men = {first};
    // The first man is skipped here, or he could appear twice: ringleader 7 with line-up 4, 7, 9
    // gives 7, 4, 9.
    for (auto [slot, id] : club->GetLastFormationPlayers())
        if (id != first) men.push_back(id);
    const Image* places[] = {&captain, &left, &right};
    for (size_t i = 0; i < std::min(men.size(), std::size(places)); ++i)
        places[i]->SetPicture(fmt::format("Sprites/Sulking/{}/{}{}", men[i], ResPath::CLUB_ICON, club->Icon));
}

} // namespace Kickvale
