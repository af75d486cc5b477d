#pragma once

#include "data/constants/Vocabulary.h"
#include "data/tables/AllTables.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/authored/AuthoredTables.h"

namespace Kickvale {

template <class Table>
std::string_view NameOf() {
    std::string_view name;
    ForEachTable([&]<class Entry>(const Entry& entry) {
        if (std::is_same_v<typename Entry::Table, Table>) name = entry.name;
    });
    return name;
}

// The column that a member of a row stands for; members that are no column have none.
template <class Row>
std::string_view ColumnOf(const Row& row, const void* member) {
    Tavo::RowCells cells;
    const_cast<Row&>(row).Describe(cells);
    for (const auto& cell : cells.cells)
        if (cell.member == member) return cell.name;
    return "";
}

// Notes a fault of one row unless `right` holds.
template <class Table, class Member>
void Expect(Faults& faults, bool right, const typename Table::Row& row, Member member, std::string what) {
    if (!right)
        faults.Add(NameOf<Table>(), fmt::format("id {}", row.id), ColumnOf(row, &std::invoke(member, row)),
                   std::move(what));
}

// Notes a fault of a whole table unless `right` holds.
template <class Table>
void Expect(Faults& faults, bool right, std::string what) {
    if (!right) faults.Add(NameOf<Table>(), "", "", std::move(what));
}

} // namespace Kickvale
