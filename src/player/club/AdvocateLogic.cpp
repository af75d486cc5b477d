/*
 * Decides whether the endorsement button shows and sells an endorsement through User::Buy. Cost
 * refuses by Status, looks up the tier and hands Buy two callbacks: one pays out, opens the
 * success screen and saves, the other opens the offer again. Status is static, so both callbacks
 * and the main screen work on the same value.
 */
#include "player/club/AdvocateLogic.h"

#include "career/achievements/AchievementManager.h"
#include "career/results/ScreenProperties.h"
#include "data/common/GameTime.h"
#include "data/common/Tips.h"
#include "data/constants/EventConfig.h"
#include "data/constants/GameConst.h"
#include "data/constants/IAPConst.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/GameTables.h"
#include "framework/EventManager.h"
#include "persistence/RecordManager.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"

namespace Kickvale {

using Tavo::EventManager;

void AdvocateLogic::ShowButton() {
    bool isKnown = GameTime::NowTime >= GameConst::FIRST_VACATION(GameTables::Csv_Version);
    bool isWanted = isKnown && !User::Instance().HasRetired();
    EventManager::Dispatch(isWanted ? EventConfig::AdvocateShow : EventConfig::AdvocateHid);
}

void AdvocateLogic::Cost(int type) {
    if (Status == AdvocateStatus::MoreThanOne) return ErrorTips::Show(LangID::ErrorMoreThanOne);
    if (Status == AdvocateStatus::HasBattle) return ErrorTips::Show(LangID::ErrorCantAdvocate);
    const AdvocateData* tier = IAPConst::FindAdvocate(type);
    if (!tier) return;
    // Takes a copy of the amount, so the callback does not need tier when the purchase ends.
    auto sign = [money = tier->money] {
        User::Instance().AddMoney(money);
        AchievementManager::Instance().Check(AchievementId::Money, Tavo::EventArgs(User::Instance().Model->Money));
        EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::AdvocateUI);
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::AdvocateSucceedUI,
                               AdvoacteSucceedProperties{money});
        Status = AdvocateStatus::MoreThanOne;
        RecordManager::Instance().SaveRecord();
    };
    // Must come before Buy: if Buy runs a callback at once, the callback's value of Status has to
    // be the last one written.
    Status = AdvocateStatus::MoreThanOne; // also while the first one is being paid for
    User::Instance().Buy(tier->operationId, tier->cost, sign, [] { Status = AdvocateStatus::CanOpen; });
}

} // namespace Kickvale
