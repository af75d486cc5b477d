#pragma once

#include "persistence/records/CareerSaveData.h"
#include "persistence/records/ChampionsLeagueSaveData.h"
#include "persistence/records/LeagueSaveData.h"
#include "persistence/records/MiniRecords.h"
#include "persistence/records/UserSaveData.h"
#include "persistence/records/WorldCupSaveData.h"

namespace Kickvale {

// A whole footballer's career. A part that is absent leaves its manager as it was.
struct Record {
    UserMiniSaveData UserMini;
    std::optional<UserSaveData> User;
    std::optional<TimeSaveData> Time;
    std::optional<GameEventSaveData> GameEvent;
    std::optional<TutorialSaveData> TutorialData;
    std::optional<ClubManagerSaveData> ClubManagerData;
    std::optional<NationalTeamManagerSaveData> NationalTeamManagerData;
    std::optional<Kickvale::LeagueManagerSaveData> LeagueManagerSaveData;
    std::optional<Kickvale::WCLSaveData> WCLSaveData;
    OrderedMap<int, Kickvale::LeagueSaveData> Leagues;

    NAMED_RECORD((0, UserMini)(1, User)(2, Time)(3, GameEvent)(4, TutorialData)(5, ClubManagerData)
        (6, NationalTeamManagerData)(7, LeagueManagerSaveData)(8, WCLSaveData)(9, Leagues))
};

// Careers by record index, in memory only.
struct SaveData {
    bool isNew = false;
    int RecordId = 0, UserIndex = 0;
    OrderedMap<int, Record> Records;

    void SaveRecord(int id, Record data) { Records[id] = std::move(data); }
    Record GetRecord(int id) const { // an empty one when there is none
        const Record* record = Tavo::Find(Records, id);
        return record ? *record : Record();
    }
};

} // namespace Kickvale
