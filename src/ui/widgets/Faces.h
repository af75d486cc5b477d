#pragma once

#include <string>
#include <string_view>

namespace Kickvale {

// Paths of people's pictures by their ids, in the colours of the side whose icon is given. The player's own footballer
// or coach has the look that was chosen for him.
std::string FaceOf(int footballer, std::string_view icon);
std::string CoachFaceOf(int coach, std::string_view icon);
std::string BustOf(std::string_view portrait, std::string_view icon); // head and shoulders, without a background
std::string OwnBust();                        // the footballer or coach who is played, in his club's colours
std::string OwnLook();                        // the same without the folder, for pictures that contain him
std::string BadgePath(std::string_view icon); // of any club, by its badge's number
std::string BadgePath(int icon);
std::string OwnClubBadge();                              // of the player's club; empty while he has none
std::string OwnSide(bool isWorldCup);                    // at a World Cup the flag of his country, else that badge
std::string SpeakerOf(int coach, std::string_view icon); // for a dialog's speaker

} // namespace Kickvale
