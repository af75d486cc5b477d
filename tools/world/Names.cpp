/*
 * Reads one file of given and family names per culture and combines them into full names. Person
 * draws a culture pair by the nation's weights, then one name from each list, and repeats until
 * the result is new. The set of names already given is shared by all calls on one Names object, so
 * earlier calls limit what later ones can return.
 */
#include "Names.h"

#include "Chance.h"
#include "engine/Files.h"
#include "framework/CSVService.h"

#include <algorithm>

namespace Kickvale::world {

namespace {

// Reads comma-separated names in several lines, without the heading.
std::vector<std::string> ReadList(std::string_view text) {
    std::vector<std::string> names, line;
    for (std::string_view part : Tavo::CSVService::SplitLines(text)) {
        // Both headings begin with a bracket, so a part may keep its own heading.
        if (part.starts_with('[')) continue;
        Tavo::CSVService::parseLine(part, line);
        std::ranges::copy_if(line, std::back_inserter(names), [](const std::string& name) { return !name.empty(); });
    }
    return names;
}

// This looks for the text anywhere in the full name, so "Silva" also clashes with "Silvano" or
// with a given name that contains it.
bool HasNamesake(const std::string& family, const std::vector<Footballer>& squad) {
    return std::ranges::any_of(squad,
                               [&](const Footballer& one) { return one.name_en.find(family) != one.name_en.npos; });
}

// Draws a kind of name, for example from "french:70|french/arabic:30": the culture of the given name and that of the
// family name.
std::pair<std::string, std::string> PickKind(const Nation& nation) {
    std::vector<double> weights;
    // "french/arabic:30" weighs 30; the text after the colon must begin with a number, or
    // std::stod throws.
    for (const std::string& share : nation.cultures) weights.push_back(std::stod(share.substr(share.find(':') + 1)));
    const std::string& share = nation.cultures[Weighted(weights)];
    std::string kind = share.substr(0, share.find(':'));
    size_t slash = kind.find('/');
    // Without a slash, one culture supplies both names: "french" gives french and french.
    return slash == kind.npos ? std::pair(kind, kind) : std::pair(kind.substr(0, slash), kind.substr(slash + 1));
}

} // namespace

// A file has two lists, [first] and [last]. The one that comes first in it is said first in that country.
Names::Names(const std::filesystem::path& folder) {
    constexpr std::string_view first = "[first]\n", last = "[last]\n";
    for (const auto& entry : std::filesystem::directory_iterator(folder)) {
        if (entry.path().extension() != ".txt") continue;
        std::string file = engine::ReadFile(entry.path());
        std::string_view text = file;
        Culture& culture = _cultures[entry.path().stem().string()];
        // Only a file that begins exactly with the [last] heading counts as family name first.
        culture.familyFirst = text.starts_with(last);
        size_t second = text.find(culture.familyFirst ? first : last);
        if (second == text.npos) throw Tavo::TableError(entry.path().filename().string() + " lacks a list");
        culture.given = ReadList(culture.familyFirst ? text.substr(second) : text.substr(0, second));
        culture.family = ReadList(culture.familyFirst ? text.substr(0, second) : text.substr(second));
    }
}

std::string Names::Person(const Nation& nation, const std::vector<Footballer>& squad) {
    constexpr int patience = 40;
    for (int tries = 0;; ++tries) {
        auto [givenFrom, familyFrom] = PickKind(nation);
        const std::string& given = OneOf(_cultures.at(givenFrom).given);
        const std::string& family = OneOf(_cultures.at(familyFrom).family);
        // After 40 tries a shared family name is accepted, so a short list cannot block a large
        // squad. An empty squad never causes a retry here.
        if (tries < patience && HasNamesake(family, squad)) continue;
        // For mixed cultures, the family name's culture decides the order.
        std::string name = _cultures.at(familyFrom).familyFirst ? family + " " + given : given + " " + family;
        // A full name that was given before fails to insert and is drawn again, even after
        // patience has run out.
        if (_taken.insert(name).second) return name;
    }
}

} // namespace Kickvale::world
