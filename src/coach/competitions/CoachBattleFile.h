#pragma once

#include "persistence/IRecord.h"
#include "persistence/records/CoachBattleSaveData.h"

#include <vector>

namespace Kickvale {

// The matches of a league's season or of one half of a cup, by round and in the order in which they ended. They have a
// file of their own, and a career that is loaded counts its results and statistics from it.
class CoachBattleFile : public ISaveObject {
public:
    using Battles = std::vector<CoachBattleMiniSaveData>;

    virtual void Begin() = 0; // a new season

    // Loads the rounds of the saved season. Others in the file come from a turn that was never saved. A missing file has
    // none; a damaged one ends the login.
    virtual void Load(const std::vector<int>& roundIds) = 0;

    const Battles& GetRound(int roundId) const;
    void Add(int roundId, const CoachBattleMiniSaveData& battle);

protected:
    explicit CoachBattleFile(OrderedMap<int, Battles>& rounds) : _rounds(rounds) {}

    OrderedMap<int, Battles>& _rounds;
};

// The file for one kind of competition: a record with all rounds. The first versions wrote one record for each round.
template <class AllRounds, class OneRound>
class CoachBattleFileOf : public CoachBattleFile {
public:
    explicit CoachBattleFileOf(int leagueId) : CoachBattleFile(_save.AllBattleList) { _save.LeagueId = leagueId; }

    void Begin() override {
        _rounds.clear();
        RecordLogic::DeleteDir(MakeRound(0).GetDir());
        AutoSave::Add(*this);
    }

    void Load(const std::vector<int>& roundIds) override {
        std::optional<AllRounds> season = ILoadExtension::LoadData(_save);
        for (int id : roundIds)
            if (season) Take(id, season->AllBattleList[id]);
            else if (auto round = ILoadExtension::LoadData(MakeRound(id))) Take(id, round->BattleList);
    }

    void Save() override { ILoadExtension::SaveData(_save, true); }

private:
    OneRound MakeRound(int id) const {
        OneRound round;
        round.LeagueId = _save.LeagueId;
        round.RoundId = id;
        return round;
    }

    void Take(int id, Battles& battles) {
        if (!battles.empty()) _rounds.emplace(id, std::move(battles));
    }

    AllRounds _save;
};

} // namespace Kickvale
