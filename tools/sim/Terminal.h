#pragma once

#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include <fmt/format.h>
#include <nlohmann/json.hpp>

namespace Kickvale::sim {

// With --json a command answers with one document instead of text. Tables are added to it automatically, all else by
// name.
using Json = nlohmann::ordered_json;
struct Answer {
    static inline bool isJson = false;
    static inline Json document;
};

// Prints text for people: nothing with --json.
template <class... Args>
void Say(fmt::format_string<Args...> text, Args&&... args) {
    if (!Answer::isJson) fmt::print(text, std::forward<Args>(args)...);
}

// Colours, if the terminal shows them and NO_COLOR is not set.
enum class Ink { Title, Quiet, Good, Fair, Poor, Pitch, Shirt };
std::string Paint(Ink ink, std::string_view text);

// The terminal's width. A file has no limit.
int Columns();

// The columns that a text takes. Colour codes and the later bytes of a letter take none.
int Width(std::string_view text);

// Cuts the text or fills it up with spaces to exactly this width; with a negative width the spaces come first.
std::string Fit(std::string_view text, int width);

// "1 goal", "2 goals"; "12,500", and from ten million on "12.5 million".
std::string Count(int64_t number, std::string_view what);
std::string Money(double money);

// A cell of a table: as text for people, and as a value for --json.
struct Cell {
    std::string text;
    Json value;

    Cell(std::string text) : text(text), value(std::move(text)) {}
    Cell(const char* text) : Cell(std::string(text)) {}
    Cell(std::integral auto number) : text(std::to_string(number)), value(number) {}
    Cell(Json value, std::string text) : text(std::move(text)), value(std::move(value)) {}
};

// A bar of ten columns, coloured by how much of it is full.
Cell Bar(double part);

// A table in aligned columns. Headings that begin with > are aligned to the right; "Club=Ligue Avenir" is called "club"
// in the document and "Ligue Avenir" on the screen.
class Grid {
public:
    Grid(std::string name, const std::vector<std::string>& headings) : _name(std::move(name)) {
        for (const std::string& heading : headings) _headings.push_back(ReadHeading(heading));
    }

    void Add(std::vector<Cell> cells) { _lines.push_back(std::move(cells)); }
    void Print() const;

private:
    struct Heading {
        std::string name, text; // in the document, and on the screen
        bool isRight = false;
    };
    static Heading ReadHeading(std::string_view heading);
    void ShortenNames(std::vector<int>& widths) const;
    Json ToJson() const;

    std::string _name; // in the document
    std::vector<Heading> _headings;
    std::vector<std::vector<Cell>> _lines;
};

} // namespace Kickvale::sim
