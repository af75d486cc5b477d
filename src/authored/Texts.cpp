/*
 * Gathers the game's texts under numbered keys. Add gives each pair of context and English text
 * one entry and returns its key; AddLayouts finds texts in QML files and passes them through Add,
 * noting which keys the layouts use. Of leads from a key back to its entry, and WriteTemplate
 * hands all entries to a PoFile in the order of their numbers. Keys depend on the order of adding,
 * so entries are only ever appended.
 */
#include "authored/Texts.h"

#include "authored/PoFile.h"
#include "engine/Files.h"

#include <charconv>
#include <regex>
#include <set>

namespace Kickvale {

namespace fs = std::filesystem;

namespace {

// Texts without letters are not translated, nor is the game's name.
bool CanBeTranslated(const std::string& text) {
    // isalpha accepts only the values of an unsigned char, and a byte of a UTF-8 letter may be
    // negative as a plain char.
    return text != "KICKVALE" && std::ranges::any_of(text, [](unsigned char letter) { return std::isalpha(letter); });
}

std::string WithoutEscapes(std::string text) {
    // After an erase the escaped character stands at this position and the search goes on behind
    // it, so a doubled backslash leaves one. The two characters \n stay as they are.
    for (size_t at = text.find('\\'); at != text.npos; at = text.find('\\', at + 1))
        if (at + 1 < text.size() && text[at + 1] != 'n') text.erase(at, 1);
    return text;
}

} // namespace

std::string Texts::Add(const std::string& english, const std::string& context, const std::string& place) {
    if (!CanBeTranslated(english)) return english;
    // The candidate number is the index that a new entry would get. For a known pair try_emplace
    // keeps the old one.
    auto [known, isNew] = _numbers.try_emplace({context, english}, _texts.size());
    if (isNew) _texts.push_back({english, context, {}});
    std::vector<std::string>& places = _texts[known->second].places;
    // Compares with the last place only, which is enough while one file's texts are added in a
    // row.
    if (places.empty() || places.back() != place) places.push_back(place);
    // Keys count from 1: the first text, at index 0, is "$$1".
    return fmt::format("$${}", known->second + 1);
}

const GameText& Texts::Of(std::string_view key) const {
    size_t number = 0;
    // Skips the "$$", so the key needs at least these two characters. "$$12" gives index 11.
    // Without digits the number stays 0, the subtraction wraps around and at() throws.
    std::from_chars(key.data() + 2, key.data() + key.size(), number);
    return _texts.at(number - 1);
}

void Texts::AddLayouts(const fs::path& folder) {
    // The values of these properties, the texts in qsTr(), and all other strings that are written like a sentence. The
    // last line passes over what no player reads: fonts and comments.
    static const std::regex text(R"re(\b(?:text|title|label|placeholder|buttonText): "((?:[^"\\]|\\.)+)")re"
                                 R"re(|\bqsTr\("((?:[^"\\]|\\.)+)"(?:, "([^"]*)"(?:, [^)]*)?)?\))re"
                                 R"re(|"([A-Z0-9+“★][^"\\/]*[a-z][^"\\/]*)")re"
                                 R"re(|family: "[^"]*"|\s//[^\n]*)re");
    std::vector<fs::path> files;
    for (const auto& file : fs::recursive_directory_iterator(folder))
        if (file.path().extension() == ".qml" && !file.path().stem().string().starts_with("Gallery"))
            files.push_back(file.path());
    // Directories are listed in no fixed order. Sorting gives the same files the same numbers in
    // each run.
    std::ranges::sort(files);
    // Starts from the keys already listed, so that a second folder does not list them twice.
    std::set<std::string> known(_layoutKeys.begin(), _layoutKeys.end());
    for (const fs::path& file : files) {
        std::string layout = engine::ReadFile(file);
        if (layout.starts_with("pragma Singleton")) continue; // measures and fonts
        for (std::sregex_iterator found(layout.begin(), layout.end(), text), end; found != end; ++found) {
            const std::smatch& match = *found;
            // Group 1 is a property's value, 2 the text in qsTr() with its context in 3, and 4 a
            // string like a sentence. A font or comment fills none, so the text is empty and Add
            // returns it without a key.
            std::string english = match[1].matched ? match[1] : match[2].matched ? match[2] : match[4];
            std::string key = Add(WithoutEscapes(english), match[3], file.filename().string());
            if (key.starts_with("$$") && known.insert(key).second) _layoutKeys.push_back(key);
        }
    }
}

void Texts::WriteTemplate(const fs::path& file) const {
    PoFile to;
    for (const GameText& text : _texts) to.Add(text);
    to.Write(file);
}

} // namespace Kickvale
