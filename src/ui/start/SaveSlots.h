#pragma once

#include <array>
#include <string>
#include <vector>

namespace Kickvale {

// A row of the save slots: a career, or a free place.
struct SaveModel {
    int recordId = 0;     // 0 is a free place
    bool isExtra = false; // which is only made when somebody takes it
    bool isSelected = false;
    std::string name, about, picture;
};

// What there is to know about a career before it is opened.
struct SaveDetails {
    std::string portrait, name, country, clubName, clubIcon, money, honours, begun;
    std::string level;                // all his abilities together
    std::string fans, age;            // of a footballer; of a coach
    std::array<float, 6> abilities{}; // parts of 1
    int version = 0;                  // of the tables that it is played with
};

// The careers of the mode that is chosen, as the disk has them.
class SaveSlots {
public:
    static int LastPlayed();

    // The one played last comes first; then free places, and one that is made on demand.
    static std::vector<SaveModel> All(int selectedId);

    // Nothing but empty texts when the career cannot be read.
    static SaveDetails DetailsOf(int recordId);

    static void Delete(int recordId);
    static void MakeRoom();
};

} // namespace Kickvale
