#include "ui/player/hub/MainUI.h"

#include "career/achievements/AchievementManager.h"
#include "career/results/ScreenProperties.h"
#include "career/tutorial/TutorialManager.h"
#include "competitions/LeagueManager.h"
#include "data/common/GameTime.h"
#include "data/common/StringUtil.h"
#include "data/common/TimeStamp.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "data/world/BattleMiniData.h"
#include "engine/screen/Clips.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "player/club/UserClubManager.h"
#include "player/inbox/UserMessageManager.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"
#include "player/training/AdvocateLogic.h"
#include "player/turn/TimeManager.h"
#include "shell/GameManager.h"
#include "ui/hub/DiamondAnimUI.h"
#include "ui/widgets/LeagueLines.h"
#include "ui/widgets/ScreenUtil.h"

namespace Kickvale {

namespace {

const ScreenEntry<MainUI> entry{ScreenIds::MainUI};

const User& Me() { return User::Instance(); }
const UserModel& Body() { return *User::Instance().Model; }

void Open(std::string_view screen) { EventManager::Dispatch(EventConfig::UIOpenPanel, screen); }
void OpenTutorial(TutorialId id) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::TutorialUI, TutorialProperties{id});
}

// The row of the competition that a match belongs to.
int LeagueOf(const BattleMiniData& match) {
    switch (match.LeagueType) {
    case BattleType::WORLD_CUP: return LeagueType::WORLD_CUP;
    case BattleType::CHAMPIONS_LEAGUE: return LeagueType::CHAMPIONS_LEAGUE;
    default: return Me().ClubManager->Club->LeagueId;
    }
}

} // namespace

MainUI::MainUI() : Panel(ScreenIds::MainUI) {
    Listen(EventConfig::TimeChange, [this] { SetDate(); });
    Listen(EventConfig::Money, [this] { SetMoney(); });
    Listen(DiamondServiceManager::DiamondChanged, [this] { SetDiamonds(); });
    Listen(EventConfig::HP, [this] { SetHPProgress(); });
    Listen(EventConfig::Injury, [this] { SetInjury(); });
    Listen(EventConfig::Club, [this] { SetClub(); });
    Listen(EventConfig::RefreshMatchInfo, [this] { SetNextMatchInfo(); });
    Listen(EventConfig::NewMessageAnimation, [this] { SetMessages(); });
    Listen(EventConfig::RefreshMessage, [this] { SetMessages(); });
    Listen(EventConfig::RemoveMessage, [this] { feed.ClearData(); });
    Listen(EventConfig::NewWorldMessage, [this] { SetNews(); });
    Listen(EventConfig::AdvocateShow, [this] { advocateBtn.SetActive(true); });
    Listen(EventConfig::AdvocateHid, [this] { advocateBtn.SetActive(false); });
    Listen(EventConfig::AchievementComplete,
           [this] { achievementBtn.Set("news", AchievementManager::Instance().HasNew()); });
    Listen(EventConfig::MainUIMask, [this] { MaskFlash(); });
    Listen(EventConfig::EnterMainUI, [this] {
        if (!TutorialManager::Instance().IsTutored(TutorialId::TrainMessage)) TutorialCheck(); // the first week is over
        CrownReveal();
    });
    Listen(EventConfig::TutorialCheckForBeginner, [this](const EventArgs& args) {
        auto id = args.Get<TutorialId>(0);
        if (id == TutorialId::TutorialEnd) OpenTutorial(id);
        if (id == TutorialId::BattleStart) ShowTutorialArrow();
    });
    Listen(EventConfig::TutorialCheckForTrigger, [](const EventArgs& args) {
        auto id = args.Get<TutorialId>(0);
        if (TutorialManager::Instance().Check(id)) OpenTutorial(id);
    });

    turn.nextMatchBtn.OnClick([this] { OnPlayNextMatch(); });
    turn.nextWeekBtn.OnClick([this] { OnPlayNextWeek(); });
    turn.retireBtn.OnClick([this] { OnRetire(); });
    turn.rebornBtn.OnClick([this] { OnReborn(); });
    powerBtn.OnClick([] { Open(ScreenIds::PowerRecoveryUI); });
    treatBtn.OnClick([] { Open(ScreenIds::TreatmentUI); });
    shopBtn.OnClick([] { Open(ScreenIds::ShopUI); });
    advocateBtn.OnClick([] { Open(ScreenIds::AdvocateUI); });
    achievementBtn.OnClick(
        [] { EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::AchievementUI, AchievementProperties()); });
    wclRankBtn.OnClick([] { Open(ScreenIds::RankingListUI); });
    setBtn.OnClick([] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserSetUI, UserSetProperties{.inGame = true});
    });
    devBtn.OnClick([] { Open(ScreenIds::DevUI); });
    polygon.SetPropertyNames(PropertyNamesLogic::GetPlayerPropertyNames());
}

// --- What it shows ---------------------------------------------------------------------------------------------

void MainUI::OnPropertiesSet() {
    devBtn.SetActive(GameManager::DebugModel);
    arrow.SetActive(false);
    mask.SetActive(false);
    achievementBtn.Set("news", AchievementManager::Instance().HasNew());
    diamondText.SetText(StringUtil::MoneyToString(DiamondServiceManager::Instance().Diamond()));
    SetUser();
    SetMoney();
    SetClub();
    SetHPProgress();
    SetNews();
    SetDate();
    SetMessages();
    TutorialCheck();
}

void MainUI::SetUser() {
    portrait.SetPicture(ResPath::PORTRAIT, Body().Icon);
    nameText.SetText(Me().Name());
    const auto* position = FindConfig<PositionConfigTable>(Body().Position);
    roleText.SetText(position ? position->name() : std::string());
}

