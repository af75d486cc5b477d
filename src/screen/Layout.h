#pragma once

#include "screen/View.h"

#include <filesystem>

namespace engine {

// An instance of a layout file, or of a part of one: a screen, a row, a card. Its class names the views that it works
// with, by the ids that they have in the file:
//
//     class ClubCard : public Layout {
//     public:
//         using Layout::Layout;
//         void Show(const Club& club);
//
//     private:
//         Image badge{*this, "badge"};
//         Text nameText{*this, "nameText"};
//     };
class Layout : public View {
public:
    // Makes a new one from the file of that name.
    explicit Layout(std::string_view file);

    // One that is part of another layout: `ClubCard home{*this, "homeCard"};`
    Layout(const Layout& owner, std::string_view id) : View(owner, id) {}

    virtual ~Layout();
    Layout(const Layout&) = delete;
    Layout& operator=(const Layout&) = delete;

    // Makes every other row look different, when its file has a property `odd`.
    void SetOdd(bool odd) const;

    // Looks in the file itself, then in the building block that it is made of.
    bool Has(std::string_view id) const;

    // Null when there is no such view, or none with that property; the next ThrowIfViewsAreMissing() reports it.
    QQuickItem* Find(std::string_view id, const char* property = "") const;

    // Throws when views have been missing since the last call. Call it after making a layout's class.
    static void ThrowIfViewsAreMissing();

    // Reads a file ahead, so that the first of its kind appears without delay.
    static void Load(std::string_view file);

    // Another place to look for layout files; the latest is asked first.
    static void AddFolder(const std::filesystem::path& folder);

    // The file that the item is written in.
    static std::string FileOf(QQuickItem* item);

private:
    bool _owned = false;
};

} // namespace engine
