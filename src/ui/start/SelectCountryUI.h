#pragma once

#include "ui/Screens.h"

namespace Kickvale {

struct CountryCodeConfig;

struct SelectCountryProperties {
    int codeId = 0; // the country that is chosen now
    bool ofClub = false;
};

class SelectCountryRow : public Layout {
public:
    static constexpr std::string_view File = "SelectCountryRow";
    using Layout::Layout;

    struct Line {
        const CountryCodeConfig* country;
        bool chosen;
        bool isOnly = false; // the only country that was found: Enter chooses it
    };
    void Show(const Line& line, int index);

private:
    Button btn{*this, "btn"};
    Text nameText{*this, "nameText"};
    Image flag{*this, "flag"};
};

// All countries of the world. Touching one raises "SelectOtherCountry".
class SelectCountryUI : public Panel<SelectCountryProperties> {
public:
    SelectCountryUI();

private:
    void OnPropertiesSet() override;
    void ShowCountries(std::string_view search);

    InputField searchField{*this, "searchField"};
    View emptyText{*this, "emptyText"};
    List<SelectCountryRow> countries{*this, "countries"};
};

} // namespace Kickvale
