#include "Terminal.h"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <cstdlib>

#include <unistd.h>

namespace Kickvale::sim {

namespace {

bool HasColours() {
    static const bool has = isatty(STDOUT_FILENO) && !std::getenv("NO_COLOR");
    return has && !Answer::isJson;
}

// What to write before a text for each Ink.
constexpr std::string_view codes[] = {"1;97", "90", "92", "93", "91", "97;48;5;22", "1;97;48;5;22"};

// The bytes of the next letter or of a colour.
std::string_view Next(std::string_view text) {
    size_t size = 1;
    if (text[0] == '\033')
        size = std::min(text.find('m'), text.size() - 1) + 1;
    else
        while (size < text.size() && (text[size] & 0xc0) == 0x80) ++size;
    return text.substr(0, size);
}

} // namespace

std::string Paint(Ink ink, std::string_view text) {
    if (!HasColours()) return std::string(text);
    return fmt::format("\033[{}m{}\033[0m", codes[static_cast<size_t>(ink)], text);
}

int Width(std::string_view text) {
    int width = 0;
    while (!text.empty()) {
        std::string_view letter = Next(text);
        width += letter[0] != '\033';
        text.remove_prefix(letter.size());
    }
    return width;
}

std::string Fit(std::string_view text, int width) {
    std::string blanks(static_cast<size_t>(std::max(0, std::abs(width) - Width(text))), ' ');
    if (width < 0) return blanks + std::string(text);
    if (!blanks.empty() || Width(text) == width) return std::string(text) + blanks;
    std::string cut;
    for (int place = 0; place < width - 1;) {
        std::string_view letter = Next(text);
        place += letter[0] != '\033';
        cut += letter;
        text.remove_prefix(letter.size());
    }
    return cut + "…";
}

std::string Count(int64_t number, std::string_view what) {
    return fmt::format("{} {}{}", number, what, number == 1 ? "" : "s");
}

std::string Money(double money) {
    if (money >= 10e6) return fmt::format("{:.1f} million", money / 1e6);
    std::string digits = fmt::format("{:.0f}", money);
    for (size_t place = digits.size(); place > 3;) digits.insert(place -= 3, ",");
    return digits;
}

Cell Bar(double part) {
    constexpr std::string_view eighths[] = {"", "▏", "▎", "▍", "▌", "▋", "▊", "▉"};
    int full = static_cast<int>(std::lround(std::clamp(part, 0.0, 1.0) * 80));
    std::string bar;
    for (int i = 0; i < full / 8; ++i) bar += "█";
    bar += eighths[full % 8];
    return {part, Paint(part > 0.75 ? Ink::Good : part > 0.5 ? Ink::Fair : Ink::Poor, Fit(bar, 10))};
}

void Grid::Print() const {
    if (Answer::isJson) {
        Answer::document[_name] = ToJson();
        return;
    }
    std::vector<int> widths;
    for (const std::string& heading : _headings) widths.push_back(Width(heading) - heading.starts_with('>'));
    for (const auto& line : _lines)
        for (size_t i = 0; i < line.size(); ++i) widths[i] = std::max(widths[i], Width(line[i].text));

    auto print = [&](const auto& cells, auto textOf) {
        std::string line = " ";
        for (size_t i = 0; i < cells.size(); ++i)
            line += " " + textOf(cells[i], _headings[i].starts_with('>') ? -widths[i] : widths[i]) + " ";
        line.erase(line.find_last_not_of(' ') + 1);
        fmt::print("{}\n", line);
    };
    print(_headings, [](const std::string& heading, int width) {
        return Paint(Ink::Quiet, Fit(std::string_view(heading).substr(heading.starts_with('>')), width));
    });
    for (const auto& line : _lines) print(line, [](const Cell& cell, int width) { return Fit(cell.text, width); });
}

// Every line by its headings, written as programs write names: "Biggest clubs" is "biggestClubs".
Json Grid::ToJson() const {
    std::vector<std::string> names;
    for (const std::string& heading : _headings) {
        std::string& name = names.emplace_back();
        bool newWord = false;
        for (char letter : heading) {
            if (std::isalnum(static_cast<unsigned char>(letter)))
                name += static_cast<char>(newWord ? std::toupper(letter) : name.empty() ? std::tolower(letter) : letter);
            newWord = letter == ' ' && !name.empty();
        }
    }
    Json lines = Json::array();
    for (const auto& cells : _lines) {
        Json& line = lines.emplace_back(Json::object());
        for (size_t i = 0; i < cells.size(); ++i)
            if (!names[i].empty()) line[names[i]] = cells[i].value;
    }
    return lines;
}

} // namespace Kickvale::sim
