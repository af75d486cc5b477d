#pragma once

#include "data/constants/Vocabulary.h"
#include "data/tables/AllTables.h"
#include "data/tables/ConfigManger.h"
#include "authored/AuthoredTables.h"

namespace Kickvale {

inline constexpr int CupClubs = 32; // of the continental cup

template <class Table>
std::string_view NameOf() {
    return NameOf(ConfigManger::PlaceOf<Table>());
}

void AddFault(Faults& faults, size_t table, const BaseConfig* row, const void* member, std::string what);

// Notes a fault of one row unless `right` holds.
template <class Table, class Member>
void Expect(Faults& faults, bool right, const typename Table::Row& row, Member member, std::string what) {
    if (!right) AddFault(faults, ConfigManger::PlaceOf<Table>(), &row, &std::invoke(member, row), std::move(what));
}

// Notes a fault of a whole table unless `right` holds.
template <class Table>
void Expect(Faults& faults, bool right, std::string what) {
    if (!right) faults.Add(NameOf<Table>(), "", "", std::move(what));
}

} // namespace Kickvale
