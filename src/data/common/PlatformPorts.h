#pragma once

#include "engine/core/Routine.h"
#include "framework/OrderedMap.h"
#include "framework/Ports.h"

#include <cstdint>
#include <functional>
#include <string>

namespace Kickvale {

enum class IAPOperation : int;

// What a career asks of the device and of the backend. Each question has an answer for as long as nobody
// derives from its interface.

// Time that nobody can turn forward on his device.
class TrustedTimePort : public Tavo::Port<TrustedTimePort> {
public:
    static constexpr int64_t Unknown = -1;

    virtual int64_t GetServerTime() = 0;

    // Without a backend the device's clock is all there is.
    static int64_t Now();

protected:
    ~TrustedTimePort() = default;
};

// The diamonds. Whoever spends them for the career also tells User::OnDiamondsSpent.
class WalletPort : public Tavo::Port<WalletPort> {
public:
    // One of the two is called later, on the main thread. Either may be absent.
    virtual void Buy(IAPOperation operation, int cost, std::function<void()> success, std::function<void()> failed) = 0;

    // For a `success` that comes too late to be of any use.
    virtual void GiveBack(IAPOperation, int /*cost*/) {}

    // Without a wallet: a notice, and then `failed`.
    static void Spend(IAPOperation operation, int cost, std::function<void()> success, std::function<void()> failed);

protected:
    ~WalletPort() = default;
};

// The service that requests go to. One of the game's own may die over a request; then another takes its place.
class ServicePort : public Tavo::Port<ServicePort> {
public:
    // After a request without an answer: whether it is worth asking again, now.
    virtual engine::Routine<bool> HasComeBack() = 0;

protected:
    ~ServicePort() = default;
};

// Notices of the desktop for a user who is not playing.
class NotificationPort : public Tavo::Port<NotificationPort> {
public:
    // Takes the place of an earlier one with this identifier; false when the device cannot show any.
    virtual bool SendNotifications(const std::string& identifier, const std::string& title, const std::string& text,
                                   int64_t time) = 0;
    virtual void Cancel(const std::string& identifier) = 0;

protected:
    ~NotificationPort() = default;
};

// Counts how the game is played.
class AppEventPort : public Tavo::Port<AppEventPort> {
public:
    virtual void EnterGame(const std::string& userId, const std::string& name, int position, int level,
                           const Tavo::OrderedMap<std::string, int>& ext) = 0;
    virtual void EarthCupJoin(int seasonRound) = 0;
    virtual void ChangeMoney(std::string_view moneyType, int old, int delta, int current, std::string_view reason) = 0;

protected:
    ~AppEventPort() = default;
};

} // namespace Kickvale
