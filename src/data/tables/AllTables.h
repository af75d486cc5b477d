#pragma once

#include "data/tables/ClubConfig.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameEventConfig.h"
#include "data/tables/GameTables.h"
#include "data/tables/HonorConfig.h"
#include "data/tables/LangConfig.h"
#include "data/tables/LeagueConfig.h"
#include "data/tables/MessageConfig.h"
#include "data/tables/NameConfig.h"
#include "data/tables/PlayerConfig.h"
#include "data/tables/TrainConfig.h"
#include "data/tables/VersusConfig.h"
#include "data/tables/WorldCupConfig.h"

#include <string_view>
#include <vector>

namespace Kickvale {

enum class TableForm { Text, Binary };       // how it is shipped
enum class TableNaming { Plain, Versioned }; // whether there is one for every data version

struct TableEntry {
    ConfigManger::TableClass table;
    TableSet set;
    std::string_view name; // the resource below config/
    TableForm form = TableForm::Text;
    TableNaming naming = TableNaming::Plain;
};

// Every table there is, in the order of loading. The loader, the packer and the checker walk this list.
const std::vector<TableEntry>& AllTables();

std::string_view NameOf(size_t place);

} // namespace Kickvale
