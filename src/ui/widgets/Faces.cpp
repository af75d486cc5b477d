/*
 * Builds picture paths from a folder, a person and, if one is given, the icon of a side. Faces go
 * through PictureOf, which swaps in the chosen look for the user's own id; busts take the last
 * part of a portrait's path instead of an id. The functions for the user's own pictures read the
 * current career anew at each call.
 */
#include "ui/widgets/Faces.h"

#include "data/constants/ResPath.h"
#include "ui/modes/CareerMode.h"
#include "world/CareerPort.h"

#include <fmt/format.h>

namespace Kickvale {

namespace {

constexpr std::string_view BustFolder = "Sprites/Bust/";

std::string Dressed(std::string_view folder, std::string_view person, std::string_view icon) {
    return icon.empty() ? fmt::format("{}{}", folder, person) : fmt::format("{}{}/{}", folder, person, icon);
}

std::string PictureOf(std::string_view folder, int id, std::string_view icon) {
    const CareerPort& user = CareerPort::Current();
    // Id 0 is not taken for the user, even while his own id is 0.
    return id != 0 && id == user.GetID() ? Dressed(ResPath::FACE, user.Icon(), icon)
                                         : Dressed(folder, std::to_string(id), icon);
}

} // namespace

std::string FaceOf(int footballer, std::string_view icon) { return PictureOf(ResPath::FACE, footballer, icon); }

std::string CoachFaceOf(int coach, std::string_view icon) { return PictureOf(ResPath::COACH_FACE, coach, icon); }

std::string BustOf(std::string_view portrait, std::string_view icon) {
    // Keeps what follows the last slash: a/b/12 becomes 12. Without a slash rfind gives npos, and
    // npos + 1 is 0, so the whole name stays.
    return Dressed(BustFolder, portrait.substr(portrait.rfind('/') + 1), icon);
}

std::string OwnBust() { return BustOf(CareerPort::Current().Icon(), OwnClubBadge()); }
// OwnBust begins with BustFolder, so cutting off that length leaves the person and the icon.
std::string OwnLook() { return OwnBust().substr(BustFolder.size()); }

std::string BadgePath(std::string_view icon) { return fmt::format("{}{}", ResPath::CLUB_ICON, icon); }
std::string BadgePath(int icon) { return fmt::format("{}{}", ResPath::CLUB_ICON, icon); }

std::string OwnClubBadge() {
    const ClubBase* club = CareerMode::Current().Clubs().GetClub();
    return club ? BadgePath(club->Icon) : std::string();
}

std::string OwnSide(bool isWorldCup) {
    if (!isWorldCup) return OwnClubBadge();
    return fmt::format("{}{}", ResPath::NATIONALTEAM_ICON, CareerPort::Current().NationTeamId());
}

std::string SpeakerOf(int coach, std::string_view icon) {
    return Dressed({}, std::to_string(coach), icon); // the dialog adds the folder
}

} // namespace Kickvale
