/*
 * Checks the ranking score of a save: 0 without leagues, 406 with a single one, and 500 after five
 * more have been added.
 */
#include "versus/user/VersusUserSave.h"

#include <gtest/gtest.h>

using namespace Kickvale;

namespace {

TEST(VersusUserTest, TheRankingCountsFiveLeagues) {
    VersusUserSave save;
    EXPECT_EQ(save.GetTotalRankScore(), 0);
    save.SeasonScoreDic = {{1, 60}};
    save.SeasonDiffGoalDic = {{1, 12}};
    EXPECT_EQ(save.GetTotalRankScore(), 406);
    for (int league = 2; league <= 6; ++league) save.SeasonScoreDic[league] = 19;
    EXPECT_EQ(save.GetTotalRankScore(), 500);
}

} // namespace
