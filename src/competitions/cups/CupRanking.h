#pragma once

#include "competitions/CompetitionPort.h"

#include <functional>
#include <string_view>

namespace Kickvale {

// Where the user's footballer stands in a cup: in his own career, among all careers of this device, and on
// the boards that everybody shares.
class CupRanking {
public:
    // Points for how far a side came.
    static int GetScore(int rank);

    static void AddSeason(UserCupRecord& career, const UserCupRecord& season);

    // The best careers of this device: in a cup, and in the world cup for one national team.
    static void UpdateRecord(int leagueId, const UserCupRecord& career);
    static void UpdateNativeRecord(int nationTeamId, const UserCupRecord& career);

    // Sends the season that has ended to a shared ranking, unless the user did nothing in it. Does not wait; `accepted`
    // is called when the service has taken it.
    static void Upload(std::string_view board, const UserCupRecord& season, int nationTeamId = 0,
                       std::function<void()> accepted = {});

    // One nation has a board of its own.
    static void UploadNative(const UserCupRecord& season, int nationTeamId);
};

} // namespace Kickvale
