#pragma once

#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "world/Club.h"

#include <memory>
#include <vector>

namespace Kickvale {

// Whether a club could sign the user: it plays in a league, has this grade and is not his own.
bool CouldSignUser(const ClubBase& club, int userClubId, int grade);

// Owns every club of a career's world, one for each row of the club table and in its order.
template <class ClubType>
class ClubRegistry {
public:
    // The coaches must be loaded before, because each club looks for its coach.
    void LoadConfig() {
        for (const ClubConfig& row : ConfigList<ClubConfigTable>())
            if (!_dic.contains(row.id)) _dic.emplace(row.id, std::make_unique<ClubType>(row.id));
    }
    void Logout() { _dic.clear(); }

    ClubType* GetClub(int id) const {
        auto found = _dic.find(id);
        return found == _dic.end() ? nullptr : found->second.get();
    }
    std::vector<ClubType*> GetClubs() const {
        std::vector<ClubType*> clubs;
        clubs.reserve(_dic.size());
        for (const auto& [id, club] : _dic) clubs.push_back(club.get());
        return clubs;
    }

protected:
    Tavo::OrderedMap<int, std::unique_ptr<ClubType>> _dic;
};

} // namespace Kickvale
