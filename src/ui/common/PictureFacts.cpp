/*
 * Gathers what the painted pictures need from the tables in one Facts object and hands it over
 * whole at the end. Formations, nations, positions and honours are each stored under the id of
 * their table row. The nations come from three tables in a fixed order, since the last one reads
 * what the first two have written. Finally GlobalizationResource learns to ask the pictures
 * whether they know a path.
 */
#include "ui/common/PictureFacts.h"

#include "data/common/GlobalizationResource.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "data/tables/LangConfig.h"
#include "data/tables/WorldCupConfig.h"
#include "screen/pictures/Facts.h"
#include "screen/pictures/Pictures.h"

#include <QCoreApplication>

namespace Kickvale {

namespace {

// What the small picture shows of the pitch, in the tables' coordinates.
constexpr double Width = 700, GoalLine = 28, Length = 776;

// Turns table coordinates into fractions of the picture. X is counted from the middle: -350 gives
// 0, 0 gives 0.5 and 350 gives 1. Y begins at the goal line: 28 gives 0 and 804 gives 1.
QPointF PlaceOf(const CoachFormationPositionConfig& position) {
    return {0.5 + position.X / Width, (position.Y - GoalLine) / Length};
}

template <class Table>
void LearnHonours(std::map<int, std::string>& titles) {
    // Upper case is made by QString because it also knows letters beyond ASCII. All calls share
    // one map, so an id that occurs in two tables keeps the title read last.
    for (const auto& honour : ConfigList<Table>())
        titles[honour.id] = QString::fromStdString(honour.Name()).toUpper().toStdString();
}

// The picture has room for a single letter. Where a language writes a whole word, it shows the English letter.
void LearnCaptain(std::string& letter) {
    QString text = QCoreApplication::translate("", "C", "captain"); // as in SquadRow
    // With any other length, letter keeps the value that Facts gave it.
    if (text.size() == 1) letter = text.toStdString();
}

} // namespace

void PictureFacts::LoadFromTables() {
    engine::pictures::Facts facts;
    // The places keep the order of the formation's list. An id without a row is left out, and the
    // places after it move up by one.
    for (const CoachFormationConfig& formation : ConfigList<CoachFormationConfigTable>())
        for (int id : formation.GetPositionList())
            if (const auto* position = FindConfig<CoachFormationPositionConfigTable>(id))
                facts.formations[formation.id].push_back(PlaceOf(*position));
    for (const CountryCodeConfig& code : ConfigList<CountryCodeConfigTable>())
        facts.nations[code.id] = code.TwoCode == "GB" ? "GB-ENG" : code.TwoCode; // England has a team of its own
    // Overwrites the code of a country whose id was already set above.
    for (const CountryConfig& country : ConfigList<CountryConfigTable>()) facts.nations[country.id] = country.icon;
    // Must come after both loops above: a national team takes over the flag stored for its
    // country.
    for (const WorldCupNationalTeamConfig& team : ConfigList<WorldCupNationalTeamConfigTable>())
        facts.nations[team.id] = facts.nations[team.country];
    for (const PositionConfig& position : ConfigList<PositionConfigTable>())
        facts.positions[position.id] = position.abbreviation();
    LearnCaptain(facts.captain);
    LearnHonours<HonorConfigTable>(facts.honours);
    LearnHonours<CoachHonorConfigTable>(facts.honours);
    LearnHonours<VersusHonorConfigTable>(facts.honours);
    engine::pictures::SetFacts(std::move(facts));
    GlobalizationResource::HasPicture = [](const std::string& path) {
        return engine::pictures::Knows(QString::fromStdString(path));
    };
}

} // namespace Kickvale
