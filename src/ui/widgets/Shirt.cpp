/*
 * Fills the shirt's properties and shortens a full name to what is printed on the back.
 */
#include "ui/widgets/Shirt.h"

#include "data/constants/Vocabulary.h"

#include <algorithm>
#include <string_view>

namespace Kickvale {

void Shirt::Show(std::string picture, const std::string& name, int number, int country) {
    Set("picture", std::move(picture));
    Set("name", NameOn(name));
    Set("number", number > 0 ? std::to_string(number) : std::string());
    Set("isTurkish", country == CountryCodeConst::Turkey);
}

std::string Shirt::NameOn(const std::string& name) {
    constexpr std::string_view Particles[] = {"Ben",   "Dal", "De", "Del", "Della", "Di", "El",
                                              "Hadji", "La",  "Le", "Van", "den",   "der"};
    size_t last = name.rfind(' ');
    // A last word made only of these capitals counts as a numeral, so "Juan Carlos II" is cut
    // before "Carlos".
    bool isHeir =
        last != std::string::npos && last > 0 && name.find_first_not_of("IVXLC", last + 1) == std::string::npos;
    // For a name without a space, npos + 1 wraps to 0 and the whole name stays.
    size_t begin = (isHeir ? name.rfind(' ', last - 1) : last) + 1;
    // begin - 1 is a space and begin - 2 ends the word before it; the condition keeps that index
    // from wrapping below zero.
    while (begin > 1) { // keeps a first name: "Leonardo Del Monte" gives "Del Monte"
        size_t before = name.rfind(' ', begin - 2);
        if (before == std::string::npos) break;
        std::string_view word = std::string_view(name).substr(before + 1, begin - before - 2);
        if (std::ranges::find(Particles, word) == std::end(Particles)) break;
        begin = before + 1;
    }
    return name.substr(begin);
}

} // namespace Kickvale
