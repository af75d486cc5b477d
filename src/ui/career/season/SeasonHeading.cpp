/*
 * Writes the title and the competition's look on a season page, then plays its sound. The world
 * cup and the Champions League have titles of their own; every other type is treated as a league.
 */
#include "ui/career/season/SeasonHeading.h"

#include "data/common/GlobalizationResource.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "ui/Screens.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

void ShowSeasonHeading(const Layout& page, int leagueType, int beginYear) {
    bool isWorldCup = leagueType == LeagueType::WORLD_CUP, isContinental = leagueType == LeagueType::CHAMPIONS_LEAGUE;
    LangID title = isWorldCup      ? LangID::WorldCupTitleWithYear
                   : isContinental ? LangID::CLSeasonTitle
                                   : LangID::SeasonEndTitle;
    // A world cup is played within one year.
    std::string years = isWorldCup ? std::to_string(beginYear) : GlobalizationResource::GetSeasonString(beginYear);
    page.Set("title", Lang::Get(title, {{"Season", years}}));
    // Tests the type in the same order as the title above, so that words and colours agree.
    page.Set("competition", isWorldCup ? "world_cup" : isContinental ? "continental" : "league");
    AudioManager::Instance().PlaySound(SoundId::OTHER_BATTLE_RESULT_UI_1);
}

} // namespace Kickvale
