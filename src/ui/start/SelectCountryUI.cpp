/*
 * Lists all country codes, narrowed by a search text, and reports the touched one with an event
 * instead of keeping it. Each opening and each edit leads to ShowCountries, which sorts and
 * filters the table again and marks the country from the properties. Whoever opened the screen has
 * to listen for SelectOtherCountry.
 */
#include "ui/start/SelectCountryUI.h"

#include "data/tables/ConfigManger.h"
#include "data/tables/LangConfig.h"
#include "engine/Log.h"

#include <QCollator>
#include <QString>

#include <algorithm>

namespace Kickvale {

namespace {

const ScreenEntry<SelectCountryUI> entry{ScreenIds::SelectCountryUI, [] { return SelectCountryProperties{1000070}; },
                                         [] {
                                             return SelectCountryProperties{1000070, true};
                                         }};

// All countries, in the alphabetical order of the player's language.
std::vector<const CountryCodeConfig*> InOrder() {
    // Holds pointers into the table instead of copies, and the rows get the same pointers.
    std::vector<const CountryCodeConfig*> countries;
    for (const CountryCodeConfig& country : ConfigList<CountryCodeConfigTable>()) countries.push_back(&country);
    // Comparing the plain bytes would put a name that begins with an accented letter behind Z.
    QCollator order;
    std::ranges::sort(countries, [&](const auto* one, const auto* other) {
        return order.compare(QString::fromStdString(one->Name()), QString::fromStdString(other->Name())) < 0;
    });
    return countries;
}

} // namespace

void SelectCountryRow::Show(const Line& line, int) {
    nameText.SetText(line.country->Name());
    flag.SetPicture(ResPath::NATIONAL_FLAG, line.country->id);
    Set("chosen", line.chosen);
    Set("enterKey", line.isOnly);
    btn.OnClick([id = line.country->id] {
        engine::Log("OnClick: {}", id);
        // The close is sent first, so that it is already under way when listeners such as
        // NationalToggleGroup, which asks whether it is on screen, get the event.
        EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::SelectCountryUI);
        EventManager::Dispatch(EventConfig::SelectOtherCountry, id);
    });
}

SelectCountryUI::SelectCountryUI() {
    View(*this, "closeBtn").Set("sound", "");
    searchField.OnEdit([this](const std::string& text) { ShowCountries(text); });
}

void SelectCountryUI::OnPropertiesSet() {
    engine::Log("Open:{}", Properties().codeId);
    Set("ofClub", Properties().ofClub);
    // Clears what was typed at an earlier opening; the list is then filled directly, whether or
    // not this counts as an edit.
    searchField.SetText("");
    ShowCountries("");
}

// Shows the countries whose names contain the typed text, and scrolls to the chosen one.
void SelectCountryUI::ShowCountries(std::string_view search) {
    // Spaces around the text do not count. An empty text is contained in every name and so shows
    // all countries.
    QString wanted = QString::fromUtf8(search.data(), qsizetype(search.size())).trimmed();
    std::vector<SelectCountryRow::Line> lines;
    int chosen = 0;
    for (const CountryCodeConfig* country : InOrder()) {
        if (!QString::fromStdString(country->Name()).contains(wanted, Qt::CaseInsensitive)) continue;
        bool isChosen = country->id == Properties().codeId;
        // The size before the row is added is its index. If the search leaves out the chosen
        // country, the index stays 0 and the list goes to its top.
        if (isChosen) chosen = int(lines.size());
        lines.push_back({country, isChosen});
    }
    if (lines.size() == 1) lines.front().isOnly = true;
    emptyText.SetActive(lines.empty());
    countries.SetData(lines);
    countries.ScrollTo(chosen);
}

} // namespace Kickvale
