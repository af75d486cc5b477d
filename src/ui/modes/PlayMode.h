#pragma once

#include "data/constants/ResPath.h"

#include <optional>
#include <string>
#include <string_view>

namespace Kickvale {

enum class LangID : int;

// The texts and pictures of an honour.
struct HonorText {
    std::string name, desc;
    std::string icon, titleIcon; // pictures by their path
};

// What screens ask the mode that is played: its clubs, tables and texts. No screen asks which mode it is. A new mode is
// one more class beside FootballerMode.cpp.
class PlayMode {
public:
    // The mode that was chosen last. Throws when it has no class.
    static const PlayMode& Current();

    // The screens that lead into the mode and out of it.
    struct Screens {
        std::string_view creation;  // where it begins
        std::string_view home, bar; // its first page, and what leads to the others
        std::string_view exit;      // the screen after the player has left it
        LangID leaving;             // the question before he leaves
    };
    const Screens screens;
    virtual LangID Leaving() const { return screens.leaving; }
    virtual bool IsTeamWaiting() const { return false; } // for the player, who has to lead it through a match
    virtual bool HasBegun() const { return false; }      // it was played on this device already

    // Engraving is the text on an honour that was just won: "Sam Calloway · 2026". SeasonDates says from when to when the
    // season is played; empty when there is none.
    virtual std::string Engraving(int honour) const = 0;
    virtual std::string SeasonDates() const = 0;
    virtual bool HasPlayedThisSeason() const { return false; } // careers announce a season before its first match

    // Nothing when there is no such honour.
    virtual std::optional<HonorText> FindHonor(int id) const = 0;

protected:
    PlayMode(int type, const Screens& screens); // PlayModelType
    ~PlayMode() = default;

    // From its row in a mode's own table.
    static std::optional<HonorText> HonorOf(const auto* row) {
        if (!row) return std::nullopt;
        std::string folder(ResPath::HONOR_ICON);
        return HonorText{row->Name(), row->Desc(), folder + row->GainIcon, folder + row->TitleIcon};
    }
};

} // namespace Kickvale
