/*
 * Paints the signs of skills and messages, the crests of achievements and the bottles of medicine.
 * Skills and messages are tables of name, symbol and colour whose rows are reached by place or by
 * name, so the order of the rows matters as much as their names. An achievement has no row:
 * FindDeed takes the name of its picture apart and returns a painting, or an empty one when the
 * name does not fit.
 */
#include "screen/pictures/Family.h"
#include "screen/pictures/Glyphs.h"
#include "screen/pictures/Palette.h"
#include "screen/pictures/Shapes.h"

#include <charconv>

namespace engine {

namespace {

using namespace palette;

struct Sign {
    std::string_view name, symbol;
    QColor color;
};

// One for each ability, in the order of their numbers.
constexpr Sign skills[] = {
    {"shooting", "sports_soccer", forwardLine},
    {"finishing", "gps_fixed", forwardLine},
    {"long_shots", "rocket_launch", forwardLine},
    {"passing", "swap_calls", middleLine},
    {"crossing", "call_made", middleLine},
    {"dribbling", "gesture", middleLine},
    {"heading", "face", forwardLine},
    {"speed", "speed", versus},
    {"acceleration", "bolt", versus},
    {"endurance", "directions_run", versus},
    {"strength", "fitness_center", versus},
    {"willpower", "local_fire_department", continentalCup},
    {"tackling", "content_cut", backLine},
    {"marking", "supervisor_account", backLine},
    {"corners", "flag", middleLine},
    {"free_kicks", "pattern", forwardLine},
    {"penalties", "adjust", forwardLine},
    {"ball_control", "control_camera", middleLine},
    {"interceptions", "block", backLine},
    {"positioning", "my_location", backLine},
    {"vision", "visibility", continentalCup},
    {"jumping", "height", versus},
    {"balance", "balance", versus},
    {"agility", "sports_gymnastics", versus},
    {"reflexes", "flash_on", keeperLine},
    {"handling", "pan_tool", keeperLine},
    {"goal_kicks", "arrow_upward", keeperLine},
    {"one_on_one", "compare_arrows", keeperLine},
    {"command", "record_voice_over", keeperLine},
    {"teamwork", "groups", continentalCup},
    {"leadership", "military_tech", continentalCup},
    {"composure", "self_improvement", continentalCup},
    {"aggression", "whatshot", backLine},
    {"first_touch", "touch_app", middleLine},
    {"movement", "alt_route", forwardLine},
    {"technique", "auto_awesome", middleLine},
    {"throw_ins", "sports_handball", middleLine},
};

// One for each kind of message, in the order of their numbers.
constexpr Sign messages[] = {
    {"contract", "history_edu", league},
    {"event", "casino", continentalCup},
    {"match", "sports_soccer", pitchGreen},
    {"world", "public", worldCup},
    {"injured", "personal_injury", poor},
    {"tired", "battery_alert", fair},
    {"training", "fitness_center", pitchGreen},
    {"banned", "block", cardRed},
    {"trainer_left", "person_off", steel},
    {"treatment", "medical_services", poor},
    {"night", "bedtime", duskBlue},
    {"night_training", "nights_stay", duskBlue},
    {"recovered", "health_and_safety", good},
    {"renewal_refused", "cancel", poor},
    {"signed", "handshake", good},
    {"cup_progress", "emoji_events", continentalCup},
    {"coach_dismissed", "logout", poor},
    {"coach_blacklisted", "person_remove", ink},
    {"coach_tired", "battery_alert", fair},
    {"coach_award", "military_tech", trophyGold},
    {"mail", "mail", steel},
    {"booked", "style", fair},
    {"retired", "waving_hand", duskBlue},
    {"team_talk", "forum", league},
    {"player_show", "leaderboard", pitchGreen},
    {"unrest", "local_fire_department", versus},
    {"quiet_week", "weekend", steel},
    {"unrest_result", "gavel", versus},
    {"formation_better", "trending_up", good},
    {"new_player", "person_add", good},
    {"sold", "sell", trophyGold},
    {"talk_result", "thumbs_up_down", league},
    {"trouble", "report", cardRed},
    {"tactics", "psychology", continentalCup},
    {"formation", "grid_view", league},
    {"medicine", "medication_liquid", worldCup},
};

// An achievement's picture names its chapter and its symbol: "101_star".
const std::map<int, QColor> chapters = {
    {101, league},         {102, forwardLine}, {103, worldCup},   {104, pitchGreen},     {105, keeperLine},
    {106, continentalCup}, {201, league},      {202, pitchGreen}, {203, continentalCup}, {301, versus}};

void PaintSkill(Canvas& canvas, const Sign& skill) {
    canvas.Plate(shapes::Rounded({5, 4, 90, 90}, 22), skill.color, skill.symbol, 62);
}

// A table of its own, since a further row in skills would take a number there.
constexpr Sign noSkill[] = {{"Plus", "add", steel}};

void PaintMessage(Canvas& canvas, const Sign& message) {
    canvas.Plate(shapes::Circle({50, 49}, 44), message.color, message.symbol, 56);
}

// A golden crest around a plate in the colour of the chapter.
void PaintDeed(Canvas& canvas, QColor chapter, std::string_view symbol) {
    QPainterPath crest = shapes::Crest();
    canvas.Shadow(crest, 3);
    canvas.Fill(crest, trophyGold);
    // Scales the crest to 84% and moves it by 8, which keeps the centre in place: 50 * 0.84 + 8 =
    // 50. The gold that stays uncovered is the frame.
    QPainterPath plate = QTransform(0.84, 0, 0, 0.84, 8, 8).map(crest);
    canvas.Plate(plate, chapter, symbol, 54);
}

Painting FindDeed(const PictureName& name) {
    // Stays 0 when the text does not start with a number or the number is too large for an int,
    // and 0 is no chapter.
    int chapter = 0;
    // Reads the digits and leaves end behind them: for "101_star" chapter is 101 and end stands on
    // the underscore.
    auto [end, error] = std::from_chars(name.text.data(), name.text.data() + name.text.size(), chapter);
    auto color = chapters.find(chapter);
    if (error != std::errc() || color == chapters.end() || !name.text.substr(end - name.text.data()).starts_with('_'))
        return {};
    // Takes the rest after the first underscore, so a symbol may contain more of them, as in
    // "101_military_tech". It is a copy that the painting keeps, because the painting runs after
    // this function has returned.
    std::string symbol(name.text.substr(end - name.text.data() + 1));
    // An unknown symbol gives no picture at all, rather than a crest with an empty plate.
    if (glyphs::Symbol(symbol).isEmpty()) return {};
    return [color = color->second, symbol](Canvas& canvas) { PaintDeed(canvas, color, symbol); };
}

// One drink in three strengths.
struct Drink {
    QColor color;
    std::vector<double> bolts; // where they stand on the bottle
};

// A number is the left edge of a bolt 20 wide. The steps are 15 and the group is centred on x =
// 50: two bolts reach from 32.5 to 67.5, three from 25 to 75. The bottle is 52 wide, so a fourth
// would not fit.
const Drink drinks[] = {{good, {40}}, {league, {32.5, 47.5}}, {continentalCup, {25, 40, 55}}};

void PaintDrink(Canvas& canvas, const Drink& drink) {
    QColor color = drink.color;
    // Body and neck are united first, so the outline drawn later has no line across the shoulder.
    QPainterPath bottle = shapes::Rounded({24, 32, 52, 62}, 14).united(shapes::Rounded({36, 20, 28, 24}, 5));
    canvas.Shadow(bottle, 3);
    canvas.Fill(bottle, Lighter(color, 0.72));
    {
        // Inside this block the paint may run past the bottle. The liquid starts at y = 44 and is
        // cut to the round corners, and of the outline, 4 wide, the inner 2 remain.
        ClipTo clip(canvas, bottle);
        canvas.Fill(shapes::Rounded({20, 44, 60, 60}, 4), color);
        canvas.Flat(shapes::Rounded({30, 36, 6, 52}, 3), QColor(255, 255, 255, 110));
        canvas.Line(bottle, Darker(color, 0.35), 4);
    }
    // The cap reaches above the bottle, so it is painted after the clip has ended.
    canvas.Plate(shapes::Rounded({33, 5, 34, 17}, 5), Darker(color, 0.4));
    for (double x : drink.bolts) canvas.Symbol("bolt", {x, 57, 20, 20}, floodlight);
}

// One prefix may stand in several rows: skills are offered by number, by name and with the extra
// sign, in the same size.
constexpr PictureFamily families[] = {
    {"Sprites/SkillIcon/", {128, 128}, ByPlace<skills, PaintSkill>},
    {"Sprites/SkillIcon/", {128, 128}, ByName<skills, PaintSkill>},
    {"Sprites/SkillIcon/", {128, 128}, ByName<noSkill, PaintSkill>},
    {"Sprites/MessageIcon/", {96, 96}, ByPlace<messages, PaintMessage>},
    {"Sprites/MessageIcon/", {96, 96}, ByName<messages, PaintMessage>},
    {"Sprites/AchievementIcon/", {128, 128}, FindDeed},
    {"Sprites/Medicine/", {128, 128}, ByPlace<drinks, PaintDrink>},
};

} // namespace

std::span<const PictureFamily> IconFamilies() { return families; }

} // namespace engine
