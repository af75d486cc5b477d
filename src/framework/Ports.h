#pragma once

#include "engine/Routine.h"

#include <string>
#include <string_view>

namespace Tavo {

// Questions of the framework to the floors above it. An object that derives from one of these interfaces answers them
// for as long as it lives. Without one, Find returns null and the caller uses its own default.
template <class Interface>
class Port {
public:
    static Interface* Find() { return static_cast<Interface*>(_answering); }

    // The same for services that a class can replace: while no object answers, the singleton `Default` does.
    template <class Default>
    static Interface& FindOr() {
        if (Interface* found = Find()) return *found;
        Interface& answer = Default::Instance();
        _answering = nullptr; // Find still returns only what has replaced it
        return answer;
    }

protected:
    Port() { _answering = this; }
    ~Port() {
        if (_answering == this) _answering = nullptr;
    }
    Port(const Port&) = delete;
    Port& operator=(const Port&) = delete;

private:
    static inline Port* _answering = nullptr;
};

// The record manager: the player's account, the saves and their copies.
class RecordPort : public Port<RecordPort> {
public:
    virtual std::string GetAccountId() = 0;
    virtual std::string GetTmpAccountId() = 0;
    virtual engine::Routine<bool> UploadLocalRecords(std::string directory) = 0;
    virtual bool Flush() = 0; // saves everything now and waits for the disk; false when the disk refuses

protected:
    ~RecordPort() = default;
};

// The account services: the device's own account.
class AccountPort : public Port<AccountPort> {
public:
    virtual std::string GetLocalDeviceId() = 0; // a secret: ClubKeys makes the keys to the player's clubs from it

protected:
    ~AccountPort() = default;
};

// The location service.
class LocationPort : public Port<LocationPort> {
public:
    virtual std::string CountryCode() = 0;

protected:
    ~LocationPort() = default;
};

} // namespace Tavo
