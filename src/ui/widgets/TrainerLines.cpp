/*
 * Gives screens one kind of trainer line for both careers. Each public function asks the play mode
 * first and then takes the footballer's or the coach's table or manager. The templates hold the
 * shared lookup, and the LineOf overloads turn either kind of row into a TrainerLine.
 */
#include "ui/widgets/TrainerLines.h"

#include "coach/person/CoachUser.h"
#include "coach/training/CoachUserTrainManager.h"
#include "data/common/Lang.h"
#include "data/common/PlayModel.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/TrainConfig.h"
#include "player/person/User.h"
#include "player/training/UserTrainManager.h"
#include "ui/widgets/NumberConverter.h"

namespace Kickvale {

namespace {

// Any mode other than Player is served with the coach's data.
bool IsFootballer() { return PlayModel::Type == PlayModelType::Player; }

// The values are matched by position, so their order must follow the fields of TrainerLine. The
// two tables spell their columns differently, hence two overloads.
TrainerLine LineOf(const PersonalTrainerConfig& row) {
    return {row.id, row.type, row.name(), row.desc(), row.icon, row.iconBack, row.ratio, row.weekCost};
}
TrainerLine LineOf(const CoachPersonalTrainerConfig& row) {
    return {row.id, row.Type, row.Name(), row.Desc(), row.Icon, row.IconBack, row.Ratio, row.WeekCost};
}

template <class Table>
std::vector<TrainerLine> ListOf(int type) {
    std::vector<TrainerLine> lines;
    // Without the table the list stays empty.
    if (const auto* table = ConfigManger::Instance().GetTable<Table>())
        for (const auto* row : table->GetTrainerListByType(type)) lines.push_back(LineOf(*row));
    return lines;
}

template <class Table>
TrainerLine Find(int id) {
    const auto* row = FindConfig<Table>(id);
    // An unknown id gives a default line, whose id of 0 means that there is none.
    return row ? LineOf(*row) : TrainerLine();
}

} // namespace

std::vector<TrainerLine> TrainersOf(int type) {
    return IsFootballer() ? ListOf<PersonalTrainerConfigTable>(type) : ListOf<CoachPersonalTrainerConfigTable>(type);
}

TrainerLine FindTrainer(int id) {
    return IsFootballer() ? Find<PersonalTrainerConfigTable>(id) : Find<CoachPersonalTrainerConfigTable>(id);
}

PersonalTrainers& HiredTrainers() {
    if (IsFootballer()) return *User::Instance().TrainManager;
    return *CoachUser::Instance().TrainManager;
}

std::string WeekCostText(int weekCost) {
    // The two parts are simply joined; no space is added here.
    return NumberConverter::Converter(weekCost, 10'000, Lang::Get(LangID::NumWan)) + Lang::Get(LangID::EveryWeek);
}

} // namespace Kickvale
