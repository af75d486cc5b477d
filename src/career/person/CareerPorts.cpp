#include "career/person/CareerPorts.h"

#include "career/achievements/AchievementManager.h"

namespace Kickvale {

CareerPorts::CareerPorts() {
    CareerPort::Set(this);
    CompetitionPort::Set(this);
}

void CareerPorts::CheckAchievement(int id, const Tavo::EventArgs& args) {
    AchievementManager::Instance().Check(id, args);
}

void CareerPorts::LeagueSeasonEnd(League& league) {
    EndLeagueSeason(league);
    AchievementManager::Instance().CheckAll(AchievementMoment::SeasonEnd);
}

} // namespace Kickvale
