#include "data/tables/NameConfig.h"

namespace Kickvale {

namespace {

// Draws among as many rows from the start as have a name.
std::string DrawPart(const std::vector<NameConfig>& rows, std::string NameConfig::*part) {
    auto named = std::count_if(rows.begin(), rows.end(),
                               [=](const NameConfig& row) { return !(row.*part).empty() && row.*part != "0"; });
    if (named == 0) return {};
    return rows[static_cast<size_t>(XShake::GetPoint(static_cast<int>(named) - 1))].*part;
}

} // namespace

std::string NameConfigTable::GetRandName() const {
    std::string first = DrawPart(_list, &NameConfig::firstName);
    return first + DrawPart(_list, &NameConfig::lastName);
}

std::string NameENConfigTable::GetRandName() const { return DrawPart(_list, &NameConfig::lastName); }

} // namespace Kickvale
