#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// One country to choose: a row of the country table, or a country code for whoever lives elsewhere.
class NationalCreateToggle : public Toggle {
public:
    NationalCreateToggle(const Layout& layout, std::string_view id) : Toggle(layout, id), _flag(layout, id) {}

    int CountryId = 0;

    void SetData(int countryId);

private:
    Image _flag;
};

// Where a new footballer, coach or club comes from: `NationalToggleGroup nationalGroup{*this, "nationalGroup"};` beside a
// NationalChoice in the layout.
class NationalToggleGroup : public Layout {
public:
    NationalToggleGroup(const Layout& owner, std::string_view id);

    // At every opening: the countries of the table, and the one that the device is in.
    void Init();

    // 0 stays with the choice of Init, or draws one when the device does not tell where it is.
    void SetCountry(int countryId);

    // The country that the choice belongs to.
    int GetCountryId() const;

    void OnChosen(std::function<void()> handle) { _onChosen = std::move(handle); } // by hand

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
    std::function<void()> _onChosen;
    Tavo::EventListeners _events;
};

} // namespace Kickvale
