/*
 * Lays out text for a terminal: painted words, widths, numbers, bars and aligned tables. Next
 * splits a text into letters and colour codes, and both Width and Fit build on it, so painted text
 * can be measured and cut without breaking a code. Grid collects lines of cells; its Print either
 * measures, shortens and pads the columns or, with --json, stores the values in the answer
 * document. Answer::isJson decides between the two, so it must be set before the first table is
 * printed.
 */
#include "Terminal.h"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <cstdlib>
#include <numeric>

#include <sys/ioctl.h>
#include <unistd.h>

namespace Kickvale::sim {

namespace {

bool HasColours() {
    // The terminal and NO_COLOR are looked up once, at the first call, but isJson is read each
    // time.
    static const bool has = isatty(STDOUT_FILENO) && !std::getenv("NO_COLOR");
    return has && !Answer::isJson;
}

// The colour code of each Ink.
constexpr std::string_view codes[] = {"1;97", "90", "92", "93", "91", "97;48;5;22", "1;97;48;5;22"};

// The bytes of the next letter or colour code.
std::string_view Next(std::string_view text) {
    // The text must not be empty, as its first byte is read at once.
    size_t size = 1;
    // If the closing m is missing, find gives npos and the minimum takes the whole rest as the
    // code.
    if (text[0] == '\033') size = std::min(text.find('m'), text.size() - 1) + 1;
    else
        while (size < text.size() && (text[size] & 0xc0) == 0x80) ++size;
    return text.substr(0, size);
}

} // namespace

std::string Paint(Ink ink, std::string_view text) {
    if (!HasColours()) return std::string(text);
    // The ink is the index into codes, so both lists must keep the same order.
    return fmt::format("\033[{}m{}\033[0m", codes[static_cast<size_t>(ink)], text);
}

int Columns() {
    winsize size{};
    // A terminal narrower than 40 columns is treated as 40 wide. 1000 is the answer when ioctl
    // fails or reports no columns.
    return ioctl(STDOUT_FILENO, TIOCGWINSZ, &size) == 0 && size.ws_col > 0 ? std::max<int>(size.ws_col, 40) : 1000;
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
    const bool isRight = width < 0;
    width = std::abs(width);
    if (int missing = width - Width(text); missing >= 0) {
        std::string blanks(static_cast<size_t>(missing), ' ');
        return isRight ? blanks + std::string(text) : std::string(text) + blanks;
    }
    std::string cut;
    for (int place = 0; !text.empty();) {
        std::string_view letter = Next(text);
        bool isColour = letter[0] == '\033';
        // Colour codes are copied even behind the cut, so the closing reset still gets through.
        // With width 5, "Forest" becomes "Fore…": places 0 to 3 are copied, place 4 becomes the
        // dots and the rest is dropped.
        if (isColour || place < width - 1) cut += letter;
        else if (place == width - 1) cut += "…";
        place += !isColour;
        text.remove_prefix(letter.size());
    }
    return cut;
}

std::string Count(int64_t number, std::string_view what) {
    return fmt::format("{} {}{}", number, what, number == 1 ? "" : "s");
}

std::string Money(double money) {
    if (money >= 10e6) return fmt::format("{:.1f} million", money / 1e6);
    std::string digits = fmt::format("{:.0f}", money);
    // The place moves three to the left before each insertion: 1234567 has 7 digits, so commas go
    // in at 4 and then at 1, which gives 1,234,567.
    for (size_t place = digits.size(); place > 3;) digits.insert(place -= 3, 1, ',');
    return digits;
}

Cell Bar(double part) {
    constexpr std::string_view eighths[] = {"", "▏", "▎", "▍", "▌", "▋", "▊", "▉"};
    // Counts in eighths of a column, 80 for the ten columns. A part of 0.33 gives 26: three full
    // blocks and the sign for two eighths.
    int full = static_cast<int>(std::lround(std::clamp(part, 0.0, 1.0) * 80));
    std::string bar;
    for (int i = 0; i < full / 8; ++i) bar += "█";
    bar += eighths[full % 8];
    // The value for the document is not clamped: a part of 1.2 stays 1.2 there, while the bar is
    // merely full.
    return {part, Paint(part > 0.75 ? Ink::Good : part > 0.5 ? Ink::Fair : Ink::Poor, Fit(bar, 10))};
}

// Makes the name for the document: "Biggest clubs" becomes "biggestClubs".
Grid::Heading Grid::ReadHeading(std::string_view heading) {
    Heading read;
    read.isRight = heading.starts_with('>');
    heading.remove_prefix(read.isRight);
    // A heading that begins with = gets an empty name, and ToJson then leaves its column out.
    size_t name = std::min(heading.find('='), heading.size());
    read.text = heading.substr(name < heading.size() ? name + 1 : 0);
    bool newWord = false;
    for (char letter : heading.substr(0, name)) {
        if (letter != ' ')
            read.name += static_cast<char>(newWord             ? std::toupper(letter)
                                           : read.name.empty() ? std::tolower(letter)
                                                               : letter);
        newWord = letter == ' ';
    }
    return read;
}

// Shortens the columns for a narrow terminal, always the widest next.
void Grid::ShortenNames(std::vector<int>& widths) const {
    constexpr int Least = 5, Gap = 2;
    int tooMuch = std::accumulate(widths.begin(), widths.end(), Gap * static_cast<int>(widths.size())) - Columns();
    // Each round takes one column off the widest name. If widths of 20 and 12 are 10 too much, the
    // first falls to 12 in eight rounds and then both go to 11. Right-aligned columns keep their
    // width and the others stop at 5, so a table may still end up too wide.
    for (; tooMuch > 0; --tooMuch) {
        int* longest = nullptr;
        for (size_t i = 0; i < widths.size(); ++i)
            if (!_headings[i].isRight && widths[i] > (longest ? *longest : Least)) longest = &widths[i];
        if (!longest) return;
        --*longest;
    }
}

void Grid::Print() const {
    if (Answer::isJson) {
        // A later grid of the same name replaces the earlier one in the document.
        Answer::document[_name] = ToJson();
        return;
    }
    std::vector<int> widths;
    for (const Heading& heading : _headings) widths.push_back(Width(heading.text));
    // A line may have fewer cells than there are headings but not more, because the cell's index
    // is used for widths and _headings too.
    for (const auto& line : _lines)
        for (size_t i = 0; i < line.size(); ++i) widths[i] = std::max(widths[i], Width(line[i].text));
    ShortenNames(widths);

    auto print = [&](const auto& cells, auto textOf) {
        std::string line = " ";
        for (size_t i = 0; i < cells.size(); ++i)
            line += " " + textOf(cells[i], _headings[i].isRight ? -widths[i] : widths[i]) + " ";
        line.erase(line.find_last_not_of(' ') + 1);
        fmt::print("{}\n", line);
    };
    print(_headings, [](const Heading& heading, int width) { return Paint(Ink::Quiet, Fit(heading.text, width)); });
    for (const auto& line : _lines) print(line, [](const Cell& cell, int width) { return Fit(cell.text, width); });
}

Json Grid::ToJson() const {
    Json lines = Json::array();
    for (const auto& cells : _lines) {
        Json& line = lines.emplace_back(Json::object());
        for (size_t i = 0; i < cells.size(); ++i)
            if (!_headings[i].name.empty()) line[_headings[i].name] = cells[i].value;
    }
    return lines;
}

} // namespace Kickvale::sim
