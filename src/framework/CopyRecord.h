#pragma once

namespace Tavo {

// For a class that gives its values other names than its record. One function lists them, for saving and for loading:
//
//     void ForEachField(auto& own, auto& saved, const auto& copy) { copy(own.HP, saved.hp); }
//
// It is called with one of these as `copy`.
inline constexpr auto ToRecord = [](const auto& own, auto& saved) { saved = own; };
inline constexpr auto FromRecord = [](auto& own, const auto& saved) { own = saved; };

} // namespace Tavo
