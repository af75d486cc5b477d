#pragma once

#include "career/person/PersonState.h"
#include "match/PlayerBattle.h"
#include "persistence/records/UserSaveData.h"

#include <array>
#include <memory>
#include <vector>

namespace Kickvale {

// The footballer's matches: it settles what each means for him, and remembers the last hundred of his league.
class UserBattleManager : public SeasonRest {
public:
    // His side's match of this turn; null when it had none. The result screens read it until the next turn.
    std::unique_ptr<PlayerBattle> CurBattle;
    void PrepareBattle() { CurBattle.reset(); }
    void EndBattle(std::unique_ptr<PlayerBattle> battle);

    // How many there were: with him on the pitch, and in the squad.
    int PlayingTimes = 0, TotalPlayTimes = 0;

    // A newcomer plays his first three matches, and is man of the match in one of the next that his side wins.
    bool MustPlaying() const { return TotalPlayTimes < 3; }
    bool NeedFirstMvp() const { return TotalPlayTimes > 2 && !FirstMvpFlag; }
    bool FirstMvpFlag = false; // that is behind him
    bool FirstMvpBuff() const; // it was in this turn's match
    void FirstMvpBuffEnd();

    // Ratings of the newest league matches for a club: the sum of his ten last ones in a season / 10, and the sum of
    // the last `maxcount`, 0 when he missed one of them or was rated below `minscore`.
    double GetTenBattleScoreAve(int season, int clubid) const;
    double CheckBattleScore(int clubid, int maxcount, double minscore) const;

    // League matches that he played for a club: in a season together with his awards and goals, and among the last
    // `count`, back to his transfer.
    struct SeasonCount {
        int playing = 0, mvp = 0, goal = 0;
    };
    SeasonCount GetClubSeasonPlayingCount(int seasonId, int clubId) const;
    int GetInClubPlayingCount(int clubId, int count) const;

    // His last league match.
    bool IsNotPlayingInLastMatch() const;
    bool IsLastMvp(int clubId) const;
    bool IsMvpInFirstBattle() const { return _history.size() == 1 && _history.front().Mvp; }

    void LoadData(const BattleSaveData& data);
    BattleSaveData PackData() const;

private:
    void AddHistory(PlayerBattle& battle);
    void SettleExp(PlayerBattle& battle);
    void SettleFans(const PlayerBattle& battle, const BattlePlayer& player);
    void CountPlaying(const BattlePlayer& player);

    std::vector<UserBattleHistory> _history; // newest first
    int64_t _updateTime = 0;
    int _notSelectedTimes = 0; // in a row
};

} // namespace Kickvale
