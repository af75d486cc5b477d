/*
 * Hires and dismisses the trainers and takes their weekly pay. BeginPT pays the first week before
 * it writes the id and the time. CheckPTBuff later takes each type in turn, and CheckPay either
 * moves that time on or leaves the dismissal to StopPT. The id and the time of a type change
 * together.
 */
#include "career/training/PersonalTrainers.h"

#include "career/inbox/InboxMessages.h"
#include "data/common/GameTime.h"
#include "data/constants/EventConfig.h"
#include "data/constants/GameConst.h"
#include "data/constants/Vocabulary.h"
#include "framework/EventManager.h"

namespace Kickvale {

bool PersonalTrainers::BeginPT(int ptId) {
    std::optional<Terms> terms = FindTrainer(ptId);
    if (!terms) return false;
    bool isSkill = terms->type == PTType::SKILL;
    if ((isSkill ? SkillPT : PowerPT) == ptId) return false; // so that a second press does not pay again
    // DelMoney stands last, so that nothing is paid when another condition fails.
    if (!_user.CheckNotRetired() || !_user.DelMoney(terms->weekCost, true)) return false;
    (isSkill ? SkillPT : PowerPT) = ptId;
    (isSkill ? SkillPTSettleTime : PowerPTSettleTime) = GameTime::NowTime;
    Tavo::EventManager::Dispatch(EventConfig::PTTrain, terms->type);
    _user.SaveData();
    return true;
}

int PersonalTrainers::GetWeekCostWith(int ptId) const {
    Terms terms = GetTerms(ptId);
    return terms.weekCost + GetTerms(terms.type == PTType::SKILL ? PowerPT : SkillPT).weekCost;
}

void PersonalTrainers::StopPT(int type) {
    bool isSkill = type == PTType::SKILL;
    (isSkill ? SkillPT : PowerPT) = 0;
    (isSkill ? SkillPTSettleTime : PowerPTSettleTime) = 0;
    _user.AddMessage(StopPTMessage(GetTitle(type)));
}

void PersonalTrainers::CheckPTBuff() {
    CheckPay(PTType::SKILL, SkillPT, SkillPTSettleTime);
    CheckPay(PTType::POWER, PowerPT, PowerPTSettleTime);
}

void PersonalTrainers::CheckPay(int type, int& trainer, int64_t& settleTime) {
    // Exactly a week is not enough: a trainer hired on day 0 is paid again from day 8 on.
    if (trainer == 0 || GameTime::NowTime - settleTime <= GameConst::WEEK) return;
    int cost = GetTerms(trainer).weekCost;
    if (_user.GetMoney() < cost) return StopPT(type);
    _user.DelMoney(cost, false);
    // Moves on by one week, not to today, so that late payment shifts nothing: paid on day 9, the
    // new week still begins on day 7.
    settleTime += GameConst::WEEK;
}

} // namespace Kickvale
