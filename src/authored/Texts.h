#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace Kickvale {

// A text that the player reads, in English, with all the places where it stands.
struct GameText {
    std::string english, context; // the context tells equal words apart: "Won" a match, or a ball
    std::vector<std::string> places;
};

// Every text of the game, each once. Packed tables hold a text's number, "$$12", and each language has a table of its
// texts in this order.
class Texts {
public:
    // The key that stands for the text in packed tables. A text without letters stays as it is.
    std::string Add(const std::string& english, const std::string& context, const std::string& place);

    // Adds the texts of layouts: the values of `text`, `title` and similar properties, and of qsTr("Won", "a match").
    void AddLayouts(const std::filesystem::path& folder);
    const std::vector<std::string>& LayoutKeys() const { return _layoutKeys; }

    const std::vector<GameText>& All() const { return _texts; }
    const GameText& Of(std::string_view key) const;

    // For translators, in gettext's format.
    void WriteTemplate(const std::filesystem::path& file) const;

private:
    std::vector<GameText> _texts;
    std::map<std::pair<std::string, std::string>, size_t> _numbers; // by context and text
    std::vector<std::string> _layoutKeys;
};

} // namespace Kickvale
