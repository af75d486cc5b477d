/*
 * Sums up the footballer's season in one competition. The type and the first year in the
 * properties select the saved figures, which ShowCounts writes into the texts of the layout,
 * leaving out those that do not suit his position. The growth of his abilities since the log of
 * the new year is added, except after a world cup.
 */
#include "ui/player/season/SeasonEndUI.h"

#include "data/common/GameTime.h"
#include "data/constants/Vocabulary.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"
#include "player/person/UserStatisticsManager.h"
#include "ui/career/season/SeasonHeading.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/SeasonEndAbilityData.h"

namespace Kickvale {

namespace {

// Any type that is neither of the two cups gets the figures of the normal league.
const GameDataManager& FiguresOf(int type) {
    const StatisticsSaveData& statistics = User::Instance().StatisticsManager->PackData();
    return type == LeagueType::WORLD_CUP          ? statistics.WCLGameDataManager
           : type == LeagueType::CHAMPIONS_LEAGUE ? statistics.ChampionsLeagueGameDataManager
                                                  : statistics.NormalLeagueGameDataManager;
}

// Sample: the last season in which the footballer has played in such a competition, or an empty one.
template <int Type>
SeasonEndProperties LastSeason() {
    const auto& years = FiguresOf(Type).Years;
    // The year is the first part of an entry, and back() may be read only when there is one.
    return {Type, years.empty() ? GameTime::GetYearForStatistics() : years.back().first};
}

const ScreenEntry<SeasonEndUI> entry{ScreenIds::SeasonEndUI, LastSeason<LeagueType::NORMAL>,
                                     LastSeason<LeagueType::CHAMPIONS_LEAGUE>, LastSeason<LeagueType::WORLD_CUP>};

} // namespace

void SeasonEndUI::OnPropertiesSet() {
    const User& user = User::Instance();
    bool isWorldCup = Properties().Type == LeagueType::WORLD_CUP; // in the middle of a year: shows no abilities
    ShowSeasonHeading(*this, Properties().Type, Properties().BeginYear);
    portrait.SetPicture(BustOf(user.Model->Icon, OwnSide(isWorldCup)));
    nameText.SetText(user.Name());
    ShowCounts();
    abilityGo.SetActive(!isWorldCup);
    // After a world cup the list is not filled at all, as the group around it is hidden.
    if (!isWorldCup) abilities.SetData(GrowthSince(user.StatisticsManager->PackData().NewYearLogData.AbilityList));
}

void SeasonEndUI::ShowCounts() {
    // A row without a third value is for All. He himself is either Keeper or Others, so of the
    // eleven rows a keeper sees eight and another player nine.
    enum Who { All, Keeper, Others };
    struct Row {
        const char* id;
        int GameData::*count;
        Who who = All;
    };
    // Each row ties the id of a text to a member of GameData. A new figure needs a row here and a
    // text with that id in the layout.
    static constexpr Row rows[] = {{"playingCountText", &GameData::PlayingCount},
                                   {"mvpCountText", &GameData::MvpCount},
                                   {"goalText", &GameData::GoalCount, Others},
                                   {"assistsText", &GameData::AssistsCount, Others},
                                   {"stealsStlsText", &GameData::StealsStlsCount, Others},
                                   {"blockText", &GameData::BlockCount, Keeper},
                                   {"zeroKeeperText", &GameData::ZeroKeeperCount, Keeper},
                                   {"substituteCountText", &GameData::SubstituteCount},
                                   {"yellowCardText", &GameData::YellowCardCount},
                                   {"redCardText", &GameData::RedCardCount},
                                   {"hurtCountText", &GameData::HurtCount}};
    GameData season = FiguresOf(Properties().Type).GetYearAllRecord(Properties().BeginYear);
    Who he = User::Instance().Model->GetPositionType() == PlayerPositionType::GOAL_KEEPER ? Keeper : Others;
    // Tells the layout that he has not played in this season, so the figures have nothing to
    // report.
    Set("idle", season.PlayingCount == 0);
    for (const Row& row : rows) {
        // The texts are looked up by their ids here, which is why the class has no members for
        // them. A hidden one gets its number too.
        Text text(*this, row.id);
        text.SetActive(row.who == All || row.who == he);
        text.SetText(season.*row.count);
    }
}

} // namespace Kickvale
