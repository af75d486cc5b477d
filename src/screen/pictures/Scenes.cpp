/*
 * Turns the names of event pictures, places and club grounds into paintings. The table of families
 * ties a path prefix to a finder, which looks the name up and returns a function that paints
 * later, or an empty one if it cannot resolve the name. An event is a row of the scene table, and
 * the same row serves the full picture, the splash with its place alone and the sticker with its
 * things alone. The full picture lays the backdrop first, then a large object or a person with a
 * thing, and the smaller thing last.
 */
#include "screen/pictures/Backdrops.h"
#include "screen/pictures/Family.h"
#include "screen/pictures/Objects.h"
#include "screen/pictures/Person.h"
#include "screen/pictures/Stadium.h"

namespace engine {

namespace {

// The picture of an event: a place, the thing that it is about, a smaller thing beside it, and the mood of its person.
struct Scene {
    // `place` has to be a name that FindBackdrop knows, because the painter calls the result
    // without a check. `thing` and `aside` are looked up as drawn objects first, and a text that
    // is not one is painted as an emoji.
    std::string_view name, place, thing, aside;
    std::optional<Mouth> mood = {}; // none: the person's usual one
};

// The order counts: the index of a row is the number of the person shown when the name brings
// none, so "interview" uses person 0 and "party" person 1. A row put in between gives the later
// events other faces.
constexpr Scene scenes[] = {
    {"interview", "press", "🎤", "📸"},
    {"party", "city", "🎉", "🎶"},
    {"family", "home", "🏡", "❤️"},
    {"fans", "stadium", "📣", "🧣"},
    {"charity", "training", "🎁", "🤝"},
    {"target", "office", "target", "📈"},
    {"target_reached", "stage", "target", "star"},
    {"target_missed", "stadium", "miss", "🌧️", Mouth::Frown},
    {"night_training", "city", "boot", "🌙"},
    {"sponsor", "office", "💼", "🤝"},
    {"car", "city", "🏎️", "💨"},
    {"music", "stage", "🎸", "🎶"},
    {"coach_target", "locker_room", "board", "📈"},
    {"coach_target_reached", "stadium", "target", "🎉"},
    {"coach_target_missed", "press", "miss", "📉", Mouth::Frown},
    {"injury", "clinic", "🩹", "🦵", Mouth::Frown},
    {"doctor", "clinic", "🩺", "💊", Mouth::Calm},
    {"healthy_food", "home", "🥗", "🍎"},
    {"fast_food", "city", "🍔", "🍟"},
    {"video_game", "home", "🎮", "🍕"},
    {"dog", "home", "🐕", "🎾"},
    {"birthday", "home", "🎂", "🎈"},
    {"romance", "city", "💐", "❤️"},
    {"wedding", "beach", "💍", "🥂"},
    {"baby", "home", "🍼", "🧸"},
    {"school", "office", "🎓", "📚"},
    {"journey", "journey", "🎒", "🧳"},
    {"holiday", "beach", "🏖️", "🍹"},
    {"winter", "winter", "⛄", "🧣"},
    {"money", "office", "💰", "📈"},
    {"agent", "office", "phone", "✍️"},
    {"newspaper", "press", "📰", "👀", Mouth::Calm},
    {"photo", "stage", "📸", "✨"},
    {"social_media", "home", "📱", "💬"},
    {"rival", "stadium", "🥊", "⚡", Mouth::Calm},
    {"team_talk", "locker_room", "💬", "☕", Mouth::Calm},
    {"quarrel", "locker_room", "💥", "💢", Mouth::Frown},
    {"strength", "locker_room", "💪", "🏋️"},
    {"boots", "locker_room", "boot", "✨"},
    {"extra_training", "training", "ball", "⏱️", Mouth::Calm},
    {"rain", "training", "🌧️", "☂️", Mouth::Calm},
    {"book", "home", "📖", "☕"},
    {"garden", "home", "🌻", "🪴"},
    {"tax", "office", "🧾", "💸", Mouth::Frown},
    {"television", "stage", "television", "🎬"},
    {"award", "stage", "star", "✨"},
    {"farewell", "stadium", "👋", "❤️", Mouth::Calm},
    {"thief", "city", "🕵️", "💎", Mouth::Frown},
    {"signing", "press", "✍️", "🤝"},
    {"dismissed", "office", "📦", "🚪", Mouth::Frown},
    {"unrest", "locker_room", "🔥", "💢", Mouth::Frown},
    {"tired", "home", "😴", "🔋", Mouth::Frown},
    {"scout", "journey", "ball", "🔭"},
    // These are for screens, not for events.
    {"season", "stadium", "ball", "whistle"},
    {"winter_break", "winter", "snowman", "ball"},
    {"world_cup", "stadium", "globe", "🏆"},
    {"continental", "stage", "star", "🏆"},
    {"knockout", "stadium", "whistle", "🔥"},
    {"no_call", "home", "silence", "💤"},
    {"not_there", "home", "television", "🍿"},
    {"shop", "clinic", "🧪", "✨"},
};

// What hangs in the air. Everything else stands on the ground.
constexpr std::string_view airy[] = {"❤️", "🎶", "✨",    "💤",      "⚡",    "💢",     "💥",     "🌧️", "🌙",
                                     "📈",      "📉", "💨",    "💬",      "🔥",    "🎉",     "🎈",     "💸",       "👀",
                                     "👋",      "💪", "star", "target", "miss", "globe", "shield"};
// Compares the exact text, so an emoji has to be spelled here as in the scenes, including an
// invisible variation selector.
bool Stands(std::string_view thing) { return std::ranges::find(airy, thing) == std::end(airy); }

// Paints a thing beside the person. The lower edge of `place` is the ground.
void PaintBeside(Canvas& canvas, std::string_view thing, QRectF place) {
    if (Object object = FindObject(thing)) {
        // An object gets a square as wide as the shorter side, centred and resting on the lower
        // edge: in a place of 25 by 40 it takes the lowest 25.
        double size = std::min(place.width(), place.height());
        PlaceObject(canvas, {place.center().x() - size / 2, place.bottom() - size, size, size}, object);
    } else if (Stands(thing)) canvas.Standing(thing, place);
    else canvas.Emoji(thing, place);
}

// Paints the event with `himself`, or with a person who is always the same for this event. A ground or a locker room
// gets the colours of `club`.
void PaintSceneOf(Canvas& canvas, const Scene& scene, const std::optional<Person>& himself,
                  const std::optional<Livery>& club) {
    if (club && scene.place == "locker_room") PaintLockerRoom(canvas, *club);
    else if (club && scene.place == "stadium") PaintStadium(canvas, *club);
    else FindBackdrop(scene.place)(canvas);
    double height = canvas.box.height();
    double ground = height - 3;
    // The smaller thing keeps its right edge at 97. It either stands on the ground or hangs 14
    // percent below the top.
    auto aside = [&](double size) {
        double top = Stands(scene.aside) ? ground - size : height * 0.14;
        PaintBeside(canvas, scene.aside, {97 - size, top, size, size});
    };
    // A drawn object takes the middle of the picture instead of a person, so `himself` and the
    // mood play no part here. In a box 62.5 high it is 47.5 large, and its top is at 12 if it
    // stands or at 7.5 if it hangs.
    if (FindObject(scene.thing)) {
        double size = std::min(52.0, height * 0.76), top = Stands(scene.thing) ? ground - size : (height - size) / 2;
        PaintBeside(canvas, scene.thing, {50 - size / 2, top, size, size});
        return aside(size * 0.42);
    }
    double size = height * 0.94;
    // The subtraction gives the row's index, so `scene` has to be a reference into the table and
    // not a copy.
    Person who = himself.value_or(PersonOf(int(&scene - scenes)));
    // `who` is a copy, so the mood of the event changes neither `himself` nor the next painting.
    who.mouth = scene.mood.value_or(who.mouth);
    // The bust rests on the lower edge of the picture and not on the ground. At a height of 62.5
    // it spans about 4.6 to 63.4, so it overlaps the thing at 58, which is painted afterwards and
    // lies in front.
    PlaceObject(canvas, {34 - size / 2, height - size, size, size}, [&](Canvas& part) { PaintBust(part, who); });
    // At a height of 62.5 a standing thing gets the space from 25 down to 59.5, and a hanging one
    // a square of 25 from 12.5.
    double top = Stands(scene.thing) ? height * 0.4 : height * 0.2;
    PaintBeside(canvas, scene.thing, {58, top, 25, Stands(scene.thing) ? ground - top : 25});
    aside(14);
}

// Reads "quarrel", or the same with a person and his club: "quarrel/10110104/Sprites/ClubIcon/101104".
Painting FindScene(const PictureName& name) {
    // Without a slash `find` returns the largest size, and the minimum makes that the whole text.
    size_t end = std::min(name.text.find('/'), name.text.size());
    const Scene* scene = std::ranges::find(scenes, name.text.substr(0, end), &Scene::name);
    if (scene == std::end(scenes)) return {};
    // The painting keeps a pointer to the row, which stays valid because the table is static.
    if (end == name.text.size()) return [=](Canvas& canvas) { PaintSceneOf(canvas, *scene, {}, {}); };
    std::string_view who = name.text.substr(end + 1);
    std::optional<Person> himself = ReadPerson(who);
    if (!himself) return {};
    std::optional<Livery> club;
    // The badge is what follows the next slash, here "Sprites/ClubIcon/101104". Without one the
    // club stays empty, and a stadium or locker room gets its usual backdrop.
    if (size_t badge = who.find('/'); badge != who.npos) club = LiveryOf(who.substr(badge + 1));
    return [=](Canvas& canvas) { PaintSceneOf(canvas, *scene, himself, club); };
}

// The place and the things of an event are painted apart for great moments, where the things move first.
void PaintPlace(Canvas& canvas, const Scene& scene) { PaintAround(canvas, scene.place); }

// A standing thing reaches down to 94, the same line as the aside, and a hanging one ends at 84.
// The aside overlaps its corner and has to come second.
void PaintStickers(Canvas& canvas, const Scene& scene) {
    PaintBeside(canvas, scene.thing, {6, Stands(scene.thing) ? 14.0 : 4.0, 80, 80});
    PaintBeside(canvas, scene.aside, {62, 62, 32, 32});
}

Painting FindPlace(const PictureName& name) {
    if (!FindBackdrop(name.text)) return {};
    // The painting keeps its own copy of the text, because it can run after the text behind `name`
    // is gone.
    return [place = std::string(name.text)](Canvas& canvas) { PaintAround(canvas, place); };
}

// A place in the colours of a club.
template <auto paint>
Painting FindHome(const PictureName& name) {
    // Club numbers begin at 1. The colours are looked up when the picture is painted, not when it
    // is found.
    if (name.number <= 0) return {};
    return [club = name.number](Canvas& canvas) { paint(canvas, LiveryOfClub(club)); };
}

// A place that fades away below, so that it can begin a page of any colour.
Painting FindHorizon(const PictureName& name) {
    Backdrop paint = FindBackdrop(name.text);
    if (!paint) return {};
    return [paint](Canvas& canvas) {
        paint(canvas);
        QLinearGradient rest(0, 0, 0, canvas.box.height());
        rest.setColorAt(0.55, Qt::black);
        rest.setColorAt(1, Qt::transparent);
        // This mode keeps what is already painted, multiplied by the alpha of the new fill, so the
        // black itself never shows. The upper 55 percent stay whole, and at 77.5 percent of the
        // height half is left. It has to come after the backdrop, which it cuts.
        canvas.painter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
        canvas.painter.fillRect(canvas.box, rest);
    };
}

// The scene finder and both ByName entries read the same table, so a new row adds a name to three
// families at once.
constexpr PictureFamily families[] = {
    {"Sprites/GameEventIcon/", {560, 350}, FindScene, true},
    {"Sprites/Splash/", {720, 1280}, ByName<scenes, PaintPlace>, true},
    {"Sprites/Sticker/", {360, 360}, ByName<scenes, PaintStickers>},
    {"Sprites/Background/", {720, 1280}, FindPlace, true},
    {"Sprites/ClubStadium/", {720, 1280}, FindHome<PaintStadium>, true},
    {"Sprites/DressingRoom/", {720, 360}, FindHome<PaintLockerRoom>, true},
    {"Sprites/Horizon/", {720, 400}, FindHorizon, true},
};

} // namespace

std::span<const PictureFamily> SceneFamilies() { return families; }

} // namespace engine
