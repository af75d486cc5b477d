/*
 * Answers for the career on both ports, and turns league events into reports and achievement
 * checks once the career has closed its season.
 */
#include "career/person/CareerPorts.h"

#include "career/achievements/AchievementManager.h"
#include "career/person/Person.h"
#include "career/results/ResultReports.h"
#include "career/turn/Calendar.h"

namespace Kickvale {

CareerPorts::CareerPorts() {
    // The derived class is not built yet, so nothing may ask the ports before its constructor
    // ends.
    CareerPort::Set(this);
    CompetitionPort::Set(this);
}

void CareerPorts::CheckAchievement(int id, const Tavo::EventArgs& args) {
    AchievementManager::Instance().Check(id, args);
}

void CareerPorts::LeagueSeasonBegin(League&) {
    if (Person::Current()->Days().IsTimeToRetire()) return; // the user retires before it begins
    ResultReports::Instance().AddSeasonBegin(SeasonBeginType::Normal);
}

void CareerPorts::LeagueSeasonEnd(League& league) {
    EndLeagueSeason(league);
    AchievementManager::Instance().CheckAll(AchievementMoment::SeasonEnd);
}

} // namespace Kickvale
