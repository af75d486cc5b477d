#include "career/tutorial/TutorialManager.h"

#include "career/player/User.h"
#include "career/player/UserBattleManager.h"
#include "career/player/UserModel.h"
#include "career/training/UserTrainManager.h"
#include "data/common/PlayModel.h"
#include "data/constants/GameConst.h"
#include "persistence/RecordManager.h"

namespace Kickvale {

void TutorialManager::Save(TutorialId id) {
    if (!_save.Tutorials.emplace(id, true).second) return;
    if (PlayModel::Type == PlayModelType::Player) RecordManager::Instance().SaveRecord();
    else SaveData();
}

// Trainings are explained after the first match was played, and the way into the side while he is young and left out.
bool TutorialManager::Check(TutorialId id) const {
    const User& user = User::Instance();
    if (!IsTutored(TutorialId::TutorialEnd) || !user.IsPlayed()) return false;
    const UserTrainManager& training = *user.TrainManager;
    if (id == TutorialId::RoutineTrain) return training.RoutineTrainPoint > 0;
    if (id != TutorialId::Train || IsTutored(id)) return false;
    bool trainsAlready = training.GetTrainingSkill() && training.SkillPT != 0 && training.PowerPT != 0;
    return user.BattleManager->IsNotPlayingInLastMatch() && user.Model->GetAge() == GameConst::USER_BEGIN_AGE &&
           !trainsAlready;
}

bool TutorialManager::LoadData() {
    std::optional<CoachTutorialSaveData> stored = ILoadExtension::LoadOptionalData<CoachTutorialSaveData>();
    if (stored) _save = std::move(*stored);
    return stored.has_value();
}

} // namespace Kickvale
