/*
 * Both Show overloads gather rows for Reveal, which opens them in turn; `flag` then blocks further
 * reveals until the table has gone away.
 */
#include "ui/widgets/ReverseFX.h"

#include "engine/Log.h"
#include "screen/Display.h"
#include "ui/widgets/RowOrder.h"

namespace Kickvale {

using namespace engine;

ReverseFX::ReverseFX(const View& table)
    : _table(table), _presence(table, [this](bool isThere) {
          if (isThere) return;
          // Completing first leaves the rows at full height; one stopped midway would stay
          // squeezed.
          sequence.Complete();
          flag = false;
      }) {}

void ReverseFX::Show() {
    std::vector<View> rows = _table.Children();
    if (!flag)
        for (size_t i = 0; i < rows.size(); ++i) Log("ReverseFX i = {} , y = {}", i, rows[i].Center().y);
    Reveal(FromTheTop(std::move(rows)));
}

void ReverseFX::Show(const ListView& list) { Reveal(list.VisibleRows()); }

void ReverseFX::Reveal(const std::vector<View>& rows) {
    if (rows.empty() || flag) return;
    Motion motion;
    double at = 0;
    for (const View& row : rows) {
        row.SetScale({1, 0}); // flat until its turn
        // Height runs from -1 through 0 to 1, so a row starts mirrored. A turn lasts 0.25 s by
        // default and the next starts after 0.05 s, so about five overlap.
        motion.Insert(at, Count(row, -1, 1, showTime / 2, [row](double height) { row.SetScale({1, height}); }));
        at += gap;
    }
    sequence = motion.Play();
    flag = true;
}

} // namespace Kickvale
