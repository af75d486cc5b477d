#pragma once

#include <string>
#include <string_view>

namespace Kickvale {

class NumberConverter {
public:
    // Shortens numbers from `top` on: 25000 with a `top` of 1000 and the unit "K" is "25K".
    static std::string Converter(int number, int top, std::string_view unit) {
        return number < top ? std::to_string(number) : std::to_string(number / top).append(unit);
    }
};

} // namespace Kickvale
