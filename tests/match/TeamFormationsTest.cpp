#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "match/TeamFormations.h"
#include "tests/framework/TestRun.h"

using namespace Kickvale;

namespace {

// There is only one ability here, so it is also a footballer's strength.
TEST(TeamFormationsTest, TheStrongestComesFirstAndNobodyPlaysTwice) {
    Tavo::EndServices(); // removes tables that other tests have loaded
    TestRun run;
    run.AddTable("config/cfg_ability", "id,atk,def\n1,1,0\n");
    run.AddTable("config/cfg_position", "id,initAbility\n1,1\n12,1\n13,1\n");
    run.AddTable("config/cfg_formation", "id,Formation\n"
                                         "1,13:1|12:1\n"
                                         "2,13:1|2:1\n"  // the striker can play as a centre-forward
                                         "3,13:2\n"      // there is only one goalkeeper
                                         "4,12:2|10:1\n" // both centre-backs have a place already
                                         "5,12:1|10:1\n" // one of them is free
                                         "99,13:1\n");
    run.AddTable("config/cfg_club", "id,name_cn,name_en\n1,One,\"Rovers, Harbour\"\n2,Two,Northgate\n");
    run.AddTable("config/cfg_player", "id,name_cn,club,position,abilities\n"
                                      "1,a,1,12,30\n2,b,1,12,40\n3,c,1,13,50\n4,d,1,1,60\n5,free,0,13,99\n");
    ConfigManger& tables = ConfigManger::Instance();
    tables.LoadTable<AbilityConfigTable>("cfg_ability");
    tables.LoadTable<PositionConfigTable>("cfg_position");
    tables.LoadTable<FormationConfigTable>("cfg_formation");
    tables.LoadTable<ClubConfigTable>("cfg_club");
    tables.LoadTable<PlayerConfigTable>("cfg_player");
    TeamFormations::CalcClubTeamFormations(run.directory);
    EXPECT_EQ(engine::ReadFile(run.directory / "cfg_club_formation.csv"), "id,formations,strength,name\n"
                                                                          "1,2|1|5,110,\"Rovers, Harbour\"\n"
                                                                          "2,99,0,Northgate\n");
    EXPECT_THAT(run.problems, testing::ElementsAre("no suitable formation 2 Northgate"));
}

} // namespace
