#pragma once

#include "match/BattlePlayer.h"
#include "persistence/records/BattleStatistics.h"

#include <deque>
#include <string>
#include <vector>

namespace Kickvale {

// Who took a penalty: 0 no kick yet, 1 scored, -1 missed.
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
    virtual std::string GetCoachName() const { return {}; } // empty where nobody leads them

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

    // Where a coach draws his own line-up: it is complete, and this formation was played.
    virtual void CompleteFormation() {}
    virtual void SetCoachModelFormationId(int) {}

    // Scorers, for texts and achievements.
    BattleGoalInfo GetLastGoalInfo() const;
    int GetGoalPlayerCount() const;
    std::string GetGoalPlayerNames(int startIndex) const; // two of them, in order of their first goals

    // For a shoot-out: those who are still there, the best attackers first, five of them take kicks.
    std::vector<BattlePlayer*> GetPlayingToEndList() const;
    void GetShootoutPlayingList();

    // Everybody who took part, as lists show them. Without a captain among them the strongest starter is it.
    std::vector<BattlePlayer*> GetShowPlayerList();

    void PlayExtraTime(); // for whoever is still there
    void DoBattleSummary(int battleType);

    virtual std::string ToString() { return {}; } // for developers: how strong it is, and each of its men

protected:
    std::string ToString(int attack, int defence) const;

private:
    int _id;
    std::string _name, _icon;
};

} // namespace Kickvale
