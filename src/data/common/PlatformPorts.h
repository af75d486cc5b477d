#pragma once

#include "engine/Routine.h"
#include "framework/Ports.h"

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

namespace Kickvale {

enum class IAPOperation : int;

// What a career asks of the device and of the service. Without an object of a derived class, each port has a default
// answer.

// The service's time. It follows the device's clock when the service runs on this machine.
class TrustedTimePort : public Tavo::Port<TrustedTimePort> {
public:
    static constexpr int64_t Unknown = -1;

    virtual int64_t GetServerTime() = 0;

    // Without a service this is the device's time.
    static int64_t Now();

protected:
    ~TrustedTimePort() = default;
};

// The diamonds.
class WalletPort : public Tavo::Port<WalletPort> {
public:
    // One of the two is called later, on the main thread. Either may be absent.
    virtual void Buy(IAPOperation operation, int cost, std::function<void()> success, std::function<void()> failed) = 0;

    // To be called from `success` when there is nothing left to deliver.
    virtual void GiveBack(IAPOperation, int /*cost*/) {}

    // What is bought for a club of the versus mode may not reach it: another device may take the club over before the
    // service has this one's record. Therefore the wallet keeps such purchases until SetDelivered names them, and any
    // device with this wallet can deliver them.
    struct Purchase {
        std::string id;
        IAPOperation operation{};
        int cost = 0;
    };
    virtual engine::Routine<std::vector<Purchase>> FindUndelivered(int /*club*/) {
        co_return std::vector<Purchase>();
    }
    virtual void SetDelivered(const std::string& /*id*/) {}
    virtual std::string IdOf(IAPOperation) { return ""; } // of the purchase whose `success` runs now
    int Club = 0; // the one that is open, or was the last one: VersusClubFolder::WalletNumber

    // Buys from the wallet. Without one, shows a notice and calls `failed`.
    static void Spend(IAPOperation operation, int cost, std::function<void()> success, std::function<void()> failed);

protected:
    ~WalletPort() = default;
};

// The service that requests go to. When the game's own service dies during a request, another one takes its place.
class ServicePort : public Tavo::Port<ServicePort> {
public:
    // To be asked after a request without an answer: whether it should be sent again now.
    virtual engine::Routine<bool> WaitForReplacement() = 0;

    // Whether the game's own service has ended before it could answer, as on a full disk. "VersusServiceChange" tells of
    // each change.
    virtual bool HasFailed() const = 0;

protected:
    ~ServicePort() = default;
};

// Desktop notices for a player who is away from the game.
class NotificationPort : public Tavo::Port<NotificationPort> {
public:
    // The notices' identifiers; the number of a round follows its own.
    static constexpr const char *Player_Cd_Notification_Identifer = "Player_Cd",
                                *Coach_Cd_Notification_Identifer = "Coach_Cd",
                                *Versus_SeasonStart_Notification_Identifer = "Versus_SeasonStart",
                                *Versus_SeasonEnd_Notification_Identifer = "Versus_SeasonEnd",
                                *Versus_SeasonRound_Notification_Identifer = "Versus_SeasonRound_";

    virtual void RequestPermissions() {} // once, when the game has started

    // Replaces an earlier notice with this identifier. False when the device cannot show notices.
    virtual bool SendNotifications(const std::string& identifier, const std::string& title, const std::string& text,
                                   int64_t time) = 0;
    virtual void Cancel(const std::string& identifier) = 0;
    virtual void ClearAllNotifications() {}

protected:
    ~NotificationPort() = default;
};

} // namespace Kickvale
