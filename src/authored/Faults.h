#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Kickvale {

// What is wrong with the tables as people write them, collected so that one run tells everything.
class Faults {
public:
    // `where` is a line or a row, `column` may be empty.
    void Add(std::string_view table, std::string where, std::string_view column, std::string what);

    bool IsEmpty() const { return _faults.empty(); }

    // One line for each fault. Of many equal ones only the first few are written.
    std::string Report() const;

private:
    struct Fault {
        std::string table, where, column, what;
    };
    std::vector<Fault> _faults;
};

} // namespace Kickvale
