/*
 * Keeps one side's line-up as a map from slot to footballer id and decides which moves its coach
 * may make. Bench, changes and empty slots are not stored but worked out from the squad and that
 * map at each call, so they cannot disagree with it. Restore sets formation and slots together,
 * and SetFormation ends in it with the draft's answer. SetBest fills the formation that is already
 * set, so one has to be chosen before. Move asks Check first and changes nothing when it is
 * refused.
 */
#include "match/LineUp.h"

#include "data/constants/Vocabulary.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace Kickvale {

namespace {

// Slot and position, the goalkeeper first.
std::vector<std::pair<int, int>> SlotsOf(int formationId) {
    // An unknown formation gives an empty list, so the loops over it simply do nothing.
    std::vector<std::pair<int, int>> slots;
    const auto* formation = FindConfig<CoachFormationConfigTable>(formationId);
    if (!formation) return slots;
    for (int id : formation->GetPositionList())
        if (const auto* slot = FindConfig<CoachFormationPositionConfigTable>(id))
            slots.emplace_back(slot->FormationPositionIndex, slot->PlayerPositionId);
    return slots;
}

} // namespace

int StrengthOf(int formationId, const FormationSlots& slots, const std::function<const IPlayer*(int id)>& find) {
    // The divisor stays eleven however many are found, so an empty slot costs strength: ten men
    // with 80 each give 800 / 11 = 72.7, rounded to 73.
    constexpr int Men = 11;
    double sum = 0;
    for (auto [slot, position] : SlotsOf(formationId)) {
        auto man = slots.find(slot);
        if (const IPlayer* player = man == slots.end() ? nullptr : find(man->second))
            sum += player->GetPositionAbilityScore(position);
    }
    return static_cast<int>(std::lround(sum / Men));
}

LineUp::LineUp(std::vector<LineUpMan> squad, Draft draft, int changes)
    : _squad(std::move(squad)), _draft(std::move(draft)), _changes(changes) {}

const LineUpMan* LineUp::Find(int playerId) const {
    // The result points into _squad, so it must not be kept across Remove.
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
    // Stable, so that men with equal scores keep the order of the squad.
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
    // Counted from who is on now, not from moves: a substitute who goes back to the bench gives
    // his change back.
    return static_cast<int>(
        std::ranges::count_if(_squad, [&](const LineUpMan& man) { return !man.hasStarted && GetSlot(man.id) != 0; }));
}

int LineUp::GetChangesLeft() const {
    // AnyNumber is -1 and has to be handled before the subtraction, which would turn it into 0, no
    // changes left. With three changes and two substitutes on, one is left.
    return IsKickOff() ? AnyNumber : std::max(_changes - GetHalfFormationChance(), 0);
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
    // Comes first because GetEmptySlots below reads the formation from here.
    _formationId = formationId;
    _slots.clear();
    // Only slots of the new formation are taken over. Ids that the squad does not have are
    // dropped, among them the 0 with which AutoFormationMaker marks a slot without a man.
    for (auto [slot, position] : SlotsOf(formationId))
        if (auto man = slots.find(slot); man != slots.end() && Find(man->second) && GetSlot(man->second) == 0)
            _slots[slot] = man->second;
    // The empty slots are worked out anew for each man, since the one before him may have taken
    // the first.
    for (int id : men)
        if (std::vector<int> empty = GetEmptySlots(); Find(id) && GetSlot(id) == 0 && !empty.empty())
            _slots[empty.front()] = id;
}

// At half time only the men on the pitch are placed, so that no change is used up. Those whom the draft leaves out, and
// men who were sent off, get the slots that are left over.
void LineUp::SetFormation(int formationId) {
    // Both lists are read from the old slots, before Restore clears them. `men` is what the draft
    // may choose from, `stay` is who must not lose his place at half time. Before the match `stay`
    // is empty.
    std::vector<int> men, stay;
    for (const LineUpMan& man : _squad) {
        if (IsKickOff() || IsOnPitch(man.id)) men.push_back(man.id);
        if (!IsKickOff() && GetSlot(man.id) != 0) stay.push_back(man.id);
    }
    Restore(formationId, _draft(formationId, men), stay);
}

