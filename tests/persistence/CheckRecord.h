#pragma once

#include "tests/persistence/FillRecord.h"

#include <gtest/gtest.h>

#include <set>

// Checks that a record's keys ascend and that no member has two of them.
inline void CheckKeys(const Tavo::RecordType& type, int length, const std::vector<int>& reserved) {
    std::vector<int> left;
    std::set<size_t> members;
    int next = 0;
    for (const Tavo::RecordType::Member& member : type.members) {
        EXPECT_GE(member.key, next) << "a key comes twice or too late";
        for (; next < member.key; ++next) left.push_back(next);
        ++next;
        EXPECT_TRUE(members.insert(member.offset).second) << "key " << member.key << " repeats a member";
    }
    EXPECT_EQ(next, length);
    EXPECT_EQ(left, reserved);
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
    T record, back;
    CheckBytes(Tavo::RecordTypeOf<T>(), &record, &back);
}
