#pragma once

namespace Kickvale {

struct SaveConst {
    static constexpr int MaxSaveCount = 25, InitialSaveCount = 3; // slots of a mode; videos open the others
    static constexpr int id = 100'000'000;                        // a footballer's id is this plus his record's
    static constexpr int coachId = 200'000'000;                   // a coach's record and id begin above this
};

} // namespace Kickvale
