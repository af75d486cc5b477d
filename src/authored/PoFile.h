#pragma once

#include <filesystem>
#include <map>
#include <memory>
#include <string>

struct po_file;

namespace Kickvale {

class Faults;
struct GameText;

// A file in gettext's format: the template of all texts, or a language as its translators write it.
class PoFile {
public:
    PoFile(); // an empty template
    PoFile(const std::filesystem::path& file, Faults& faults);

    void Add(const GameText& text);
    void Write(const std::filesystem::path& file) const;

    // Empty when there is no translation, or when the English text has changed since.
    std::string Find(const GameText& text) const;

private:
    struct Close {
        void operator()(po_file* file) const;
    };
    std::unique_ptr<po_file, Close> _file;
    std::map<std::pair<std::string, std::string>, std::string> _texts; // by context and English text
};

// What is wrong with a translation, or nothing: it needs every placeholder and every tag of the English text, and no
// other ones.
std::string FindTranslationFault(const std::string& english, const std::string& translated);

} // namespace Kickvale
