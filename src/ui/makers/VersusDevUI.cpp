/*
 * Lists the cheats of the versus mode as commands for the base panel: switches for matches,
 * changes to the squad and the club, and requests to a service for tests. The user's club exists
 * twice, as a lasting club base and, while a season runs, as a club within that season, so methods
 * that change it bring both into line where both hold the value. Requests to the service run as
 * coroutines behind a waiting screen and report when the answer is there.
 */
#include "ui/makers/VersusDevUI.h"

#include "career/results/ScreenProperties.h"
#include "career/tutorial/TutorialManager.h"
#include "data/common/Tips.h"
#include "data/constants/VersusConst.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "ui/versus/VersusLines.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/market/VersusMarketPlayer.h"
#include "versus/results/VersusBattleResultUIManager.h"
#include "versus/season/VersusRounds.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

const ScreenEntry<VersusDevUI> entry{ScreenIds::VersusDevUI};

VersusUser& Me() { return VersusUser::Instance(); }
VersusClubBase& Club() { return *Me().MyClubBase; }
VersusSeason* Season() { return Me().GetCurrentSeason(); }
VersusStorageHelper& Storage() { return VersusStorageHelper::Instance(); }
// Null without a season and also once the season has ended. Callers then change only the lasting
// club.
VersusClub* InSeason() { return Season() && !Season()->IsEnd() ? Season()->GetVersusClub(Me().ClubId()) : nullptr; }

// The lasting club decides. If it refuses the footballer, the season's club is left untouched, and
// otherwise he joins both, so the two squads do not drift apart.
bool Sign(int player, int age) {
    if (!Club().AddVersusDefaultPlayer(player, age)) return false;
    if (VersusClub* club = InSeason()) club->AddAuctionPlayer(player);
    return true;
}

void Rest(VersusPlayer& player) { player._hp = 200; }
void Heal(VersusPlayer& player) {
    player.InjuredType = 1;
    player.InjuredEndTime = 0;
}

} // namespace

VersusDevUI::VersusDevUI() : DevPanel(ScreenIds::VersusDevUI) {
    auto on = [this](void (VersusDevUI::*run)()) { return [this, run] { (this->*run)(); }; };
    // The returned function keeps only a view of the name, so pass constants such as those in
    // ScreenIds, not a temporary string.
    auto open = [](std::string_view screen) {
        return [screen] { EventManager::Dispatch(EventConfig::UIOpenPanel, screen); };
    };
    auto leave = [this] {
        Hide();
        EventManager::Dispatch(EventConfig::VersusLeave);
    };
    _commands = {
        {"Matches",
         {Switch("Always win", Me().AlwaysWinStatus, 1),
          Switch("Always lose", Me().AlwaysWinStatus, 2),
          Switch("Injuries", Me().SomeOneInjured, true),
          Switch("Yellow cards", Me().SomeOneYellowCard, true),
          Switch("This device's clock", VersusTimeManager::Instance().UseLocalTime, true),
          {"Play this many", on(&VersusDevUI::OnBtnNextMatch)},
          {"Show the season's end", on(&VersusDevUI::TestAnim)}}},
        {"Squad",
         {{"Years + 1", on(&VersusDevUI::OnBtnAddAge)},
          {"Sign footballer", on(&VersusDevUI::OnSignPlayer)},
          {"Sign up to three", on(&VersusDevUI::OnBtnAddPlayers)},
          {"Rest the league", [this] { ChangeAll(Rest); }},
          {"Heal the league", [this] { ChangeAll(Heal); }},
          {"Formations used", open(ScreenIds::VersusTipList)},
          {"Log his prices", on(&VersusDevUI::OnCheckPlayerAuctionPrice)}}},
        {"Club",
         {{"Coins", on(&VersusDevUI::OnBtnAddCoin)},
          {"Grade", on(&VersusDevUI::OnBtnClubGrade)},
          {"Test name", on(&VersusDevUI::OnRefreshPlayerInfo)},
          {"Guide", on(&VersusDevUI::OnBtnTutorial)},
          {"Log it all",
           [] {
               Me().UserSaveData.PrintInfo();
               if (Season()) Season()->PrintInfo();
           }}}},
        {"All clubs, at a service for tests",
         {{"20 more enrol", on(&VersusDevUI::OnBtnAddUser)},
          {"Form the leagues", [this] { AskFirst("服务端分组？", "group", [this] { OnSuccess(); }); }},
          {"Clear the service", [this, leave] { AskFirst("清空服务端数据？", "clear", leave); }}}},
    };
    // Left at 0, the groups would be disabled without a person, which is the state of the versus
    // mode.
    for (DevCommands& group : _commands) group.career = PlayModelType::Versus;
}

