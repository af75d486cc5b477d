/*
 * Composes the game's short sounds as small scores. Each group returns Pieces, and a Piece layers
 * Parts, which are an instrument with a line of notes, on a common grid of steps. Cues joins the
 * groups into one list. Positions and note lengths are counted in steps, so a change of a piece's
 * step changes the pace of its tune and moves every entry with it.
 */
#include "Instruments.h"

// clang-format off

// All sounds are in D major, like the music, and most use only the notes D E F# A B, so that any two of them fit
// together at any moment of the music. A D E F# is the game's motif for everything that is won.
namespace Kickvale {

using namespace Instruments;

namespace {

// The fields of a Piece are its name, loudness, step in seconds, room and parts; names such as
// Tap, Page or Crowd are the loudness. A line has one entry per step, with + joining notes that
// sound together, so start_btn runs through its five entries in 0.35 seconds. In invalid_click
// neighbouring notes sound at once and rub against each other, which sets it apart from the taps
// that were accepted.
std::vector<Piece> Taps() {
    constexpr double room = 0.015;
    return {
        {"normal_btn_click", Tap, 0.05, room, {Play(Wood, "D5")}},
        {"main_btn_switch", Tap, 0.05, room, {Play(Wood, "A4 D5")}},
        {"switch_select", Tap, 0.04, room, {Play(Wood, "A5 D5")}},
        {"next_step", Tap, 0.06, room, {Play(Wood, "D5 F#5")}},
        {"glory_switch", Tap, 0.05, room, {Play(Wood, "D5"), Play(Glass, ". A5 D6", 0.4)}},
        {"trainning_click", Tap, 0.06, room, {Play(Kick, "x"), Play(Wood, "D5 A5")}},
        {"invalid_click", Tap, 0.09, room, {Play(Wood, "E4+F#4 D4+E4")}},
        {"start_btn", Page, 0.07, 0.1, {Play(Kick, "x"), Play(Thumb, "D4+A4 D5 F#5 A5 D6")}},
    };
}

std::vector<Piece> Pages() {
    constexpr double room = 0.06;
    // One card for a page that opens, and six that grow softer from 0.8 to 0.2 for a list. The six
    // match the six notes of both list melodies, one of which mostly falls while the other rises.
    const Part page = Play(Card, "x", 0.8), leafing = Play(Card, "x", 0.8).Times(6).To(0.2);
    // q_advance begins with the same four notes as q_schedule and adds the brass at step 4, which
    // is after 0.4 seconds. The two should change together.
    return {
        {"next_week", Page, 0.07, room, {page, Play(Wood, ". D5 E5 A5")}},
        {"next_round", Page, 0.08, room, {Play(Kick, "x"), Play(Thumb, ". A4 D5 F#5")}},
        {"panel_popup", Page, 0.06, room, {page, Play(Thumb, ". D5 A5")}},
        {"event_popup", Page, 0.09, room, {Play(Thumb, "A4 E5 D5 . A5"), Play(Glass, ". . . . A6", 0.3)}},
        {"tips_popup", Page, 0.07, room, {Play(Drop, "A5 D6")}},
        {"crown_popup", Page, 0.06, 0.15,
         {Play(Glass, "D5 F#5 A5 D6 F#6"), Play(Glass, "A6 D7 E7 B6", 0.2).Many(9, 0.7)}},
        {"LeagueRankShow", Page, 0.07, room, {page, Play(Thumb, "D5 E5 F#5 A5 . D5+A5")}},
        {"LeagueResultShow", Page, 0.07, room, {page, Play(Thumb, "A4 D5 . E5 . A4+E5")}},
        {"round_result_list", Page, 0.06, room, {leafing, Play(Wood, "A5 F#5 E5 D5 E5 D5")}},
        {"score_table_list", Page, 0.06, room, {leafing, Play(Wood, "D5 E5 F#5 A5 B5 D6")}},
        // Two melodies that belong together: a question and its answer.
        {"OtherBattleResultUI1", Page, 0.1, 0.1, {Play(Piano, "D4+A4 - E5 - - -"), Play(Thumb, ". . . A5")}},
        {"OtherBattleResultUI2", Page, 0.1, 0.1, {Play(Piano, "A3+E4 - D5 - - -"), Play(Thumb, ". . . F#5")}},
        // For the cup's bracket, which lights up round by round, a tenth of a second each.
        {"q_schedule", Page, 0.1, 0.1, {Play(Thumb, "D5 F#5 A5 D6")}},
        {"q_advance", Page, 0.1, 0.1,
         {Play(Thumb, "D5 F#5 A5 D6"), Play(Brass, "D4+A4 F#4+D5 - -", 0.5).At(4)}},
    };
}

std::vector<Piece> Numbers() {
    constexpr double room = 0.03;
    // Here the lengths have to fit. The 24 notes of experience_number take 1.44 seconds at 0.06
    // each. In tech_score two notes played 7 times fill 14 steps, so the closing chord enters at
    // 14. The dice rattle for 0.6 seconds, and the wood at step 13 follows at 0.65. TutorialText
    // states a bar of 12 steps, the exact length of its line, so that it repeats without a gap
    // every 0.84 seconds.
    return {
        // As long as the figure on the screen counts: a second and a half.
        {"experience_number", Tap, 0.06, room,
         {Play(Wood, "D5 D5 E5 D5 E5 F#5 E5 F#5 A5 F#5 A5 B5 | A5 B5 D6 B5 D6 E6 D6 E6 F#6 E6 F#6 A6", 0.5)
              .To(1)}},
        {"tech_score", Tap, 0.06, room, {Play(Wood, "A4 D5").Times(7), Play(Thumb, "D5+A5").At(14)}},
        {"use_exp", Page, 0.05, 0.1, {Play(Thumb, "D5 E5 F#5 A5 B5 D6"), Play(Glass, "F#6 A6", 0.3).At(6)}},
        {"TakeAward", Page, 0.06, 0.1,
         {Play(Thumb, "A4 D5 E5 F#5 . A5"), Play(Glass, "F#6 A6 B6 D7", 0.2).Many(12, 0.6)}},
        {"dice_roll", Tap, 0.05, room, {Play(Dice, "x").Many(16, 0.6).To(0.5), Play(Wood, "D5").At(13)}},
        // Repeats while a text is written.
        {.name = "TutorialText", .loudness = Murmur, .step = 0.07, .room = room,
         .parts = {Play(Wood, "D5 A4 . D5 E5 . A4 D5 . E5 D5 .")}, .bars = 1, .barSteps = 12},
        {"speak", Murmur, 0.065, room, {Play(Talk, "A2 D3 . B2 A2 - . D3 E3 D3 . A2 B2 - A2")}},
    };
}

std::vector<Piece> Dugout() {
    constexpr double room = 0.03;
    // Fills three steps, so the lines that follow it start with three empty ones. In scene_cut the
    // thud comes at 0.3 seconds and the whistle at 0.6.
    const Part curtain = Play(Sweep, "x - -", 0.5);
    return {
        {"click_num", Tap, 0.04, room, {Play(Drop, "A5")}},
        {"substitute_num", Tap, 0.05, room, {Play(Card, "x"), Play(Wood, ". A4+D5")}},
        {"roll_num", Tap, 0.045, room, {Play(Wood, "D6 . D6 . . D6").To(0.3)}},
        {"turn_over", Tap, 0.05, room, {Play(Card, "x . x"), Play(Wood, ". . . D5", 0.7)}},
        {"ui_in", Page, 0.07, 0.1, {curtain, Play(Thumb, ". . . D5 A5 E6")}},
        {"half_performance", Page, 0.1, 0.1,
         {curtain, Play(Piano, ". . . D4+A4 . F#4+D5 - - -"), Play(Kick, ". . . x . x")}},
        // A curtain falls, and the referee blows his whistle.
        {"scene_cut", Page, 0.1, 0.15, {curtain, Play(Kick, ". . . x"), Play(Whistle, "x - - -", 0.4).At(6)}},
    };
}

// The crowd cheers: the noise of thousands, a hundred voices, and clapping.
std::vector<Part> Roar(double start, double strength) {
    // The start is in steps of the piece that uses it, and the strength scales all three layers
    // alike: 0.6 gives 0.24 for the stands, 0.09 for the voices and 0.18 for the clapping. Many
    // spreads its copies over a time, so the clapping goes on longest, 3.4 seconds against 1.6 for
    // the stands.
    return {Play(Stands, "x", strength * 0.4).Many(20, 1.6).Each(8).At(start),
            Play(Cheer, "A3 D4 F#4 A4", strength * 0.15).Many(90, 1.3).Each(7).At(start),
            Play(Clap, "x", strength * 0.3).Many(1500, 3.4).At(start)};
}

// A short cheer that is over before the match's clock runs on.
std::vector<Part> Shout() {
    // Takes the instrument by value, so the quicker attack stays in the copy and Roar keeps its
    // slower swell.
    auto sudden = [](Instrument crowd) {
        crowd.attack = 0.03;
        return crowd;
    };
    // Static, so that the instruments are still there when the returned parts are used after this
    // function has ended.
    static const Instrument stands = sudden(Stands), cheer = sudden(Cheer);
    // The layers of Roar, but starting almost together: the stands within 0.1 seconds instead of
    // 1.6, and the clapping within 0.7 instead of 3.4.
    return {Play(stands, "x", 0.4).Many(20, 0.1).Each(4), Play(cheer, "A3 D4 F#4 A4", 0.15).Many(90, 0.12).Each(4),
            Play(Clap, "x", 0.25).Many(250, 0.7)};
}

std::vector<Piece> Results() {
    // Each crowd serves two results, the footballer's and the coach's, so a change here is heard
    // in both.
    const std::vector<Part> cheer = Roar(0, 1);
    const std::vector<Part> applause = {Play(Clap, "x", 0.4).Many(700, 2),
                                        Play(Stands, "x", 0.2).Many(12, 1.2).Each(5)};
    const std::vector<Part> sigh = {Play(Sigh, "D3 E3 A3", 0.15).Many(90, 0.4).Each(7),
                                    Play(Stands, "x", 0.15).Many(10, 0.5).Each(8)};
    // Gives all six results the same loudness, step and room, and lays the tune over the crowd as
    // one more part.
    auto result = [](const char* name, std::vector<Part> crowd, Part tune) {
        return Piece{name, Crowd, 0.1, 0.2, crowd + std::vector{tune}};
    };
    // The groan is the voices of the sigh drawn together, from 0.4 seconds to 0.12, with shorter
    // notes. Tunes placed at step 4 let the crowd be heard alone for 0.4 seconds; those of a draw
    // begin at once.
    return {
        {"kick_off", Page, 0.1, 0.1, {Play(Whistle, "x - -", 0.5)}},
        {"goal", Crowd, 0.1, 0.2, Shout()},
        {"groan", Crowd, 0.1, 0.2, {Play(Sigh, "D3 E3 A3", 0.15).Many(90, 0.12).Each(4)}},
        result("win_game", cheer, Play(Brass, "A4 . D5 E5 F#5 - - - -", 0.7).At(4)),
        result("draw_game", applause, Play(Piano, "A3+D4 . E4+A4 - - - - -", 0.6)),
        result("lose_game", sigh, Play(Piano, "F#4 . E4 . D4 . F#3+B3 - - - - -", 0.6).At(4)),
        result("win_game_coach", cheer, Play(Brass, "D4 . F#4 A4 D4+D5 - - - -", 0.6).At(4)),
        result("draw_game_coach", applause, Play(Piano, "D4+A4 . D4+G4 - - - - -", 0.6)),
        result("lose_game_coach", sigh, Play(Piano, "D4 . B3 . A3 . B2+F#3 - - - - -", 0.6).At(4)),
    };
}

// For the three candidates of an award. The melody ends openly, since the winner is not known yet.
Piece Shortlist(const char* name, const char* question) {
    // The question should be 16 steps long, as all four are: the strings hold their chord for 17
    // and so carry it to the end, while the timpani swell over the first 14.
    return {name, Page, 0.11, 0.2,
            {Play(Timpani, "A2", 0.2).Times(14).To(0.6), Play(Strings, "A3+E4", 0.2).Each(17),
             Play(Piano, question, 0.8)}};
}

// A drum roll while the names change quickly, and a fanfare when the winner is shown.
Piece Award(const char* name, const char* melody, const char* harmony) {
    // The step at which the winner is shown, 2.31 seconds after the start at 0.11 each. The roll,
    // the crowd and the fanfare all depend on it, so the moment can be moved here alone.
    constexpr int reveal = 21;
    const Part roll = Play(Snare, "o", 0.1).Times(reveal).To(0.8);
    // The second roll lies half a step behind the first and doubles the strokes to 42 before the
    // reveal. Melody and harmony start together and need the same number of steps to end together,
    // as in the 19 of world_best_win, which lasts 40 steps or 4.4 seconds in all.
    return {name, Fanfare, 0.11, 0.2,
            Roar(reveal, 0.6) +
                std::vector{roll, roll.At(0.5), Play(Cymbal, "x", 0.4).At(reveal),
                            Play(Timpani, "D3 . A2 . D3").At(reveal), Play(Brass, melody).At(reveal),
                            Play(Brass, harmony, 0.6).At(reveal)}};
}

std::vector<Piece> Honours() {
    // In mvp the crowd comes in at step 4, just when the melody reaches its long F#5. Each
    // shortlist has an award of the same name below it, with the harmony as the second line.
    return {
        {"big_news", Page, 0.09, 0.1, {Play(Brass, "D5 . D5 D5 A5 - - -"), Play(Thumb, "D5 . D5 D5 A5+D6")}},
        {"mvp", Fanfare, 0.1, 0.2,
         Roar(4, 0.5) + std::vector{Play(Brass, "A4 . D5 E5 F#5 - - - -"),
                                    Play(Brass, "F#4 . F#4 A4 D4+A4 - - - -", 0.6)}},
        Shortlist("world_best_candidate", "A4 . . . D5 . . . E5 . . . A4+E5 - - -"),
        Shortlist("europe_best_candidate", "D5 . . . A4 . . . E5 . . . A4+E5 - - -"),
        Shortlist("golden_boot_candidate", "A4 A4 . . D5 D5 . . E5 E5 . . A4+E5 - - -"),
        Shortlist("sfx_candidate", "E4 . . . A4 . . . D5 . . . A4+E5 - - -"),
        Award("world_best_win", "A4 . D5 E5 F#5 - - . E5 . F#5 . A5 - - - - - -",
              "F#4 . F#4 A4 D4+A4 - - . G4+B4 . G4+B4 . D4+F#4+D5 - - - - - -"),
        Award("europe_best_win", "D5 - A4 D5 F#5 - . D5 A5 - - - - - -",
              "F#4 - F#4 F#4 D4+A4 - . A4 D4+F#5 - - - - - -"),
        Award("golden_boot_win", "D5 D5 . D5 A5 - . F#5 A5 - - - - -",
              "F#4 F#4 . F#4 D4+D5 - . A4 D4+D5 - - - - -"),
        Award("sfx_win", "A4 . D5 E5 F#5 - - - - - -",
              "F#4 . F#4 A4 D4+A4 - - - - - -"),
    };
}

std::vector<Piece> Seasons() {
    // The crowd of team_promote waits for step 8, where the brass arrives at its long F#5 and the
    // timpani return to D3. In team_relegate each of the six entries lasts three steps of 0.16, so
    // the descent takes 2.88 seconds, and strings and piano have to keep the same length.
    return {
        {"season_start", Fanfare, 0.11, 0.2,
         Roar(4, 0.5) + std::vector{Play(Whistle, "x - - -", 0.4),
                                    Play(Brass, "D4+A4 . A4+D5 . F#4+D5 A4+E5 A4+F#5 - - - -").At(6)}},
        {"team_promote", Fanfare, 0.11, 0.2,
         Roar(8, 0.8) + std::vector{Play(Brass, "D4 F#4 A4 D5 . A4 D5 E5 F#5 - - - - -"),
                                    Play(Brass, "A3 D4 F#4 A4 . F#4 A4 A4 D4+A4 - - - - -", 0.6),
                                    Play(Timpani, "D3 . . . . . A2 A2 D3")}},
        {"team_relegate", Crowd, 0.16, 0.25,
         {Play(Strings, "F#4+D5 E4+C#5 D4+B4 C#4+A4 B3+F#4 -", 0.6).Each(3),
          Play(Piano, "D5 C#5 B4 A4 F#4 -", 0.5).Each(3),
          Play(Sigh, "D3 E3 A3", 0.06).Many(60, 0.5).Each(5)}},
    };
}

} // namespace

std::vector<Piece> Cues() {
    std::vector<Piece> cues;
    // A new group is heard only if it is named here. The elements of such a list are constant, so
    // the pieces are copied, not moved.
    for (const auto& group : {Taps(), Pages(), Numbers(), Dugout(), Results(), Honours(), Seasons()})
        cues.insert(cues.end(), group.begin(), group.end());
    return cues;
}

} // namespace Kickvale
