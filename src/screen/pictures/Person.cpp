/*
 * Turns a number into the looks of a person by throwing seeded dice for one feature after another
 * and looking the results up in the tables below. WomanOf and the PersonOf with a livery start
 * from the plain PersonOf and overwrite some of its features, while ReadPerson parses the number
 * and an optional badge out of a text first. The throws form one sequence, so adding, removing or
 * reordering throws or table entries changes the people that numbers already stand for.
 */
#include "screen/pictures/Person.h"

#include "screen/pictures/Palette.h"

#include <charconv>

namespace engine {

namespace {

using palette::Rgb;

constexpr Head softHead{16.4, 10, 65.6};
constexpr Head heads[] = {{17, 11.5, 66}, {17.6, 12.6, 65.2}, {16.3, 10.4, 67.4}, {17.9, 13.6, 66.4}, {16.8, 10, 65.6}};

// Skins run from light to dark, hair from dark to light: PersonOf gives dark skins only the first colours of hair.
constexpr QColor skins[] = {Rgb(0xF8D6BA), Rgb(0xF0C29E), Rgb(0xE0A77F), Rgb(0xC98F61),
                            Rgb(0xA67044), Rgb(0x835233), Rgb(0x623C27)};
constexpr QColor hairs[] = {Rgb(0x1D191B), Rgb(0x30221C), Rgb(0x4F3420), Rgb(0x7A4E28),
                            Rgb(0xB47C38), Rgb(0xDDB163), Rgb(0xAE4D22)};
constexpr QColor greys[] = {Rgb(0x6F7479), Rgb(0x9EA4A9), Rgb(0xC9CDD0), Rgb(0x4B4643)};
// Dark skins draw from the first two entries only, so the order matters.
constexpr QColor eyes[] = {Rgb(0x4A2E1C), Rgb(0x33211A), Rgb(0x3E6A8C), Rgb(0x4F7348), Rgb(0x6B4A26)};
constexpr QColor walls[] = {Rgb(0x4FA3D1), Rgb(0x3FA877), Rgb(0xE79A3C), Rgb(0x7D6AD0),
                            Rgb(0xD9695F), Rgb(0x5C7FA8), Rgb(0x2FA3A0)};

// Each beard stands here as often as it is worn.
constexpr Beard beards[] = {Beard::None,   Beard::None, Beard::None, Beard::Shadow, Beard::Shadow,
                            Beard::Shadow, Beard::Full, Beard::Full, Beard::Goatee, Beard::Moustache};

struct Kit {
    QColor cloth, trim;
};

constexpr Kit kits[] = {{Rgb(0xC92F36), Rgb(0xFFF3DF)}, {Rgb(0x1F4FA8), Rgb(0xFFFFFF)}, {Rgb(0xF4F2EA), Rgb(0x1D2B4F)},
                        {Rgb(0x1E7A48), Rgb(0xF3C94F)}, {Rgb(0x23262E), Rgb(0xF0B23A)}, {Rgb(0xF0B92B), Rgb(0x1C3F7C)},
                        {Rgb(0x74BCE8), Rgb(0xFFFFFF)}, {Rgb(0x6A2C8F), Rgb(0xF2E6FA)}, {Rgb(0xE96D2C), Rgb(0x20242C)},
                        {Rgb(0x7C1F3B), Rgb(0x8CC8EC)}};
constexpr Kit suits[] = {{Rgb(0x20293C), Rgb(0xB3303A)},
                         {Rgb(0x3A3F47), Rgb(0x2C5FA8)},
                         {Rgb(0x17181C), Rgb(0x1E7A48)},
                         {Rgb(0x54483F), Rgb(0xC98A2E)},
                         {Rgb(0x2B4A6F), Rgb(0x7B2B52)}};

// Random numbers from a person's number. Neighbouring numbers give people who look different.
class Dice {
public:
    explicit Dice(int seed) : _state(uint32_t(seed) * 0x2545F491u) {}

