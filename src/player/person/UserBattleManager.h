#pragma once

#include "match/PlayerBattle.h"
#include "persistence/records/PersonState.h"
#include "persistence/records/UserSaveData.h"

#include <array>
#include <memory>
#include <vector>

namespace Kickvale {

// The footballer's matches. Each changes his experience, fans, stamina and money; the last hundred in his league are
// kept.
class UserBattleManager : public SeasonRest {
public:
    // The footballer's match of this turn, or null. The result screens read it until the next turn.
    std::unique_ptr<PlayerBattle> CurBattle;
    void PrepareBattle() { CurBattle.reset(); }
    void EndBattle(std::unique_ptr<PlayerBattle> battle);

    // The number of matches: with the footballer on the pitch, and with him in the squad.
    int PlayingTimes = 0, TotalPlayTimes = 0;

    // A newcomer always plays in his first three matches. He is star man when he next plays and his side wins.
    bool MustPlaying() const { return TotalPlayTimes < 3; }
    bool NeedFirstMvp() const { return !MustPlaying() && !FirstMvpFlag; }
    bool FirstMvpFlag = false; // the first award was given
    bool FirstMvpBuff() const; // it was given in this turn's match
    void FirstMvpBuffEnd();

    // Ratings in the newest league matches for a club. The first function adds up those of the last ten that belong to
    // the season, and divides by ten. The second adds up the last `maxcount`; it returns 0 when the footballer missed
    // one of them or was rated below `minscore`.
    double GetTenBattleScoreAve(int season, int clubid) const;
    double CheckBattleScore(int clubid, int maxcount, double minscore) const;

    // League matches that the footballer played for a club: in a season, together with his awards and goals, and among
    // the last `count`, back to his transfer.
    struct SeasonCount {
        int playing = 0, mvp = 0, goal = 0;
    };
    SeasonCount GetClubSeasonPlayingCount(int seasonId, int clubId) const;
    int GetInClubPlayingCount(int clubId, int count) const;

    // The footballer's last league match.
    bool IsNotPlayingInLastMatch() const;
    bool IsLastMvp(int clubId) const;
    bool IsMvpInFirstBattle() const { return _history.size() == 1 && _history.front().Mvp; }

    void LoadData(const BattleSaveData& data);
    BattleSaveData PackData() const;

private:
    static void ForEachField(auto& own, auto& saved, const auto& copy); // that is saved
    void AddHistory(PlayerBattle& battle);
    void SettleExp(PlayerBattle& battle);
    void SettleFans(const PlayerBattle& battle, const BattlePlayer& player);
    void CountPlaying(const BattlePlayer& player);

    std::vector<UserBattleHistory> _history; // newest first
    int64_t _updateTime = 0;
    int _notSelectedTimes = 0; // in a row
};

} // namespace Kickvale
