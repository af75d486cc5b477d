#pragma once

#include "engine/Routine.h"
#include "framework/OrderedMap.h"
#include "framework/Ports.h"

#include <functional>
#include <optional>
#include <string>

namespace Kickvale {

struct Record;

// What this floor asks of the floors above it. An object of a class that derives from one of these answers as long as
// it exists.

// The person who is played: the footballer or the coach.
class UserPort : public Tavo::Port<UserPort> {
public:
    virtual int GetID() const = 0;         // the footballer's or the coach's
    virtual bool IsFootballer() const = 0; // and not a coach
    virtual int GetSalary() const = 0;     // a week's
    virtual int GetSalaryBase() const = 0; // the sum from which a coach's raises are computed

    // The picture of the player's outside account, for rankings.
    static inline std::string WCProfileUri;

protected:
    ~UserPort() = default;
};

// The footballer's career: all of it in one record.
class PlayerCareerPort : public Tavo::Port<PlayerCareerPort> {
public:
    virtual Record PackData() = 0;

    // Restores in this order: clock, career events, footballer, leagues, continental cup, world cup, clubs,
    // national teams, tutorial. A part that is absent leaves its manager as it is.
    virtual void LoadData(const Record& record) = 0;

protected:
    ~PlayerCareerPort() = default;
};

// The coach's career: each of its managers keeps a file of its own.
class CoachCareerPort : public Tavo::Port<CoachCareerPort> {
public:
    // Reads the files of RecordManager::RecordId: clock, events, clubs, leagues, footballers, the coach, tutorial,
    // market. False when a necessary one is missing or damaged.
    virtual engine::Routine<bool> LoadData() = 0;

    // Both put managers on the autosave list: all of a new career, or those that change every day.
    virtual void SaveAll() = 0;
    virtual void SaveOnTimeChange() = 0;

protected:
    ~CoachCareerPort() = default;
};

// The platform's services: accounts, the wallet and the reports on logins.
class PlatformPort : public Tavo::Port<PlatformPort> {
public:
    struct BoundAccount {
        std::string name;
        Tavo::OrderedMap<std::string, std::string> info; // "openId", "url", "gender", "country", "city", "lang"
    };

    virtual std::string GetAccountId() = 0; // the device's own
    virtual std::optional<BoundAccount> GetBoundAccount() = 0;
    virtual void OnNewLogin(const std::string& accountId, bool firstLogin) = 0;
    virtual void OnNewRegister(const std::string& accountId) = 0;
    virtual void GetDiamond(std::function<void(int errorCode)> done) = 0;

protected:
    ~PlatformPort() = default;
};

} // namespace Kickvale