    // The state moves on by a fixed step and is then scrambled, so a result depends on the seed
    // and on how many throws came before. `sides` must not be 0, as it is the divisor.
    int operator()(int sides) {
        _state += 0x9E3779B9u;
        uint32_t bits = _state;
        bits = (bits ^ bits >> 16) * 0x85EBCA6Bu;
        bits = (bits ^ bits >> 13) * 0xC2B2AE35u;
        return int((bits ^ bits >> 16) % uint32_t(sides));
    }

private:
    uint32_t _state;
};

// The index wraps around, so a person's whole number will do: with seven walls, number 9 takes
// entry 2. A negative index becomes a huge unsigned one and still lands inside the table.
template <class Items>
const auto& Pick(const Items& items, int index) {
    return items[size_t(index) % std::size(items)];
}

// The portraits that are offered when a career begins: young people who are easy to tell apart.
constexpr int firstFootballers[] = {800028, 800024, 800019, 800029, 800036};

// Only the dice get the replaced number: person 1 looks like person 800028 but stands before wall
// 1 % 7 = 1 instead of 800028 % 7 = 5.
int SeedOf(int number) { return number >= 1 && number <= 5 ? firstFootballers[number - 1] : number; }

// Changes clothes and signs of age but leaves the face alone. Two in three turn grey, and the
// shade is thrown last, so skipping it shifts no other throw.
void DressCoach(Person& person, Dice& dice) {
    const Kit& suit = Pick(suits, dice(int(std::size(suits))));
    person.cloth = suit.cloth, person.trim = suit.trim;
    // Gives Suit, Track or Sweater, which follow each other in the enum.
    person.wear = Wear(int(Wear::Suit) + dice(3));
    person.wrinkles = true;
    person.glasses = dice(3) == 0;
    if (dice(3) > 0) person.hair = Pick(greys, dice(4));
}

} // namespace

Person PersonOf(int number) {
    if (number >= 101 && number <= 105) { // the same men as coaches, twenty years later
        Person person = PersonOf(number - 100);
        // Fresh dice, because the face of 101 is already complete from PersonOf(1) and only the
        // clothes and the ageing are still to be thrown.
        Dice dice(number);
        DressCoach(person, dice);
        return person;
    }
    bool coach = (number > 100 && number < 200) || (number >= firstElder && number < firstTrainer);
    Dice dice(SeedOf(number));
    int tone = dice(int(std::size(skins)));
    Person person;
    person.head = &Pick(heads, dice(int(std::size(heads))));
    person.cut = &Haircuts()[size_t(dice(coach ? coachHaircuts : int(Haircuts().size())))];
    person.skin = Pick(skins, tone);
    // The darker the skin, the fewer light colours of hair there are to choose from.
    person.hair = Pick(hairs, dice(std::max(1, int(std::size(hairs)) - tone)));
    person.eyes = Pick(eyes, dice(tone > 3 ? 2 : 5));
    person.wall = Pick(walls, number);
    person.beard = Pick(beards, dice(int(std::size(beards))));
    // 0 and 1 give a Smile, 2 and 3 a Grin, 4 Calm; a Frown is not drawn here.
    person.mouth = Mouth(dice(5) / 2);
    person.brows = 1.3 + dice(4) * 0.25;
    const Kit& kit = Pick(kits, dice(int(std::size(kits))));
    person.cloth = kit.cloth, person.trim = kit.trim;
    // The patterns stand before Suit in the enum, so this draws from Plain to Sleeves.
    person.wear = Wear(dice(int(Wear::Suit)));
    // Comes last, as it overwrites the kit, the pattern and perhaps the hair chosen above.
    if (coach) DressCoach(person, dice);
    return person;
}

Person WomanOf(int number) {
    constexpr int longCuts[] = {13, 9, 13, 8, 10};
    Person person = PersonOf(number);
    person.head = &softHead;
    // The entries are indices into Haircuts(), which must therefore hold at least 14. Number 7
    // takes entry 7 % 5 = 2, haircut 13.
    person.cut = &Haircuts()[size_t(Pick(longCuts, number))];
    person.beard = Beard::None;
    person.brows = 1.1;
    person.wrinkles = false;
    person.lips = true;
    return person;
}

Person PersonOf(int number, const Livery& livery) {
    Person person = PersonOf(number);
    person.trim = person.wear == Wear::Suit ? livery.main : livery.second; // the tie
    if (person.wear != Wear::Suit) person.cloth = livery.main;
    // Mixes only the two colours, not the person's number, so a whole side gets one pattern. Suit,
    // Track and Sweater stay as they are.
    if (person.wear < Wear::Suit) person.wear = Wear((livery.main.rgb() ^ livery.second.rgb()) % unsigned(Wear::Suit));
    return person;
}

std::optional<Person> ReadPerson(std::string_view text, int first) {
    int number = -1;
    const char* end = text.data() + text.size();
    auto [rest, error] = std::from_chars(text.data(), end, number);
    // Comparing before adding keeps first + number at or below `firstTrainer`, so the sum cannot
    // overflow.
    if (error != std::errc() || number < 0 || number > firstTrainer - first) return std::nullopt;
    // Must be tested before *rest is read, since a text that ends after its digits has no
    // character there.
    if (rest == end) return PersonOf(first + number);
    if (*rest != '/') return std::nullopt;
    return PersonOf(first + number, LiveryOf({rest + 1, size_t(end - rest - 1)}));
}

} // namespace engine
