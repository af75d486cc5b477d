#pragma once

#include "screen/Drag.h"
#include "ui/widgets/lineup/FormationPlayer.h"

namespace Kickvale {

class LineUpBoard;

// A seat on the bench: a row of the bench's list.
struct BenchSeat {
    LineUpBoard* board;
    int player;
};

// One place of a line-up, on the pitch or on the bench. It may be empty. The editor fills it.
class FormationPlayerBox : public engine::Layout {
public:
    static constexpr std::string_view File = "FormationPlayerBox";
    using Layout::Layout;

    void Show(int, int) {}
    void Show(const BenchSeat& seat, int);

    FormationPlayer card{*this, "card"};
};

} // namespace Kickvale
