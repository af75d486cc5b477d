#pragma once

#include "data/constants/GameConst.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/GameTables.h"
#include "data/tables/PlayerConfig.h"
#include "engine/Application.h"
#include "engine/Files.h"

#include <QFontMetricsF>

#include <filesystem>
#include <map>

#include <unistd.h>

// While this lives, all clubs, footballers and coaches have the longest names of their tables. So a test of pages finds
// names that do not fit, whoever the career has drawn.
class LongNames {
public:
    LongNames() {
        using namespace Kickvale;
        Link(_shipped, _own);
        Lengthen<ClubConfig>("cfg_club");
        Lengthen<ClubConfig>(GameTables::VersionedName("cfg_club", GameConst::NEW_CONFIG_VER));
        Lengthen<PlayerConfig>(GameTables::VersionedName("cfg_player", GameConst::NEW_CONFIG_VER));
        Lengthen<CoachConfig>(GameTables::VersionedName("cfg_coach", GameConst::NEW_CONFIG_VER));
        engine::Resources::SetDirectory(_own);
    }
    ~LongNames() {
        engine::Resources::SetDirectory(_shipped);
        std::filesystem::remove_all(_own);
    }

private:
    // Links all files of a folder and of the folders in it.
    static void Link(const std::filesystem::path& from, const std::filesystem::path& to) {
        std::filesystem::create_directories(to);
        for (const auto& entry : std::filesystem::directory_iterator(from)) {
            std::filesystem::path link = to / entry.path().filename();
            if (entry.is_directory()) Link(entry, link);
            else std::filesystem::create_symlink(std::filesystem::absolute(entry), link);
        }
    }

    template <class Row>
    void Lengthen(const std::string& table) const {
        constexpr int Several = 7; // the two men of a duel should have different names
        std::filesystem::path file = _own / "config" / table;
        if (!std::filesystem::exists(file)) return;
        std::vector<Row> rows;
        Tavo::UnpackRows(engine::ReadFile(file), rows);
        QFontMetricsF letters(QFont("Noto Sans"));
        std::map<double, std::string, std::greater<>> names; // by width
        for (const Row& row : rows) names[letters.horizontalAdvance(QString::fromStdString(row.name_en))] = row.name_en;
        auto name = names.begin();
        for (size_t i = 0; i < rows.size(); ++i, ++name) {
            if (i % Several == 0) name = names.begin();
            rows[i].name_en = name->second;
        }
        std::filesystem::remove(file);
        engine::WriteFile(file, Tavo::PackRows(rows));
    }

    const std::filesystem::path _shipped = engine::Resources::Directory();
    const std::filesystem::path _own =
        std::filesystem::temp_directory_path() / ("kickvale-long-names-" + std::to_string(getpid()));
};
