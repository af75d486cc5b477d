#include "data/tables/NameConfig.h"

namespace Kickvale {

namespace {

// Draws one of the rows that have this part of a name; they come first.
NameConfig DrawRow(const std::vector<NameConfig>& rows, std::string NameConfig::*part) {
    auto named = std::count_if(rows.begin(), rows.end(),
                               [=](const NameConfig& row) { return !(row.*part).empty() && row.*part != "0"; });
    if (named == 0) return {};
    return rows[static_cast<size_t>(XShake::GetPoint(static_cast<int>(named) - 1))];
}

} // namespace

std::string NameConfigTable::GetRandName() const {
    std::string first = DrawRow(_list, &NameConfig::firstName).firstName;
    return first + DrawRow(_list, &NameConfig::lastName).lastName;
}

std::string NameENConfigTable::GetRandName() const { return DrawRow(_list, &NameConfig::lastName).lastName; }

} // namespace Kickvale
