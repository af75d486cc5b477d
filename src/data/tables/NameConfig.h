#pragma once

#include "data/tables/IdentityConfigTable.h"

namespace Kickvale {

// Parts of random names. Rows with a name come first; "0" or nothing means that the row has none.
struct NameConfig : BaseConfig {
    std::string firstName, lastName;

    void Describe(auto& row) { row("id", id)("firstName", firstName)("lastName", lastName); }
};
using NameENConfig = NameConfig;
using ClubNameConfig = NameConfig;
using ClubNameENConfig = NameConfig;

// Footballers, coaches and managers. A Chinese name is made of two parts, every other one is written whole in
// lastName. All return nothing when the table has no names.
class NameConfigTable : public IdentityConfigTable<NameConfig> {
public:
    std::string GetRandName() const;
};
class NameENConfigTable : public IdentityConfigTable<NameENConfig> {
public:
    std::string GetRandName() const;
};

// Clubs.
class ClubNameConfigTable : public NameConfigTable {};
class ClubNameENConfigTable : public NameENConfigTable {};

} // namespace Kickvale
