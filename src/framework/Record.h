#pragma once

#include "framework/MakeRecordType.h"

#include <stdexcept>
#include <string>
#include <string_view>

namespace Tavo {

// How saved records become bytes. A record lists its members once, by key:
//
//     void Describe(auto& record) { record(0, id)(1, progress)(2, reported)(3, isNew); }
//
// It is stored as one MessagePack array in which every member stands at its key. Keys ascend; a key that is left
// out is stored as nil and skipped when read. A shorter array leaves the remaining members as the type's own
// defaults have them, a longer one is cut. Members are numbers, texts, enumerations, records, std::vector, std::array,
// OrderedMap, and std::optional of these where absent and empty differ. Absent members and empty texts are nil.
//
// When a record loses its last members, `.Dropped(9)` at the end names the highest of their keys. Otherwise older files,
// which still have them, would count as files of a newer version. No new member may take these keys.
//
// A record that was once stored as text, where members stand by name, uses another form that also keeps these names:
//
//     NAMED_RECORD((0, id)(1, progress)(2, reported)(3, isNew))
#define NAMED_RECORD(...)                                                                                              \
    void Describe(auto& record) { record __VA_ARGS__; }                                                                \
    static constexpr std::string_view MemberNames = #__VA_ARGS__;

// Data that does not fit the record that is read.
struct RecordError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// Throws RecordError when the bytes are no whole record of any type. Takes a tenth of the time of reading one.
void CheckRecord(std::string_view bytes);

std::string PackRecord(const RecordType& type, const void* value);

template <class T>
std::string PackRecord(const T& value) {
    return PackRecord(RecordTypeOf<T>(), &value);
}

// Returns true when a newer version has written more members than are known here; these are lost. Throws
// RecordError for damaged data, and leaves `value` half read then. Damaged data never takes more memory
// than a sound file of its size.
bool UnpackRecord(std::string_view bytes, const RecordType& type, void* value);

template <class T>
T UnpackRecord(std::string_view bytes, bool* wasCut = nullptr) {
    T value{};
    bool cut = UnpackRecord(bytes, RecordTypeOf<T>(), &value);
    if (wasCut) *wasCut = cut;
    return value;
}

} // namespace Tavo
