#pragma once

#include "framework/TableRow.h"

#include <cstddef>
#include <string>
#include <string_view>
#include <vector>

namespace Tavo {

// One kind of cell: how it is read and written as text and in the binary form.
struct CellType {
    void (*parse)(std::string_view text, void* cell);
    std::string (*text)(const void* cell);
    void (*read)(std::string_view& from, void* cell); // takes its bytes off the front
    void (*write)(const void* cell, std::string& to);
};

// For a member T that the binary form stores as `As`. TableRow.cpp lists all types that are supported.
template <class T, class As = T>
const CellType& CellTypeOf();

// Describes a class of rows to the code that reads and writes all tables. It is made from the row's
// Describe at its first use.
struct RowType {
    struct Column {
        std::string_view name;
        size_t offset;
        const CellType* type;

        void* In(void* row) const { return static_cast<char*>(row) + offset; }
        const void* In(const void* row) const { return static_cast<const char*>(row) + offset; }
    };
    std::vector<Column> columns = {};

    // These work on a std::vector of such rows.
    size_t (*count)(const void* rows);
    void* (*row)(void* rows, size_t index);
    void (*resize)(void* rows, size_t count);
};

// Collects the columns of a row while it describes them.
struct ColumnList {
    const void* row;
    std::vector<RowType::Column>& columns;

    template <class T>
    ColumnList& operator()(std::string_view name, T& member) {
        return Add(name, &member, CellTypeOf<T>());
    }
    template <class As, class T>
    ColumnList& operator()(std::string_view name, StoredColumn<As, T> column) {
        return Add(name, &column.member, CellTypeOf<T, As>());
    }
    ColumnList& Add(std::string_view name, const void* member, const CellType& type);
};

template <class T>
const RowType& RowTypeOf() {
    static const RowType type = [] {
        using Rows = std::vector<T>;
        RowType type{{},
                     [](const void* rows) { return static_cast<const Rows*>(rows)->size(); },
                     [](void* rows, size_t index) -> void* { return &(*static_cast<Rows*>(rows))[index]; },
                     [](void* rows, size_t count) { static_cast<Rows*>(rows)->resize(count); }};
        T row;
        ColumnList columns{&row, type.columns};
        row.Describe(columns);
        return type;
    }();
    return type;
}

// The binary form of a table: the number of rows, then row after row; little-endian numbers, texts and lists
// with their length in front. Unpacking adds rows to those that are there. Damaged data throws TableError; the
// rows before the damage stay.
std::string PackRows(const RowType& type, const void* rows);
void UnpackRows(std::string_view bytes, const RowType& type, void* rows);

template <class T>
std::string PackRows(const std::vector<T>& rows) {
    return PackRows(RowTypeOf<T>(), &rows);
}
template <class T>
void UnpackRows(std::string_view bytes, std::vector<T>& rows) {
    UnpackRows(bytes, RowTypeOf<T>(), &rows);
}

} // namespace Tavo
