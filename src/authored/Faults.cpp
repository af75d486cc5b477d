/*
 * Collects faults in the order in which they come and writes them as one text, shortened by table
 * and column.
 */
#include "authored/Faults.h"

namespace Kickvale {

void Faults::Add(std::string_view table, std::string where, std::string_view column, std::string what) {
    _faults.push_back({std::string(table), std::move(where), std::string(column), std::move(what)});
}

std::string Faults::Report() const {
    constexpr int shown = 8;
    // The keys point into the stored faults, which do not change while the report is written.
    std::map<std::pair<std::string_view, std::string_view>, int> counts;
    std::string report;
    for (const Fault& fault : _faults) {
        // Of eleven faults in one column, eight are written here and the last loop adds "3 more
        // like these".
        if (++counts[{fault.table, fault.column}] > shown) continue;
        report += fault.table;
        if (!fault.where.empty()) report += ", " + fault.where;
        if (!fault.column.empty()) report += ", column " + fault.column;
        report += ": " + fault.what + "\n";
    }
    for (const auto& [place, count] : counts)
        if (count > shown)
            report += fmt::format("{}{}{}: {} more like these\n", place.first, place.second.empty() ? "" : ", column ",
                                  place.second, count - shown);
    return report;
}

} // namespace Kickvale
