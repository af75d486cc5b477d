/*
 * Begins the stages of the continental cup and adds to ResultReports what the user is to see of
 * them, of the winter break and of the shop.
 */
#include "career/turn/CommonDates.h"

#include "career/person/Person.h"
#include "career/results/ResultReports.h"
#include "career/turn/Calendar.h"
#include "competitions/LeagueManagerBase.h"
#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"

namespace Kickvale {

namespace {

ResultReports& Reports() { return ResultReports::Instance(); }

} // namespace

void CommonDates::OnCheckSeasonWinner() { Reports().AddSeasonBegin(SeasonBeginType::Winter); }

void CommonDates::OnCheckChampionsLeagueGroup(LeagueManagerBase& leagues) {
    // The cup begins whether or not the user is in it; the return below skips the reports alone.
    leagues.BeginOn(SeasonDate::ContinentalCup);
    // A user with no match left before he retires is not told of a group stage either.
    if (!leagues.GetChampionsLeague()->UserIn() || Person::Current()->Days().HasPlayedLastMatch()) return;
    Reports().AddChampionsBeginUI();
    Reports().AddGroupStageUI(GroupStageType::ChampionLeague);
}

void CommonDates::OnCheckChampionsLeagueElimination(LeagueManagerBase& leagues) {
    leagues.BeginOn(SeasonDate::ContinentalKnockouts);
    if (!leagues.GetChampionsLeague()->UserIn()) return;
    Reports().AddEliminationBeginUI();
    Reports().AddEliminationStageUI(EliminationStageBeginType::ChampionLeague);
}

// Only while the user has no potion.
void CommonDates::OnCheckHotShop(int64_t firstDay) {
    int firstYear = TimeStamp::GetDateTime(firstDay).year, year = GameTime::GetYearInt();
    // Both ends are exclusive: a career that begins in 2020 can see the offer from 2021 to 2024.
    if (firstYear < year && year < firstYear + 5 && !Person::Current()->HasExpBuff()) Reports().AddHotShopUIItem();
}

} // namespace Kickvale
