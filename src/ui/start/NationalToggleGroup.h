#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// One country to choose: a row of the country table, or a country code for all other countries.
class NationalCreateToggle : public Toggle {
public:
    NationalCreateToggle(const Layout& layout, std::string_view id) : Toggle(layout, id), _flag(layout, id) {}

    int CountryId = 0;

    void SetData(int countryId);

private:
    Image _flag;
};

// Chooses the country of a new footballer, coach or club: `NationalToggleGroup nationalGroup{*this, "nationalGroup"};`
// with a NationalChoice in the layout.
class NationalToggleGroup : public Layout {
public:
    NationalToggleGroup(const Layout& owner, std::string_view id);

    // Call it at every opening: shows the countries of the table, and the one where the device is.
    void Init();

    // 0 keeps the country of the device, or the first one if that is not known.
    void SetCountry(int countryId);

    // The row of the country table to which the chosen country belongs.
    int GetCountryId() const;

private:
    void Mark(int countryId);
    void Choose(int countryId, bool isOther = false);
    void SelectOther(int countryCodeId);

    ToggleGroup group;
    Text chosen{*this, "nameText"};
    NationalCreateToggle defaultToggleList[6]{{*this, "country1"}, {*this, "country2"}, {*this, "country3"},
                                              {*this, "country4"}, {*this, "country5"}, {*this, "country6"}};
    NationalCreateToggle mineToggle{*this, "mineToggle"};
    Button otherBtn{*this, "otherBtn"};
    int SelectedCountryId = 0;
    Tavo::EventListeners _events;
};

} // namespace Kickvale
