/*
 * Holds the texts by which senders and listeners of an event find each other without knowing each
 * other's classes. A sender hands one of them to EventManager::Dispatch, followed by the arguments
 * that belong to the event. Those arguments are not declared here, so a change in what an event
 * carries has to be made at its senders and its listeners together. Using the constants lets the
 * compiler catch a misspelt name, which a text written by hand would hide.
 */
#pragma once

#include <string_view>

namespace Kickvale {

// The names of the events that the game raises and hears.
struct EventConfig {
    // ErrorTips and HelpTips send it with two arguments, the id of the screen and its properties.
    // The type of the second goes with the first: TipProperties with TipsUI, HelpTipProperties
    // with HelpTipsUI. Whoever changes one of the pair has to change the other.
    static constexpr std::string_view UIOpenPanel = "UIOpenPanel";
    static constexpr std::string_view UIClosePanel = "UIClosePanel";
    static constexpr std::string_view UICloseAll = "UICloseAll";
    static constexpr std::string_view UIOpenFailed = "UIOpenFailed"; // there is no such screen, or it is broken
    static constexpr std::string_view Money = "Money";
    static constexpr std::string_view HP = "HP";
    static constexpr std::string_view TimeChange = "TimeChange";
    static constexpr std::string_view Club = "Club";
    static constexpr std::string_view RefreshMatchInfo = "RefreshMatchInfo";
    static constexpr std::string_view MainUIRedPoint = "MainUIRedPoint";
    static constexpr std::string_view AddAbility = "AddAbility";
    static constexpr std::string_view PTTrain = "PTTrain";
    static constexpr std::string_view AgreeContract = "AgreeContract";
    static constexpr std::string_view Injury = "Injury";
    static constexpr std::string_view AddRoutineTrain = "AddRoutineTrain";
    static constexpr std::string_view DelRoutineTrain = "DelRoutineTrain";
    static constexpr std::string_view SkillTrain = "SkillTrain";
    // This text is also the beginning of "SkillSpeedUpComplete", as "BuyExpMedicine" is of
    // "BuyExpMedicineWhenBattleEnd". Events therefore have to be told apart by the whole text; a
    // test of the beginning would take one for the other.
    static constexpr std::string_view SkillSpeedUp = "SkillSpeedUp";
    static constexpr std::string_view SkillSpeedUpComplete = "SkillSpeedUpComplete";
    static constexpr std::string_view AddExpMedicineCount = "AddExpMedicineCount";
    static constexpr std::string_view BuyExpMedicine = "BuyExpMedicine";
    static constexpr std::string_view UpgradeExpMedicine = "UpgradeExpMedicine";
    static constexpr std::string_view BuyExpMedicineWhenBattleEnd = "BuyExpMedicineWhenBattleEnd";
    static constexpr std::string_view UpgradeExpMedicineWhenBattleEnd = "UpgradeExpMedicineWhenBattleEnd";
    static constexpr std::string_view AdvocateShow = "AdvocateShow";
    static constexpr std::string_view AdvocateHid = "AdvocateHid";
    static constexpr std::string_view PrestigeUp = "PrestigeUp";
    static constexpr std::string_view NewContract = "NewContract";
    static constexpr std::string_view RefreshMessage = "RefreshMessage";
    static constexpr std::string_view RemoveMessage = "RemoveMessage";
    static constexpr std::string_view NewWorldMessage = "NewWorldMessage";
    static constexpr std::string_view NewMessageAnimation = "NewMessageAnimation";
    static constexpr std::string_view AchievementComplete = "AchievementComplete";
    // The text has a small m where the constant has a capital one. A string_view compares letter
    // by letter, so code or data that spells out the text has to use this form.
    static constexpr std::string_view EnterMainUI = "EntermainUI";
    static constexpr std::string_view MainUIMask = "MainUIMask";
    static constexpr std::string_view TutorialCheckForBeginner = "TutorialCheckForBeginner";
    static constexpr std::string_view TutorialTrigger = "TutorialTrigger";
    static constexpr std::string_view TutorialCheckForTrigger = "TutorialCheckForTrigger";
    static constexpr std::string_view ShowNextBattleEndUI = "ShowNextBattleEndUI";
    static constexpr std::string_view PlaySound = "PlaySound"; // a cue, by its name
    static constexpr std::string_view UploadRecordQuickly = "UploadRecordQuickly"; // the copy of the saves is due
    static constexpr std::string_view CoachBattleEnd = "CoachBattleEnd";
    static constexpr std::string_view CoachBattleHalfEnd = "CoachBattleHalfEnd";
    static constexpr std::string_view GoToMainUI = "GoToMainUI";
    static constexpr std::string_view CoachFormationLevelRefresh = "CoachFormationLevelRefresh";
    static constexpr std::string_view VersusMarketPlayer = "VersusMarketPlayer";
    static constexpr std::string_view CreateRoleSelect = "CreateRoleSelect";
    static constexpr std::string_view CreatePortraitSelect = "CreatePortraitSelect";
    static constexpr std::string_view CreateCountrySelect = "CreateCountrySelect";
    static constexpr std::string_view SelectOtherCountry = "SelectOtherCountry";
    static constexpr std::string_view SaveSelect = "SaveSelect";
    static constexpr std::string_view CoachTemplateSelect = "CoachTemplateSelect";
    static constexpr std::string_view LanguageSelect = "LanguageSelect";
    static constexpr std::string_view AchievementExpand = "AchievementExpand";
    static constexpr std::string_view UpdateSellPlayerList = "UpdateSellPlayerList";
    static constexpr std::string_view FindScouts = "FindScouts";
    static constexpr std::string_view VersusMatchChange = "VersusMatchChange";
    static constexpr std::string_view VersusTimeChange = "VersusTimeChange";
    static constexpr std::string_view VersusMainUIRedPoint = "VersusMainUIRedPoint";
    static constexpr std::string_view VersusMoneyCoinChanged = "VersusMoneyCoinChanged";
    // The text lacks the "And" of the constant's name. Renaming the constant leaves the event as
    // it is, while changing the text makes it another event for whoever spells it out.
    static constexpr std::string_view VersusNameAndIconChanged = "VersusNameIconChanged";
    static constexpr std::string_view VersusStartTutorial = "VersusStartTutorial";
    static constexpr std::string_view VersusMarketChanged = "VersusMarketChanged"; // the auctions or the scouts' finds
    static constexpr std::string_view VersusRefreshMarketCountDown = "VersusRefreshMarketCountDown";
    static constexpr std::string_view VersusRefreshMarketPlayer = "VersusRefreshMarketPlayer";
    static constexpr std::string_view VersusPlayerHpChanged = "VersusPlayerHpChanged";
    static constexpr std::string_view VersusPlayerStatusChanged = "VersusPlayerStatusChanged";
    static constexpr std::string_view VersusPlayerInjuredChanged = "VersusPlayerInjuredChanged";
    static constexpr std::string_view VersusPlayerDismissed = "VersusPlayerDismissed";
    static constexpr std::string_view VersusPlayerJoined = "VersusPlayerJoined";
    // A complete name of its own, although "VersusMarketPlayer" and "VersusMarketChanged" begin
    // with it.
    static constexpr std::string_view VersusMarket = "VersusMarket";
    static constexpr std::string_view VersusEndTutorial = "VersusEndTutorial";
    static constexpr std::string_view VersusEnroll = "VersusEnroll";
    static constexpr std::string_view VersusPlayedElsewhere = "VersusPlayedElsewhere"; // on another device, from now on
    static constexpr std::string_view VersusClubLost = "VersusClubLost"; // the service does not know the player's club
    static constexpr std::string_view VersusLeave = "VersusLeave"; // the mode cannot go on
    static constexpr std::string_view VersusEnrollResult = "VersusEnrollResult";
    static constexpr std::string_view VersusServiceChange = "VersusServiceChange"; // it stops answering, or begins
    // The text is "DelectRecord", not the name of the constant, so a search for uses has to look
    // for both spellings.
    static constexpr std::string_view DeleteRecord = "DelectRecord";
    static constexpr std::string_view PrivacyConfirm = "PrivacyConfirm";
    static constexpr std::string_view BindStateChanged = "BindStateChanged";
    static constexpr std::string_view TablesLoaded = "TablesLoaded"; // the common ones, or those of a mode
    // It ends in OK, while the next name has Ok in the middle. They are two separate events, and a
    // listener to one of them is not thereby a listener to the other.
    static constexpr std::string_view GameManagerInitOK = "GameManagerInitOK";
    static constexpr std::string_view GameManagerInitOkWithoutAccountId = "GameManagerInitOkWithoutAccountId";
    static constexpr std::string_view RankDataChanged = "RankDataChanged"; // the ranking screen must load again
    static constexpr std::string_view CheckBanner = "CheckBanner";
};

} // namespace Kickvale
