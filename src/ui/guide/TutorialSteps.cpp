#include "data/constants/LangID.h"
#include "ui/guide/TutorialUI.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/person/CoachUser.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/turn/TimeManager.h"

// What the guide says in each mode, and what follows.
namespace Kickvale {

using enum LangID;

const std::vector<TutorialUI::Script> TutorialUI::scripts = {
    {TutorialId::GameStart,
     "GameStart",
     "游戏开始",
     {{TutorialLang1_1}, {TutorialLang1_2_1, TutorialLang1_2_2}, {TutorialLang1_3}, {TutorialLang1_4}},
     &TutorialUI::GiveFirstClub},
    {TutorialId::ClubEnter,
     "ClubEnter",
     "加入俱乐部",
     {{TutorialLang2_1_1, TutorialLang2_1_2}, {TutorialLang2_2_1, TutorialLang2_2_2}, {TutorialLang2_3}},
     &TutorialUI::NextTalk},
    {TutorialId::NextBtn, "NextBtn", "下一周", {}, &TutorialUI::ShowNextBtn},
    {TutorialId::TrainMessage,
     "TrainMessage",
     "训练资讯",
     {{TutorialLang4_1_1, TutorialLang4_1_2}, {TutorialLang4_2}},
     &TutorialUI::NextTalk},
    {TutorialId::BattleStart, "BattleStart", "战斗开始", {}, &TutorialUI::PointAtWhatFollows},
    {TutorialId::BattleEnd,
     "BattleEnd",
     "战斗结束",
     {{TutorialLang6_1_1, TutorialLang6_1_2}},
     &TutorialUI::PointAtWhatFollows},
    {TutorialId::TutorialEnd,
     "TutorialEnd",
     "引导结束",
     {{TutorialLang7_1},
      {TutorialLang7_2_1, TutorialLang7_2_2, TutorialLang7_2_3},
      {TutorialLang7_3_1, TutorialLang7_3_2}},
     &TutorialUI::OfferTraining},
    {TutorialId::Train, "Train", "训练引导", {}, &TutorialUI::ShowTrain},
    {TutorialId::RoutineTrain, "RoutineTrain", "俱乐部加点引导", {}, &TutorialUI::ShowTrain},
    {TutorialId::CoachStart,
     "CoachStart",
     "教练首次引导",
     {{CoachTutorialLang1_1}, {CoachTutorialLang1_2}, {CoachTutorialLang1_3}},
     &TutorialUI::BringFirstOffers},
    {TutorialId::VersusStart,
     "VersusStart",
     "",
     {{VersusTutorial_1}, {VersusTutorial_2}, {VersusTutorial_3}},
     &TutorialUI::NextTalk},
    {TutorialId::VersusEnroll, "VersusEnroll", "", {}, &TutorialUI::ShowVersusEnroll},
    {TutorialId::VersusOperateTip,
     "VersusOperateTip",
     "",
     {{VersusTutorial_4}, {VersusTutorial_5}, {VersusTutorial_6}},
     &TutorialUI::NextTalk},
    {TutorialId::VersusOperate, "VersusOperate", "", {}, &TutorialUI::ShowVersusMarket},
};

void TutorialUI::LeaveGuide() {
    TutorialId told = Properties().tutorialId;
    bool isVersus = told >= TutorialId::VersusStart;
    if (!isVersus && TutorialManager::Instance().IsTutored(told)) return Hide(); // this was a second press
    for (const Script& script : scripts)
        if (isVersus ? script.id >= TutorialId::VersusStart : script.id < TutorialId::CoachStart) Save(script.id);
    if (isVersus) return EndVersusTutorial(false);
    Save(told);
    if (told == TutorialId::GameStart) return GiveFirstClub();
    if (told == TutorialId::CoachStart) return BringFirstOffers();
    Hide();
    EventManager::Dispatch(EventConfig::RefreshMatchInfo); // the hub shows no week before the tutorial has explained it
}

// Gives the footballer his first club. The screen of the signing leads on to the next step.
void TutorialUI::GiveFirstClub() {
    Hide();
    User::Instance().ClubManager->FirstGiveClub();
}

void TutorialUI::NextTalk() {
    Properties().tutorialId = TutorialId(int(Properties().tutorialId) + 1);
    index = 1;
    StartTutorial();
}

// Lets the hub point at the next match, or the match sheet at its main button.
void TutorialUI::PointAtWhatFollows() {
    Hide();
    EventManager::Dispatch(EventConfig::TutorialCheckForBeginner, Properties().tutorialId);
}

void TutorialUI::OfferTraining() {
    Hide();
    EventManager::Dispatch(EventConfig::TutorialCheckForTrigger, TutorialId::RoutineTrain);
}

// Brings a new coach his first offers, in his mail.
void TutorialUI::BringFirstOffers() {
    Hide();
    CoachUser::Instance().ClubManager->Offers.TriggerContractForNew();
    EventManager::Dispatch(EventConfig::NewMessageAnimation);
}

void TutorialUI::ShowNextBtn() {
    constexpr double Grow = 0.5, Show = 0.5;
    PointAt(nextBtn, nextBtnGo, nextBtnArrow);
    nextBtn.SetInteractable(true);
    desImage.SetAlpha(0);
    nextBtnArrow.SetAlpha(0);
    _scene = Scale(nextBtn, From(0), Grow).Append(Fade(desImage, 1, Show)).Join(Fade(nextBtnArrow, 1, Show)).Play();
}

// Shows seven days passing on a calendar, then plays them. The results come first; after them the hub goes on with the
// guide.
void TutorialUI::OnNext() {
    constexpr double Appear = 0.66, Days = 0.4, Rest = 0.4, Leave = 0.5;
    _scene.Complete();
    PointAt({}, dateRT, nextBtnArrow);
    dateText.SetText(1);
    dateRT.SetScale(0.5);
    dateRT.SetAlpha(0);
    _scene = Scale(dateRT, 1, Appear)
                 .With(Ease::OutElastic)
                 .Join(Fade(dateRT, 1, Appear))
                 .Append(Count(dateText, 1, 7, Days, [this](double day) { dateText.SetText(int(day)); }))
                 .Pause(Rest)
                 .Append(Scale(dateRT, 2, Leave))
                 .Join(Fade(dateRT, 0, Leave).With(Ease::InOutQuint))
                 .Call([this] {
                     TutorialManager::Instance().Save(TutorialId::NextBtn);
                     Hide();
                     TimeManager::Instance().Next();
                 })
                 .Play();
}

// Points at the training page. The step Train comes once, RoutineTrain as long as there are points to spend.
void TutorialUI::ShowTrain() {
    bool isSkill = Properties().tutorialId == TutorialId::Train;
    if (isSkill) TutorialManager::Instance().Save(TutorialId::Train);
    trainTextGo.SetActive(isSkill);
    trainRoutineTextGo.SetActive(!isSkill);
    PointAt(trainBtn, trainGo, trainArrow);
}

void TutorialUI::OnTrainUIOpen() {
    TutorialId id = Properties().tutorialId;
    Hide();
    EventManager::Dispatch(EventConfig::TutorialTrigger, id);
}

} // namespace Kickvale
