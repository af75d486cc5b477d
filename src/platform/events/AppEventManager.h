#pragma once

#include "data/common/PlatformPorts.h"
#include "framework/Singleton.h"

#include <string>
#include <string_view>

#include <nlohmann/json_fwd.hpp>

namespace Kickvale {

// Reports for the developers how the game is played. Every event leaves a line in the log. Most functions below also
// send theirs to the service, but only when another host is set and the player has agreed.
class AppEventManager : public Tavo::Singleton<AppEventManager>, public AppEventPort {
public:
    using Json = nlohmann::ordered_json;

    static void Login();       // to the footballer's or the coach's career
    static void VersusLogin(); // to the versus mode
    static void UpdateOnlineTime(int seconds);
    static void StagePass(int stageId, int rank = 0); // a season or the career has ended
    static void CupFinish(bool isWorldCup, int seasonRound, int rank);
    static void RewardVideoAdRewarded(std::string_view from);
    static void RewardVideoAdButtonShowed(std::string_view from); // a video whose reward costs no diamonds

    // Any other event: "COMPLETE_GUIDE" with {"guide_id": "GameStart"}.
    static void CustomEvent(std::string_view event, const Json& fields);

    void EnterGame(const std::string& userId, const std::string& name, int position, int level,
                   const Tavo::OrderedMap<std::string, int>& ext) override;
    void EarthCupJoin(int seasonRound) override;
    void ChangeMoney(std::string_view moneyType, int old, int delta, int current, std::string_view reason) override;
};

} // namespace Kickvale
