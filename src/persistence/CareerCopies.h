#pragma once

#include "engine/core/Routine.h"

#include <map>
#include <string>

namespace Kickvale {

// Careers as the backend has them, for whoever has damaged or lost his own.
class CareerCopies {
public:
    using Files = std::map<std::string, std::string>; // by their paths in the save folder

    // A whole copy of one career; empty when there is none, or nothing but what lies here.
    static engine::Routine<Files> Fetch(int recordId);

    // All careers that have copies and are not on this device.
    static engine::Routine<Files> FetchAll();

    // What they replace is set aside. False when the disk refuses.
    static bool Restore(const Files& files);

    // Goes out with a coach's files, which are many: who fetches them must know their names.
    static constexpr const char* ListName = "Files";
    static std::string ListOf(const std::string& dir);
};

} // namespace Kickvale
