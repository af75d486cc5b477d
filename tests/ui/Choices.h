#pragma once

#include "engine/Frame.h"
#include "screen/items/ButtonItem.h"

#include <functional>
#include <set>

// Finds the last tab, position, or other toggle of a group that is seen and not in `pressed`, so that those on a tab's
// page come before the next tab. Null when there is none left.
inline engine::ToggleItem* LastChoice(QQuickItem* item, const std::set<engine::ToggleItem*>& pressed) {
    if (!item->isVisible()) return nullptr;
    const QList<QQuickItem*> children = item->childItems();
    for (auto child = children.rbegin(); child != children.rend(); ++child)
        if (engine::ToggleItem* choice = LastChoice(*child, pressed)) return choice;
    auto* toggle = qobject_cast<engine::ToggleItem*>(item);
    bool isChoice = toggle && (toggle->OpenTab() || toggle->IsChoice());
    return isChoice && !pressed.contains(toggle) ? toggle : nullptr;
}

// Calls `look` for a page as it has opened, and again after a press of each of its tabs and of all else that can be
// chosen there, such as positions: they change what is written on the page.
inline void ForEachChoice(QQuickItem* page, const std::function<void()>& look) {
    look();
    std::set<engine::ToggleItem*> pressed;
    while (engine::ToggleItem* choice = LastChoice(page, pressed)) {
        pressed.insert(choice);
        if (choice->IsOn() || !choice->CanBeClicked()) continue;
        choice->press();
        for (int frame = 0; frame < 30; ++frame) engine::Step(1.0 / 60);
        look();
    }
}
