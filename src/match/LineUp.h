#pragma once

#include "match/ManualFormationHelper.h"

#include <functional>

namespace Kickvale {

// Why a footballer cannot move to a place, or why the side cannot begin.
enum class LineUpRefusal { None, Banned, Hurt, SentOff, ChangesMade, NobodyInGoal, PlacesEmpty };

// What a line-up knows of a footballer.
struct LineUpMan {
    int id = 0;
    int score = 0;                         // strength in the own position; sorts the bench, the best first
    bool isBanned = false, isHurt = false; // cannot come on
    bool isSentOff = false;                // keeps the place, which nobody else can take
    bool hasStarted = true;                // false: counts as a change while on the pitch
};

// Adds up the men of a side, each in his slot's position, and divides by eleven. Stamina, injuries and form do not count.
int StrengthOf(int formationId, const FormationSlots& slots, const std::function<const IPlayer*(int id)>& find);

// One side's line-up before a half, while its coach moves the footballers. Decides in every mode which moves are
// allowed.
class LineUp {
public:
    // Fills the slots of a formation with these men.
    using Draft = std::function<FormationSlots(int formationId, const std::vector<int>& men)>;

    static constexpr int AnyNumber = -1; // changes have no limit before the match

    LineUp() = default;
    LineUp(std::vector<LineUpMan> squad, Draft draft, int changes = AnyNumber);

    // Who stands where. Slots without a man have no entry.
    int GetFormationId() const { return _formationId; }
    const FormationSlots& GetSlots() const { return _slots; }
    int GetPlayer(int slot) const;   // 0 for nobody
    int GetPosition(int slot) const; // what is played there
    int GetSlot(int playerId) const; // 0 for the bench
    std::vector<int> GetBench() const;
    bool IsSentOff(int playerId) const;
    int GetHalfFormationChance() const; // changes made: men who are on and have not started
    int GetChangesLeft() const;         // AnyNumber before the match
    bool IsKickOff() const { return _changes == AnyNumber; }

    // Sets formation and slots. A footballer who is named twice keeps his first slot. Those of `men` without a slot
    // fill the empty ones.
    void Restore(int formationId, const FormationSlots& slots, const std::vector<int>& men = {});

    void Remove(int playerId); // the footballer has left the squad

    // Changes the formation: before the match with men of the whole squad, at half time with those on the pitch.
    void SetFormation(int formationId);

    // Before the match: makes the line-up whose men are worth most together, each in his slot. Men whom `isWanted`
    // refuses only fill places that are left.
    void SetBest(const std::function<bool(int playerId)>& isWanted,
                 const std::function<int(int playerId, int slot)>& worth);

    // Moves a footballer from the bench or another slot to this one. The one who stood there takes the old place.
    LineUpRefusal Check(int playerId, int slot) const;
    LineUpRefusal Move(int playerId, int slot);

    // Whether the half can begin.
    LineUpRefusal Check() const;

private:
    const LineUpMan* Find(int playerId) const;
    bool IsOnPitch(int playerId) const; // false for a man who was sent off
    std::vector<int> GetEmptySlots() const;
    int GetGoal() const;

    std::vector<LineUpMan> _squad;
    Draft _draft;
    int _changes = AnyNumber;
    int _formationId = 0;
    FormationSlots _slots;
};

} // namespace Kickvale
