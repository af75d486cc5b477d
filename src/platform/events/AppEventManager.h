#pragma once

#include "data/common/PlatformPorts.h"
#include "framework/Singleton.h"

#include <string>
#include <string_view>

#include <nlohmann/json_fwd.hpp>

namespace Kickvale {

// How the game is played, for those who make it. An event leaves a line in the log. The backend hears of those that stand
// below by name, and only when another host is set and the player has agreed.
class AppEventManager : public Tavo::Singleton<AppEventManager>, public AppEventPort {
public:
    using Json = nlohmann::ordered_json;

    static void Login();       // to the footballer's or the coach's career
    static void VersusLogin(); // to the versus mode
    static void UpdateOnlineTime(int seconds);
    static void StagePass(int stageId, int rank = 0); // a season has ended, for his club there
    static void CupFinish(bool isWorldCup, int seasonRound, int rank);
    static void RewardVideoAdRewarded(std::string_view from);
    static void RewardVideoAdButtonShowed(std::string_view from); // one that gives without diamonds

    // Any other event: "COMPLETE_GUIDE" with {"guide_id": "GameStart"}.
    static void CustomEvent(std::string_view event, const Json& fields);

    void EnterGame(const std::string& userId, const std::string& name, int position, int level,
                   const Tavo::OrderedMap<std::string, int>& ext) override;
    void EarthCupJoin(int seasonRound) override;
    void ChangeMoney(std::string_view moneyType, int old, int delta, int current, std::string_view reason) override;
};

} // namespace Kickvale
