#pragma once

#include "screen/Controls.h"
#include "screen/Layout.h"
#include "screen/Tween.h"

#include <type_traits>
#include <variant>

namespace engine {

class ListRows;

// A list of any length. It makes only the rows that can be seen and reuses them while it scrolls. Rows of one kind are
// alike and never show anything of another kind; each may be as long as what it shows. A row that fails leaves its own
// place empty. With `sideways: true` in its layout the list runs to the right.
class ListView : public ScrollView {
public:
    ListView(const Layout& layout, std::string_view id);
    ~ListView();
    ListView(const ListView&) = delete;
    ListView& operator=(const ListView&) = delete;

    // Kinds are numbered in the order in which they are added.
    void AddKind(std::function<std::unique_ptr<Layout>()> make, std::function<void(Layout& row, int index)> show);

    // Shows new items from the start, or keeps the place where the list was scrolled to, as far as there are rows.
    enum class Place { Start, Kept };
    void Reset(int count, std::function<int(int index)> kindOf = {}, Place place = Place::Start);

    // The visible rows show their items again.
    void Refresh();
    void RefreshAtRest(); // and stop the motions that they were in

    // ScrollTo puts a row at the start of the list, GlideTo does so in a smooth move, and Centre puts it in the middle.
    // Reveal scrolls only as far as it takes to see the whole row. All stop at the end of the list.
    void ScrollTo(int index);
    void Centre(int index);
    void GlideTo(int index, double seconds = 0.3);
    void Reveal(int index);

    int Count() const;
    int RowsThatFit() const; // of the first kind

    // The visible rows in their order, and the index of the item that a row shows.
    std::vector<View> VisibleRows() const;
    int IndexOf(const View& row) const;

private:
    void Halt();
    void JumpTo(int index, double (ListRows::*place)(int) const);

    std::unique_ptr<ListRows> _rows;
    Tween _glide;
    double _from = 0; // where the player began to scroll
};

// A list of records. Every row class names its layout file and shows one record in its operation Show:
//
//     class ClubRow : public Layout {
//     public:
//         static constexpr std::string_view File = "ClubRow";
//         using Layout::Layout;
//         void Show(const RankedClub& club, int index);
//         ...
//     };
//
//     List<ClubRow> table{*this, "table"};              table.SetData(clubs);
//     List<GroupRow, ClubRow> groups{*this, "groups"};  groups.SetData({Group{1}, club, club, Group{2}, ...});
//
// The list copies its records. What lives elsewhere is shown by pointer: void Show(const Club* club, int index).
template <class... RowTypes>
class List : public ListView {
    template <class Row, class Model>
    static Model ModelOf(void (Row::*)(const Model&, int));
    template <class Row, class Model>
    static Model* ModelOf(void (Row::*)(Model*, int));
    template <class Row>
    using Shown = decltype(ModelOf(&Row::Show));
    static constexpr bool IsMixed = sizeof...(RowTypes) > 1;

public:
    using Item = std::conditional_t<IsMixed, std::variant<Shown<RowTypes>...>,
                                    std::tuple_element_t<0, std::tuple<Shown<RowTypes>...>>>;

    List(const Layout& layout, std::string_view id) : ListView(layout, id) { (Add<RowTypes>(), ...); }

    // New data begins at the top; Reveal(ownRow) may follow.
    void SetData(std::vector<Item> items) { Fill(std::move(items), Place::Start); }
    template <class Record>
    void SetData(const std::vector<Record>& records) {
        Fill({records.begin(), records.end()}, Place::Start);
    }

    // The same data after a change: the list stays where the player has scrolled it.
    void UpdateData(std::vector<Item> items) { Fill(std::move(items), Place::Kept); }
    template <class Record>
    void UpdateData(const std::vector<Record>& records) {
        Fill({records.begin(), records.end()}, Place::Kept);
    }

    const std::vector<Item>& Data() const { return _items; }

private:
    void Fill(std::vector<Item> items, Place place) {
        bool isSame = !IsMixed && place == Place::Kept && Count() == int(items.size());
        _items = std::move(items);
        if (isSame) return RefreshAtRest(); // keeps the rows, and the keyboard focus in them
        std::function<int(int)> kindOf;
        if constexpr (IsMixed) kindOf = [this](int index) { return int(_items[size_t(index)].index()); };
        Reset(int(_items.size()), kindOf, place);
    }

    template <class Row>
    void Add() {
        AddKind([] { return std::make_unique<Row>(Row::File); },
                [this](Layout& row, int index) {
                    const Item& item = _items[size_t(index)];
                    if constexpr (IsMixed) static_cast<Row&>(row).Show(std::get<Shown<Row>>(item), index);
                    else static_cast<Row&>(row).Show(item, index);
                });
    }

    std::vector<Item> _items;
};

} // namespace engine
