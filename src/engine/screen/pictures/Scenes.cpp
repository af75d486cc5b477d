/*
 * Composes larger pictures from a painted backdrop and two emoji. A Scene names its backdrop and
 * its stickers, and the families offer it whole, as the place alone or as the stickers alone.
 * Backgrounds, loading pictures and horizons skip the scenes and look up a backdrop by its own
 * name. SceneFamilies hands out the list that leads from a path to these painters.
 */
#include "engine/screen/pictures/Backdrops.h"
#include "engine/screen/pictures/Family.h"

namespace engine {

namespace {

// Something that happens: a place, what it is about, and a smaller thing beside it.
struct Scene {
    // The place has to be one that FindBackdrop knows, because PaintScene and PaintPlace call the
    // result without testing it.
    std::string_view name, place, thing, aside;
};

// Events count from 1 in this order: event_6 is the board's target.
constexpr Scene scenes[] = {
    {"interview", "press", "🎤", "📸"},
    {"party", "city", "🎉", "🎶"},
    {"family", "home", "🏡", "❤️"},
    {"fans", "stadium", "📣", "🧣"},
    {"charity", "training", "🎁", "🤝"},
    {"target", "office", "🎯", "📈"},
    {"target_reached", "stage", "🎯", "✅"},
    {"target_missed", "stadium", "📉", "🌧️"},
    {"night_training", "city", "👟", "🌙"},
    {"sponsor", "office", "💼", "🤝"},
    {"car", "city", "🏎️", "💨"},
    {"music", "stage", "🎸", "🎶"},
    {"coach_target", "locker_room", "📋", "🎯"},
    {"coach_target_reached", "stadium", "🎯", "🎉"},
    {"coach_target_missed", "press", "📰", "📉"},
    {"injury", "clinic", "🩹", "🦵"},
    {"doctor", "clinic", "🩺", "💊"},
    {"healthy_food", "home", "🥗", "🍎"},
    {"fast_food", "city", "🍔", "🍟"},
    {"video_game", "home", "🎮", "🍕"},
    {"dog", "home", "🐕", "🎾"},
    {"birthday", "home", "🎂", "🎈"},
    {"romance", "city", "💐", "❤️"},
    {"wedding", "beach", "💍", "🥂"},
    {"baby", "home", "🍼", "🧸"},
    {"school", "office", "🎓", "📚"},
    {"journey", "journey", "✈️", "🧳"},
    {"holiday", "beach", "🏖️", "🍹"},
    {"winter", "winter", "⛄", "🧣"},
    {"money", "office", "💰", "📈"},
    {"agent", "office", "📞", "✍️"},
    {"newspaper", "press", "📰", "👀"},
    {"photo", "stage", "📸", "✨"},
    {"social_media", "home", "📱", "💬"},
    {"rival", "stadium", "🥊", "⚡"},
    {"team_talk", "locker_room", "🗣️", "💬"},
    {"quarrel", "locker_room", "💥", "💢"},
    {"strength", "locker_room", "💪", "🏋️"},
    {"boots", "locker_room", "👟", "✨"},
    {"extra_training", "training", "⚽", "⏱️"},
    {"rain", "training", "🌧️", "☂️"},
    {"book", "home", "📖", "☕"},
    {"garden", "home", "🌻", "🪴"},
    {"tax", "office", "🧾", "💸"},
    {"television", "stage", "📺", "🎬"},
    {"award", "stage", "🏅", "✨"},
    {"farewell", "stadium", "👋", "❤️"},
    {"thief", "city", "🕵️", "💎"},
    // For screens.
    {"season", "stadium", "⚽", "📣"},
    {"world_cup", "stadium", "🌍", "🏆"},
    {"continental", "stage", "🏆", "⭐"},
    {"knockout", "stadium", "⚔️", "🔥"},
    {"no_call", "home", "📞", "💤"},
    {"not_there", "home", "📺", "🍿"},
    {"shop", "clinic", "🧪", "✨"},
    {"signing", "press", "✍️", "🤝"},
    {"called_up", "journey", "📞", "🏅"},
    {"promotion", "stadium", "🚀", "🎉"},
    {"relegation", "winter", "📉", "🌧️"},
    {"dismissed", "office", "📦", "🚪"},
    {"unrest", "locker_room", "🔥", "💢"},
    {"tired", "home", "😴", "🔋"},
    {"operation", "clinic", "🏥", "❤️‍🩹"},
    {"scout", "journey", "🔭", "⚽"},
    {"retirement", "beach", "🌅", "⚽"},
    {"versus", "stadium", "🛡️", "⚡"},
};

void PaintScene(Canvas& canvas, const Scene& scene) {
    FindBackdrop(scene.place)(canvas);
    // The size follows the height in low pictures and stops at 52 from a height of about 84. A box
    // 62.5 high gives a size of 38.75 and a middle at 32.5.
    double height = canvas.box.height(), size = std::min(52.0, height * 0.62), y = height * 0.52;
    canvas.Sticker(scene.thing, {50 - size / 2, y - size / 2, size, size});
    // Starts right of and below the middle of the thing and overlaps its lower corner, so it must
    // be painted second. With a size of 50 it stands 16 to the right and 6 below, and is 21 wide.
    canvas.Sticker(scene.aside, {50 + size * 0.32, y + size * 0.12, size * 0.42, size * 0.42});
}

// Taken apart for the great moments, where one moves before the other.
void PaintPlace(Canvas& canvas, const Scene& scene) { FindBackdrop(scene.place)(canvas); }

// Leaves out the backdrop, so the stickers can lie over a place painted separately. Fixed
// positions suffice because the family is square.
void PaintStickers(Canvas& canvas, const Scene& scene) {
    canvas.Sticker(scene.thing, {6, 4, 80, 80});
    canvas.Sticker(scene.aside, {62, 60, 34, 34});
}

// Tests the backdrop before wrapping it, so an unknown name gives an empty Painting instead of one
// that fails when called.
Painting FindPlace(const PictureName& name) {
    Backdrop paint = FindBackdrop(name.text);
    return paint ? Painting(paint) : Painting();
}

// A place that fades away below, so that it can begin a page of any colour.
Painting FindHorizon(const PictureName& name) {
    Backdrop paint = FindBackdrop(name.text);
    if (!paint) return {};
    // Keeps its own copy of paint, since it runs after FindHorizon has returned.
    return [paint](Canvas& canvas) {
        paint(canvas);
        // Only the opacity of this gradient counts, not its black. In a box 100 high the place
        // stays whole down to 55, is half gone at 77.5 and vanishes at 100.
        QLinearGradient rest(0, 0, 0, canvas.box.height());
        rest.setColorAt(0.55, Qt::black);
        rest.setColorAt(1, Qt::transparent);
        // DestinationIn keeps what is already painted, as far as the new paint is opaque. The
        // backdrop must therefore be finished before the mode changes.
        canvas.painter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
        canvas.painter.fillRect(canvas.box, rest);
    };
}

// Splash takes the name of a scene and Background that of a place: Splash/wedding and
// Background/beach show the same backdrop. Events are found by position, so a new one belongs
// right behind "thief"; the entries for screens after it are asked for by name.
constexpr PictureFamily families[] = {
    {"Sprites/GameEventIcon/event_", {560, 350}, ByPlace<scenes, PaintScene>, true},
    {"Sprites/GameEventIcon/", {560, 350}, ByName<scenes, PaintScene>, true},
    {"Sprites/Splash/", {720, 1280}, ByName<scenes, PaintPlace>, true},
    {"Sprites/Sticker/", {360, 360}, ByName<scenes, PaintStickers>},
    {"Sprites/Background/", {720, 1280}, FindPlace, true},
    {"Sprites/Loading/", {720, 1280}, FindPlace, true},
    {"Sprites/Horizon/", {720, 400}, FindHorizon, true},
};

} // namespace

std::span<const PictureFamily> SceneFamilies() { return families; }

} // namespace engine