// Both functions refer to wish itself, so it must outlive the panel. Two switches may share one
// value: with AlwaysWinStatus at 1, pressing "Always lose" makes it 2, and the refresh in
// OnSuccess shows "Always win" as off. Pressing it again sets the value back to 0.
template <class Value>
DevCommand VersusDevUI::Switch(std::string_view name, Value& wish, Value on) {
    auto flip = [this, &wish, on] {
        wish = wish == on ? Value{} : on;
        OnSuccess();
    };
    return {name, flip, [&wish, on] { return wish == on; }};
}

// Moves the clock behind the chosen match, so that all matches before it are played as well.
void VersusDevUI::OnBtnNextMatch() {
    const VersusSeason* season = Season();
    if (!season) return;
    int left = std::max(GetInputInt(1), 1);
    int64_t time = 0;
    // Only pending matches count down. With pending matches at 100, 200 and 300 and a 2 in the
    // field, time ends at 200 and the clock moves to 201. If fewer are pending than asked for, the
    // last of them counts, and if none is, the clock stays. This relies on a schedule in order of
    // time.
    for (const VersusBattleMiniData* battle : VersusRounds::GetClubSchedule(season->RoundSchedule, Me().ClubId()))
        if (battle->State == VersusRoundStatus::Pending && left-- > 0) time = battle->Time;
    if (time > 0) VersusTimeManager::Instance().UpdateSysTime(time + 1);
    OnSuccess();
}

void VersusDevUI::TestAnim() {
    if (!Season()) return;
    Season()->CalcSeasonBestPlayerAward();
    VersusBattleResultUIManager::Instance().ShowSeasonEndUI();
}

void VersusDevUI::OnBtnAddAge() {
    constexpr int Youngest = 16;
    Club().AdjustClubPlayerAge(GetInputInt(1));
    // The field may hold a negative number, so ages that fall below 16 are lifted again: 13
    // becomes 16, 20 stays.
    for (const auto& [id, member] : Club().defaultPlayerDict)
        Club().GetVersusDefaultPlayer(id)->Age = std::max(member.Age, Youngest);
    // Footballers in the season carry an age of their own, which is copied over by id. One who is
    // not in the lasting club keeps his.
    if (VersusClub* inSeason = InSeason()) {
        inSeason->UpdateFromClubBase(Club());
        for (VersusPlayer* player : inSeason->GetVersusPlayers())
            if (const VersusDefaultPlayer* member = Club().GetVersusDefaultPlayer(player->id))
                player->CurAge = member->Age;
    }
    // Emptied so that the next press means one year again.
    InputText.SetText("");
}

void VersusDevUI::OnSignPlayer() {
    constexpr int Age = 23;
    std::optional<int> id = NumberIn<int>(GetInputString());
    if (!id) return;
    // An id that is not in the table is turned away before Sign can put it into a squad.
    if (!FindConfig<PlayerConfigTable>(*id)) return ErrorTips::Show(fmt::format("player {} not exist！", *id));
    if (!Sign(*id, Age)) return ErrorTips::Show(fmt::format("player {} already added！", *id));
    EventManager::Dispatch(EventConfig::VersusPlayerJoined);
    OnSuccess();
}

// Signs footballers at random, to see how the board and the squad react.
void VersusDevUI::OnBtnAddPlayers() {
    constexpr int Youngest = 16, Oldest = 32, Most = 3, Tries = 20;
    XShakeBucket<int> everybody;
    for (const PlayerConfig& row : ConfigList<PlayerConfigTable>())
        if (row.tableIndex == 0) everybody.AddItem(1, row.id);
    int left = XShake::GetPointBetween(1, Most);
    // Twenty are drawn for at most three places, because Sign refuses some, such as those already
    // in the club. Only a signing lowers left, and left is tested first, so nobody is signed once
    // the places are filled. If too many are refused, fewer join, perhaps none.
    for (int player : everybody.GetN(Tries))
        if (left > 0 && Sign(player, XShake::GetPointBetween(Youngest, Oldest))) --left;
    EventManager::Dispatch(EventConfig::VersusPlayerJoined);
    OnSuccess();
}

