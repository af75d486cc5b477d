#pragma once

#include "match/ManualFormationHelper.h"

#include <functional>

namespace Kickvale {

// Why a footballer does not go where his coach wants him, or why the side cannot begin.
enum class LineUpRefusal { None, Banned, Hurt, SentOff, ChangesMade, NobodyInGoal, PlacesEmpty };

// A footballer as a line-up knows him.
struct LineUpMan {
    int id = 0;
    int score = 0;                         // where he belongs; the best sits first on the bench
    bool isBanned = false, isHurt = false; // he cannot come on
    bool isSentOff = false;                // his place stays his, and nobody takes it
    bool hasStarted = true;                // or he is one of the changes while he is on
};

// What a side is worth where everybody stands, today or when all are fresh: as one man.
struct ManInPlace {
    const IPlayer* player;
    int position;
    bool isFresh = false;
};
int StrengthOf(const std::vector<ManInPlace>& side);
int StrengthOf(int formationId, const FormationSlots& slots, const std::function<const IPlayer*(int id)>& find,
               bool areFresh = false);

// One side before a half, while its coach moves his men. What he may do is decided here, in every mode.
class LineUp {
public:
    // Where these men would stand, if they were all there were.
    using Draft = std::function<FormationSlots(int formationId, const std::vector<int>& men)>;

    // What somebody would bring to a position today.
    using Worth = std::function<int(int playerId, int position)>;

    static Draft BestBy(Worth worth); // no other eleven is worth more

    // How well he knows a place: not at all where a whole line lies between it and his own, or the goal.
    static constexpr int MostHabit = 10;
    static int HabitOf(const IPlayer& man, int position);

    // What he counts for there, beside what he does today. A gap goes rather to a man who knows the place. Of eleven
    // whoever does most plays: habit decides between equals.
    static int WorthInGap(double today, int habit);
    static int WorthInEleven(double today, int habit, bool isFit = true);

    static constexpr int AnyNumber = -1; // of changes: the match has not begun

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
    int GetHalfFormationChance() const; // men who are on and have not started
    int GetChangesLeft() const;         // AnyNumber before the match

    // Everybody as he stood. Who is named twice stands where he was named first; of `men` nobody is left out, as long as
    // there are places.
    void Restore(int formationId, const FormationSlots& slots, const std::vector<int>& men = {});

    void Remove(int playerId); // he has left the squad

    // Whoever is hurt or banned sits down, and the bench fills the gaps. Nobody else moves.
    void ReplaceAbsent(const Worth& worth);

    // Another formation: before the match for the best of the squad, at half time for those who are on.
    void SetFormation(int formationId) { SetFormation(formationId, _draft); }
    void SetBest(const Worth& worth) { SetFormation(_formationId, BestBy(worth)); }

    // From the bench or from another place to this one; who stood there takes his.
    LineUpRefusal Check(int playerId, int slot) const;
    LineUpRefusal Move(int playerId, int slot);

    // Those of these men who are on make room for whoever does more in their place; how many did.
    int Relieve(const std::vector<int>& men, const Worth& worth);

    // Whether the half can begin.
    LineUpRefusal Check() const;

private:
    void SetFormation(int formationId, const Draft& draft);
    const LineUpMan* Find(int playerId) const;
    bool IsThere(int playerId) const; // on the pitch, and allowed to be
    std::vector<int> GetEmptySlots() const;
    int GetGoal() const;

    std::vector<LineUpMan> _squad;
    Draft _draft;
    int _changes = AnyNumber;
    int _formationId = 0;
    FormationSlots _slots;
};

} // namespace Kickvale
