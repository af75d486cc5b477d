/*
 * Paints the picture that each row of several config tables names and expects none of them to be
 * reported as unknown. The fixture loads the tables and sets a callback that gathers the reports.
 * Paint joins a folder with one column of each row, and the test looks at the gathered list once,
 * after the last table.
 */
#include "tests/screen/Stage.h"

#include "data/constants/ResPath.h"
#include "data/tables/AllTables.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "screen/pictures/Pictures.h"
#include "screen/pictures/Unknown.h"

using namespace Kickvale;
namespace pictures = engine::pictures;

namespace {

class RowPicturesTest : public StageTest {
protected:
    RowPicturesTest() {
        GameTables::LoadAll();
        pictures::OnUnknown([this](const QString& what) { unknown.push_back(what.toStdString()); });
    }
    // The callback holds this, so it must be replaced before the fixture is gone.
    ~RowPicturesTest() override { pictures::OnUnknown({}); }

    template <class Table>
    void Paint(std::string_view folder, auto column) {
        // An empty table would pass without painting anything.
        ASSERT_FALSE(ConfigList<Table>().empty());
        for (const auto& row : ConfigList<Table>())
            pictures::Paint(QString::fromStdString(fmt::format("{}{}", folder, std::invoke(column, row))), {48, 48});
    }

    std::vector<std::string> unknown;
};

TEST_F(RowPicturesTest, WhateverATableShowsIsPainted) {
    Paint<GameEventUserConfigTable>(ResPath::GAME_EVENT_ICON, &GameEventUserConfig::Icon);
    Paint<CoachGameEventUserConfigTable>(ResPath::GAME_EVENT_ICON, &GameEventUserConfig::Icon);
    Paint<AchievementConfigTable>(ResPath::ACHIEVEMENT_ICON, &AchievementConfig::icon);
    Paint<ClubConfigTable>(ResPath::CLUB_ICON, &ClubConfig::icon);
    Paint<VersusNpcClubConfigTable>(ResPath::CLUB_ICON, &VersusNpcClubConfig::ClubIcon);
    Paint<WorldCupNationalTeamConfigTable>(ResPath::NATIONALTEAM_ICON, &WorldCupNationalTeamConfig::id);
    EXPECT_THAT(unknown, testing::IsEmpty());
}

} // namespace
