#pragma once

#include "data/constants/GameConst.h"
#include "data/constants/Vocabulary.h"
#include "engine/core/Routine.h"

#include <functional>
#include <string>
#include <vector>

namespace Kickvale {

enum class TableSet { Start, Common, Career, Versus }; // when it is loaded

// When which tables are loaded. The common ones stay for the whole run; those of a mode belong to the data
// version of the save that is played and replace each other.
class GameTables {
public:
    // The data version that is loaded; 0 for the oldest one, whose tables have plain names.
    static inline int Csv_Version = 0;

    // What the first picture and its texts need, and the words that names may not hold.
    static void LoadStart();

    // In frames, so that the loading screen keeps moving.
    static engine::Routine<> LoadCommon();

    // Likewise, for PlayModelType::Player, Coach or Versus. Nobody may read a table of the mode meanwhile.
    // When it returns, the world can be built. Versus is without clubs, rounds and world cup.
    static engine::Routine<> LoadSpecific(int playModeType, int ver);

    // The first table without which nobody should begin, as it is missing or damaged; empty when all are whole. A career
    // of a newer data version has none here.
    static std::string FindDamaged(TableSet set);

    // A mode was left: the menus show clubs of the plain table.
    static void ReloadClubTable();

    // All at once, for tools and tests: the whole world of a career.
    static void LoadAll(int playModeType = PlayModelType::Player, int ver = GameConst::NEW_CONFIG_VER);

    // "cfg_player" with its data version.
    static std::string VersionedName(std::string_view name, int ver);

    // The versus mode knows the footballers of all these; of the same man the first file counts.
    static const std::vector<std::string> VersusPlayers;

private:
    using Steps = std::vector<std::function<void()>>;
    static Steps CommonSteps();
    static Steps SpecificSteps(int playModeType, int ver);
};

} // namespace Kickvale
