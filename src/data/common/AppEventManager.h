/*
 * Turns calls with plain values into named records and hands them to the added services. Each
 * event is a constexpr Event object: its template arguments are the types of the values in the
 * call, and its arrays name the fields. Calling it pairs values with names in a record and passes
 * that to Report, which adds the fields of the current player and dispatches it. All calls end at
 * the one singleton and so share the remembered account, user and profession. A service receives
 * only what is reported after AddDispatcher has added it.
 */
#pragma once

#include "data/common/AppEventDispatcher.h"
#include "framework/Singleton.h"

#include <array>
#include <memory>
#include <type_traits>
#include <vector>

namespace Kickvale {

// Reports how the game is played to the services that were added. Each event below is reported by a call with the values
// of its fields:
//
//     AppEventManager::EarthCupFinish(season, rank);
//
// Who plays is added to every event: the account since Login, the footballer between EnterGame and LeaveGame.
class AppEventManager : public Tavo::Singleton<AppEventManager> {
    // Both arrays take their length from Values. Too many field names do not compile, but too few
    // do and leave an empty name at the end, so the lists must match.
    template <class... Values>
    struct Event {
        // Report recognises logins, logouts and the entering and leaving of a game by this name,
        // so no other event may share one of those.
        std::string_view name;
        std::array<std::string_view, sizeof...(Values)> fields;
        std::array<size_t, sizeof...(Values)> places; // of the fields' values in the call, if their order is another

        // `ext` has further fields, for this report only.
        void operator()(const std::type_identity_t<Values>&... values, const AppEventRecord& ext = {}) const {
            // Keeps the order of the call, so an index into it is the position of an argument.
            const std::vector<AppEventValue> given{ValueOf(values)...};
            // Left out, places is all zeros. A real reordering of two or more fields has each
            // index once and cannot look like that; with a single field both readings agree.
            const bool isInTurn = places == decltype(places){};
            AppEventRecord record{{"event", std::string(name)}};
            // Field i takes the value at places[i]. StagePass(7, 95.5f, 3) has the places {0, 2,
            // 1} and gives stageId 7, rank 3 and battleTime 95.5.
            for (size_t i = 0; i < given.size(); ++i)
                record.try_emplace(std::string(fields[i]), given[isInTurn ? i : places[i]]);
            Instance().Report(std::move(record), ext);
        }
    };
    using Text = std::string_view;
    using Properties = std::map<std::string, int>;

public:
    enum LoginType { STAND_ALONE = 0 };

    // Counts in the settings how many league seasons footballers have finished on this device.
    static constexpr std::string_view STAGE_PASS_KEY = "Stage_Pass";

    void AddDispatcher(std::unique_ptr<AppEventDispatcher> dispatcher);

    // Accounts and modes.
    static constexpr Event<Text, int, Text> Login{"LOGIN", {"account_id", "login_type", "device_id"}};
    static constexpr Event<Text, int, Text> VersusLogin{"VERSUS_LOGIN", {"account_id", "login_type", "device_id"}};
    static constexpr Event<> Logout{"LOGOUT", {}};
    // Not a login to Report: the remembered account stays as it is.
    static constexpr Event<Text> OnNewRegister{"NEWREGISTER", {"account"}};
    static constexpr Event<Text, bool> OnNewLogin{"NEWLOGIN", {"account", "first_login"}};
    static constexpr Event<Properties> SetUserProperties{"SETUSERPROPERTIES", {"properties"}};
    static constexpr Event<Properties> AddUserProperties{"ADDUSERPROPERTIES", {"properties"}};
    static constexpr Event<int> UpdateOnlineTime{"ONLINE_TIME", {"online_time"}};
    static constexpr Event<int, int64_t> OnlineStatistic{"ONLINESTATISTIC", {"type", "time"}};

    // Careers and clubs.
    static constexpr Event<Text, Text, int> CreateRole{"CREATE_ROLE", {"user_id", "rolename", "profession"}};
    // Report reads user_id and profession by these names. The profession must stay an integer,
    // since it is fetched as an int64_t; later events carry it as profession_id.
    static constexpr Event<Text, Text, int, int> EnterGame{"ENTER_GAME",
                                                           {"user_id", "rolename", "profession", "level"}};
    // Ends what EnterGame began, but the account stays until Logout.
    static constexpr Event<int> LeaveGame{"LEAVE_GAME", {"online_time"}};
    static constexpr Event<Text> CompleteGuide{"COMPLETE_GUIDE", {"guide_id"}};
    static constexpr Event<int> StageEnter{"STAGE_ENTER", {"stageId"}};
    // The call takes the time before the rank, in the order that StageFail begins with.
    static constexpr Event<int, float, int> StagePass{"STAGE_PASS", {"stageId", "rank", "battleTime"}, {0, 2, 1}};
    static constexpr Event<int, float> StageFail{"STAGE_FAIL", {"stageId", "battleTime"}};
    static constexpr Event<int> EarthCupJoin{"EARTHCUPJOIN", {"season_round"}};
    static constexpr Event<int, int> EarthCupFinish{"EARTHCUPFINISH", {"season_round", "rank"}};
    // The rank is a text here, but a number in EarthCupFinish.
    static constexpr Event<int, Text> EuroLeagueCupFinish{"EUROLEAGUECUPFINISH", {"season_round", "rank"}};
    static constexpr Event<Text, int, int, int, Text> ChangeMoney{"MONEY_CHANGED",
                                                                  {"money_type", "old", "delta", "current", "reason"}};

