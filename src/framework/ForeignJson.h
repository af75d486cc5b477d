#pragma once

#include <string_view>

#include <nlohmann/json.hpp>

namespace Tavo {

// Reads JSON that came from outside: a server's reply, an old save. Lists nested without end and objects with members
// without number would end the game or make it wait for minutes; they throw, as broken text does.
nlohmann::ordered_json ReadForeignJson(std::string_view text);

} // namespace Tavo
