/*
 * Closes a season for the player: it finds the best footballer, books what the player's records
 * have not counted yet, and clears cards and form for the next season. The booking holds a flag
 * for each record, and payments, honours and changes of the club ask their own one. GetAwards
 * works out the amounts without booking them, from the same titles and the same lookup by rank.
 * The best footballer has to be found first, because the booking compares his club with the
 * player's.
 */
#include "versus/season/VersusSeasonEnd.h"

#include "data/constants/HonorId.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/VersusConfig.h"
#include "persistence/records/GameData.h"
#include "versus/results/VersusBattleResultUIManager.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

using Award = VersusLeagueAwardConfig;
using Rank = VersusRankReport;

VersusUser& User() { return VersusUser::Instance(); }

// The footballer who leads a table of the league brings his club coins and a title.
struct Title {
    int type; // StatisticsType
    // Points to the column of the award table that pays this title, so that one loop can handle
    // all of them.
    int Award::*coins;
    std::string_view reason;
    int honor, route;
};
constexpr Title Titles[] = {
    {StatisticsType::Goal, &Award::topScorer, "topGoal", HonorId::VERSUS_MOST_GOAL, Rank::Goal},
    {StatisticsType::Assists, &Award::topAssist, "topAssist", HonorId::VERSUS_MOST_ASSIST, Rank::Assist},
    {StatisticsType::ZeroKeeper, &Award::topZeroKeeper, "topZeroKeep", HonorId::VERSUS_MOST_ZEROKEEPER,
     Rank::ZeroKeeper},
    {StatisticsType::StealsStls, &Award::topStealer, "topSteal", HonorId::VERSUS_MOST_STEAL, Rank::Steal},
};

// Ranks count from 1, so rank 1 reads awards[0]. A rank of 0 or one beyond the list pays nothing:
// with three entries, rank 4 gives 0.
int OfRank(const std::vector<int>& awards, int rank) {
    return rank >= 1 && rank <= std::ssize(awards) ? awards[static_cast<size_t>(rank) - 1] : 0;
}

// Looks at the leader of the whole league, not at the best of this club. Null when the table has
// no leader or he plays for another club.
const VersusPlayerStatisticsMin* WinnerOf(const Title& title, const VersusSeason& season, const VersusClub& club) {
    const VersusPlayerStatisticsMin* best = season.StatisticsHelper.GetRankTop(title.type);
    return best && best->ClubId == club.ClubId ? best : nullptr;
}

// Books a season's end in each of the player's records that does not have it yet.
class Ending {
public:
    // The flags are fetched once, before anything is paid, so all steps of Book see the same ones.
    // _award is null when the table has no row for the grade: then coins and money are left out,
    // but honours and reports still go on.
    Ending(VersusSeason& season, const VersusClub& club)
        : _season(season), _club(club), _booking(season, VersusProgress::SeasonEnd),
          _award(FindConfig<VersusLeagueAwardConfigTable>(club.Grade)) {}

    void Book() {
        if (_booking.countsForUser) {
            VersusBattleResultUIManager::Instance().ShowSeasonEndUI();
            ++User().UserSaveData.VersusSeasonPlayed;
        }
        SeasonEndRankAward();
        SeasonEndOtherAward();
        SeasonBestPlayerAward();
        // What follows changes the club's own record, for example its grade and the age of its
        // footballers. Done twice, it would make the squad two years older.
        if (!_booking.countsForClub) return;
        User().MyClubBase->CheckResetNextRoundData(0);
        _club.AdjustLeagueGradeWithRank(_club.Rank);
        VersusBattleResultUIManager::Instance().ShowRetired(User().MyClubBase->AdjustClubPlayerAge(1).retired);
    }

private:
    void SeasonEndRankAward() {
        std::string reason = fmt::format("rank_{}", _club.Rank);
        if (_award && _booking.countsForUser) {
            User().AddCoin(OfRank(_award->leagueRankCoinAward, _club.Rank), reason);
            User().AddMoney(OfRank(_award->leagueRankMoneyAward, _club.Rank), reason);
        }
        if (_club.Rank != 1) return;
        AddHonor(HonorId::VERSUS_LEAGUE_CHAMPION, 0, "",
                 fmt::format("{}:{}", Lang::Get(LangID::VersusJiFen), _club.Score));
        Report({Rank::Champion, _season.LeagueId, _club.Score});
    }