    // Advertisements: "from" is the place in the game that shows one.
    static constexpr Event<Text> RewardVideoAdButtonShowed{"REWARD_VIDEO_AD_BUTTON_SHOWED", {"from"}};
    static constexpr Event<Text> RewardVideoAdButtonClicked{"REWARD_VIDEO_AD_BUTTON_CLICKED", {"from"}};
    static constexpr Event<> RewardVideoAdPrepareSucc{"REWARD_VIDEO_AD_PREPARE_SUCC", {}};
    static constexpr Event<int, Text> RewardVideoAdPrepareFiled{"REWARD_VIDEO_AD_PREPARE_FAILED", {"error_id", "desc"}};
    static constexpr Event<Text> RewardVideoAdOpened{"REWARD_VIDEO_AD_OPENED", {"from"}};
    static constexpr Event<Text> RewardVideoAdClosed{"REWARD_VIDEO_AD_CLOSED", {"from"}};
    static constexpr Event<Text, int, Text> RewardVideoAdError{"REWARD_VIDEO_AD_ERROR", {"from", "error_id", "desc"}};
    static constexpr Event<Text> RewardVideoAdClicked{"REWARD_VIDEO_AD_CLICKED", {"from"}};
    // Called with the place first and the count second, so that "from" leads in the call as in the
    // other events of these advertisements.
    static constexpr Event<Text, int> RewardVideoAdRewarded{
        "REWARD_VIDEO_AD_REWARDED", {"ad_watched_count", "from"}, {1, 0}};
    static constexpr Event<Text, double> RewardVideoAdPaied{"REWARD_VIDEO_AD_PAIED", {"revenue", "from"}, {1, 0}};
    static constexpr Event<Text, double> RewardVideoAdPaied001{
        "REWARD_VIDEO_AD_PAIED_001", {"revenue", "from"}, {1, 0}};
    static constexpr Event<> BannerAdPrepareSucc{"BANNER_AD_PREPARE_SUCC", {}};
    static constexpr Event<int, Text> BannerAdPrepareFiled{"BANNER_AD_PREPARE_FAILED", {"error_id", "desc"}};
    static constexpr Event<> BannerAdOpened{"BANNER_AD_OPENED", {}};
    static constexpr Event<> BannerAdClosed{"BANNER_AD_CLOSED", {}};
    static constexpr Event<> AppOpenAdPrepareSucc{"APP_OPEN_AD_PREPARE_SUCC", {}};
    static constexpr Event<int, Text> AppOpenAdPrepareFailed{"APP_OPEN_AD_PREPARE_FAILED", {"error_id", "desc"}};
    static constexpr Event<Text> AppOpenAdOpened{"APP_OPEN_AD_OPENED", {"from"}};
    static constexpr Event<> AppOpenAdClosed{"APP_OPEN_AD_CLOSED", {}};
    static constexpr Event<int, Text> AppOpenAdError{"APP_OPEN_AD_OPEN_ERROR", {"error_id", "desc"}};
    static constexpr Event<> AppOpenAdImpression{"APP_OPEN_AD_IMPRESSION", {}};
    // Called with the place, the currency and the amount: currencyCode takes value 1, value takes
    // value 2 and from takes value 0.
    static constexpr Event<Text, Text, int64_t> AppOpenAdPaid{
        "APP_OPEN_AD_PAID", {"currencyCode", "value", "from"}, {1, 2, 0}};

    // An event of another kind: its name in the field "event", and all of its fields.
    static void CustomEvent(const AppEventRecord& args) { Instance().Report({}, args); }

private:
    // The variant has no string_view, so a Text is copied and the record does not depend on the
    // caller's buffer. Other values convert on return: an int becomes an int64_t and a float a
    // double.
    template <class Value>
    static AppEventValue ValueOf(const Value& value) {
        if constexpr (std::is_same_v<Value, Text>) return std::string(value);
        else return value;
    }

    // CustomEvent passes an empty record and its name in ext, so it does not change who plays,
    // even under the name of a login.
    void Report(AppEventRecord record, const AppEventRecord& ext);
    bool AddExt(AppEventRecord& record, const AppEventRecord& ext) const;
    void DispachEvent(const AppEventRecord& record) const;

    // Owned here and called in the order in which they were added.
    std::vector<std::unique_ptr<AppEventDispatcher>> _appEventDispatchers;
    std::string _curAccountId, _curUserId; // empty: nobody has logged in
    // Not 0 for nobody, because 0 is reported like any other profession.
    int64_t _curProfessionId = -1;
};

} // namespace Kickvale
