#pragma once

#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include <fmt/format.h>
#include <nlohmann/json.hpp>

namespace Kickvale::sim {

// With --json a command answers with one document instead of text. Tables go into it by themselves; whatever else a
// program wants to know is put there by name.
using Json = nlohmann::ordered_json;
struct Answer {
    static inline bool isJson = false;
    static inline Json document;
};

// Text for people.
template <class... Args>
void Say(fmt::format_string<Args...> text, Args&&... args) {
    if (!Answer::isJson) fmt::print(text, std::forward<Args>(args)...);
}

// Colours, where the terminal has some and the user wants them.
enum class Ink { Title, Quiet, Good, Fair, Poor, Pitch, Shirt };
std::string Paint(Ink ink, std::string_view text);

// The columns of the terminal; a file has as many as one likes.
int Columns();

// The columns that a text takes: colours and the later bytes of a letter take none.
int Width(std::string_view text);

// Exactly as wide as asked for: cut, or filled up behind, with a negative width in front.
std::string Fit(std::string_view text, int width);

// "1 goal", "2 goals"; "12,500", and from ten million on "12.5 million".
std::string Count(int64_t number, std::string_view what);
std::string Money(double money);

// What stands in a table: how people read it, and what it is.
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

// Lines whose columns stand straight. Headings that begin with > are set to the right; "Club=Ligue Avenir" shows another
// name than the document has.
class Grid {
public:
    Grid(std::string name, const std::vector<std::string>& headings) : _name(std::move(name)) {
        for (const std::string& heading : headings) _headings.push_back(ReadHeading(heading));
    }

    void Add(std::vector<Cell> cells) { _lines.push_back(std::move(cells)); }
    void Print() const;

private:
    struct Heading {
        std::string name, text; // in the document, and for people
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
