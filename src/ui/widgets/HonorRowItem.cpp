/*
 * Cuts a flat list of honours into rows and fills the slots of a row's layout, with halo, count
 * and touch set from each honour's state.
 */
#include "ui/widgets/HonorRowItem.h"

#include <fmt/format.h>

namespace Kickvale {

void HonorItem::Show(const HonorLine& honor) {
    Set("name", honor.text.name);
    Set("picture", honor.text.icon);
    Set("achieved", honor.achieved);
    if (honor.achieved) {
        _animation.EnableHalo();
        _animation.Play();
    } else {
        _animation.DisableHalo();
    }
    // An honour won once that needs more wins shows ×1 without the halo.
    CountText.SetActive(honor.count > 0);
    CountText.SetText(fmt::format("×{}", honor.count));
    NotAchieveText.SetActive(honor.count == 0);
    engine::Button touch(Item());
    touch.SetInteractable(bool(honor.open));
    touch.OnClick(honor.open);
}

std::vector<HonorRowItem::Row> HonorRowItem::RowsOf(const std::vector<HonorLine>& honors) {
    std::vector<Row> rows;
    for (const HonorLine& honor : honors) {
        // Seven honours give rows of 3, 3 and 1; no honours give no rows.
        if (rows.empty() || rows.back().size() == 3) rows.emplace_back();
        rows.back().push_back(honor);
    }
    return rows;
}

void HonorRowItem::Show(const Row& honors, int) {
    for (size_t i = 0; i < honorItemList.size(); ++i) {
        // Slots past the row's end are hidden.
        honorItemList[i].SetActive(i < honors.size());
        if (i < honors.size()) honorItemList[i].Show(honors[i]);
    }
}

} // namespace Kickvale
