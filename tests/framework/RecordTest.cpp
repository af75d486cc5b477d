/*
 * Checks the binary form of records against MessagePack bytes written as hex. Each sample type
 * lists its members once, in Describe, with a key that is the member's position in the array;
 * packing and unpacking both follow that list. The tests cover exact bytes, round trips, arrays
 * shorter or longer than the type, and input that must be refused with RecordError.
 */
#include "framework/Codecs.h"
#include "framework/Record.h"

using namespace Tavo;

namespace {

struct Inner {
    int id = 5, progress = 300;
    bool reported = true, isNew = false;
    void Describe(auto& record) { record(0, id)(1, progress)(2, reported)(3, isNew); }
    bool operator==(const Inner&) const = default;
};

// Key 2 is left out and so reserved. The defaults are unusual values, so a test can tell a member
// that was left alone from one that was read as zero or empty.
struct Outer {
    std::string name = "default";
    float ratio = 1;
    std::vector<int> list;
    OrderedMap<int, Inner> byId;
    std::optional<std::string> note;
    int64_t money = -1;
    uint8_t small = 200;
    void Describe(auto& record) { record(0, name)(1, ratio)(3, list)(4, byId)(5, note)(6, money)(7, small); }
};

// Knows the keys 0 and 2, the latter only as dropped. Key 1 is not named but lies below the
// highest known key.
struct Shorter {
    int id = 0;
    void Describe(auto& record) { record(0, id).Dropped(2); }
};

std::string Hex(std::string_view bytes) { return CodecUtils::Hex(bytes); }

TEST(RecordTest, WritesTheShortestFormsAndNilForReservedKeys) {
    // 94 opens an array of four, 05 is the id, cd012c is 300 in two bytes, and c3 and c2 are true
    // and false.
    EXPECT_EQ(Hex(PackRecord(Inner())), "9405cd012cc3c2");
    EXPECT_EQ(Hex(PackRecord(std::optional<Inner>())), "c0");
    Outer outer;
    outer.name = "a";
    // 98 opens eight elements: "a", the real number 1, nil for the reserved key 2, an empty list
    // (90), an empty dictionary (80), nil for the note, ff for -1 and ccc8 for 200.
    EXPECT_EQ(Hex(PackRecord(outer)), "98a161ca3f800000c09080c0ffccc8");
}

TEST(RecordTest, ComesBackAsItWasAndKeepsTheOrderOfDictionaries) {
    Outer outer;
    // 9 goes in before 2, so a dictionary that sorted its keys would fail the check of the first
    // entry.
    outer.byId[9] = {9, 1, false, true};
    outer.byId[2] = {2, -70000, true, true};
    // An empty text must come back as a text and not as an absent note.
    outer.note = "";
    outer.money = 5'000'000'000;
    auto back = UnpackRecord<Outer>(PackRecord(outer));
    EXPECT_EQ(back.byId.begin()->first, 9);
    EXPECT_EQ(back.byId.at(2), outer.byId.at(2));
    EXPECT_EQ(back.note, outer.note);
    EXPECT_EQ(back.money, outer.money);
}

TEST(RecordTest, ShorterArraysKeepDefaultsAndLongerOnesAreCut) {
    auto read = [](std::string_view hex) { return UnpackRecord<Outer>(CodecUtils::UnHex(hex)); };
    EXPECT_EQ(read("91a178").small, 200);
    EXPECT_EQ(read("91a178").name, "x");
    // Nine elements for eight known keys. The array 93010203 at the reserved key 2 and the surplus
    // "abc" at the end must be skipped whole, or 08 would not land in `small`.
    EXPECT_EQ(read("99a178ca3f800000"
                   "93010203"
                   "90"
                   "80"
                   "c0"
                   "07"
                   "08"
                   "a3616263")
                  .small,
              8);
    // Nil is a value of its own: it empties the text instead of leaving "default".
    EXPECT_EQ(read("91c0").name, "");
}

TEST(RecordTest, OnlyMembersThatWereNeverKnownTellOfANewerVersion) {
    // One element stops at key 0 and three stop at the dropped key 2, so nothing unknown was lost.
    // Four elements reach key 3, which this type never had.
    for (auto [hex, isNewer] :
         {std::pair("9107", false), std::pair("93070809", false), std::pair("9407080906", true)}) {
        bool wasCut = false;
        EXPECT_EQ(UnpackRecord<Shorter>(CodecUtils::UnHex(hex), &wasCut).id, 7);
        EXPECT_EQ(wasCut, isNewer) << hex;
    }
}

TEST(RecordTest, ATimeFarOutsideTheCalendarIsReplacedByTheDefault) {
    constexpr int64_t most = std::numeric_limits<int64_t>::max();
    Outer outer;
    // 1 << 40 is about 1.1 million million and already too far, while the 5'000'000'000 of the
    // round trip above is accepted.
    for (int64_t damaged : {most, -most, int64_t{1} << 40}) {
        outer.money = damaged;
        EXPECT_EQ(UnpackRecord<Outer>(PackRecord(outer)).money, -1) << damaged;
    }
}

TEST(RecordTest, RefusesWhatDoesNotFitWithoutTakingMemoryForIt) {
    for (std::string_view hex : {
             "",                                               // nothing
             "05",                                             // not a record
             "92a178",                                         // cut off
             "91a17805",                                       // more than the record says
             "92a17805",                                       // a whole number in place of a real one
             "9101",                                           // a number in place of a text
             "95a178ca3f800000c090820194050ac3c20194050ac3c2", // a repeated key
             "98a178ca3f800000c09080c001cd0100",               // 256 in a byte
             "ddffffffff",                                     // four thousand million elements
             "94a178ca3f800000c0ddfffffff0",                   // the same, nested
         })
        EXPECT_THROW(UnpackRecord<Outer>(CodecUtils::UnHex(hex)), RecordError) << hex;
    // Each 0x91 opens an array of one element inside the one before. The reader has to give up
    // with an error rather than follow them down until the stack runs out.
    EXPECT_THROW(UnpackRecord<Outer>(std::string(100'000, '\x91')), RecordError); // endless nesting
}

} // namespace
