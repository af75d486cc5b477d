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

// A footballer and the position he plays. StrengthOf adds up a side and divides by eleven; `isFresh` leaves out
// stamina, injuries and form.
struct ManInPlace {
    const IPlayer* player;
    int position;
    bool isFresh = false;
};
int StrengthOf(const std::vector<ManInPlace>& side);
int StrengthOf(int formationId, const FormationSlots& slots, const std::function<const IPlayer*(int id)>& find,
               bool areFresh = false);

// One side's line-up before a half, while its coach moves the footballers. Decides in every mode which moves are
// allowed.
class LineUp {
public:
    // Fills the slots of a formation with these men only.
    using Draft = std::function<FormationSlots(int formationId, const std::vector<int>& men)>;

    // What a footballer is worth in a position today.
    using Worth = std::function<int(int playerId, int position)>;

    static Draft BestBy(Worth worth); // chooses the eleven that is worth most in total

    // How well a footballer knows a position. 0 when a whole line lies between it and his own position, or when only
    // one of the two is the goal.
    static constexpr int MostFamiliarity = 10;
    static int FamiliarityOf(const IPlayer& man, int position);

    // What a footballer counts for in a position. In a single gap, knowing the position counts as much as Strength; in
    // a whole eleven it only decides between equals.
    static int WorthInGap(double today, int familiarity);
    static int WorthInEleven(double today, int familiarity, bool isFit = true);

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

    // Sets formation and slots. A footballer who is named twice keeps his first slot. Those of `men` without a slot
    // fill the empty ones.
    void Restore(int formationId, const FormationSlots& slots, const std::vector<int>& men = {});

    void Remove(int playerId); // the footballer has left the squad

    // Takes out injured and banned footballers and fills all gaps from the bench. Nobody else moves.
    void ReplaceAbsent(const Worth& worth);

    // Changes the formation: before the match with the best of the squad, at half time with the men on the pitch.
    void SetFormation(int formationId) { SetFormation(formationId, _draft); }
    void SetBest(const Worth& worth) { SetFormation(_formationId, BestBy(worth)); }

    // Moves a footballer from the bench or another slot to this one. The one who stood there takes the old place.
    LineUpRefusal Check(int playerId, int slot) const;
    LineUpRefusal Move(int playerId, int slot);

    // Replaces those of `men` who are on by better footballers from the bench. Returns the number of changes.
    int ReplaceByBetter(const std::vector<int>& men, const Worth& worth);

    // Whether the half can begin.
    LineUpRefusal Check() const;

private:
    void SetFormation(int formationId, const Draft& draft);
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
