#pragma once

#include "framework/RowType.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Tavo {

class DataTable;

// Reads tables written as text: a line a row, fields between commas, the first line names the columns. Quotes may
// cover any part of a field and cannot be part of one; tabs outside quotes vanish; fields are trimmed.
class CSVService {
public:
    // One object a line, its columns found by name without regard to case. A name that starts with # is a comment.
    // A cell that does not convert throws TableError, which names line and column: a table loads whole or not at all.
    template <class T>
    static std::vector<T> LoadObjects(std::string_view csv_data) {
        std::vector<T> rows;
        LoadObjects(csv_data, RowTypeOf<T>(), &rows);
        return rows;
    }
    static void LoadObjects(std::string_view csv_data, const RowType& type, void* rows);

    // A table of texts, to be read by position or by name. A missing one is logged and empty; a damaged one throws.
    static DataTable LoadTableFromFile(std::string_view file_name);
    static DataTable LoadTables(std::string_view csv_data);

    // The deciphered text of a shipped table; none when there is no such table.
    static std::optional<std::string> LoadText(std::string_view file_name);

    // Writes the fields of one line into a list, which callers reuse: a new list for each line of a table would be slow.
    static void parseLine(std::string_view line, std::vector<std::string>& fields);

    // Line after line; empty ones are left out.
    static std::vector<std::string_view> SplitLines(std::string_view text);

    // The table's own trimming: spaces, tabs and carriage returns.
    static std::string_view Trim(std::string_view text);
};

} // namespace Tavo