    void SeasonEndOtherAward() {
        // A club can win several titles, and each one is paid, honoured and reported by itself.
        for (const Title& title : Titles) {
            const VersusPlayerStatisticsMin* best = WinnerOf(title, _season, _club);
            if (!best) continue;
            AddCoins(title.coins, title.reason);
            AddHonor(title.honor, best->Id, best->PlayerName, fmt::format(":{}", best->Count));
            Report({title.route, _season.LeagueId, best->Count});
        }
    }

    void SeasonBestPlayerAward() {
        if (_season.BestPlayerClubId != _club.ClubId) return;
        auto count = [this](int type) { return _club.GetPlayerStatistics(type, _season.BestPlayerId); };
        AddCoins(&Award::bestPlayer, "mvp");
        AddHonor(HonorId::VERSUS_LEAGUE_MVP, _season.BestPlayerId, _club.GetStatisticPlayerName(_season.BestPlayerId),
                 "");
        // This report carries three numbers where the other titles carry one, and their order
        // matters: goals, assists, steals.
        Report({Rank::Mvp, _season.LeagueId, count(StatisticsType::Goal), count(StatisticsType::Assists),
                count(StatisticsType::StealsStls)});
    }

    void AddCoins(int Award::*coins, std::string_view reason) {
        if (_award && _booking.countsForUser) User().AddCoin(_award->*coins, reason);
    }
    void AddHonor(int id, int playerId, const std::string& playerName, const std::string& detail) {
        if (_booking.countsForLegend)
            User().AddHornorStatistics(id, _club.Grade, _season.GetLastRoundTime(), playerId, playerName, detail);
    }
    // Asks the same flag as the coins, so a season that the user's record has counted is not
    // reported to the rankings again.
    void Report(const VersusRankReport& report) {
        if (_booking.countsForUser) VersusStorageHelper::Instance().SyncRankData(report);
    }

    const VersusSeason& _season;
    const VersusClub& _club; // the player's
    const VersusUser::Booking _booking;
    const Award* _award; // for the club's grade
};

// The player prepares for the next season with this squad. Everybody begins it free to play and in normal form, and what
// was bought for its first round counts already.
void ForgetCardsAndForm(VersusClub& club) {
    // The reset comes before ChangeStatus, or it would wipe out what AddStatus brings. A man who
    // is not in the club's base squad just stays NORMAL.
    for (VersusPlayer* man : club.GetVersusPlayers()) {
        man->YellowCard = man->_redCardBanCount = 0;
        man->Status = PlayerStatus::NORMAL;
        if (const VersusDefaultPlayer* member = User().MyClubBase->GetVersusDefaultPlayer(man->id))
            man->ChangeStatus(member->AddStatus);
    }
}

} // namespace

void VersusSeasonEnd::SeasonEnd(VersusSeason& season) {
    season.CalcSeasonBestPlayerAward();
    // When the player's club is not in this season, nothing is booked, but the season still counts
    // as over for him below.
    if (VersusClub* club = season.GetVersusClub(User().ClubId())) {
        Ending(season, *club).Book();
        ForgetCardsAndForm(*club);
    }
    User().UserSaveData.GameStatus = VersusUserStatus::GAMEOVER;
    User().IsRookie = false;
}

VersusSeasonEnd::Awards VersusSeasonEnd::GetAwards(const VersusSeason& season, const VersusClub& club) {
    const Award* award = FindConfig<VersusLeagueAwardConfigTable>(club.Grade);
    if (!award) return {};
    // A champion whose footballer also leads the scorers gets the first entry of
    // leagueRankCoinAward plus topScorer, and bestPlayer on top if the best footballer is his.
    Awards awards{OfRank(award->leagueRankMoneyAward, club.Rank), OfRank(award->leagueRankCoinAward, club.Rank)};
    for (const Title& title : Titles)
        if (WinnerOf(title, season, club)) awards.coins += award->*title.coins;
    if (season.BestPlayerClubId == club.ClubId) awards.coins += award->bestPlayer;
    return awards;
}

} // namespace Kickvale