void MainUI::SetDate() {
    dateText.SetText(GameTime::GetNowTimeDate());
    ageText.SetText(Body().GetAge());
    int ban = Body().RedCardBanCount;
    matchText.SetText(std::to_string(ban) + Lang::Get(ban == 1 ? LangID::PlayCount : LangID::CHANG));
    Set("isBanned", ban > 0);
    SetNextMatchInfo();
    SetInjury();
    RefreshPolygon();
}

void MainUI::SetMoney() { internationalCoinText.SetText(StringUtil::MoneyToString(Me().GetMoney())); }

void MainUI::SetDiamonds() {
    if (DiamondAnimUI::Instance) return DiamondAnimUI::Instance->PlayFlyDiamond(diamondText, diamondObject);
    diamondText.SetText(StringUtil::MoneyToString(DiamondServiceManager::Instance().Diamond()));
}

void MainUI::SetClub() {
    const Club* club = Me().ClubManager->Club;
    clubIcon.SetActive(club);
    if (club) clubIcon.SetPicture(ResPath::CLUB_ICON, club->Icon);
    clubText.SetText(club ? club->Name : Lang::Get(LangID::UIFreeClubPlayer));
}

void MainUI::SetHPProgress() {
    double part = Me().GetHP() / Me().GetMaxHP();
    progress.SetFill(part);
    powerText.SetText(fmt::format("{:.0f}%", part * 100));
    bool isTired = Me().GetHP() < GameConst::HP_CHECK_FOR_VIDEO;
    powerBtn.SetInteractable(isTired);
    PlayClip(powerBtn, isTired ? engine::Clip::Beat : engine::Clip::Idle);
}

void MainUI::SetInjury() {
    bool isHurt = Body().InjuredType != InjuryType::NORMAL;
    std::string rest = isHurt ? TimeStamp::GetWeekString(Body().InjuredEndTime - GameTime::NowTime, 0) : std::string();
    injuryText.SetText(rest);
    Set("isHurt", isHurt);
    treatBtn.SetActive(isHurt && Body().TreatedType != TreatmentType::GIVE_UP && !Body().IsTreatedEnd);
}

void MainUI::RefreshPolygon() {
    using Type = AttributeType;
    std::vector<float> parts;
    for (int type : {Type::Speed, Type::Power, Type::Technique, Type::Def, Type::Atk, Type::Strength})
        parts.push_back(Body().GetAttributePercent(type));
    polygon.DrawPolygon(parts);
}

void MainUI::SetNews() {
    const auto& news = Me().MessageManager->ShowWorldMessage;
    worldMessageText.SetText(news ? news->Message : std::string());
    _news.Show();
}

void MainUI::SetMessages() {
    feed.SetData(*Me().MessageManager);
    emptyText.SetActive(feed.Count() == 0);
}

void MainUI::SetNextMatchInfo() {
    AdvocateLogic::ShowButton();
    if (Body().IsRetire) return turn.ShowRebirth();
    if (TimeManager::Instance().IsTimeToRetire()) return turn.ShowRetirement();
    const BattleMiniData* match = TimeManager::Instance().GetUserNextBattleInfo();
    bool isFree = !match && TutorialManager::Instance().IsTutored(TutorialId::NextBtn);
    AdvocateLogic::Status = isFree ? AdvocateStatus::CanOpen : AdvocateStatus::HasBattle;
    if (match) {
        int league = LeagueOf(*match);
        turn.ShowMatch(FixtureOf(*match), league, IsFinal(FindLeague(league), *match));
    } else if (isFree) turn.ShowWeek();
    else turn.ShowNothing();
}

// --- The guide -------------------------------------------------------------------------------------------------

// The first step that he has not finished decides.
void MainUI::TutorialCheck() {
    const TutorialManager& tutorial = TutorialManager::Instance();
    if (!tutorial.IsTutored(TutorialId::GameStart)) EventManager::Dispatch(EventConfig::UploadRecordQuickly);
    for (TutorialId step : {TutorialId::GameStart, TutorialId::ClubEnter, TutorialId::NextBtn, TutorialId::TrainMessage,
                            TutorialId::BattleStart, TutorialId::TutorialEnd}) {
        if (tutorial.IsTutored(step)) continue;
        return step == TutorialId::BattleStart ? ShowTutorialArrow() : OpenTutorial(step);
    }
}

void MainUI::ShowTutorialArrow() {
    arrow.SetActive(true);
    arrowTween.Kill();
    arrow.SetOffset({});
    arrowTween = AnimationUtil::Arrow(arrow, 30, 10, 0.5);
}

// The hub wakes up after the results of a turn.
void MainUI::MaskFlash() {
    constexpr double Dark = 0.3, Seconds = 0.3;
    _flash.Kill();
    mask.SetActive(true);
    mask.SetAlpha(Dark);
    _flash = Fade(mask, 0, Seconds)
                 .Call([this] {
                     mask.SetActive(false);
                     if (TutorialManager::Instance().Check(TutorialId::Train)) OpenTutorial(TutorialId::Train);
                 })
                 .Play();
}

// His side plays for the continental cup next: the crown of it comes down, with some ado on the first day of a stage.
void MainUI::CrownReveal() {
    constexpr int DaysOfAStage = 10;
    const BattleMiniData* match = TimeManager::Instance().GetUserNextBattleInfo();
    const ChampionsLeague* cup = LeagueManager::Instance().GetChampionsLeague();
    if (!match || match->LeagueType != BattleType::CHAMPIONS_LEAGUE || !cup || !cup->GetNowSeason()) return;
    _crown.Play(cup->GetNowSeason()->NowRoundId % DaysOfAStage == 0);
}

void MainUI::OnHidden() { _flash.Kill(); }

} // namespace Kickvale
