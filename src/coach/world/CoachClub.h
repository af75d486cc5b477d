#pragma once

#include "coach/market/ClubTrade.h"
#include "coach/world/CoachNPCPlayer.h"
#include "world/Club.h"

#include <vector>

namespace Kickvale {

// A club of the coach career's world. It has a budget, and fame that grows with its results. The user leads one of them
// at a time.
class CoachClub : public ClubBase, private CoachClubState {
public:
    using ClubBase::ClubBase;

    // The squad; Players holds the same men.
    std::vector<CoachNPCPlayer*> CoachNpcPlayers;
    int InitPlayerCount = 0; // when the world was made; clubs trade to keep it
    CoachNPCPlayer* GetCoachNpcPlayer(int playerId) const;
    void LoadNpcPlayer(CoachNPCPlayer& player);
    void AddNpcPlayer(CoachNPCPlayer& player);
    void PlayerLeave(CoachNPCPlayer& player);
    void ChooseCaptain(); // the one in the club's table row, or the best man while that one plays elsewhere

    // The user comes, with a new contract or with a save, and leaves. Then the club's own coach returns.
    void UserCoachAdd(CoachBase& coach);
    void LoadUserIn(CoachBase& coach);
    void CoachLeave();

    // The budget: a new one every season.
    int64_t GetAsset() const;
    void AddClubAsset(int64_t addon);
    void DelClubAsset(int64_t num); // never below 0
    void CalculateAsset();
    void SeasonBegin() override;

    // Its fame, about 0.5 to 1.6. A year's results add to it, up to a limit that depends on where it plays.
    double GetPrestige() const override;
    void UpdatePrestige(); // on 1 July, when all is played
    using CoachClubState::CLGroupWinCount;

    const ClubTargetConfig* GetTargetIn(int leagueId) const override;
    int GetSalaryBase() const override { return GetConfig()->CoachSalaryBase; }
    int GetUserPlayerAdd() const override { return 0; }

    // Time, for the user's club only.
    void CheckInjured(); // every day, before its matches: whose date has come can play
    void OnTimeChange(int days);
    void OnWeekChange(int extraChance); // percent that a talk adds to the chance of better form

    // Line-ups.
    using Slots = Tavo::OrderedMap<int, int>; // slot to footballer
    int GetLastBattleFormation() const;
    void SetLastFormationPlayers(int formationId, Slots indexPlayerIdMap);
    const Slots& GetLastLineUp() const { return LastBattleFormationPosition; } // as it was set
    Slots GetLastFormationPlayers() const;                                     // gaps are filled
    Slots GetFormationById(int formationId) const { return GetFormationById(formationId, CoachNpcPlayers); }
    static Slots GetFormationById(int formationId, const std::vector<CoachNPCPlayer*>& playingList);

    int GetStrength() const; // of its best eleven when all are fresh, in the formation that it likes best

    ClubTrade Trade{*this};

    CoachClubSaveData PackData() const;
    void LoadData(const CoachClubSaveData& data);

private:
    void UserChanged();
};

} // namespace Kickvale
