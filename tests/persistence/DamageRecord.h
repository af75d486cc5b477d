/*
 * Puts wrong numbers into a filled record, one at a time, so that a caller can see how other code
 * takes each of them. The constructor walks the type description and notes where the numbers lie;
 * ForEach then changes one, calls back and restores the old bytes. The notes are raw pointers, so
 * the record must outlive this object and its lists must not be resized meanwhile.
 */
#pragma once

#include "framework/Record.h"

#include <functional>
#include <limits>
#include <map>

// Damages the numbers of a record one after another, each member once.
class DamageRecord {
public:
    template <class T>
    explicit DamageRecord(T& record) {
        Find(Tavo::RecordTypeOf<T>(), &record, "");
    }

    // Calls `play` for each damage, which is named by its place: "34.11 = -1" is member 11 of member 34.
    void ForEach(const std::function<void(const std::string& damage)>& play) const {
        constexpr int64_t most = std::numeric_limits<int64_t>::max(), mostInHalf = std::numeric_limits<int>::max();
        size_t turn = 0;
        for (const auto& [path, places] : _places) {
            // Items of one list or map share a path, and only the middle one is damaged: index 2
            // of five, index 1 of two.
            auto [type, value] = places[places.size() / 2];
            std::string sound(static_cast<const char*>(value), type->size);
            if (type->kind == Tavo::RecordType::Kind::Real) {
                constexpr double numbers[] = {1e300, -1e300, std::numeric_limits<double>::quiet_NaN()};
                type->SetReal(value, numbers[turn++ % std::size(numbers)]);
                play(fmt::format("{} = {}", path, type->GetReal(value)));
            } else {
                constexpr int64_t numbers[] = {-1, 100, 10'000, mostInHalf, -mostInHalf, most / 150, most};
                // A number that the type does not accept is skipped for the next one. `turn` runs
                // on across members, so the next member starts with the next number.
                while (!type->SetWhole(value, numbers[turn++ % std::size(numbers)])) {
                }
                // The number is read back, so the name shows what the member really holds.
                play(fmt::format("{} = {}", path, type->GetWhole(value)));
            }
            sound.copy(static_cast<char*>(value), type->size);
        }
    }

private:
    using Type = Tavo::RecordType;
    struct Place {
        const Type* type;
        void* value;
    };

    void Find(const Type& type, void* value, const std::string& path) {
        using enum Type::Kind;
        switch (type.kind) {
        case Bool:
        case Text: return;
        case Signed:
        case Unsigned:
        case Real: _places[path].push_back({&type, value}); return;
        case Map:
            // Only the values are visited; keys stay as they are.
            for (size_t i = 0; i < type.count(value); ++i) Find(*type.item, type.entry(value, i).value, path);
            return;
        case Record:
            for (const Type::Member& member : type.members)
                Find(*member.type, static_cast<char*>(value) + member.offset,
                     path + (path.empty() ? "" : ".") + std::to_string(member.key));
            return;
        default: break;
        }
        auto [first, count] = type.items(value);
        for (size_t i = 0; i < count; ++i) Find(*type.item, static_cast<char*>(first) + i * type.item->size, path);
    }

    std::map<std::string, std::vector<Place>> _places; // by path; each item of a list has its own place
};
