#include "ui/coach/squad/DressingRoom.h"

#include "coach/person/CoachUser.h"
#include "coach/world/CoachClub.h"

namespace Kickvale {

void DressingRoom::Show() {
    const CoachClub* club = CoachUser::Instance().GetClub();
    if (!club) return;
    Set("picture", fmt::format("Sprites/DressingRoom/{}", club->Icon));
    std::vector<int> men = {club->CaptainId};
    for (auto [slot, id] : club->GetLastFormationPlayers())
        if (id != club->CaptainId) men.push_back(id);
    const Image* places[] = {&captain, &left, &right};
    for (size_t i = 0; i < std::min(men.size(), std::size(places)); ++i)
        places[i]->SetPicture(fmt::format("Sprites/Sulking/{}/{}{}", men[i], ResPath::CLUB_ICON, club->Icon));
}

} // namespace Kickvale
