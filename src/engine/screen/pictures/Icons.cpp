/*
 * Draws the small pictures of skills, messages, achievements and medicines. Tables hold the look
 * of each entry, and one paint function for each kind turns an entry into shapes on a Canvas. The
 * families at the end join a path prefix and a size with a table, its way of lookup and its paint
 * function. IconFamilies hands them out, so nothing is painted until somebody calls a function
 * found through them. Shapes are placed in units of about a hundred across, whatever size the
 * family states.
 */
#include "engine/screen/pictures/Family.h"
#include "engine/screen/pictures/Palette.h"
#include "engine/screen/pictures/Shapes.h"

namespace engine {

namespace {

using namespace palette;

// The texts are views of literals, which live as long as the program, so the tables can be
// constexpr and copy nothing. Neither PaintSkill nor PaintMessage reads the name: it serves the
// lookup.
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

// One for each achievement.
struct Deed {
    // The part before the last three digits picks the colour: 104003 belongs to chapter 104 and
    // becomes pitchGreen. An id that opens a new chapter needs a line in chapters too.
    int id;
    // May repeat: 101001 and 102005 both show a star, and only the id tells them apart.
    std::string_view symbol;
};

// clang-format off
constexpr Deed deeds[] = {
    {101000, "how_to_reg"}, {101001, "star"}, {101002, "emoji_events"}, {101003, "auto_awesome"},
    {101004, "looks_3"}, {101005, "swap_calls"}, {101006, "stadium"}, {101007, "call"}, {101008, "flag"},
    {101009, "looks_4"}, {101010, "looks_5"}, {101011, "timer_3"}, {101012, "balance"},
    {101013, "alarm_on"}, {101014, "verified"}, {101015, "gps_fixed"}, {101016, "gps_off"},
    {101017, "more_time"}, {101018, "public"}, {101019, "sports_soccer"}, {101020, "handshake"},
    {101021, "shield"}, {101022, "pan_tool"}, {101023, "workspace_premium"},
    {102001, "repeat"}, {102002, "emoji_flags"}, {102003, "alt_route"}, {102004, "sports_soccer"},
    {102005, "star"}, {102006, "groups"}, {102007, "event_repeat"}, {102008, "looks_3"},
    {102009, "filter_3"}, {102010, "directions_run"}, {102011, "military_tech"}, {102012, "public"},
    {102013, "pan_tool"}, {102014, "shield"}, {102015, "nightlight"}, {102016, "language"},
    {102017, "done_all"}, {102018, "scoreboard"}, {102019, "calendar_month"}, {102020, "timer"},
    {103001, "trending_up"}, {103002, "equalizer"}, {103003, "rocket_launch"},
    {104001, "local_fire_department"}, {104002, "flight_takeoff"}, {104003, "home"}, {104004, "favorite"},
    {104005, "castle"}, {104006, "heart_broken"}, {104007, "sports_score"}, {104008, "leaderboard"},
    {104009, "fence"}, {104010, "gpp_good"}, {104011, "public"}, {104012, "filter_9"},
    {104013, "all_inclusive"}, {104014, "workspaces"}, {104015, "language"},
    {105001, "task_alt"}, {105002, "directions_run"}, {105003, "savings"}, {105004, "account_balance"},
    {105005, "medical_services"}, {105006, "medication_liquid"}, {105007, "diamond"},
    {106001, "mood_bad"}, {106002, "bedtime"}, {106003, "mic_external_on"}, {106004, "home_repair_service"},
    {106005, "personal_injury"}, {106006, "health_and_safety"}, {106007, "school"}, {106008, "style"},
    {106009, "groups"}, {106010, "child_care"},
    {201001, "swap_vert"}, {201002, "psychology"}, {201003, "local_fire_department"}, {201004, "pie_chart"},
    {201005, "extension"}, {201006, "looks_3"}, {201007, "shield"}, {201008, "style"},
    {201009, "leaderboard"}, {201010, "grid_view"}, {201011, "emoji_events"}, {201012, "gpp_good"},
    {201013, "public"}, {201014, "nightlight"},
    {202001, "gavel"}, {202002, "mood"}, {202003, "task_alt"}, {202004, "trending_up"},
    {202005, "transfer_within_a_station"}, {202006, "person_add"}, {202007, "travel_explore"},
    {202008, "groups"}, {202009, "workspace_premium"}, {202010, "home"}, {202011, "sell"},
    {203001, "volunteer_activism"}, {203002, "logout"}, {203003, "beach_access"}, {203004, "verified_user"},
    {203005, "calendar_month"}, {203006, "how_to_vote"}, {203007, "repeat_one"},
    {203008, "workspace_premium"},
    {301001, "smart_display"}, {301002, "live_tv"}, {301003, "language"}, {301004, "apps"},
    {301005, "autorenew"}, {301006, "waving_hand"},
};
// clang-format on

// By the first three digits of an achievement.
const std::map<int, QColor> chapters = {
    {101, league},         {102, forwardLine}, {103, worldCup},   {104, pitchGreen},     {105, keeperLine},
    {106, continentalCup}, {201, league},      {202, pitchGreen}, {203, continentalCup}, {301, versus}};

// Serves noSkill as well as skills, so a change to the plate reaches both.
void PaintSkill(Canvas& canvas, const Sign& skill) {
    // The plate covers 5 to 95 across and 4 to 94 down, which leaves a little more room below than
    // above.
    canvas.Plate(shapes::Rounded({5, 4, 90, 90}, 22), skill.color, skill.symbol, 62);
}

// Has a table of its own because a place in skills would also give it the number of an ability.
constexpr Sign noSkill[] = {{"Plus", "add", steel}};

// The round plate tells a message from a skill even where both use the same symbol and colour, as
// "training" and "strength" share their symbol.
void PaintMessage(Canvas& canvas, const Sign& message) {
    canvas.Plate(shapes::Circle({50, 49}, 44), message.color, message.symbol, 56);
}

// A golden crest around a plate in the colour of the chapter.
void PaintDeed(Canvas& canvas, const Deed& deed) {
    QPainterPath crest = shapes::Crest();
    // The shadow comes first, since what is painted later covers it; gold and plate follow from
    // the back to the front.
    canvas.Shadow(crest, 3);
    canvas.Fill(crest, trophyGold);
    // Shrinks the crest to 84 percent around the middle: 50 stays at 0.84 * 50 + 8 = 50, while 0
    // moves to 8 and 100 to 92. What the smaller copy leaves uncovered is the golden rim.
    QPainterPath plate = QTransform(0.84, 0, 0, 0.84, 8, 8).map(crest);
    // The whole division drops the last three digits, so 203005 looks up 203. A chapter without a
    // colour makes at() throw std::out_of_range while painting.
    canvas.Plate(plate, chapters.at(deed.id / 1000), deed.symbol, 54);
}

// One drink in three strengths.
struct Drink {
    QColor color;
    // Left edges of bolts that are 20 wide. Each list is centred on 50: 32.5 and 47.5 cover 32.5
    // to 67.5, and 25, 40 and 55 cover 25 to 75.
    std::vector<double> bolts; // where they stand on the bottle
};

// Ordered by strength, as the place is what finds a drink. The vectors keep this table from being
// constexpr, so it is filled when the program starts.
const Drink drinks[] = {{good, {40}}, {league, {32.5, 47.5}}, {continentalCup, {25, 40, 55}}};

// Paints from the back to the front: shadow, empty bottle, contents, shine and outline, then the
// cap and the bolts on top.
void PaintDrink(Canvas& canvas, const Drink& drink) {
    QColor color = drink.color;
    // The body begins at 32 and the neck reaches down to 44, so they overlap. Uniting them gives
    // one outline without a seam where they meet.
    QPainterPath bottle = shapes::Rounded({24, 32, 52, 62}, 14).united(shapes::Rounded({36, 20, 28, 24}, 5));
    canvas.Shadow(bottle, 3);
    // Colours the whole bottle first. The contents start only at 44, so neck and shoulders keep
    // this shade and look empty.
    canvas.Fill(bottle, Lighter(color, 0.72));
    {
        // The contents are a plain box from 20 to 80, wider than the bottle, which covers 24 to
        // 76. The clip cuts them to its round corners, and the block limits it to these steps,
        // because the cap lies mostly outside the bottle.
        Clip clip(canvas, bottle);
        canvas.Fill(shapes::Rounded({20, 44, 60, 60}, 4), color);
        // White at 110 of 255 lets the colour below show through. It comes after the contents,
        // which would otherwise hide it.
        canvas.Flat(shapes::Rounded({30, 36, 6, 52}, 3), QColor(255, 255, 255, 110));
        canvas.Line(bottle, Darker(color, 0.35), 4);
    }
    // Reaches down to 22 while the neck begins at 20, so it hides the top of the outline and
    // leaves no gap.
    canvas.Plate(shapes::Rounded({33, 5, 34, 17}, 5), Darker(color, 0.4));
    for (double x : drink.bolts) canvas.Symbol("bolt", {x, 57, 20, 20}, floodlight);
}

// ByPlace makes the position in a table its number, so a line put into the middle of skills,
// messages or drinks gives later numbers another picture. Prefixes repeat where a picture can be
// asked for by number or by name, so the prefix alone does not settle which table is meant.
constexpr PictureFamily families[] = {
    {"Sprites/SkillIcon/", {128, 128}, ByPlace<skills, PaintSkill>},
    {"Sprites/SkillIcon/", {128, 128}, ByName<skills, PaintSkill>},
    {"Sprites/SkillIcon/", {128, 128}, ByName<noSkill, PaintSkill>},
    {"Sprites/MessageIcon/", {96, 96}, ByPlace<messages, PaintMessage>},
    {"Sprites/MessageIcon/", {96, 96}, ByName<messages, PaintMessage>},
    {"Sprites/AchievementIcon/", {128, 128}, ById<deeds, PaintDeed>},
    {"Sprites/Medicine/", {128, 128}, ByPlace<drinks, PaintDrink>},
};

} // namespace

// Points into a static array: the caller owns nothing, and the span stays valid while the program
// runs.
std::span<const PictureFamily> IconFamilies() { return families; }

} // namespace engine
