/*
 * Makes, takes and withdraws the offer of an extra training, and keeps its times. FindAbilitys
 * works out what each useful ability would need, and SetTrainInfo keeps the cheapest ones and
 * opens the offer. BeginTrain or CancelTrain then closes it through IsHandle. EndTime decides when
 * the next offer may come, and BuffEndTime how long the reward lasts.
 */
#include "player/training/LosAngeles4am.h"

#include "data/common/GameTime.h"
#include "data/common/StringUtil.h"
#include "data/common/XShake.h"
#include "data/constants/GameConst.h"
#include "data/tables/ConfigManger.h"
#include "engine/Number.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserModel.h"

#include <algorithm>
#include <cmath>
#include <tuple>

namespace Kickvale {

using engine::ToInt;

namespace {

constexpr size_t AbilityCount = 3;

// What one level of an ability is worth in the footballer's line, and how much the training should add there.
struct Leap {
    int use, goal;
};

Leap GetLeap(const AbilityConfig& ability, int positionType) {
    switch (positionType) {
    case PlayerPositionType::FORWARD_FIELD: return {ability.atk, 30};
    case PlayerPositionType::MID_FIELD: return {ability.atk + ability.def, 50};
    default: return {ability.def, 30};
    }
}

} // namespace

bool LosAngeles4am::IsEnd() const { return GameTime::NowTime >= EndTime; }

bool LosAngeles4am::IsBuffEffect() const { return BuffEndTime >= GameTime::NowTime; }

std::vector<AbilityLosAngelesStruct> LosAngeles4am::FindAbilitys(const User& user) {
    std::vector<AbilityLosAngelesStruct> abilitys;
    for (const auto& [id, ability] : user.AbilityManager->AbilityDic) {
        const AbilityConfig* row = FindConfig<AbilityConfigTable>(id);
        auto [use, goal] = row ? GetLeap(*row, user.Model->GetPositionType()) : Leap{};
        // Drops abilities that do nothing in this line or have no row, whose Leap is all zeros,
        // and so keeps the division below from a zero.
        if (use <= 0) continue;
        // A forward's ability with atk 4 needs 30 / 4 = 7.5, so 8 levels; from level 10 the
        // experience is asked for level 18.
        int levels = ToInt(std::ceil(static_cast<float>(goal) / static_cast<float>(use)));
        abilitys.push_back({id, ability.GetUpToLevelExpTotal(ability.Level() + levels)});
    }
    return abilitys;
}

void LosAngeles4am::SetTrainInfo(std::vector<AbilityLosAngelesStruct> abilitys, int exp) {
    // Equal experience is settled by the id, so the choice does not depend on the order in which
    // the abilities came.
    std::ranges::sort(abilitys, {}, [](const auto& ability) { return std::tuple(ability.TotalExp, ability.Id); });
    if (abilitys.size() > AbilityCount) abilitys.resize(AbilityCount);
    List.clear();
    for (const AbilityLosAngelesStruct& ability : abilitys) List.push_back(ability.Id);
    // Reopens the offer, as the one before may have left this set.
    IsHandle = false;
    BeginTime = GameTime::NowTime;
    EndTime = BeginTime + 4 * GameConst::WEEK;
    GetExp = exp;
}

// Leaves EndTime alone, so no new offer comes before the four weeks of this one are over.
void LosAngeles4am::BeginTrain() {
    IsHandle = true;
    BuffBeginTime = GameTime::NowTime;
    BuffEndTime = BuffBeginTime + 3 * GameConst::WEEK;
}

void LosAngeles4am::CancelTrain() {
    IsHandle = true;
    BuffBeginTime = BuffEndTime = 0;
    // Ends the offer at once, so IsEnd holds and another can follow without waiting out the four
    // weeks.
    EndTime = GameTime::NowTime;
}

int LosAngeles4am::GetRandAbility() const {
    // The highest point asked for is the last index, hence the minus one. An empty list gives 0
    // instead of an ability.
    return List.empty() ? 0 : List[static_cast<size_t>(XShake::GetPoint(static_cast<int>(List.size()) - 1))];
}

std::string LosAngeles4am::GetAbilitysName() const {
    std::vector<std::string> names;
    for (int id : List) names.push_back(AbilityMin{id}.GetName());
    return StringUtil::List(names);
}

} // namespace Kickvale
