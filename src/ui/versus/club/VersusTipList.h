#pragma once

#include "ui/Screens.h"

namespace Kickvale {

struct VersusUsageLine {
    std::string name;
    int formation = 0; // 0 for a tactic
    int count = 0;
    double part = 0; // of all matches
};

class VersusTipUIOSA : public Layout {
public:
    static constexpr std::string_view File = "VersusTipUIOSA";
    using Layout::Layout;

    void Show(const VersusUsageLine& usage, int index);

private:
    Image imageIcon{*this, "imageIcon"};
    Text nameText{*this, "nameText"}, countText{*this, "countText"};
};

struct VersusTipListProperties {
    int leagueId = 0; // 0: the running season
};

// How often the player's club has used each formation and tactic in a season.
class VersusTipList : public Panel<VersusTipListProperties> {
public:
    VersusTipList();

private:
    void OnPropertiesSet() override;

    List<VersusTipUIOSA> rows{*this, "rows"};
    View emptyText{*this, "emptyText"};
};

} // namespace Kickvale
