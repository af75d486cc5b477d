#include "coach/training/CoachUserTrainManager.h"

#include "data/common/Lang.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/TrainConfig.h"
#include "persistence/records/CoachSaveData.h"

namespace Kickvale {

void CoachUserTrainManager::OnTimeChange() {
    CheckPTBuff();
    SaveData();
}

std::optional<PersonalTrainers::Terms> CoachUserTrainManager::FindTrainer(int ptId) const {
    const CoachPersonalTrainerConfig* row = FindConfig<CoachPersonalTrainerConfigTable>(ptId);
    return row ? std::optional(Terms{row->Type, row->Ratio, row->WeekCost}) : std::nullopt;
}

std::string CoachUserTrainManager::GetTitle(int type) const {
    return Lang::Get(type == PTType::COACH_TACTICS ? LangID::UICoachTacticsTrainer : LangID::UICoachPowerTrainer);
}

bool CoachUserTrainManager::LoadData() {
    std::optional<CoachUserTrainManagerSaveData> save = ILoadExtension::LoadData<CoachUserTrainManagerSaveData>();
    if (!save) return false;
    SkillPT = save->TacticsPT;
    SkillPTSettleTime = save->TacticsPTSettleTime;
    PowerPT = save->PowerPT;
    PowerPTSettleTime = save->PowerPTSettleTime;
    RedPointNotice = save->RedPointNotice;
    return true;
}

void CoachUserTrainManager::Save() {
    CoachUserTrainManagerSaveData save;
    save.TacticsPT = SkillPT;
    save.TacticsPTSettleTime = SkillPTSettleTime;
    save.PowerPT = PowerPT;
    save.PowerPTSettleTime = PowerPTSettleTime;
    save.RedPointNotice = RedPointNotice;
    ILoadExtension::SaveData(save, true);
}

} // namespace Kickvale
