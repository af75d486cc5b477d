#pragma once

#include <QPointF>
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace engine::pictures {

// Facts from the game's tables that pictures need. Until they are loaded, usual formations
// and plain crests are painted.
struct Facts {
    // Formation to the places of its eleven: x from the left, y from the own goal, both 0 to 1.
    std::map<int, std::vector<QPointF>> formations;
    // National team or country to two letters, "FR"; parts of a country have more, "GB-SCT".
    std::map<int, std::string> nations;
    // The words on their pictures, in the player's language, by position and by honour. A missing position is English.
    std::map<int, std::string> positions, honours;
    std::string captain = "C"; // the letter on his armband
};

// Call it before screens are shown, since they keep the pictures they have.
void SetFacts(Facts facts);

std::vector<QPointF> PlacesOf(int formation);
std::string NationOf(int number);
std::string WordOfPosition(int id, std::string_view english);
std::string WordOfHonour(int id);
std::string LetterOfCaptain();

} // namespace engine::pictures
