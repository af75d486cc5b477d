#pragma once

#include "tests/persistence/FillRecord.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <set>

// Checks that a record's keys ascend and that no member has two of them.
inline void CheckKeys(const Tavo::RecordType& type, int length, const std::vector<int>& reserved) {
    std::vector<int> left;
    std::set<size_t> members;
    int next = 0;
    for (const Tavo::RecordType::Member& member : type.members) {
        EXPECT_GE(member.key, next) << "the keys must ascend, and none may come twice";
        for (; next < member.key; ++next) left.push_back(next);
        ++next;
        EXPECT_TRUE(members.insert(member.offset).second) << "key " << member.key << " repeats a member";
    }
    EXPECT_EQ(next, length);
    EXPECT_EQ(left, reserved);
}

inline size_t GetAlignment(const Tavo::RecordType& type) {
    using enum Tavo::RecordType::Kind;
    switch (type.kind) {
    case Bool:
    case Signed:
    case Unsigned:
    case Real: return type.size;
    case Optional:
    case Array: return GetAlignment(*type.item);
    case Record: {
        size_t most = 1;
        for (const Tavo::RecordType::Member& member : type.members) most = std::max(most, GetAlignment(*member.type));
        return most;
    }
    default: return alignof(void*);
    }
}

// These records also have members that are not saved.
constexpr std::string_view PartlySaved[] = {"VersusTutorialSaveData", "VersusClubBase", "VersusPlayer",
                                            "VersusUserSave"};

// Checks that every member has a key, as it would not be saved without one. Between two members there is only the space
// that aligns the second one.
inline void CheckMembers(const Tavo::RecordType& type) {
    std::vector<Tavo::RecordType::Member> members = type.members;
    std::ranges::sort(members, {}, &Tavo::RecordType::Member::offset);
    size_t end = 0;
    auto align = [&](const Tavo::RecordType& next) {
        size_t alignment = GetAlignment(next);
        return (end + alignment - 1) / alignment * alignment;
    };
    for (const Tavo::RecordType::Member& member : members) {
        EXPECT_EQ(member.offset, align(*member.type)) << "the member before key " << member.key << " has no key";
        end = member.offset + member.type->size;
    }
    EXPECT_EQ(type.size, align(type)) << "the last member has no key";
}

// Checks an empty and a filled record after packing and unpacking. Both records must be new.
inline void CheckBytes(const Tavo::RecordType& type, void* record, void* back) {
    std::string empty = Tavo::PackRecord(type, record);
    Tavo::UnpackRecord(empty, type, back);
    EXPECT_EQ(Tavo::PackRecord(type, back), empty);
    FillRecord().Fill(type, record);
    std::string filled = Tavo::PackRecord(type, record);
    EXPECT_NE(filled, empty);
    Tavo::UnpackRecord(filled, type, back);
    EXPECT_EQ(Tavo::PackRecord(type, back), filled);
}

template <class T>
void CheckRecord(const char* name, int length, const std::vector<int>& reserved = {}) {
    SCOPED_TRACE(name);
    CheckKeys(Tavo::RecordTypeOf<T>(), length, reserved);
    if (std::ranges::count(PartlySaved, name) == 0) CheckMembers(Tavo::RecordTypeOf<T>());
    T record, back;
    CheckBytes(Tavo::RecordTypeOf<T>(), &record, &back);
}
