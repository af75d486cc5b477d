#pragma once

#include "framework/OrderedMap.h"

#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <variant>

namespace Kickvale {

using AppEventValue = std::variant<bool, int64_t, double, std::string, std::map<std::string, int>>;

// An event that has happened: its name in the field "event", and its other fields.
using AppEventRecord = Tavo::OrderedMap<std::string, AppEventValue>;

// A service that wants to know how the game is played. It chooses from all events those that it needs.
class AppEventDispatcher {
public:
    virtual ~AppEventDispatcher() = default;

    // The setting of this name switches the service off.
    virtual std::string_view getDispatcherName() const = 0;

    virtual void Dispatch(const AppEventRecord& record) = 0;
};

} // namespace Kickvale
