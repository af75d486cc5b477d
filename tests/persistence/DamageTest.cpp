/*
 * Feeds cut, flipped and overwritten bytes of packed records to the reader, which must end with a
 * record or a RecordError and without a large rise in memory. Spoil packs a filled record and
 * damages copies of it, IsRefused reads each copy, and the tests compare the peak memory before
 * and after.
 */
#include "persistence/records/CoachBattleSaveData.h"
#include "persistence/records/PlayerRecord.h"
#include "persistence/records/SaveConfig.h"
#include "tests/persistence/FillRecord.h"

#include <random>

#include <sys/resource.h>

using namespace Kickvale;
using Tavo::RecordError;
using Tavo::UnpackRecord;

namespace {

// More than any valid file needs. Sanitizers keep freed memory for a while.
constexpr int64_t Megabytes = 1'000;

int64_t MostMemoryInMegabytes() {
    rusage usage{};
    getrusage(RUSAGE_SELF, &usage);
    // Linux gives the peak in kilobytes. A peak never falls, so the difference of two calls is its
    // growth between them.
    return usage.ru_maxrss / 1024;
}

// Reads damaged bytes. They must either be refused or still be a valid record.
template <class T>
bool IsRefused(std::string_view bytes) {
    // Other exceptions, such as bad_alloc, pass through and fail the test.
    try {
        UnpackRecord<T>(bytes);
        return false;
    } catch (const RecordError&) {
        return true;
    }
}

template <class T>
void Spoil(const char* name) {
    SCOPED_TRACE(name);
    std::mt19937 chance(7);
    T record;
    FillRecord(3).Fill(record);
    const std::string sound = Tavo::PackRecord(record);
    auto anywhere = [&] { return chance() % sound.size(); };

    // The length is 0 to size - 1, so at least one byte is missing and the read must fail.
    for (int i = 0; i < 300; ++i) EXPECT_TRUE(IsRefused<T>(std::string_view(sound).substr(0, anywhere())));
    for (int i = 0; i < 3'000; ++i) {
        std::string bytes = sound;
        for (unsigned bits = 1 + chance() % 4; bits > 0; --bits)
            bytes[anywhere()] ^= static_cast<char>(1 << chance() % 8);
        // Flipped bits may leave a valid record, so either answer will do.
        IsRefused<T>(bytes);
    }
    for (const char* claim :
         {"\xdd\xff\xff\xff\xff", "\xdf\x7f\xff\xff\xff", "\xdb\xff\xff\xff\xff", "\xc6\xff\xff\xff\xff"})
        for (int i = 0; i < 100; ++i) {
            std::string bytes = sound;
            // Near the end fewer than five bytes are replaced and the copy grows: at the last
            // byte, one makes way for five.
            bytes.replace(anywhere(), 5, claim, 5);
            IsRefused<T>(bytes);
        }
}

TEST(DamageTest, SpoiltFilesAreRefusedOrReadAndTakeNoMemory) {
    int64_t before = MostMemoryInMegabytes();
    Spoil<Record>("Record");
    Spoil<SaveConfig>("SaveConfig");
    Spoil<CoachLeagueBattlesSaveAllData>("CoachLeagueBattlesSaveAllData");
    EXPECT_LT(MostMemoryInMegabytes() - before, Megabytes);
}

// Five million empty slots take five megabytes in a file, but would take ten thousand megabytes in memory.
TEST(DamageTest, HostileFilesAreRefusedBeforeTheyFillTheMemory) {
    constexpr uint32_t Slots = 5'000'000;
    std::string bytes = "\x91\xdf";
    for (int shift = 24; shift >= 0; shift -= 8) bytes += static_cast<char>(Slots >> shift);
    for (uint32_t id = 0; id < Slots; ++id) {
        // Each turn adds six bytes, with the id written highest byte first.
        bytes += '\xce';
        for (int shift = 24; shift >= 0; shift -= 8) bytes += static_cast<char>(id >> shift);
        bytes += '\x90';
    }
    int64_t before = MostMemoryInMegabytes();
    EXPECT_TRUE(IsRefused<MiniRecords>(bytes));
    EXPECT_LT(MostMemoryInMegabytes() - before, Megabytes);
}

} // namespace
