#pragma once

#include "engine/screen/Drag.h"
#include "ui/widgets/lineup/FormationPlayer.h"

namespace Kickvale {

class LineUpEditor;

// A seat on the bench, as its list knows it.
struct BenchSeat {
    LineUpEditor* editor;
    int player;
};

// One place of a line-up: on the pitch or on the bench, with somebody or without. The editor fills it.
class FormationPlayerBox : public engine::Layout {
public:
    static constexpr std::string_view File = "FormationPlayerBox";
    using Layout::Layout;

    void Show(int, int) {}
    void Show(const BenchSeat& seat, int);

    FormationPlayer card{*this, "card"};
};

} // namespace Kickvale
