/*
 * Ends an injury through time, a treatment chosen by type, or diamonds. Each recovery passes
 * through InjuredRecovery, which resets the model, forgets the operation price, posts a message
 * and dispatches the Injury event. Refusing treatment leaves the injury in place and closes it to
 * Treatment.
 */
#include "career/achievements/AchievementManager.h"
#include "career/inbox/InboxMessages.h"
#include "data/common/GameTime.h"
#include "data/common/XShake.h"
#include "data/constants/EventConfig.h"
#include "data/constants/GameConst.h"
#include "data/constants/IAPConst.h"
#include "data/constants/ScreenIds.h"
#include "engine/Number.h"
#include "framework/EventManager.h"
#include "persistence/RecordManager.h"
#include "player/inbox/UserMessageManager.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"

#include <algorithm>
#include <cmath>
#include <limits>

// How the footballer's injuries heal.
namespace Kickvale {

using engine::ToInt;
using Tavo::EventManager;

void User::CheckInjured() {
    if (Model->InjuredType != InjuryType::NORMAL && GameTime::NowTime >= Model->InjuredEndTime)
        InjuredRecovery(Reason::RECOVERY_NATURAL);
}

int User::GetInjuredDays() const {
    float seconds = static_cast<float>(Model->InjuredEndTime - GameTime::NowTime);
    // A part of a day counts as a whole one: 1.2 days left gives 2. An end time already past gives
    // 0, not a negative number.
    return std::max(ToInt(std::ceil(seconds / GameConst::DAY)), 0);
}

// Drawn once for an injury.
int User::GetOperationCost() {
    // Zero means not drawn yet. The price then holds, even as the days run down, until
    // InjuredRecovery sets it back to zero.
    if (_operationCost == 0) {
        // With 10 drawn, 14 days left and a salary of 1000 the price is 10 * 14 * 1000 / 20 =
        // 7000. The product is taken in 64 bits, since it can pass the range of int before the
        // clamp.
        int64_t cost = static_cast<int64_t>(XShake::GetPointBetween(5, 20)) * GetInjuredDays() * Model->Salary / 20;
        _operationCost = static_cast<int>(std::clamp<int64_t>(cost, 0, std::numeric_limits<int>::max()));
    }
    return _operationCost;
}

int User::GetDiamondCost() const { return ToInt(static_cast<float>(GetInjuredDays()) * IAPConst::TREATMENT_PER_DAY); }

bool User::Treatment(int type) {
    if (Model->InjuredType == InjuryType::NORMAL) return false; // he has recovered while an advert ran
    // A refusal sets IsTreatedEnd and so blocks later calls for this injury. A type already
    // recorded lets only the same type through.
    if (Model->IsTreatedEnd || (Model->TreatedType != 0 && Model->TreatedType != type)) return false;
    bool treated = true;
    if (type == TreatmentType::CONSERVATIVE) {
        InjuredRecovery(Reason::RECOVERY_CONSERVATIVE);
    } else if (type == TreatmentType::OPERATION) {
        // Retirement is checked first, so a retired footballer is not charged.
        treated = CheckNotRetired() && DelMoney(GetOperationCost(), true);
        if (treated) InjuredRecovery(Reason::RECOVERY_OPERATION);
    } else {
        // Every other type counts as a refusal, and the result stays true.
        TreatmentGiveUp();
    }
    RecordManager::Instance().SaveRecord();
    return treated;
}

bool User::TreatmentGiveUp() {
    Model->GiveUPTreatment();
    MessageManager->AddMessage(TreatmentMessage(TreatmentType::GIVE_UP, 0));
    MessageManager->HandleInjuredMessage();
    AchievementManager::Instance().Check(AchievementId::ForgiveWhenConservativeTreatment);
    EventManager::Dispatch(EventConfig::Injury);
    return true;
}

// The injury may heal before the diamonds are paid; then they are given back.
void User::TreatmentWithDiamond() {
    int cost = GetDiamondCost();
    // The cost is captured as charged. Counted again after he has healed, the days would be 0 and
    // nothing would be given back.
    Buy(IAPOperation::TREATMENT, cost, [this, cost] {
        if (Model->InjuredType == InjuryType::NORMAL) return GiveBack(IAPOperation::TREATMENT, cost);
        InjuredRecovery(Reason::RECOVERY_DIAMOND);
        EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::TreatmentUI);
        AchievementManager::Instance().Check(AchievementId::OperationTreatment);
        RecordManager::Instance().SaveRecord();
    });
}

void User::InjuredRecovery(int reason) {
    // Reset before the event goes out, so that its listeners find him healed.
    Model->InjuredRecovery();
    _operationCost = 0;
    MessageManager->AddMessage(InjuredRecoveryMessage(reason));
    if (reason == Reason::RECOVERY_OPERATION || reason == Reason::RECOVERY_CONSERVATIVE)
        MessageManager->HandleInjuredMessageRecovery();
    if (reason == Reason::RECOVERY_DIAMOND) MessageManager->HandleInjuredMessage();
    EventManager::Dispatch(EventConfig::Injury);
}

} // namespace Kickvale
