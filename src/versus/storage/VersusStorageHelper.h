#pragma once

#include "engine/core/RoutineSet.h"
#include "framework/Singleton.h"
#include "versus/club/VersusClubLegendStat.h"
#include "versus/season/VersusUserSave.h"
#include "versus/storage/VersusService.h"
#include "versus/storage/VersusUploadSave.h"

#include <functional>

namespace Kickvale {

struct VersusMarketSave;

// The user's records of the versus mode: on the disk at once, at the service as soon as it answers. What it has not
// confirmed is sent again, also by the next run. Records that are saved in one frame belong together.
class VersusStorageHelper : public Tavo::Singleton<VersusStorageHelper> {
public:
    VersusStorageHelper();

    // After each change.
    void SaveVersusClubBase();
    void SaveVersusUserData();
    void SaveClubLegendData();
    void SaveClubSeasonData(int leagueId);
    void SetSeasonIsOver(); // news that go with his record
    void SyncRankData(const VersusRankReport& report);

    // Sends what is still to be sent. The second waits for it, but not for ever; false when something is left.
    void CheckStorageSaveStatus();
    engine::Routine<bool> SendAll(double seconds);

    // A club that its user enters. What the service has counts, unless it has not heard of the latest here, and of nothing
    // newer from another device. One that has counted fewer saves than it once had was set back: it gets everything again.
    void Open(int clubId, bool isBehind, int saves);
    void Close();
    void DeleteDir(); // the club is gone
    VersusClubBase GetClubBase(const std::string& fromService, int grade);
    VersusUserSave GetUserData(const std::string& fromService);
    engine::Routine<std::optional<VersusClubLegendStat>> GetClubLegendData();

    // A season of his list, into his record. False when it cannot be had now; it may also be that nobody has it.
    engine::Routine<bool> GetClubSeasonData(int leagueId);
    void DeleteSeason(int leagueId); // it is no longer on his list

    // The transfer market is this device's own.
    void SaveCurrentMarketTradePlayerList(const VersusMarketSave& market);
    std::optional<VersusMarketSave> LoadCurrentMarketTradePlayerList() const;

private:
    // One kind of thing that the service has to know. Only the newest is sent, and one at a time, so that an older one
    // never comes last.
    struct Message {
        std::string path;
        VersusService::Json members;
        std::vector<std::pair<const char*, std::string>> records = {}; // packed, by the members that they become
    };
    struct Upload {
        std::function<bool()> isMissing;
        std::function<Message()> message;
        std::function<void()> confirm;
        int settledBy = 0; // a refusal that will not change
        int changes = 0;
        bool isSending = false;
    };
    enum Kind { Club, ClubLegend, Season, Rank, Kinds };

    Message ClubMessage() const;
    Message SeasonMessage() const;
    Message RankMessage() const;
    template <class T>
    std::optional<T> LaterOf(const char* file, const std::string& fromService, bool isMissing) const;

    template <class T>
    void Write(const std::string& file, const T& record) const;

    void Changed(Kind kind);
    engine::Routine<> Send(Upload& upload);
    void Keep() const;
    void Complain(const std::string& path, int state);

    std::string _dir; // empty while nobody plays
    VersusUploadSave _missing;
    bool _isBehind = false; // another device has saved since this one did
    std::array<Upload, Kinds> _uploads;
    bool _hasComplained = false;
    engine::RoutineSet _sending;
};

} // namespace Kickvale
