#pragma once

#include <QPointF>
#include <map>
#include <string>
#include <vector>

namespace engine::pictures {

// Facts from the game's tables that pictures need. Until they are loaded, usual formations
// and plain crests are painted.
struct Facts {
    // Formation to the places of its eleven: x from the left, y from the own goal, both 0 to 1.
    std::map<int, std::vector<QPointF>> formations;
    // National team or country to two letters, "FR"; parts of a country have more, "GB-SCT".
    std::map<int, std::string> nations;
};

// Call it before screens are shown, since they keep the pictures they have.
void SetFacts(Facts facts);

std::vector<QPointF> PlacesOf(int formation);
std::string NationOf(int number);

} // namespace engine::pictures
