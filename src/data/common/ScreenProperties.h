#pragma once

#include "data/common/Lang.h"

#include <functional>
#include <string>
#include <vector>

namespace Kickvale {

// What the screens that everybody opens are told; the screens of one mode keep theirs with the mode.

struct TipProperties {
    std::string message1;
    int diamondCnt = 0; // 0 is a plain line of text

    explicit TipProperties(std::string message, int diamond = 0) : message1(std::move(message)), diamondCnt(diamond) {}
    explicit TipProperties(LangID id, int diamond = 0) : TipProperties(Lang::Get(id), diamond) {}
};

// Asked in one go: {.description = Lang::Get(id), .confirmAction = [] { ... }}.
struct SecondaryConfirmationProperties {
    enum class Type { Normal, NoCancel };

    std::string title = Lang::GetNoticeTitle();
    std::string description = {};
    std::function<void()> confirmAction = {};
    std::function<void()> cancelAction = {};
    Type type = Type::Normal;
    bool destroys = false;              // what a yes takes away nobody brings back: Enter means no
    std::string speaker = "groundsman"; // or a picture of what it is about; nobody where somebody stands already
    bool interrupts = false;            // he was at something else: an Enter or two were not meant for it
    std::string_view topic = {};        // a later question of the same takes the place of this one
};

struct HelpTipProperties {
    int id = 0;
};

struct NetworkDelayProperties {
    bool showProcessingText = false;
    bool canClose = false;
    bool isBrief = false; // mostly: for a second nobody sees it, and what he does meanwhile waits
};

struct HonorProperties {
    std::vector<int> ids;

    void AddID(int id) { ids.push_back(id); }
};

enum class SeasonBeginType : int { Winter, Normal, WorldCup };

struct SeasonBeginProperties {
    SeasonBeginType type = SeasonBeginType::Normal;
};

struct ShopProperties {
    enum class Page { Diamond, Medicine };

    Page shopPage = Page::Medicine;
};

} // namespace Kickvale
