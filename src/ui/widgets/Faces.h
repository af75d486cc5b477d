#pragma once

#include <string>
#include <string_view>

namespace Kickvale {

// The pictures of people by their ids, in the colours of the side whose icon is given. The user looks as he chose to.
std::string FaceOf(int footballer, std::string_view icon);
std::string CoachFaceOf(int coach, std::string_view icon);
std::string BustOf(std::string_view portrait, std::string_view icon); // without a wall behind him
std::string OwnBust();                                                // of whoever is played, dressed by his club
std::string OwnLook();                                                // the same without its folder, for other pictures
std::string BadgePath(std::string_view icon);                         // of any club, by the number of its badge
std::string BadgePath(int icon);
std::string OwnClubBadge();                              // of that club; none while he is free
std::string SpeakerOf(int coach, std::string_view icon); // in a dialog

} // namespace Kickvale
