#pragma once

#include "data/constants/ResPath.h"

#include <optional>
#include <string>
#include <string_view>

namespace Kickvale {

enum class LangID : int;

// An honour as its table has it.
struct HonorText {
    std::string name, desc;
    std::string icon, titleIcon; // pictures by their path
};

// The mode that is played, as the screens see it: its clubs, its tables, its words. They ask it and never which one it is.
// A new mode is one more class beside FootballerMode.cpp, and does not compile before it has answered everything.
class PlayMode {
public:
    // The one that was chosen last; a mode without a class ends loudly.
    static const PlayMode& Current();

    // The way in and out.
    struct Ways {
        std::string_view creation;  // where it begins
        std::string_view home, bar; // its first page, and what leads to the others
        std::string_view exit;      // where somebody arrives who leaves it
        LangID leaving;             // what he is asked before
    };
    const Ways ways;
    virtual bool HasBegun() const { return false; } // somebody plays it on this device already

    virtual void OpenDiamondShop() const;

    // What his honours are engraved with: "Sam Calloway · 2026". And from when to when the season is played; empty when
    // he has none.
    virtual std::string Engraving() const = 0;
    virtual std::string SeasonDates() const = 0;
    virtual bool IsLastSeason() const { return false; } // a career ends with the one that begins

    // Nothing when there is no such honour.
    virtual std::optional<HonorText> FindHonor(int id) const = 0;

protected:
    PlayMode(int type, const Ways& ways); // PlayModelType
    ~PlayMode() = default;

    // From its row in a mode's own table.
    static std::optional<HonorText> HonorOf(const auto* row) {
        if (!row) return std::nullopt;
        std::string folder(ResPath::HONOR_ICON);
        return HonorText{row->Name(), row->Desc(), folder + row->GainIcon, folder + row->TitleIcon};
    }
};

} // namespace Kickvale
