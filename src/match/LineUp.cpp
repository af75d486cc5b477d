#include "match/LineUp.h"

#include "data/constants/Vocabulary.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "match/Assignment.h"

#include <algorithm>
#include <cmath>
#include <tuple>

namespace Kickvale {

namespace {

// Slot and position, the goalkeeper first.
std::vector<std::pair<int, int>> SlotsOf(int formationId) {
    std::vector<std::pair<int, int>> slots;
    const auto* formation = FindConfig<CoachFormationConfigTable>(formationId);
    if (!formation) return slots;
    for (int id : formation->GetPositionList())
        if (const auto* slot = FindConfig<CoachFormationPositionConfigTable>(id))
            slots.emplace_back(slot->FormationPositionIndex, slot->PlayerPositionId);
    return slots;
}

FormationSlots Place(const std::vector<int>& men, const std::vector<std::pair<int, int>>& places,
                     const LineUp::Worth& worth) {
    std::vector<std::vector<int>> table;
    for (auto [slot, position] : places)
        std::ranges::transform(men, std::back_inserter(table.emplace_back()),
                               [&](int man) { return worth(man, position); });
    FormationSlots slots;
    std::vector<int> chosen = Assign(table);
    for (size_t i = 0; i < places.size(); ++i)
        if (chosen[i] >= 0) slots[places[i].first] = men[size_t(chosen[i])];
    return slots;
}

} // namespace

int StrengthOf(const std::vector<ManInPlace>& side) {
    constexpr int Men = 11;
    double sum = 0;
    for (auto [player, position, isFresh] : side)
        sum += player->GetPositionAbilityScore(position) * (isFresh ? 1 : double{player->GetPropertyRatio()});
    return static_cast<int>(std::lround(sum / Men));
}

int StrengthOf(int formationId, const FormationSlots& slots, const std::function<const IPlayer*(int id)>& find,
               bool areFresh) {
    std::vector<ManInPlace> side;
    for (auto [slot, position] : SlotsOf(formationId))
        if (auto man = slots.find(slot); man != slots.end())
            if (const IPlayer* player = find(man->second)) side.push_back({player, position, areFresh});
    return StrengthOf(side);
}

LineUp::LineUp(std::vector<LineUpMan> squad, Draft draft, int changes)
    : _squad(std::move(squad)), _draft(std::move(draft)), _changes(changes) {}

const LineUpMan* LineUp::Find(int playerId) const {
    auto found = std::ranges::find(_squad, playerId, &LineUpMan::id);
    return found == _squad.end() ? nullptr : &*found;
}

int LineUp::GetPlayer(int slot) const {
    auto found = _slots.find(slot);
    return found == _slots.end() ? 0 : found->second;
}

int LineUp::GetPosition(int slot) const {
    for (auto [place, position] : SlotsOf(_formationId))
        if (place == slot) return position;
    return 0;
}

int LineUp::GetSlot(int playerId) const {
    auto found = std::ranges::find_if(_slots, [&](const auto& slot) { return slot.second == playerId; });
    return found == _slots.end() ? 0 : found->first;
}

bool LineUp::IsOnPitch(int playerId) const {
    const LineUpMan* man = Find(playerId);
    return man && !man->isSentOff && GetSlot(playerId) != 0;
}

std::vector<int> LineUp::GetBench() const {
    std::vector<LineUpMan> bench;
    std::ranges::copy_if(_squad, std::back_inserter(bench), [&](const LineUpMan& man) { return GetSlot(man.id) == 0; });
    std::ranges::stable_sort(bench, std::greater(), &LineUpMan::score);
    std::vector<int> ids;
    std::ranges::transform(bench, std::back_inserter(ids), &LineUpMan::id);
    return ids;
}

bool LineUp::IsSentOff(int playerId) const {
    const LineUpMan* man = Find(playerId);
    return man && man->isSentOff;
}

int LineUp::GetHalfFormationChance() const {
    return static_cast<int>(
        std::ranges::count_if(_squad, [&](const LineUpMan& man) { return !man.hasStarted && GetSlot(man.id) != 0; }));
}

int LineUp::GetChangesLeft() const {
    return _changes == AnyNumber ? AnyNumber : std::max(_changes - GetHalfFormationChance(), 0);
}

std::vector<int> LineUp::GetEmptySlots() const {
    std::vector<int> empty;
    for (auto [slot, position] : SlotsOf(_formationId))
        if (GetPlayer(slot) == 0) empty.push_back(slot);
    return empty;
}

int LineUp::GetGoal() const {
    for (auto [slot, position] : SlotsOf(_formationId))
        if (position == PositionId::GK) return slot;
    return 0;
}

void LineUp::Remove(int playerId) {
    if (int slot = GetSlot(playerId)) _slots.erase(slot);
    std::erase_if(_squad, [=](const LineUpMan& man) { return man.id == playerId; });
}

void LineUp::Restore(int formationId, const FormationSlots& slots, const std::vector<int>& men) {
    _formationId = formationId;
    _slots.clear();
    for (auto [slot, position] : SlotsOf(formationId))
        if (auto man = slots.find(slot); man != slots.end() && Find(man->second) && GetSlot(man->second) == 0)
            _slots[slot] = man->second;
    for (int id : men)
        if (std::vector<int> empty = GetEmptySlots(); GetSlot(id) == 0 && !empty.empty()) _slots[empty.front()] = id;
}

// At half time only the men on the pitch are placed, so that no change is used up. A man who was sent off gets a slot
// that is left over.
void LineUp::SetFormation(int formationId, const Draft& draft) {
    bool isKickOff = _changes == AnyNumber;
    std::vector<int> men, others;
    for (const LineUpMan& man : _squad)
        if (isKickOff ? !man.isBanned && !man.isHurt : IsOnPitch(man.id)) men.push_back(man.id);
        else if (!isKickOff && GetSlot(man.id) != 0) others.push_back(man.id);
    Restore(formationId, draft(formationId, men), others);
}

LineUp::Draft LineUp::BestBy(Worth worth) {
    return [worth = std::move(worth)](int formationId, const std::vector<int>& men) {
        return Place(men, SlotsOf(formationId), worth);
    };
}

void LineUp::ReplaceAbsent(const Worth& worth) {
    std::vector<int> men;
    for (const LineUpMan& man : _squad) {
        int slot = GetSlot(man.id);
        if (man.isBanned || man.isHurt) _slots.erase(slot);
        else if (slot == 0) men.push_back(man.id);
    }
    std::vector<std::pair<int, int>> gaps = SlotsOf(_formationId);
    std::erase_if(gaps, [this](const auto& place) { return GetPlayer(place.first) != 0; });
    FormationSlots slots = _slots;
    for (auto [slot, id] : Place(men, gaps, worth)) slots[slot] = id;
    Restore(_formationId, slots);
}

int LineUp::FamiliarityOf(const IPlayer& man, int position) {
    if (position == man.GetPositionId()) return MostFamiliarity;
    const auto* there = FindConfig<PositionConfigTable>(position);
    const auto* own = FindConfig<PositionConfigTable>(man.GetPositionId());
    if (!there || !own) return 0;
    bool isGoal = std::max(there->type, own->type) == PlayerPositionType::GOAL_KEEPER;
    if (std::abs(there->type - own->type) > (isGoal ? 0 : 1)) return 0;
    int score = man.GetPositionAbilityScore(position), ownScore = man.GetPositionAbilityScore(0);
    return score >= ownScore ? 9 : 10 * score >= 9 * ownScore ? 6 : 0;
}

// Worths are whole numbers, so this one counts in hundredths of a point.
int LineUp::WorthInGap(double today, int familiarity) {
    return static_cast<int>(std::lround(100 * (today + familiarity)));
}

// The familiarity of all eleven men adds less than half a point, the smallest gain that is shown. Any fit man counts
// for more than an unfit one.
int LineUp::WorthInEleven(double today, int familiarity, bool isFit) {
    constexpr int Fine = 1'000, Much = 1'000 * Fine;
    constexpr double PerFamiliarity = 0.004;
    return (isFit ? Much : 0) + static_cast<int>(std::lround(Fine * (today + PerFamiliarity * familiarity)));
}

LineUpRefusal LineUp::Check(int playerId, int slot) const {
    const LineUpMan *man = Find(playerId), *other = Find(GetPlayer(slot));
    int from = GetSlot(playerId);
    if (!man || from == slot) return LineUpRefusal::None;
    if (from == 0) {
        if (man->isBanned) return LineUpRefusal::Banned;
        if (man->isHurt) return LineUpRefusal::Hurt;
        if (other && other->isSentOff) return LineUpRefusal::SentOff;
        return GetChangesLeft() == 0 && !man->hasStarted ? LineUpRefusal::ChangesMade : LineUpRefusal::None;
    }
    if (man->isSentOff) return LineUpRefusal::SentOff;
    bool leavesGoal = from == GetGoal() && (!other || other->isSentOff);
    return leavesGoal ? LineUpRefusal::NobodyInGoal : LineUpRefusal::None;
}

LineUpRefusal LineUp::Move(int playerId, int slot) {
    LineUpRefusal refusal = Check(playerId, slot);
    int from = GetSlot(playerId), other = GetPlayer(slot);
    if (refusal != LineUpRefusal::None || from == slot || !Find(playerId)) return refusal;
    if (from != 0 && other != 0) _slots[from] = other;
    else if (from != 0) _slots.erase(from);
    _slots[slot] = playerId;
    return refusal;
}

// Makes the change that gains most first, because changes may run out at half time. A man who went off does not return.
int LineUp::ReplaceByBetter(const std::vector<int>& men, const Worth& worth) {
    for (int count = 0;; ++count) {
        int best = 0, place = 0, most = 0;
        for (int id : GetBench()) {
            if (std::ranges::count(men, id) > 0 || (_changes != AnyNumber && Find(id)->hasStarted)) continue;
            for (int man : men) {
                int slot = GetSlot(man), position = GetPosition(slot);
                if (slot == 0 || Check(id, slot) != LineUpRefusal::None) continue;
                int gain = worth(id, position) - worth(man, position);
                if (gain > most) std::tie(best, place, most) = std::tuple(id, slot, gain);
            }
        }
        if (most == 0) return count;
        Move(best, place);
    }
}

// Empty places are allowed when nobody on the bench can fill them.
LineUpRefusal LineUp::Check() const {
    auto isOnPitch = [this](const LineUpMan& man) { return IsOnPitch(man.id); };
    if (!IsOnPitch(GetPlayer(GetGoal())) && std::ranges::any_of(_squad, isOnPitch)) return LineUpRefusal::NobodyInGoal;
    for (int slot : GetEmptySlots())
        for (int id : GetBench())
            if (Check(id, slot) == LineUpRefusal::None) return LineUpRefusal::PlacesEmpty;
    return LineUpRefusal::None;
}

} // namespace Kickvale