// Each man in turn joins all sides that the men before him can form, in every place that is free there. Of the sides that
// fill the same places only the best one is kept. Somebody in goal, and each man who is wanted, count more than all
// strength.
void LineUp::SetBest(const std::function<bool(int playerId)>& isWanted,
                     const std::function<int(int playerId, int slot)>& worth) {
    // Has to be larger than the worth of a whole side, or strength could outweigh a wanted man.
    // Eleven wanted men and a goalkeeper come to 120 million, which an int still holds.
    constexpr int First = 10'000'000;
    struct Side {
        int worth = -1; // nobody has formed it yet
        std::array<int, 11> men = {};
    };
    const std::vector<std::pair<int, int>> places = SlotsOf(_formationId);
    // Eleven places make 2048 sides. Side 5, binary 101, has its first and third place filled.
    std::vector<Side> sides(size_t(1) << places.size()); // a bit for each filled place
    sides.front().worth = 0;
    for (const LineUpMan& man : _squad) {
        if (man.isBanned || man.isHurt) continue;
        std::vector<int> gains;
        for (auto [slot, position] : places)
            gains.push_back(First * (isWanted(man.id) + (position == PositionId::GK)) + worth(man.id, slot));
        // Adding a man sets a bit, so he only writes to sides with a higher number, which this
        // loop has already passed. From side 5, the second place leads to side 7.
        for (size_t filled = sides.size(); filled-- > 0;) // the fullest first, so that he joins none twice
            for (size_t place = 0; sides[filled].worth >= 0 && place < gains.size(); ++place) {
                Side& with = sides[filled | size_t(1) << place];
                int sum = sides[filled].worth + gains[place];
                // When the place is already filled, the bit changes nothing and `with` is the same
                // side. An equal sum does not replace the earlier side.
                if (&with == &sides[filled] || sum <= with.worth) continue;
                with = sides[filled];
                with.worth = sum;
                with.men[place] = man.id;
            }
    }
    // The empty side has worth 0, so a side that nobody formed, with -1, cannot win.
    const Side& best = *std::ranges::max_element(sides, {}, &Side::worth);
    _slots.clear();
    for (size_t place = 0; place < places.size(); ++place)
        if (int id = best.men[place]) _slots[places[place].first] = id;
}

LineUpRefusal LineUp::Check(int playerId, int slot) const {
    const LineUpMan *man = Find(playerId), *other = Find(GetPlayer(slot));
    int from = GetSlot(playerId);
    // None also stands for a man who is unknown or already there; Move has to tell these apart
    // itself.
    if (!man || from == slot) return LineUpRefusal::None;
    if (from == 0) {
        if (man->isBanned) return LineUpRefusal::Banned;
        if (man->isHurt) return LineUpRefusal::Hurt;
        if (other && other->isSentOff) return LineUpRefusal::SentOff;
        // A man who started and was taken off may return even when no changes are left, because he
        // does not count as one.
        return GetChangesLeft() == 0 && !man->hasStarted ? LineUpRefusal::ChangesMade : LineUpRefusal::None;
    }
    if (man->isSentOff) return LineUpRefusal::SentOff;
    // The keeper may swap with a man who can still play, since that man then takes the goal. An
    // empty place or a man who was sent off would leave nobody in it.
    bool leavesGoal = from == GetGoal() && (!other || other->isSentOff);
    return leavesGoal ? LineUpRefusal::NobodyInGoal : LineUpRefusal::None;
}

LineUpRefusal LineUp::Move(int playerId, int slot) {
    LineUpRefusal refusal = Check(playerId, slot);
    // Both are read before the map changes, as the swap needs the old state.
    int from = GetSlot(playerId), other = GetPlayer(slot);
    if (refusal != LineUpRefusal::None || from == slot || !Find(playerId)) return refusal;
    // When the newcomer is from the bench, neither branch runs, and the man he replaces is on the
    // bench simply because his entry is overwritten.
    if (from != 0 && other != 0) _slots[from] = other;
    else if (from != 0) _slots.erase(from);
    _slots[slot] = playerId;
    return refusal;
}

// Empty places are allowed when nobody on the bench can fill them.
LineUpRefusal LineUp::Check() const {
    auto isOnPitch = [this](const LineUpMan& man) { return IsOnPitch(man.id); };
    // A side without a keeper is refused only while somebody is on the pitch who could go in goal.
    if (!IsOnPitch(GetPlayer(GetGoal())) && std::ranges::any_of(_squad, isOnPitch)) return LineUpRefusal::NobodyInGoal;
    // Uses the same rules as a move, so a gap is accepted once each man on the bench is refused,
    // for example because the changes are used up.
    for (int slot : GetEmptySlots())
        for (int id : GetBench())
            if (Check(id, slot) == LineUpRefusal::None) return LineUpRefusal::PlacesEmpty;
    return LineUpRefusal::None;
}

} // namespace Kickvale
