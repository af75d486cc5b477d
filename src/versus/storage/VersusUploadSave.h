#pragma once

#include <string>
#include <vector>

namespace Kickvale {

// A title that the world rankings have not counted yet.
struct VersusRankReport {
    enum Routes : int { Champion, Mvp, Goal, Assist, Steal, ZeroKeeper }; // as in VersusConst::VersusRankRouteList

    int Route = Champion;
    int LeagueId = 0;
    int Score1 = 0, Score2 = 0, Score3 = 0; // goals, assists and steals of the best player, else only the first

    void Describe(auto& record) { record(0, Route)(1, LeagueId)(2, Score1)(3, Score2)(4, Score3); }
};

// What the player has got for diamonds, as earlier versions have noted it.
struct VersusPurchase {
    std::string Id;
    int Diamonds = 0, Money = 0, Coins = 0;
    int ScoutRefreshes = 0; // free ones

    void Describe(auto& record) { record(0, Id)(1, Diamonds)(2, Money)(3, Coins)(4, ScoutRefreshes); }
};

// What the service has not confirmed yet. It lies beside the records and is written with them.
struct VersusUploadSave {
    bool ClubBase = false, UserData = false, ClubLegend = false;
    bool SeasonIsOver = false; // goes with the player's record
    std::vector<int> Seasons;  // league ids
    std::vector<VersusRankReport> Ranks;
    std::vector<VersusPurchase> Purchases;
    std::vector<std::string> Delivered; // ids of purchases in the player's record; the wallet hears of them afterwards
    int64_t LastSave = 0;               // the number of the club's last save, as the service has told it

    void Describe(auto& record) {
        record(0, ClubBase)(1, UserData)(2, ClubLegend)(3, SeasonIsOver)(4, Seasons)(5, Ranks)(7, Purchases)(
            8, Delivered)(9, LastSave);
    }
};

} // namespace Kickvale
