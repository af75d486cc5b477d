/*
 * Searches layout files for English texts and adds the unknown ones to two CSV tables: the text
 * goes to one, and a row with a new id that points to it goes to the other. Both tables are read
 * whole at the start, grow in memory while the folders are walked, and are written only at the
 * end, so an exception while collecting leaves the files as they were.
 */
#include "engine/core/Files.h"
#include "framework/CSVService.h"

#include <filesystem>
#include <regex>
#include <set>

#include <fmt/format.h>

namespace fs = std::filesystem;

namespace {

constexpr std::string_view usage = R"(kickvale-texts finds the English texts that stand in layout files and adds
those that the tables lack, so that they can be translated.

    kickvale-texts src/ui src/engine/qml assets/tables
)";

constexpr int First = 20001; // earlier ids belong to texts that code asks for

struct TextTables {
    explicit TextTables(const fs::path& folder)
        : lang(folder / "cfg_lang.csv"), english(folder / "cfg_globalization_en.csv"), langText(engine::ReadFile(lang)),
          englishText(engine::ReadFile(english)) {
        std::vector<std::string> fields;
        for (std::string_view line : Tavo::CSVService::SplitLines(langText)) {
            Tavo::CSVService::parseLine(line, fields);
            // A line that doesn't begin with a number gives 0 and is passed over like the ids
            // below First. The last row that counts sets nextId, so these rows have to stand in
            // rising order.
            int id = fields.size() > 1 ? std::atoi(fields[0].c_str()) : 0;
            if (id < First) continue;
            known.insert(fields[1]);
            nextId = id + 1;
        }
        nextRow = int(Tavo::CSVService::SplitLines(englishText).size());
    }

    void Add(const std::string& text) {
        if (!known.insert(std::string(Tavo::CSVService::Trim(text))).second) return; // as the table is read
        // The pattern in Collect lets no quotes into a text, so none are escaped here. No line
        // break is put before a row, so both files have to end with one. Both rows need the same
        // nextRow, which is why it rises only in the second.
        langText += fmt::format("{},\"{}\",$${}\n", nextId++, text, nextRow);
        englishText += fmt::format("{},\"{}\"\n", nextRow++, text);
        fmt::print("{}\n", text);
    }

    void Save() const {
        engine::WriteFile(lang, langText);
        engine::WriteFile(english, englishText);
    }

    // Members are initialised in the order of their declaration. The constructor reads the files
    // through these paths, so they have to stay above the texts.
    fs::path lang, english;
    std::string langText, englishText;
    std::set<std::string> known;
    int nextId = First, nextRow = 1;
};

// Words, not numbers and signs. The game is called the same everywhere.
bool CanBeTranslated(const std::string& text) {
    // The letter is unsigned because isalpha is undefined for negative values, which the bytes of
    // UTF-8 can be in a plain char.
    return text != "KICKVALE" &&
           std::any_of(text.begin(), text.end(), [](unsigned char letter) { return std::isalpha(letter); });
}

void Collect(const std::vector<std::string>& folders, TextTables& tables) {
    // What these properties hold, what asks for itself, and whatever else is written like a sentence.
    static const std::regex text(R"re(\b(?:(?:text|title|label|placeholder|buttonText): |qsTr\()"([^"\\]+)")re"
                                 R"re(|(?:family: )"[^"]*"|"([A-Z0-9+“][^"\\/]*[a-z][^"\\/]*)")re");
    for (const std::string& folder : folders)
        for (const auto& file : fs::recursive_directory_iterator(folder)) {
            if (file.path().extension() != ".qml" || file.path().stem().string().starts_with("Gallery")) continue;
            std::string layout = engine::ReadFile(file.path());
            if (layout.starts_with("pragma Singleton")) continue; // measures and fonts
            // A match fills at most one of the two groups; the other is empty and fails
            // CanBeTranslated. A font such as family: "Some Font" fills neither: its branch only
            // consumes the name, so that the last branch can't take it for a sentence.
            for (std::sregex_iterator found(layout.begin(), layout.end(), text), end; found != end; ++found)
                for (int part : {1, 2})
                    if (CanBeTranslated((*found)[part])) tables.Add((*found)[part]);
        }
}

} // namespace

int main(int count, char** arguments) {
    if (count < 3) {
        fmt::print(stderr, "{}", usage);
        return 2;
    }
    try {
        TextTables tables(arguments[count - 1]);
        Collect({arguments + 1, arguments + count - 1}, tables);
        tables.Save();
        return 0;
    } catch (const std::exception& error) {
        fmt::print(stderr, "kickvale-texts: {}\n", error.what());
        return 1;
    }
}
