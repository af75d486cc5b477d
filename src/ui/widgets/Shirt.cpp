#include "ui/widgets/Shirt.h"

namespace Kickvale {

void Shirt::Show(std::string picture, const std::string& name, int number) {
    Set("picture", std::move(picture));
    Set("name", NameOn(name));
    Set("number", number > 0 ? std::to_string(number) : std::string());
}

std::string Shirt::NameOn(const std::string& name) {
    size_t last = name.rfind(' ');
    bool isHeir = last != std::string::npos && last > 0 && name.find_first_not_of("IVXLC", last + 1) == std::string::npos;
    return name.substr((isHeir ? name.rfind(' ', last - 1) : last) + 1);
}

} // namespace Kickvale
