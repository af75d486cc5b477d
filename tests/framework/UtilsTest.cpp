/*
 * Checks the general helpers against fixed results: digests and encodings, compression, local
 * time, random draws, text, big numbers and a read-only view of a map. Most cases sit at an edge,
 * such as empty, damaged or oversized input. Some tests change state of the whole process: the
 * time test puts the clock back and leaves the time zone at UTC, while the random test leaves its
 * seed set.
 */
#include "engine/Clock.h"
#include "framework/BigNumber.h"
#include "framework/Blob.h"
#include "framework/Codecs.h"
#include "framework/RandomUtils.h"
#include "framework/ReadOnlyDictionary.h"
#include "framework/StringUtils.h"
#include "framework/TableRow.h"
#include "framework/TimeUtils.h"

#include <cstdlib>

using namespace Tavo;

namespace {

TEST(CodecsTest, GiveTheStandardResults) {
    EXPECT_EQ(CodecUtils::Hex(CodecUtils::Md5("abc")), "900150983cd24fb0d6963f7d28e17f72");
    EXPECT_EQ(CodecUtils::Hex(CodecUtils::SHA_1("abc")), "a9993e364706816aba3e25717850c26c9cd0d89d");
    EXPECT_EQ(CodecUtils::Hex(CodecUtils::SHA_256("abc")).substr(0, 16), "ba7816bf8f01cfea");
    EXPECT_EQ(CodecUtils::Hex(CodecUtils::HmacSha256("Jefe", "what do ya want for nothing?")).substr(0, 16),
              "5bdcc146bf60754e");
    EXPECT_EQ(CodecUtils::UnHex("0aFFf"), "\x0a\xff");
    EXPECT_EQ(CodecUtils::UnBase64(CodecUtils::Base64("Zoë")), "Zoë");
    // Five bytes are padded to one block of eight, which gives 16 hexadecimal digits, in upper
    // case; decrypting takes lower case as well.
    EXPECT_EQ(Des::Encrypt("Goal!", "12345678"), "FD2528C2A2D8DE9B");
    EXPECT_EQ(Des::Decrypt("fd2528c2a2d8de9b", "12345678"), "Goal!");
    EXPECT_EQ(DesEncryptor::Encrypt("8 bytes!", "12345678").size(), 16u);
    EXPECT_EQ(DesEncryptor::Decrypt(DesEncryptor::Encrypt("", "12345678"), "12345678"), "");
}

TEST(CodecsTest, DamagedDataIsRefused) {
    std::string data(5000, 'a');
    std::string packed = ZipUtils::Compress(data);
    EXPECT_EQ(ZipUtils::Uncompress(packed), data);
    EXPECT_EQ(ZipUtils::Uncompress(ZipUtils::Compress("")), "");
    // Half a stream must throw, not return the part that could be unpacked.
    EXPECT_ANY_THROW(ZipUtils::Uncompress(packed.substr(0, packed.size() / 2)));
    EXPECT_ANY_THROW(ZipUtils::Uncompress("not packed"));
    EXPECT_ANY_THROW(CodecUtils::UnHex("xy"));
    EXPECT_ANY_THROW(CodecUtils::UnBase64("?!"));
    EXPECT_ANY_THROW(DesEncryptor::Decrypt("seven by", "87654321"));
    EXPECT_EQ(Tavo::Blob::Open(Tavo::Blob::Close(data)), data);
    // A mebibyte of equal letters is small when packed, so the refusal has to come from the
    // unpacked size.
    std::string bomb = CodecUtils::Base64(ZipUtils::Compress(std::string(1 << 20, 'a')));
    EXPECT_THAT([&] { Tavo::Blob::Open(bomb); },
                testing::ThrowsMessage<std::runtime_error>(testing::HasSubstr("too large")));
    EXPECT_ANY_THROW(DesEncryptor::Decrypt("123", "87654321"));
    // The length of the key is checked even when there is nothing to encrypt.
    EXPECT_ANY_THROW(DesEncryptor::Encrypt("", "a key that is too long"));
}

TEST(TimeUtilsTest, DaysBeginAtTheDevicesMidnightAlsoWhenTheClocksChange) {
    setenv("TZ", "Europe/Berlin", 1);
    engine::Clock::SetByHand(1'711'929'600'000); // Monday 1 April 2024, 02:00 in Berlin, a day after the change
    EXPECT_EQ(TimeUtils::ToTimeStr(TimeUtils::Now(), TimeUtils::TimeFormat), "2024-04-01 02:00");
    EXPECT_EQ(TimeUtils::ToUnixStamp(TimeUtils::ToDateTime(TimeUtils::Now())), TimeUtils::Now());
    // Two hours, 7,200 seconds, before the current time.
    EXPECT_EQ(TimeUtils::TimeOfToday(), 1'711'922'400);
    // The week begins on Sunday, which had only 23 hours here: 1,711,922,400 - 82,800 =
    // 1,711,839,600. Taking off a full 86,400 seconds would land an hour too early.
    EXPECT_EQ(TimeUtils::TimeOfWeek(), 1'711'839'600); // Sunday began in winter time
    EXPECT_EQ(TimeUtils::GetDateString(0), "2024-04-01");
    // 3725 = 1 * 3600 + 2 * 60 + 5, written without leading zeros.
    EXPECT_EQ(TimeUtils::GetTimeString(3725), "1:2:5");
    setenv("TZ", "Asia/Tokyo", 1); // the player travels while the game runs
    // The same instant as before, so the zone must be read anew and not kept from the first call.
    EXPECT_EQ(TimeUtils::ToTimeStr(TimeUtils::Now(), TimeUtils::TimeFormat), "2024-04-01 09:00");
    engine::Clock::UseDevice();
    setenv("TZ", "UTC", 1);
}

TEST(RandomUtilsTest, DrawsKeepTheirBounds) {
    engine::Random::Seed(1);
    std::map<std::string, int> drawn;
    const std::vector<std::pair<std::string, int>> weights = {{"never", 0}, {"rare", 1}, {"common", 3}};
    for (int i = 0; i < 4000; ++i) {
        int number = RandomUtils::Range(2, 5);
        EXPECT_TRUE(number >= 2 && number <= 5);
        EXPECT_FALSE(RandomUtils::PercentageResult(0));
        EXPECT_TRUE(RandomUtils::PercentageResult(100));
        // The result may be dereferenced without a check because the weights add up to 4; only a
        // sum of zero gives a null pointer, as tested below.
        ++drawn[RandomUtils::WeightRandom(weights, [](const auto& item) { return item.second; })->first];
    }
    EXPECT_EQ(drawn.count("never"), 0u);
    // Three of four parts of 4000 draws are 3000. The standard deviation is about 27, so 150
    // leaves ample room for chance.
    EXPECT_NEAR(drawn["common"], 3000, 150);
    EXPECT_EQ(RandomUtils::WeightRandom(weights, [](const auto&) { return 0; }), nullptr);
    EXPECT_EQ(RandomUtils::Random(-1), 0);
}

TEST(StringUtilsTest, ReadsVersionsAndKnowsChinese) {
    // Each part takes two decimal digits: 1 * 10000 + 2 * 100 + 3. This keeps 1.10.0 (11000) below
    // 2.0.0 (20000).
    EXPECT_EQ(Utils::VersionToInt("1.2.3"), 10203);
    EXPECT_LT(Utils::VersionToInt("1.10.0"), Utils::VersionToInt("2.0.0"));
    // In turn an empty text, a missing part, a letter, a number beyond the range of int, and too
    // many parts.
    for (const char* broken : {"", "1.", "1.x", "99999999999", "1.2.3.4.5.6.7"})
        EXPECT_THROW(Utils::VersionToInt(broken), TableError) << broken;
    // The first and third texts need only one Chinese character to count, and "一" and "龥" lie at
    // the two ends of the basic range. Korean, kana and Cyrillic must not count.
    for (const char* text : {"一", "FC 龥", "Zoë 丁"}) EXPECT_TRUE(StringUtils::HasChinese(text)) << text;
    for (const char* text : {"", "Zoë", "한국", "カ", "Ж"}) EXPECT_FALSE(StringUtils::HasChinese(text)) << text;
    EXPECT_EQ(StringUtils::SpaceAfter("試合は明日。"), "");
    EXPECT_EQ(StringUtils::SpaceAfter("The match is tomorrow."), " ");
    EXPECT_EQ(Utils::ListToString(std::vector{1, 2, 3}), "1,2,3");
}

TEST(BigNumberTest, CountsInThousands) {
    using BigNumber::BigNumberMath;
    using Big = BigNumber::BigNumber;
    // The text is a value and a power of 1000: 1500 is 1.5 * 1000^1, and -0.002 is -2 * 1000^-1.
    EXPECT_EQ(Big(1500).ToString(), "1.5 1");
    EXPECT_EQ(Big(-0.002).ToString(), "-2 -1");
    EXPECT_EQ(Big(1500).ToDouble(), 1500);
    // Four powers apart, the smaller number still counts: 1 + 1000^-4. Five apart, as in the next
    // line, it no longer changes the result.
    EXPECT_DOUBLE_EQ((Big(1, 4) + Big(1, 0)).Value, 1.000000000001);
    EXPECT_EQ(Big(1, 5) + Big(1, 0), Big(1, 5));
    // Zero must not count as the larger operand because of its unit, or the tiny number would be
    // lost.
    EXPECT_EQ(Big(1, -9) + 0, Big(1, -9));
    EXPECT_EQ(Big(2, 1) * Big(3, 1), Big(6, 2));
    EXPECT_EQ(Big(6, 2) / Big(3, 1), Big(2, 1));
    EXPECT_THROW(Big(1) / 0, std::domain_error);
    EXPECT_THROW(Big(1.0 / 0.0), std::domain_error);
    // Among negative numbers a higher unit means a smaller number, so comparing units first needs
    // the sign. The loops compare every pair both ways, and each number with itself.
    const std::vector<Big> ascending = {Big(-1, 3), Big(-1, 1), Big(-1, -1), 0, Big(5, -2), 1, 2, Big(1, 2)};
    for (size_t i = 0; i < ascending.size(); ++i)
        for (size_t j = 0; j < ascending.size(); ++j) EXPECT_EQ(ascending[i] < ascending[j], i < j) << i << " " << j;
    EXPECT_DOUBLE_EQ(BigNumberMath::Log10(1000), 3);
    EXPECT_EQ(BigNumberMath::Pow(10, 6), Big(1, 2));
    // Odd units cannot be halved evenly: the root of 4 * 1000^2 is 2 * 1000, but that of 4 * 1000
    // is about 63.2. Negative odd units are included, where integer division rounds the other way.
    for (int unit = -4; unit <= 4; ++unit) {
        Big root = BigNumberMath::Sqrt(Big(4, unit));
        EXPECT_NEAR((root * root / Big(4, unit)).ToDouble(), 1, 1e-12) << unit;
    }
}

TEST(ReadOnlyDictionaryTest, ShowsChangesAndRefusesThem) {
    std::map<std::string, int> goals = {{"Ada", 1}};
    ReadOnlyDictionary view(goals);
    // Added after the view was made, so the view has to refer to the map and not hold a copy.
    goals["Bo"] = 2;
    EXPECT_EQ(view["Bo"], 2);
    EXPECT_EQ(view.TryGetValue("Cy"), nullptr);
    EXPECT_THROW(view.Add("Cy", 3), std::logic_error);
    EXPECT_EQ(goals.size(), 2u);
}

} // namespace
