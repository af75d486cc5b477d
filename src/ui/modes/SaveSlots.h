#pragma once

#include "engine/Routine.h"

#include <array>
#include <string>
#include <vector>

namespace Kickvale {

// A row of the save slots: a career, or a free place.
struct SaveModel {
    int recordId = 0;     // 0 is a free place
    bool isExtra = false; // a place that is made when it is needed
    bool isSelected = false;
    std::string name, about, picture;
};

// What there is to know about a career before it is opened.
struct SaveDetails {
    std::string portrait, name, country, clubName, clubIcon, money, honours;
    std::string level;     // all his abilities together
    std::string created;   // the day, by the device's calendar
    std::string fans, age; // of a footballer; of a coach
    int version = 0;       // of the tables that it is played with
};

// The saved careers of a mode.
class SaveSlots {
public:
    static const SaveSlots& OfFootballers();
    static const SaveSlots& OfCoaches();

    // The career that was played last comes first; then free places, and one that is made when it is needed.
    std::vector<SaveModel> All(int selectedId) const;
    virtual int LastPlayed() const = 0;

    // Nothing but empty texts when the career cannot be read.
    virtual SaveDetails DetailsOf(int recordId) const = 0;

    // The abilities as parts of 1, for the radar. Reads the career's own file, which the title page can do without.
    virtual std::array<float, 6> RadarOf(int recordId) const = 0;

    virtual void Delete(int recordId) const = 0;
    virtual void UnlockSlot() const = 0;
    bool EnsureFreeSlot() const; // unlocks one when all are taken; false, with a message, when there are no more
    virtual engine::Routine<bool> Enter(int recordId) const = 0; // false when it cannot be read

protected:
    ~SaveSlots() = default;

    virtual const std::vector<int>& Ids() const = 0;
    virtual int Unlocked() const = 0; // places beyond those that everybody has
    virtual SaveModel RowOf(int recordId) const = 0;
};

} // namespace Kickvale