// Reaches all clubs of the league, not just the user's own. Only the existence of a season is
// tested, so it also works on one that has ended.
void VersusDevUI::ChangeAll(void (*change)(VersusPlayer&)) {
    if (!Season()) return;
    for (VersusClub* club : Season()->GetClubs())
        for (VersusPlayer* player : club->GetVersusPlayers()) change(*player);
    OnSuccess();
}

void VersusDevUI::OnCheckPlayerAuctionPrice() {
    std::optional<int> id = NumberIn<int>(GetInputString());
    if (!id || !FindConfig<PlayerConfigTable>(*id)) return;
    // Makes a separate market player for each age and logs what it was worth, 45 lines in all.
    // Neither squad is touched.
    for (int age = 16; age <= 60; ++age) {
        VersusMarketPlayer player(*id, age, 0);
        engine::Log("{} Age={} AuctionPrice={} TotalScore={}", *id, age, player.AuctionPrice, player.TotalScore);
    }
}

void VersusDevUI::OnBtnAddCoin() {
    // No more can be taken than is there: with 50 coins, "-80" becomes -50 and leaves none. An
    // empty field adds 0.
    Me().AddCoin(std::max(GetInputInt(0), -Me().VersusCoin()), "dev");
    Storage().SaveVersusUserData();
    OnSuccess();
}

void VersusDevUI::OnBtnClubGrade() {
    // The present grade is the fallback, so an empty field changes nothing, and a grade below 1
    // becomes 1.
    int grade = std::max(GetInputInt(Club().Grade), 1);
    // The exchange stores the new grade and returns the old one, so the club is saved only if they
    // differ.
    if (std::exchange(Club().Grade, grade) != grade) {
        Storage().SaveVersusClubBase();
        OnSuccess();
    }
    InputText.SetText("");
}

void VersusDevUI::OnRefreshPlayerInfo() {
    // Generic because the lasting club and the season's club are different types that each keep a
    // name and an icon.
    auto rename = [](auto& club) {
        club.Name = "Test United";
        club.Icon = VersusConst::VERSUS_CLUB_ICONS.back();
    };
    rename(Club());
    Storage().SaveVersusClubBase();
    // The season's copy is stored separately, under its league, so it needs a save of its own.
    if (VersusClub* inSeason = InSeason()) {
        rename(*inSeason);
        Storage().SaveClubSeasonData(Season()->LeagueId);
    }
    OnSuccess();
}

void VersusDevUI::OnBtnTutorial() {
    Hide();
    EventManager::Dispatch(EventConfig::VersusStartTutorial);
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::TutorialUI,
                           TutorialProperties{TutorialId::VersusStart});
}

// Nothing is sent until the question is confirmed. The action keeps request as a view, so it must
// be constant text, and hands on a copy of done.
void VersusDevUI::AskFirst(std::string question, std::string_view request, std::function<void()> done) {
    SecondaryConfirmationProperties properties{.description = std::move(question)};
    properties.confirmAction = [this, request, done = std::move(done)] { Start(AskRobots(request, 0, done)); };
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI, std::move(properties));
}

void VersusDevUI::OnBtnAddUser() {
    // At least 1, because AskRobots leaves a number of 0 out of the request.
    int num = std::clamp(GetInputInt(20), 1, 1000);
    InputText.SetText("");
    Start(AskRobots("addClubs", num, [this] { OnSuccess(); }));
}

// Takes done by value, since it is called after the wait, when the caller's own function may no
// longer exist. The waiting screen is closed before the outcome is handled, whether the answer is
// good or an error, so it does not lie over what done or the error shows.
engine::Routine<> VersusDevUI::AskRobots(std::string_view request, int num, std::function<void()> done) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::NetworkDelayUI,
                           NetworkDelayProperties{.canClose = true});
    VersusService::Json members = VersusService::Json::object();
    // "group" and "clear" pass 0 and so send an empty object.
    if (num > 0) members["num"] = num;
    VersusService::Answer answer =
        co_await VersusService::Ask(std::string(VersusConst::VersusRobotUrl) + std::string(request), members);
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::NetworkDelayUI);
    if (answer.IsDone()) done();
    else ShowVersusError(answer.state);
}

} // namespace Kickvale
