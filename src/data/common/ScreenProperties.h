#pragma once

#include "data/common/Lang.h"

#include <functional>
#include <string>
#include <vector>

namespace Kickvale {

// The properties of screens that all modes open; the screens of a single mode have theirs with the mode.

struct TipProperties {
    std::string message1;
    int diamondCnt = 0; // 0 is a plain line of text

    explicit TipProperties(std::string message, int diamond = 0) : message1(std::move(message)), diamondCnt(diamond) {}
    explicit TipProperties(LangID id, int diamond = 0) : TipProperties(Lang::Get(id), diamond) {}
};

// Name only what a question needs: {.description = Lang::Get(id), .confirmAction = [] { ... }}.
struct SecondaryConfirmationProperties {
    enum class Type { Normal, NoCancel };

    std::string title = {}; // a dialog without one is called "Notice"
    std::string description = {};
    std::function<void()> confirmAction = {};
    std::function<void()> cancelAction = {};
    Type type = Type::Normal;
    bool destroys = false;              // a yes cannot be undone, so Enter means no
    std::string speaker = "groundsman"; // who asks, or a picture; empty when the screen already shows a person
    bool interrupts = false;            // opens while the player does something else, so the first keys do not count
    std::string_view topic = {};        // a later question with the same topic replaces this one
    bool goesFirst = false;             // is asked at once; an open question is asked again after it
    bool asksFact = false;              // a no says that it is not so; otherwise he only puts it off
};

struct HelpTipProperties {
    int id = 0;
};

struct NetworkDelayProperties {
    bool showProcessingText = false;
    bool canClose = false;
    bool isBrief = false; // mostly over soon: not seen for a second, and what is pressed meanwhile happens afterwards
};

struct HonorProperties {
    std::vector<int> ids;

    void AddID(int id) { ids.push_back(id); }
};

enum class SeasonBeginType : int { Winter, Normal, WorldCup };

struct SeasonBeginProperties {
    SeasonBeginType type = SeasonBeginType::Normal;
};

// The shop has one page.
struct ShopProperties {
    enum class Page { Medicine = 1 };

    Page shopPage = Page::Medicine;
};

} // namespace Kickvale
