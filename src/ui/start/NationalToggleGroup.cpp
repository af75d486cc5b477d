/*
 * Offers a few countries as toggles and keeps one chosen id, which can be a row of the country
 * table or a country code. Init fills the toggles and picks a first country; SetCountry then
 * replaces it if it gets one and marks the toggle that fits. Init has to come first, because Mark
 * compares with the ids that it wrote. A touch on a toggle and a pick from the list of all
 * countries both end in Choose, which stores the id and shows its name and flag.
 */
#include "ui/start/NationalToggleGroup.h"

#include "data/common/Names.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LangConfig.h"
#include "framework/Ports.h"
#include "ui/start/SelectCountryUI.h"

namespace Kickvale {

namespace {

// Older saves have another number for this country.
constexpr int OldCountry = 4, ItsCode = 1000168;

// The id can belong to either table: the country table is tried first, then the country codes. An
// id in neither gives an empty text.
std::string NameOf(int id) {
    if (const auto* country = FindConfig<CountryConfigTable>(id)) return country->name();
    const auto* code = FindConfig<CountryCodeConfigTable>(id);
    return code ? code->Name() : std::string();
}

// The list of all countries uses country codes.
int CodeOf(int id) {
    // A row with several codes stands for its first one. An id without a row, or whose row has no
    // codes, comes back unchanged.
    const auto* country = FindConfig<CountryConfigTable>(id);
    return country && !country->Codes.empty() ? country->Codes.front() : id;
}

// The country code of the device; 0 if it is not known.
int CodeOfDevice() {
    Tavo::LocationPort* location = Tavo::LocationPort::Find();
    const auto* codes = ConfigManger::Instance().GetTable<CountryCodeConfigTable>();
    return location && codes ? codes->GetCountryCodeId(location->CountryCode()) : 0;
}

} // namespace

void NationalCreateToggle::SetData(int countryId) {
    CountryId = countryId;
    _flag.SetPicture(ResPath::NATIONAL_FLAG, countryId);
    Set("label", NameOf(countryId));
}

NationalToggleGroup::NationalToggleGroup(const Layout& owner, std::string_view id)
    : Layout(owner, id), group(owner, id) {
    // Indexes 0 to 5 are the toggles of the table, 6 is mineToggle. A negative index changes
    // nothing.
    group.OnSelect([this](int index) {
        if (index >= 0)
            Choose(index < int(std::size(defaultToggleList)) ? defaultToggleList[index].CountryId
                                                             : mineToggle.CountryId);
    });
    otherBtn.OnClick([this] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SelectCountryUI,
                               SelectCountryProperties{CodeOf(SelectedCountryId), Is("ofClub")});
    });
    _events.On(EventConfig::SelectOtherCountry, [this](const EventArgs& args) {
        if (IsOnScreen()) SelectOther(args.Get<int>(0)); // other pages keep their own choice
    });
}

void NationalToggleGroup::Init() {
    const auto& countries = ConfigList<CountryConfigTable>();
    // Stops at the shorter of the two: a table of four rows fills four toggles and leaves the last
    // two as they were.
    for (size_t i = 0; i < std::size(defaultToggleList) && i < countries.size(); ++i)
        defaultToggleList[i].SetData(countries[i].id);
    int code = CodeOfDevice(), home = code ? NationalLogic::GetCountryId(code) : 0;
    // If GetCountryId hands the code back unchanged, mineToggle offers that code. An unknown
    // device has code 0 and gets no such toggle.
    bool isElsewhere = code != 0 && home == code;
    mineToggle.SetActive(isElsewhere);
    if (isElsewhere) mineToggle.SetData(code);
    SelectedCountryId = home ? home : int{CountryType::China};
}

// Mark runs for 0 too, so that the toggles show the country that Init picked.
void NationalToggleGroup::SetCountry(int countryId) {
    if (countryId == OldCountry) countryId = ItsCode;
    if (countryId != 0) SelectedCountryId = countryId;
    Mark(SelectedCountryId);
}

void NationalToggleGroup::Mark(int countryId) {
    group.SetAllOff();
    // With mineToggle active only the first five are searched; the country of the sixth then goes
    // to SelectOther.
    const size_t shown = std::size(defaultToggleList) - (mineToggle.IsActive() ? 1 : 0); // it has the last one's place
    for (size_t i = 0; i < shown; ++i)
        if (defaultToggleList[i].CountryId == countryId) return defaultToggleList[i].SetOn(true);
    if (mineToggle.IsActive() && mineToggle.CountryId == countryId) mineToggle.SetOn(true);
    else SelectOther(countryId);
}

int NationalToggleGroup::GetCountryId() const { return NationalLogic::GetCountryId(SelectedCountryId); }

void NationalToggleGroup::Choose(int countryId, bool isOther) {
    SelectedCountryId = countryId;
    Set("isOther", isOther);
    chosen.SetText(NameOf(countryId));
    Set("flag", std::string(ResPath::NATIONAL_FLAG) + std::to_string(countryId));
}

void NationalToggleGroup::SelectOther(int countryCodeId) {
    group.SetAllOff();
    Choose(countryCodeId, true);
}

} // namespace Kickvale
