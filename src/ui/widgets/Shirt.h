#pragma once

#include "screen/Layout.h"

#include <string>

namespace Kickvale {

// The back of a footballer's shirt: `Shirt shirt{*this, "shirt"};`
class Shirt : public engine::Layout {
public:
    using Layout::Layout;

    // `number` 0: none yet. `country` 0: unknown.
    void Show(std::string picture, const std::string& name, int number, int country = 0);

    static std::string NameOn(const std::string& name); // his last name, with a number like "II" if he has one
};

} // namespace Kickvale
