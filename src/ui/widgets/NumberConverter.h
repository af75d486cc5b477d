#pragma once

#include <string>
#include <string_view>

namespace Kickvale {

class NumberConverter {
public:
    // Large numbers short: from `top` on, how many times `top`, and its unit.
    static std::string Converter(int number, int top, std::string_view unit) {
        return number < top ? std::to_string(number) : std::to_string(number / top).append(unit);
    }
};

} // namespace Kickvale
