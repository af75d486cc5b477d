/*
 * Gives sound cues and background music fixed names, so that code refers to a checked constant and
 * a misspelt one fails to compile instead of failing at run time. The values are bare names with
 * no folder and no extension. Each is tied to a file, so a value and its file have to be renamed
 * together, while a constant can be renamed freely as long as its users follow. All are views of
 * string literals, which live as long as the program, so they can be kept without copying.
 */
#pragma once

#include <string_view>

namespace Kickvale {

// The cues, by the name of their file.
struct SoundId {
    static constexpr std::string_view BIG_NEWS = "big_news";
    static constexpr std::string_view DICE_ROLL = "dice_roll";
    static constexpr std::string_view DRAW_GAME = "draw_game";
    // Candidate and winner have separate cues, here and for GOLDEN_BOOT, WORLD_BEST and SFX; a new
    // award in this style needs two files.
    static constexpr std::string_view EUROPE_BEST_CANDIDATE = "europe_best_candidate";
    static constexpr std::string_view EUROPE_BEST_WIN = "europe_best_win";
    static constexpr std::string_view EVENT_POPUP = "event_popup";
    static constexpr std::string_view EXPERIENCE_NUMBER = "experience_number";
    static constexpr std::string_view GLORY_SWITCH = "glory_switch";
    static constexpr std::string_view GOLDEN_BOOT_CANDIDATE = "golden_boot_candidate";
    static constexpr std::string_view GOLDEN_BOOT_WIN = "golden_boot_win";
    static constexpr std::string_view INVALID_CLICK = "invalid_click";
    // The values mix two spellings, this one in capitals and most others in lower case with
    // underscores. Copy the file's name exactly, since LeagueRankShow and league_rank_show are
    // different strings.
    static constexpr std::string_view LEAGUE_RANK_SHOW = "LeagueRankShow";
    static constexpr std::string_view LEAGUE_RESULT_SHOW = "LeagueResultShow";
    static constexpr std::string_view LOSE_GAME = "lose_game";
    static constexpr std::string_view MAIN_BTN_SWITCH = "main_btn_switch";
    static constexpr std::string_view MVP = "mvp";
    static constexpr std::string_view NEXT_ROUND = "next_round";
    static constexpr std::string_view NEXT_STEP = "next_step";
    static constexpr std::string_view NEXT_WEEK = "next_week";
    static constexpr std::string_view NORMAL_BTN_CLICK = "normal_btn_click";
    // The closing digit belongs to the file name and no underscore precedes it, so the value can't
    // be worked out from the constant's name.
    static constexpr std::string_view OTHER_BATTLE_RESULT_UI_1 = "OtherBattleResultUI1";
    static constexpr std::string_view OTHER_BATTLE_RESULT_UI_2 = "OtherBattleResultUI2";
    static constexpr std::string_view PANEL_POPUP = "panel_popup";
    static constexpr std::string_view ROUND_RESULT_LIST = "round_result_list";
    static constexpr std::string_view SCORE_TABLE_LIST = "score_table_list";
    static constexpr std::string_view SEASON_START = "season_start";
    static constexpr std::string_view SFX_CANDIDATE = "sfx_candidate";
    static constexpr std::string_view SFX_WIN = "sfx_win";
    static constexpr std::string_view SPEAK = "speak";
    static constexpr std::string_view START_BTN = "start_btn";
    static constexpr std::string_view SWITCH_SELECT = "switch_select";
    static constexpr std::string_view TAKE_AWARD = "TakeAward";
    static constexpr std::string_view TEAM_PROMOTE = "team_promote";
    static constexpr std::string_view TEAM_RELEGATE = "team_relegate";
    static constexpr std::string_view TRAINNING_CLICK = "trainning_click";
    static constexpr std::string_view TUTORIAL_TEXT = "TutorialText";
    static constexpr std::string_view USE_EXP = "use_exp";
    static constexpr std::string_view WIN_GAME = "win_game";
    static constexpr std::string_view WORLD_BEST_CANDIDATE = "world_best_candidate";
    static constexpr std::string_view WORLD_BEST_WIN = "world_best_win";
    // From here to FORMATION_TECH_SCORE the prefix exists only in the constant:
    // FORMATION_CLICK_NUM stands for click_num. Searching for a file by the constant's full name
    // finds nothing.
    static constexpr std::string_view FORMATION_CLICK_NUM = "click_num";
    static constexpr std::string_view FORMATION_HALF_PERFORMANCE = "half_performance";
    static constexpr std::string_view FORMATION_ROLL_NUM = "roll_num";
    static constexpr std::string_view FORMATION_SCENE_CUT = "scene_cut";
    static constexpr std::string_view FORMATION_SUBSTITUTE_NUM = "substitute_num";
    static constexpr std::string_view FORMATION_TURN_OVER = "turn_over";
    static constexpr std::string_view FORMATION_UI_IN = "ui_in";
    static constexpr std::string_view FORMATION_TECH_SCORE = "tech_score";
    static constexpr std::string_view CROWN_POPUP = "crown_popup";
    static constexpr std::string_view Q_ADVANCE = "q_advance";
    static constexpr std::string_view Q_SCHEDULE = "q_schedule";
    static constexpr std::string_view TIPS_POPUP = "tips_popup";
    static constexpr std::string_view KICK_OFF = "kick_off";
    static constexpr std::string_view GOAL = "goal";
    static constexpr std::string_view GROAN = "groan"; // when the opponent scores, or a penalty is missed
    // The coach cues are complete names of their own files, one for each of the three results, and
    // replacing WIN_GAME's file leaves this one unchanged.
    static constexpr std::string_view WIN_GAME_COACH = "win_game_coach";
    static constexpr std::string_view DRAW_GAME_COACH = "draw_game_coach";
    static constexpr std::string_view LOSE_GAME_COACH = "lose_game_coach";
};

// Kept apart from the cues because music has its own folder in ResPath, which holds no prefix for
// cues.
struct MusicId {
    // Joined to ResPath::AUDIO_MUSIC this gives Audio/Music/MainBgm.
    static constexpr std::string_view MAIN_BGM = "MainBgm";
};

} // namespace Kickvale
