/*
 * Gives the shared PersonalTrainers logic the coach's own terms and titles, and keeps its state in
 * the coach's save. Loading and saving walk the same list of fields, only with a different copy
 * function.
 */
#include "coach/training/CoachUserTrainManager.h"

#include "data/common/Lang.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/TrainConfig.h"
#include "framework/CopyRecord.h"
#include "persistence/records/CoachSaveData.h"

namespace Kickvale {

void CoachUserTrainManager::OnTimeChange() {
    // The check runs before the save, so that what it changes is saved too.
    CheckPTBuff();
    SaveData();
}

std::optional<PersonalTrainers::Terms> CoachUserTrainManager::FindTrainer(int ptId) const {
    const CoachPersonalTrainerConfig* row = FindConfig<CoachPersonalTrainerConfigTable>(ptId);
    // An id that the table does not have gives no terms.
    return row ? std::optional(Terms{row->Type, row->Ratio, row->WeekCost}) : std::nullopt;
}

std::string CoachUserTrainManager::GetTitle(int type) const {
    // Every type other than COACH_TACTICS gets the title of the power trainer.
    return Lang::Get(type == PTType::COACH_TACTICS ? LangID::UICoachTacticsTrainer : LangID::UICoachPowerTrainer);
}

namespace {

// Every saved value, beside its place in the record.
void ForEachField(auto& own, auto& saved, const auto& copy) {
    // What the base class calls Skill is called Tactics in the record. A new saved value needs one
    // line here to be both loaded and saved.
    copy(own.SkillPT, saved.TacticsPT);
    copy(own.SkillPTSettleTime, saved.TacticsPTSettleTime);
    copy(own.PowerPT, saved.PowerPT);
    copy(own.PowerPTSettleTime, saved.PowerPTSettleTime);
    copy(own.RedPointNotice, saved.RedPointNotice);
}

} // namespace

bool CoachUserTrainManager::LoadData() {
    std::optional<CoachUserTrainManagerSaveData> save = ILoadExtension::LoadData<CoachUserTrainManagerSaveData>();
    // Without a save the members keep their values and the caller gets false.
    if (save) ForEachField(*this, *save, Tavo::FromRecord);
    return save.has_value();
}

void CoachUserTrainManager::Save() {
    CoachUserTrainManagerSaveData save;
    ForEachField(*this, save, Tavo::ToRecord);
    ILoadExtension::SaveData(save, true);
}

} // namespace Kickvale
