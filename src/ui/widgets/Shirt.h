#pragma once

#include "screen/Layout.h"

#include <string>

namespace Kickvale {

// The back of a footballer's shirt: `Shirt shirt{*this, "shirt"};`
class Shirt : public engine::Layout {
public:
    using Layout::Layout;

    void Show(std::string picture, const std::string& name, int number); // number 0: none yet

    static std::string NameOn(const std::string& name); // his last name, with a number like "II" if he has one
};

} // namespace Kickvale
