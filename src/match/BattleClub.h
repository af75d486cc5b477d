#pragma once

#include "match/BattlePlayer.h"
#include "persistence/records/BattleStatistics.h"

#include <deque>
#include <string>
#include <vector>

namespace Kickvale {

// One kick of a shoot-out: 0 not taken yet, 1 scored, -1 missed.
struct ShootoutResult {
    int PlayerId = 0, Result = 0;
};

// A side's latest goal; -1 when it has none.
struct BattleGoalInfo {
    int playerId = -1, goalTime = -1;
};

// Who scored, and when.
struct Scorer {
    std::string name;
    std::vector<int> goalTimes;

    // "Ann Lee '12  '80 ", a line each, in order of their first goals.
    static std::string GetNames(std::vector<Scorer> scorers, int startIndex);
};

// One side of one match. It owns its footballers as they take part in the match.
class BattleClubBase {
public:
    BattleClubBase(int id, std::string name, std::string icon = {}, const std::vector<IPlayer*>& squad = {});
    virtual ~BattleClubBase() = default;
    BattleClubBase(const BattleClubBase&) = delete;
    BattleClubBase& operator=(const BattleClubBase&) = delete;

    int Id() const { return _id; }
    const std::string& Name() const { return _name; }
    const std::string& Icon() const { return _icon; } // the name of its badge
    virtual bool UserIn() const { return false; }
    virtual std::string GetCoachName() const { return {}; } // empty for a side without a coach

    std::deque<BattlePlayer> Players;       // the whole squad
    std::vector<BattlePlayer*> PlayingList; // starters, then substitutes as they came on
    BattleGoal Goal;
    int ResultType = 0;                                   // BattleResultType
    std::vector<Kickvale::ShootoutResult> ShootoutResult; // in kicking order

    // Squad and pitch.
    BattlePlayer& AddPlayer(IPlayer& player);
    BattlePlayer* GetPlayer(int id);
    virtual void AddToPlaying(BattlePlayer& player, int beginPlayingTime);
    virtual void RemoveToPlaying(BattlePlayer& player);

    // Only sides with a coach keep these: that the second half's line-up is set, and which formation was chosen.
    virtual void CompleteFormation() {}
    virtual void SetCoachModelFormationId(int) {}

    // Scorers, for texts and achievements.
    BattleGoalInfo GetLastGoalInfo() const;
    int GetGoalPlayerCount() const;
    std::string GetGoalPlayerNames(int startIndex) const; // two of them, in order of their first goals

    // Those who are on the pitch at the end. In a shoot-out the five best attackers among them take the kicks.
    std::vector<BattlePlayer*> GetPlayingToEndList() const;
    void GetShootoutPlayingList();

    // Everybody in the match, in the order of lists. Makes the strongest starter captain when no captain plays.
    std::vector<BattlePlayer*> GetShowPlayerList();

    void PlayExtraTime(); // for footballers who are on the pitch at the end
    void DoBattleSummary(int battleType);

    virtual std::string ToString() { return {}; } // for developers: the side's strength and each footballer

protected:
    std::string ToString(int attack, int defence) const;

private:
    int _id;
    std::string _name, _icon;
};

} // namespace Kickvale
