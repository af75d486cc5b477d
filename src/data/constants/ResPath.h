/*
 * Builds the front part of a resource path at compile time, to be completed at run time with a
 * name or a number. The variable part is joined straight on, so the last character of a prefix
 * matters: after a slash it names something inside that folder, without one it continues a file
 * name.
 */
#pragma once

#include <string_view>

namespace Kickvale {

// Where pictures and music are found; a name or a number follows.
struct ResPath {
    static constexpr std::string_view AUDIO_MUSIC = "Audio/Music/";
    static constexpr std::string_view BATTLE_IMG = "Sprites/Battle/";
    static constexpr std::string_view CLUB_ICON = "Sprites/ClubIcon/";
    static constexpr std::string_view NATIONALTEAM_ICON = "Sprites/NationalTeamIcon/";
    static constexpr std::string_view HONOR_ICON = "Sprites/HonorIcon/";
    static constexpr std::string_view NATIONAL_FLAG = "Sprites/NationalFlag/";
    static constexpr std::string_view PORTRAIT = "Sprites/Portrait/";
    static constexpr std::string_view FACE = "Sprites/Face/";
    static constexpr std::string_view COACH_FACE = "Sprites/CoachFace/";
    static constexpr std::string_view TRAINER_ICON = "Sprites/PersonalTrainer/";
    // Lies inside the TRAINER_ICON folder, as do TRAINER_ICON_BACK and TRAINER_PLUS, so renaming
    // that folder means changing all four values.
    static constexpr std::string_view TRAINER_BACKGROUND = "Sprites/PersonalTrainer/Background/";
    static constexpr std::string_view TRAINER_ICON_BACK = "Sprites/PersonalTrainer/IconBack/";
    static constexpr std::string_view POSITION_ICON = "Sprites/PositionIcon/";
    static constexpr std::string_view SKILL_ICON = "Sprites/SkillIcon/";
    static constexpr std::string_view MESSAGE_ICON = "Sprites/MessageIcon/";
    static constexpr std::string_view GAME_EVENT_ICON = "Sprites/GameEventIcon/";
    // Has no closing slash: 3 gives Sprites/SkillIcon/Plus3, a file beside the ordinary skill
    // icons. TRAINER_PLUS works the same way.
    static constexpr std::string_view SKILL_ICON_PLUS = "Sprites/SkillIcon/Plus";
    static constexpr std::string_view TRAINER_PLUS = "Sprites/PersonalTrainer/Plus";
    static constexpr std::string_view FORMATION_ICON = "Sprites/FormationIcon/";
    static constexpr std::string_view PLAYER_STATUS_ICON = "Sprites/PlayerStatus/";
    // Same folder as PLAYER_STATUS_ICON, so a move has to change both.
    static constexpr std::string_view STATUS_ICON = "Sprites/PlayerStatus/";
    static constexpr std::string_view ACHIEVEMENT_ICON = "Sprites/AchievementIcon/";
    static constexpr std::string_view VERSUS_IMG_ICON = "Sprites/VersusImg/";
};

} // namespace Kickvale
