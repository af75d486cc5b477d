#pragma once

#include "engine/screen/Layout.h"

#include <string>

namespace Kickvale {

// The back of a shirt that he wears: `Shirt shirt{*this, "shirt"};`
class Shirt : public engine::Layout {
public:
    using Layout::Layout;

    void Show(std::string picture, const std::string& name, int number); // 0 before he has one

    static std::string NameOn(const std::string& name); // his family's, and which of them he is
};

} // namespace Kickvale
