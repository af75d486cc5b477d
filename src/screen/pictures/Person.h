#pragma once

#include "screen/pictures/Canvas.h"
#include "screen/pictures/Livery.h"

#include <QPointF>
#include <optional>
#include <span>
#include <string_view>
#include <vector>

namespace engine {

// Half widths of a face at the cheeks and at the jaw, and the height of its chin.
struct Head {
    double cheek, jaw, chin;
};

// Soft outlines around a head that stands between x 33 and 67 and between y 16 and 66.
struct Haircut {
    std::vector<QPointF> front, back;
    double sides = 0; // how dark the shaved skin is
    double band = 0;  // a headband at this height
};

// The number of haircuts, from the first, that coaches can have too.
constexpr int coachHaircuts = 8;
std::span<const Haircut> Haircuts();

enum class Beard { None, Shadow, Full, Goatee, Moustache };
enum class Mouth { Smile, Grin, Calm, Frown };
enum class Wear { Plain, Stripes, Sash, Hoops, Halves, Sleeves, Suit, Track, Sweater, Coat };

struct Person {
    const Head* head = nullptr;
    const Haircut* cut = nullptr;
    QColor skin, hair, eyes, wall, cloth, trim;
    Beard beard = Beard::None;
    Mouth mouth = Mouth::Smile;
    Wear wear = Wear::Plain;
    double brows = 1.6; // their width
    bool glasses = false, wrinkles = false;
    bool lips = false; // painted
};

// Always the same person for a number. 101 to 199 and all from `firstElder` on are older, and dressed
// for the touchline: coaches, agents, boards. Trainers count from `firstTrainer`, so that none looks
// like a footballer or a coach.
constexpr int firstElder = 600000000, firstTrainer = 700000000;
Person PersonOf(int number);

// A woman, for the people around the game.
Person WomanOf(int number);

// The same person in the colours of a side. All footballers of a side wear the same pattern.
Person PersonOf(int number, const Livery& livery);

// Reads a person from a picture's path: "10110104", or with the badge of the side whose colours the person wears:
// "10110104/Sprites/ClubIcon/101101". Numbers count from `first`.
std::optional<Person> ReadPerson(std::string_view text, int first = 0);

// PaintBust paints head and shoulders, large enough to see the face in a list. PaintTile adds a wall behind them.
void PaintBust(Canvas& canvas, const Person& person);
void PaintTile(Canvas& canvas, const Person& person);
void PaintClothes(Canvas& canvas, const Person& person);

} // namespace engine
