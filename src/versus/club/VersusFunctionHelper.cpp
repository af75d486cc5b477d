/*
 * Holds stateless rules of the mode: which clubs are the computer's, how a first squad is built,
 * and how points, league days and grades are worked out.
 */
#include "versus/club/VersusFunctionHelper.h"

#include "data/common/Lang.h"
#include "data/constants/LangID.h"
#include "data/constants/VersusConst.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/VersusConfig.h"

#include <fmt/format.h>

namespace Kickvale {

// The limit itself still belongs to the computer. VersusPlayer relies on this to leave such clubs'
// footballers without loss of strength or change of form after a match.
bool VersusFunctionHelper::IsNpcClub(int clubId) { return clubId <= VersusConst::MAX_NPC_CLUBID; }

OrderedMap<int, VersusDefaultPlayer> VersusFunctionHelper::InitDefaultPlayerList(int groupId) {
    OrderedMap<int, VersusDefaultPlayer> squad;
    const auto* table = ConfigManger::Instance().GetTable<VersusPlayerConfigTable>();
    for (const VersusPlayerConfig* row : table->GetVersusPlayerByGroupId(groupId)) {
        const PlayerConfig* footballer = FindConfig<PlayerConfigTable>(row->playerId);
        // A squad row without a footballer in the player table is skipped, so the squad can be
        // smaller than its group.
        if (!footballer) continue;
        VersusDefaultPlayer& player = squad[row->playerId];
        // This assignment resets the whole entry, so the extra data has to be filled in after it.
        player = {.id = row->playerId, .Age = footballer->InitAge, .Num = row->Num};
        player.AddPlayerExtraData(footballer);
    }
    return squad;
}

int VersusFunctionHelper::GetLeagueScore(int goal) { return goal > 0 ? 3 : goal == 0 ? 1 : 0; }

int VersusFunctionHelper::GetTodayLeagueID(int64_t nowTime, int64_t StartSeasonTime) {
    constexpr int64_t Day = 86'400;
    // Whole days are counted from the season's start, not from midnight: 90,000 seconds after it,
    // 90,000 / 86,400 gives 1, so it is day 2.
    return static_cast<int>((nowTime - StartSeasonTime) / Day) + 1;
}

std::string VersusFunctionHelper::GetLeagueGradeInShow(int grade, bool tail) {
    constexpr std::string_view Letters = "DCBA";
    constexpr int Last = Letters.size();
    // Grades 1 to 4 pick a letter, and higher ones count on from there: 2 gives "C", 4 gives "A",
    // and 6 gives "S2".
    std::string shown = grade >= 1 && grade <= Last ? std::string(1, Letters[static_cast<size_t>(grade) - 1])
                                                    : fmt::format("S{}", grade - Last);
    return tail ? Lang::Get(LangID::VersusLeagueGrade, {{"LeagueGrade", shown}}) : shown;
}

std::string VersusFunctionHelper::GetBattleResultIcon(int status) { return fmt::format("img_{}", 394 - status); }

std::string VersusFunctionHelper::GetEmptyBattleResultIcon() { return "img_392"; }

} // namespace Kickvale
