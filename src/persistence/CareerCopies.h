#pragma once

#include "engine/Routine.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

namespace Kickvale {

// Copies of careers at the service, for players whose own are damaged or lost.
class CareerCopies {
public:
    using Files = std::map<std::string, std::string>; // by their paths in the save folder

    // All files of one career; empty when there is no whole copy, or when it is the same as the files on this device.
    // None when the service does not answer.
    static engine::Routine<std::optional<Files>> Fetch(int recordId);

    // All careers that have copies and are not on this device. `lost` gets the ids of those without a whole copy.
    static engine::Routine<Files> FetchAll(std::vector<int>* lost = nullptr);

    // Writes the files and sets aside those that they replace. False when the disk refuses.
    static bool Restore(const Files& files);

    // A list of a coach's files, which is copied with them: a copy can be fetched only by its name.
    static constexpr const char* ListName = "Files";
    static std::string ListOf(const std::string& dir);
};

} // namespace Kickvale
