/*
 * Slides rows in from beyond the canvas, each starting `gap` after the one before. `flag` allows
 * one reveal until the rows go away, so when many triggers in the same rows fire together, the
 * first call does the work.
 */
#include "ui/widgets/ShiftFX.h"

#include "screen/Display.h"
#include "ui/widgets/RowOrder.h"

namespace Kickvale {

using namespace engine;

namespace {

// Holds plain pointers without owning them: the constructor adds an object and the destructor must
// take it out, or Above would read a dead one.
std::vector<ShiftFX*> all;

} // namespace

ShiftFX::ShiftFX(const View& rows)
    : _rows(rows), _presence(rows, [this](bool isThere) {
          if (isThere) return;
          sequence.Complete();
          flag = false;
      }) {
    all.push_back(this);
}

ShiftFX::~ShiftFX() { std::erase(all, this); }

ShiftFX* ShiftFX::Above(const View& view) {
    for (View at = view; at; at = at.Parent())
        for (ShiftFX* fx : all)
            if (fx->_rows == at) return fx;
    return nullptr;
}

void ShiftFX::Show() { Reveal(FromTheTop(_rows.Children())); }

void ShiftFX::Show(const ListView& list) { Reveal(list.VisibleRows()); }

void ShiftFX::Reveal(std::vector<View> rows) {
    if (rows.empty() || flag) return;
    flag = true;
    if (mode < FromBothSides || mode > FromAbove) return;
    // The lowest row moves first, so that the rows pile up from the bottom.
    if (mode == FromAbove) std::reverse(rows.begin(), rows.end());
    sequence.Complete(); // ends the last motion: rows slide to the place where they are now
    Point canvas = engine::Display::Instance().Size();
    Motion motion;
    for (size_t i = 0; i < rows.size(); ++i) {
        // From both sides, rows 0, 2 and 4 come from the left and rows 1 and 3 from the right.
        bool fromRight = mode == FromOneSide ? mode1Reverse : i % 2 == 1;
        Point start = mode == FromAbove ? Point{0, -canvas.y} : Point{fromRight ? canvas.x : -canvas.x, 0};
        motion.Insert(gap * double(i),
                      Move(rows[i], From(start), showTime).With(mode == FromAbove ? Ease::OutQuint : Ease::Default));
    }
    sequence = motion.Play();
}

ShitfFXTigger::ShitfFXTigger(const View& row)
    : _presence(row, [row](bool isThere) {
          ShiftFX* fx = isThere ? ShiftFX::Above(row) : nullptr;
          if (fx) fx->Show();
      }) {}

} // namespace Kickvale
