#pragma once

#include "framework/OrderedMap.h"

#include <string>
#include <string_view>

namespace Kickvale {

enum class LangID : int;

using TextMap = Tavo::OrderedMap<std::string, std::string>;

// The game's fixed texts in the player's language.
class Lang {
public:
    // Empty, with a line in the log, when there is no such text.
    static std::string Get(LangID id);
    static std::string Get(int id) { return Get(static_cast<LangID>(id)); }

    // "{Count}" becomes replace["Count"]; each placeholder once.
    static std::string Get(LangID id, const TextMap& replace);

    // A text with a number, which fills "{Count}": "1 match|{Count} matches".
    static std::string Count(LangID id, int64_t count, TextMap replace = {});

    static std::string GetSystemError();
    static std::string GetNoticeTitle(); // of a notice that has none of its own
};

// Colours and weights inside a text, as the text views understand them.
class ColorString {
public:
    static std::string GetColorString(std::string_view color, std::string_view content);

    // "3/5": the total is green, and so is a gain above 0.
    static std::string GetGainString(int gainCount, int totalCount);
    static std::string GetTagNumString(int num);
};

class BoldString {
public:
    static std::string GetBoldString(std::string_view content);
};

} // namespace Kickvale
