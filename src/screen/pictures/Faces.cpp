/*
 * Paints people as tiles, busts, sulking busts, dark shapes and speakers in dialogs. Find turns a
 * picture's name into a Person and binds it to one of the painters; roles with a fixed look come
 * from a table instead. The painters build on each other: sulking and unknown people go through
 * PaintStanding, and roles go through PaintSpeaker. PaintBust does the drawing for all but the
 * tiles.
 */
#include "screen/pictures/Family.h"
#include "screen/pictures/Palette.h"
#include "screen/pictures/Person.h"
#include "screen/pictures/Shapes.h"

namespace engine {

namespace {

using palette::Rgb;

template <int first, auto paint>
Painting Find(const PictureName& name) {
    // The person is copied into the painting, because the name is just a view and may be gone when
    // the painting runs.
    std::optional<Person> person = ReadPerson(name.text, first);
    if (!person) return {};
    return [person = *person](Canvas& canvas) { paint(canvas, person); };
}

// Without a wall. The shoulders end at the round corners of the card.
void PaintStanding(Canvas& canvas, const Person& person) {
    // The rectangle begins at -20, so its upper round corners end at -7, above the picture. That
    // leaves the head uncut and rounds the lower corners.
    ClipTo clip(canvas, shapes::Rounded({0, -20, 100, 120}, 13));
    PaintBust(canvas, person);
}

// The same after a defeat.
void PaintSulking(Canvas& canvas, const Person& person) {
    Person sulking = person;
    sulking.mouth = Mouth::Frown;
    PaintStanding(canvas, sulking);
}

// The dark shape of a person who is not known yet.
void PaintStranger(Canvas& canvas, const Person& person) {
    PaintStanding(canvas, person);
    QLinearGradient dark(0, 0, 0, 100);
    dark.setColorAt(0, Rgb(0x2A4674));
    dark.setColorAt(1, Rgb(0x101D34));
    // SourceIn takes the colour from the gradient and the alpha from what is painted already, so
    // the person must be painted first and the surroundings stay transparent. The mode stays set,
    // so nothing else should follow.
    canvas.painter.setCompositionMode(QPainter::CompositionMode_SourceIn);
    canvas.painter.fillRect(canvas.box, dark);
}

// The person who speaks in a dialog, with a light behind. Small enough to show both shoulders; the
// dialog's card hides the lower end.
void PaintSpeaker(Canvas& canvas, const Person& person) {
    QRadialGradient light(QPointF(50, 62), 50);
    light.setColorAt(0, Faded(Rgb(0x9CC4FF), 0.55));
    // The same colour with no alpha, so the light keeps its hue while it fades.
    light.setColorAt(1, Faded(Rgb(0x9CC4FF), 0));
    canvas.painter.fillRect(canvas.box, light);
    canvas.painter.save();
    // Shrinks around the middle of the lower edge: the bust still stands at y 100, while x 0 moves
    // to 7, x 100 to 93 and y 0 to 14.
    canvas.painter.translate(50, 100);
    canvas.painter.scale(0.86, 0.86);
    canvas.painter.translate(-50, -100);
    PaintBust(canvas, person);
    canvas.painter.restore();
}

struct Speaker {
    std::string_view name;
    int number;
    Wear wear;
    Mouth mouth;
    QColor cloth, trim;
    bool isWoman = false;
};

// Paintings from ByName keep a reference to their row, so the table has to live as long as the
// program.
constexpr Speaker speakers[] = {
    {"agent", 11, Wear::Suit, Mouth::Grin, Rgb(0x2B4A6F), Rgb(0xF0B23A)},
    {"doctor", 23, Wear::Coat, Mouth::Grin, Rgb(0xF4F7FA), Rgb(0x2FA3A0), true},
    {"chemist", 26, Wear::Coat, Mouth::Grin, Rgb(0xF4F7FA), Rgb(0x7C4DDB)},
    {"board", 13, Wear::Suit, Mouth::Calm, Rgb(0x20293C), Rgb(0xB3303A)},
    {"lawyer", 14, Wear::Suit, Mouth::Smile, Rgb(0x17181C), Rgb(0x8496A9), true},
    {"treasurer", 19, Wear::Suit, Mouth::Calm, Rgb(0x4A4E3C), Rgb(0xD9A23A)},
    {"groundsman", 25, Wear::Sweater, Mouth::Smile, Rgb(0x4C6B3A), Rgb(0xF4F2EA)},
    {"coach", 15, Wear::Track, Mouth::Smile, Rgb(0x1F4FA8), Rgb(0xFFFFFF)},
};

void PaintRole(Canvas& canvas, const Speaker& speaker) {
    // The number picks the person; wear, mouth and both colours are then replaced by those of the
    // role.
    Person person = speaker.isWoman ? WomanOf(firstElder + speaker.number) : PersonOf(firstElder + speaker.number);
    person.wear = speaker.wear;
    person.mouth = speaker.mouth;
    person.cloth = speaker.cloth;
    person.trim = speaker.trim;
    PaintSpeaker(canvas, person);
}

// Two rows share the path for speakers: ByName answers to the roles in the table, Find to names
// that ReadPerson can read.
constexpr PictureFamily families[] = {
    {"Sprites/Face/", {128, 128}, Find<0, PaintTile>},
    {"Sprites/Bust/", {256, 256}, Find<0, PaintStanding>},
    {"Sprites/Sulking/", {256, 256}, Find<0, PaintSulking>},
    {"Sprites/Stranger/", {256, 256}, Find<0, PaintStranger>},
    {"Sprites/CoachFace/", {128, 128}, Find<firstElder, PaintTile>},
    {"Sprites/Speaker/", {256, 256}, ByName<speakers, PaintRole>},
    {"Sprites/Speaker/", {256, 256}, Find<firstElder, PaintSpeaker>},
};

} // namespace

std::span<const PictureFamily> FaceFamilies() { return families; }

} // namespace engine
