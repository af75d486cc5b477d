/*
 * Walks through a record by its run-time type description, either to alter its values in place or
 * to find where two records differ. Change and Compare build the same paths from member keys on
 * the way down, so a path found by one can be used as a kept path in the other. The items of a
 * list or map share its path and add no index.
 */
#pragma once

#include "tests/persistence/FillRecord.h"

#include <set>

// Changes every value of a record, and adds one to empty lists. `kept` are the members that stay as they are, because
// others depend on them ("List.0" is member 0 of each record in member List).
class ChangeRecord {
public:
    using Paths = std::set<std::string>;

    explicit ChangeRecord(Paths kept = {}) : _kept(std::move(kept)) {}

    template <class T>
    void Change(T& value) {
        Change(Tavo::RecordTypeOf<T>(), &value, "");
    }

    // The members in which two records differ.
    template <class T>
    static Paths Compare(T& a, T& b) {
        Paths found;
        Compare(Tavo::RecordTypeOf<T>(), &a, &b, "", found);
        return found;
    }

private:
    using Type = Tavo::RecordType;

    static std::string PathOf(const std::string& path, int key) {
        // The record itself has the empty path, so its member 3 is "3", and member 0 of the
        // records in that list is "3.0".
        return path + (path.empty() ? "" : ".") + std::to_string(key);
    }

    // The number of items in a list or map.
    static size_t Count(const Type& type, void* value) {
        return type.kind == Type::Kind::Map ? type.count(value) : type.items(value).count;
    }
    static void* Item(const Type& type, void* value, size_t i) {
        // Hands out only the value of an entry, so Change leaves the keys of a map as they are.
        if (type.kind == Type::Kind::Map) return type.entry(value, i).value;
        return static_cast<char*>(type.items(value).first) + i * type.item->size;
    }

    void Change(const Type& type, void* value, const std::string& path) {
        using enum Type::Kind;
        // The descent ends here, so everything below a kept path stays unchanged too.
        if (_kept.contains(path)) return;
        switch (type.kind) {
        case Bool: *static_cast<bool*>(value) = !*static_cast<bool*>(value); return;
        case Signed:
        case Unsigned: type.SetWhole(value, type.GetWhole(value) + 1); return;
        case Real: type.SetReal(value, type.GetReal(value) + 1); return;
        case Text: *static_cast<std::string*>(value) += "x"; return;
        case Record:
            for (const Type::Member& member : type.members)
                Change(*member.type, static_cast<char*>(value) + member.offset, PathOf(path, member.key));
            return;
        default: break;
        }
        // An empty list has no item to change and would stay equal to the old one, so it is filled
        // instead.
        if (Count(type, value) == 0) FillRecord(1).Fill(type, value);
        else
            for (size_t i = 0; i < Count(type, value); ++i) Change(*type.item, Item(type, value, i), path);
    }

    static void Compare(const Type& type, void* a, void* b, const std::string& path, Paths& found) {
        if (type.kind == Type::Kind::Record) {
            for (const Type::Member& member : type.members)
                Compare(*member.type, static_cast<char*>(a) + member.offset, static_cast<char*>(b) + member.offset,
                        PathOf(path, member.key), found);
        } else if (type.item && Count(type, a) == Count(type, b)) {
            for (size_t i = 0; i < Count(type, a); ++i)
                Compare(*type.item, Item(type, a, i), Item(type, b, i), path, found);
        } else if (Tavo::PackRecord(type, a) != Tavo::PackRecord(type, b)) {
            // Lists of different length also end here, and are reported as one path without a look
            // at their items.
            found.insert(path);
        }
    }

    Paths _kept;
};
