#include "ui/start/SelectCountryUI.h"

#include "data/tables/ConfigManger.h"
#include "data/tables/LangConfig.h"
#include "engine/core/Log.h"

namespace Kickvale {

namespace {

const ScreenEntry<SelectCountryUI> entry{ScreenIds::SelectCountryUI, [] { return SelectCountryProperties{1000070}; }};

} // namespace

void SelectCountryRow::Show(const CountryCodeConfig* country, int) {
    nameText.SetText(country->Name());
    flag.SetPicture(ResPath::NATIONAL_FLAG, country->id);
    btn.OnClick([id = country->id] {
        engine::Log("OnClick: {}", id);
        EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::SelectCountryUI);
        EventManager::Dispatch(EventConfig::SelectOtherCountry, id);
    });
}

SelectCountryUI::SelectCountryUI() : Panel(ScreenIds::SelectCountryUI) { View(*this, "closeBtn").Set("sound", ""); }

void SelectCountryUI::OnPropertiesSet() {
    engine::Log("Open:{}", Properties().codeId);
    std::vector<const CountryCodeConfig*> rows;
    int last = 0;
    for (const CountryCodeConfig& country : ConfigList<CountryCodeConfigTable>()) {
        if (country.id == Properties().codeId) last = int(rows.size());
        rows.push_back(&country);
    }
    countries.SetData(rows);
    countries.ScrollTo(last);
}

} // namespace Kickvale
