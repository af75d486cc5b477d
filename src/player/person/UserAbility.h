#pragma once

#include "framework/OrderedMap.h"

#include <string>

namespace Kickvale {

// One of the footballer's abilities. Its level follows from its total experience.
class UserAbility {
public:
    explicit UserAbility(int id = 0, int totalExp = 0);

    int Id;
    int TotalExp; // call CheckLevel after changing it directly
    int Level() const { return _level; }
    int CurExp() const { return _curExp; } // within the level

    void AddExp(int addon);
    void CheckLevel(); // updates the level

    // Experience from this level to the next, and from the present experience to a higher level.
    int GetUpExp() const;
    int GetUpToLevelExpTotal(int targetLevel) const;

    // What the ability adds to an attribute. In a match, the differences between levels are smaller.
    float GetAttribute(int type, bool inBattle) const;
    std::string GetName() const;

private:
    int _level = 0, _curExp = 0;
};

} // namespace Kickvale
