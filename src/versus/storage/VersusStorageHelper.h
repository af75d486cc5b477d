#pragma once

#include "data/common/PlatformPorts.h"
#include "engine/RoutineSet.h"
#include "framework/Singleton.h"
#include "versus/club/VersusClubLegendStat.h"
#include "versus/storage/VersusClubFolder.h"
#include "versus/storage/VersusService.h"
#include "versus/storage/VersusUploadSave.h"
#include "versus/user/VersusUserSave.h"

#include <functional>

namespace Kickvale {

struct VersusMarketSave;

// Saves the player's records of the versus mode: on the disk at once, at the service as soon as it answers. What the
// service has not confirmed is sent again, also after a restart. Records that are saved in one frame are sent together.
class VersusStorageHelper : public Tavo::Singleton<VersusStorageHelper> {
public:
    VersusStorageHelper();

    // To be called after each change.
    void SaveVersusClubBase();
    void SaveVersusUserData();
    void SaveClubLegendData();
    void SaveClubSeasonData(int leagueId);
    void SetSeasonIsOver(); // the service hears it with the player's record
    void SyncRankData(const VersusRankReport& report);

    // Saves the player's record, which has this purchase already. The wallet is told once the service has the record.
    void SavePurchase(std::string id);
    std::vector<WalletPort::Purchase> FormerPurchases() const; // those that an earlier version could not send

    // Sends what the service does not have yet. SendAll waits for it, up to `seconds`; false when something is left.
    void CheckStorageSaveStatus();
    engine::Routine<bool> SendAll(double seconds);

    // Opens the records of a club. The service's copies count, except for records that this device could not send, when
    // no other device has saved since. When this device knows a later save than the service, the service was set back: it
    // gets everything again, also when it says that this device is behind. When this device knows that very save, it has
    // taken over the club already, and the game ended before its own first save arrived.
    void Open(const VersusClubFolder::Club& club, bool isBehind);
    bool IsBehind() const { return _isBehind; }
    void Close();
    bool IsOpen() const { return !_dir.empty(); }
    void DeleteDir(); // the club is gone
    const VersusClubFolder& Folder() const { return _folder; }

    VersusClubBase GetClubBase(const std::string& fromService, int grade);
    VersusUserSave GetUserData(const std::string& fromService);
    engine::Routine<std::optional<VersusClubLegendStat>> GetClubLegendData();

    // Loads a season into the player's record. False when the service does not answer; true also when there is none.
    engine::Routine<bool> GetClubSeasonData(int leagueId);
    void KeepSeason(const VersusSeason& season) const; // writes it on this device, in place of an older one
    void DeleteSeason(int leagueId);                   // the player's record no longer lists it

    // The transfer market is saved on this device only.
    void SaveCurrentMarketTradePlayerList(const VersusMarketSave& market);
    std::optional<VersusMarketSave> LoadCurrentMarketTradePlayerList() const;

private:
    // One kind of record or report for the service. Only the newest is sent, and one at a time, so that an older one
    // never arrives last.
    struct Message {
        std::string path;
        VersusService::Json members;
        std::vector<std::pair<const char*, std::string>> records = {}; // the names of members, with packed records
    };
    struct Upload {
        std::function<bool()> isMissing;
        std::function<Message()> message;
        std::function<void()> confirm;
        int finalRefusal = 0;                 // the refusal after which sending again is useless
        std::function<void()> putOff = [] {}; // lets others go first after any other failure
        int changes = 0;
        bool isSending = false;
    };
    enum Kind { Club, ClubLegend, Season, Rank, Kinds };

    Message ClubMessage() const;
    Message SeasonMessage() const;
    Message RankMessage() const;
    template <class T>
    std::optional<T> ReadNewest(const char* file, const std::string& fromService, bool isMissing) const;

    template <class T>
    void Write(const std::string& file, const T& record) const;

    void Changed(Kind kind);
    engine::Routine<> Send(Upload& upload);
    void SaveUploadList() const;
    void SetAllMissing(); // the service was set back
    void ShowUploadError(const std::string& path, int state);

    std::string _dir; // empty while no club is open
    VersusClubFolder _folder;
    VersusUploadSave _missing;
    bool _isBehind = false; // another device has saved since this one did
    std::array<Upload, Kinds> _uploads;
    bool _hasShownError = false;
    engine::RoutineSet _sending;
};

} // namespace Kickvale
