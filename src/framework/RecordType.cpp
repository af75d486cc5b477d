/*
 * Moves numbers between untyped memory and 64-bit or double values, guided by the kind and size in
 * a RecordType, so that one reader and one writer serve numbers of every width. It also takes the
 * member names of a record from the text of its description.
 */
#include "framework/RecordType.h"

#include <cstring>

namespace Tavo {

namespace {

template <class Number>
Number Load(const void* value) {
    Number number;
    std::memcpy(&number, value, sizeof number);
    return number;
}

template <class To, class Number>
bool Store(void* value, Number number) {
    // Checked before anything is written, so a number that does not fit leaves the old value. 300
    // does not fit uint8_t, nor does -1 fit uint64_t.
    if (!std::in_range<To>(number)) return false;
    To stored = static_cast<To>(number);
    std::memcpy(value, &stored, sizeof stored);
    return true;
}

template <class Number>
bool StoreWhole(const RecordType& type, void* value, Number number) {
    bool isSigned = type.kind == RecordType::Kind::Signed;
    switch (type.size) {
    case 1: return isSigned ? Store<int8_t>(value, number) : Store<uint8_t>(value, number);
    case 2: return isSigned ? Store<int16_t>(value, number) : Store<uint16_t>(value, number);
    case 4: return isSigned ? Store<int32_t>(value, number) : Store<uint32_t>(value, number);
    default: return isSigned ? Store<int64_t>(value, number) : Store<uint64_t>(value, number);
    }
}

} // namespace

int64_t RecordType::GetWhole(const void* value) const {
    bool isSigned = kind == Kind::Signed;
    switch (size) {
    case 1: return isSigned ? Load<int8_t>(value) : Load<uint8_t>(value);
    case 2: return isSigned ? Load<int16_t>(value) : Load<uint16_t>(value);
    // The cast gives both branches the common type int64_t. Without it that type would be
    // uint32_t, and a signed -1 would come out as 4294967295.
    case 4: return isSigned ? Load<int32_t>(value) : int64_t{Load<uint32_t>(value)};
    default: return Load<int64_t>(value);
    }
}

bool RecordType::SetWhole(void* value, int64_t number) const { return StoreWhole(*this, value, number); }
bool RecordType::SetWhole(void* value, uint64_t number) const { return StoreWhole(*this, value, number); }

double RecordType::GetReal(const void* value) const {
    return size == sizeof(float) ? Load<float>(value) : Load<double>(value);
}

void RecordType::SetReal(void* value, double number) const {
    if (size == sizeof(float)) *static_cast<float*>(value) = static_cast<float>(number);
    else *static_cast<double*>(value) = number;
}

// Reads the names from the text of the description, in which a line break may have become a space.
void RecordType::SetNames(std::string_view description) {
    // Needs one pair of brackets per member, in the same order. From "(0, id)(1, progress)" the
    // first round takes "id" and leaves "(1, progress)". The names are views into the description,
    // so its text has to outlive them.
    for (Member& member : members) {
        size_t begin = description.find(',') + 1;
        while (description[begin] == ' ') ++begin;
        size_t end = description.find(')', begin);
        member.name = description.substr(begin, end - begin);
        description.remove_prefix(end + 1);
    }
}

} // namespace Tavo
