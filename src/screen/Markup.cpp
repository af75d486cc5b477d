/*
 * Translates the game's tags into the HTML that Qt draws, and counts or cuts texts by their
 * visible letters. TagAt decides for all of these what is a tag, so what Markup shows as text also
 * counts as letters. Revealed builds on FirstLetters and returns game markup again, which still
 * has to go through Markup.
 */
#include "screen/Markup.h"

#include "screen/Node.h"
#include "screen/pictures/Palette.h"

namespace engine {

namespace {

// The numbers are those of textFormat in Qt Quick's Text, so the property takes them unchanged.
enum Format { Plain = 0, Rich = 1, Styled = 4 };

constexpr std::string_view Unseen = "#00000000"; // of letters that are still to be typed

struct Tag {
    std::string_view name; // what stands between < and =
    std::string_view html;
    // A tag counts only if it has a value exactly when this is true: <color> alone and <b=1> are
    // plain text.
    bool hasValue = false;
};

constexpr Tag tags[] = {
    {"b", "<b>"},
    {"/b", "</b>"},
    {"i", "<i>"},
    {"/i", "</i>"},
    {"color", "<font color=\"{}\">", true},
    {"/color", "</font>"},
    {"size", "<span style=\"font-size:{}px\">", true},
    {"/size", "</span>"},
};

// The tag that begins here, and its length; 0 when the text only looks like one.
struct Found {
    const Tag* tag = nullptr;
    std::string_view value;
    size_t length = 0;
};

// For <color="#fff"> the name is color, the value is #fff without its quotes, and the length is
// 14, both brackets included.
Found TagAt(std::string_view text) {
    size_t end = text.starts_with('<') ? text.find('>') : std::string_view::npos;
    if (end == std::string_view::npos) return {};
    std::string_view inner = text.substr(1, end - 1);
    std::string_view name = inner.substr(0, inner.find('='));
    // Without a = the name fills the whole inner part, and one past it would be out of range for
    // substr; the limit gives an empty value instead.
    std::string_view value = inner.substr(std::min(inner.size(), name.size() + 1));
    if (value.size() >= 2 && value.front() == '"' && value.back() == '"') value = value.substr(1, value.size() - 2);
    // The value is put inside an HTML attribute, where a quote would end it and a semicolon would
    // begin another style.
    bool harmless = value.find_first_of("\"<&;") == std::string_view::npos;
    for (const Tag& tag : tags)
        if (tag.name == name && tag.hasValue == !value.empty() && harmless) return {&tag, value, end + 1};
    return {};
}

// Takes the first byte of a UTF-8 letter: é begins with 0xC3 and has 2 bytes. A byte from the
// middle of a letter counts as 1, so loops still advance.
size_t LetterLength(char first) {
    auto byte = static_cast<unsigned char>(first);
    return byte < 0xC0 ? 1 : byte < 0xE0 ? 2 : byte < 0xF0 ? 3 : 4;
}

std::string Escaped(char letter) {
    switch (letter) {
    case '<': return "&lt;";
    case '>': return "&gt;";
    case '&': return "&amp;";
    case '\n': return "<br>";
    default: return std::string(1, letter);
    }
}

} // namespace

Markup::Markup(std::string_view source) : text(ToQt(source)), format(Plain) {
    if (source.find('<') == std::string_view::npos) return;
    std::string html;
    bool tagged = false, sized = false;
    for (size_t at = 0; at < source.size();) {
        Found found = TagAt(source.substr(at));
        if (!found.tag) {
            // Going byte by byte keeps longer letters whole, because none of their bytes in UTF-8
            // equals an escaped character.
            html += Escaped(source[at++]);
            continue;
        }
        std::string value = found.tag->name == "color" ? ShownColor(found.value) : std::string(found.value);
        html += fmt::format(fmt::runtime(found.tag->html), value);
        tagged = true;
        sized |= found.tag->name == "size";
        at += found.length;
    }
    // The text then stays plain as it came; in plain format the escapes would be seen as letters.
    if (!tagged) return;
    text = ToQt(html);
    // Styled text knows b, i and font, but not the span with a style that a size needs.
    format = sized ? Rich : Styled;
}

std::string ShownColor(std::string_view color) {
    static const QColor greens[] = {"#00ff00", "#0ede35"};
    // Compared as colours, so #00FF00 matches too; colours given by name are left as they are.
    bool isGood = color.starts_with('#') && std::ranges::count(greens, QColor(ToQt(color))) > 0;
    return isGood ? palette::goodWords.name().toStdString() : std::string(color);
}

int CountLetters(std::string_view text) {
    int count = 0;
    for (size_t at = 0; at < text.size();) {
        size_t tag = TagAt(text.substr(at)).length;
        at += tag ? tag : LetterLength(text[at]);
        count += tag == 0;
    }
    return count;
}

int ReadingLength(std::string_view text) {
    constexpr std::string_view FirstAsian = "\u3000";
    int asian = 0;
    // UTF-8 bytes sort like the letters they encode, so this finds three-byte letters from U+3000
    // on. Each adds 2 to its count of 1: "ab日" gives 5.
    for (size_t at = 0; at < text.size(); at += LetterLength(text[at]))
        asian += LetterLength(text[at]) == 3 && text.substr(at) >= FirstAsian;
    return CountLetters(text) + 2 * asian;
}

std::string FirstLetters(std::string_view text, int count) {
    size_t at = 0;
    while (at < text.size()) {
        size_t tag = TagAt(text.substr(at)).length;
        // Only letters use up the count, so tags right after the last one are still taken: 2
        // letters of <b>Hi</b>! give <b>Hi</b>.
        if (!tag && count-- <= 0) break;
        at += tag ? tag : LetterLength(text[at]);
    }
    return std::string(text.substr(0, at));
}

std::string Revealed(std::string_view text, int count) {
    std::string shown = FirstLetters(text, count), hidden;
    for (size_t at = shown.size(); at < text.size();) {
        size_t tag = TagAt(text.substr(at)).length; // is left out: it would end the colour, or change it
        if (!tag) hidden += text[at];
        at += tag ? tag : 1;
    }
    // One letter of <b>Hi</b> gives <b>H<color=#00000000>i</color>. The hidden part keeps the tags
    // opened before it, and so its size.
    return hidden.empty() ? shown : fmt::format("{}<color={}>{}</color>", shown, Unseen, hidden);
}

} // namespace engine
