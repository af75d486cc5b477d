#pragma once

#include "data/constants/GameConst.h"
#include "data/constants/Vocabulary.h"
#include "engine/Routine.h"

#include <functional>
#include <string>
#include <vector>

namespace Kickvale {

enum class TableSet { Start, Common, Career, Versus }; // when it is loaded

// Loads the game's tables. The common ones stay for the whole run; those of a mode belong to the data
// version of the save that is played and replace each other.
class GameTables {
public:
    // The data version that is loaded; 0 for the oldest one, whose tables have plain names.
    static inline int Csv_Version = 0;

    // What the first picture and its texts need, and the words that names may not hold.
    static void LoadStart();

    // Takes several frames, so that the loading screen keeps moving.
    static engine::Routine<> LoadCommon();

    // The same for PlayModelType::Player, Coach or Versus. Tables of the mode must not be read meanwhile; when it
    // returns, the world can be built. The versus mode has no clubs, rounds and world cup.
    static engine::Routine<> LoadSpecific(int playModeType, int ver);

    // The name of the first table of this set that is missing or damaged; empty when there is none. A career of a newer
    // data version than the game's has no tables here.
    static std::string FindDamaged(TableSet set);

    // To be called when a mode was left: the menus show clubs of the table without a version.
    static void ReloadClubTable();

    // All at once, for tools and tests: the whole world of a career.
    static void LoadAll(int playModeType = PlayModelType::Player, int ver = GameConst::NEW_CONFIG_VER);

    // "cfg_player" with its data version.
    static std::string VersionedName(std::string_view name, int ver);

    // The tables whose footballers the versus mode has. When several have the same footballer, the first one counts.
    static const std::vector<std::string> VersusPlayers;

private:
    using Steps = std::vector<std::function<void()>>;
    static Steps CommonSteps();
    static Steps SpecificSteps(int playModeType, int ver);
};

} // namespace Kickvale
