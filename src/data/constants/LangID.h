/*
 * Gives names to the rows of the text table, so that code asks for a text by name and the language
 * decides the words. A name with a number opens a run, and the names after it count on from there.
 * A name put into a run moves all those behind it to other rows, so new ones go to the end of a
 * run or get a number. Two names with the same number compile without complaint, so check both the
 * next run and the rows that Wordings.h uses without names.
 */
#pragma once

namespace Kickvale {

// Every fixed text of the game has an id: a row of the table cfg_lang.
enum class LangID : int {
    // The value of a LangID that was initialised to zero. It is not the same as None further down,
    // which is a text of its own in row 3058.
    Null = 0,

    // This run ends at 1098, so one row, 1099, is free before ClipBoardTip. A second new name at
    // the end would silently share row 1100 with it.
    ContractMessage1 = 1001, ContractMessage2, ContractMessage3, UserMvpMessage1, UserMvpMessage2,
    UserRuojiMessage1, UserRuojiMessage2, UserGoalMessage1, UserGoalMessage2, UserGoalMessage3,
    UserAssistsMessage, UserAssistsMessage2, LeagueChampionMessage, FiveWinMessage1, FiveWinMessage2,
    FiveLoseMessage1, FiveLoseMessage2, BigGoalMessage1, BigGoalMessage2, RenewalContractMessage,
    SeriousInjuryMessage, SlightInjuryMessage1, SlightInjuryMessage2, HpNotEnoughMessage1,
    // TrainLevelUpMessage and TrainNotLevelUpMessage are each the first of several wordings.
    // Wordings.h takes the others from rows 5460 to 5468 and 5530 to 5544, which have no names
    // here.
    HpNotEnoughMessage2, RedCardBanMessage, YellowCardBanMessage, TrainLevelUpMessage, TrainNotLevelUpMessage,
    ConservativeTreatmentMessage, OperationTreatmentMessage, StopPTMessage, RecoveryNaturalMessage,
    RecoveryConservativeMessage, GiveUpTreatmentMessage, UserRegistWorldMessage, RefuseRenewMessage,
    ChampionsLeagueChampionMessage1, ChampionsLeagueChampionMessage2, ChampionsLeagueChampionMessage3,
    CoachHpNotEnoughMessage1, CoachHpNotEnoughMessage2, CoachFireMessage1, CoachFireMessage2,
    CoachBlacklistMessage1, CoachBlacklistMessage2, CoachRoundMVP1, CoachRoundMVP2, CoachRoundMVP3,
    CoachMonthMVP1, CoachMonthMVP2, CoachMonthMVP3, CoachClassOver1, CoachClassOver2, CoachClassOver3,
    CoachClassOver4, CoachClassOver5, CoachClassOver6, CoachBanMessage1, CoachBanMessage2,
    PlayerRetireFirstMessage, PlayerRetireMessage, ClubBattlePlayerBadWin, ClubBattlePlayerBadDraw,
    // Won, drawn and lost follow each other in this order, so the rows 1066 to 1068 are the good
    // match in its three results. A name put between them would break the threes.
    ClubBattlePlayerBadLose, ClubBattlePlayerGoodWin, ClubBattlePlayerGoodDraw, ClubBattlePlayerGoodLose,
    ClubBattlePlayerExcellentWin, ClubBattlePlayerExcellentDraw, ClubBattlePlayerExcellentLose,
    LockerRoomRiotWinMessage, LockerRoomRiotDrawMessage, LockerRoomRiotLoseMessage,
    CoachNothingHappenedMessage1, CoachNothingHappenedMessage2, CoachNothingHappenedMessage3,
    CoachNothingHappenedMessage4, LockerRoomRiotResultMessage, FormationUpgrade, InjuredRecoveryMessage,
    NewPlayerComeMessage, ClubSellSuccessMessage, CollectiveTalkResultMessage, MakeTroubleFireMessage,
    BattleTacticsRestrainedWinMessage, BattleTacticsRestrainedDrawMessage, BattleTacticsRestrainedLoseMessage,
    BattleTacticsRestraintWinMessage, BattleTacticsRestraintDrawMessage, BattleTacticsRestraintLoseMessage,
    BattleTacticsFormationMessage, MedicineMessage3_1, MedicineMessage3_2, MedicineMessage2_1,
    MedicineMessage2_2, MedicineMessage1_1, MedicineMessage1_2,

    ClipBoardTip = 1100, CdNotifyTitle, PlayerCdNotifyContent, CoachCdNotifyContent,
    VersusSeasonStartNotifyTitle, VersusSeasonStartNotifyContent, VersusRoundNotifyTitle,
    VersusRoundNotifyContent, VersusSeasonEndNotifyTitle, VersusSeasonEndNotifyContent,

    ErrorSystemError = 2001, ErrorSalaryAdjustmentScore, ErrorSalaryAdjustmentClub, ErrorSalaryAdjustmentMonth,
    ErrorSalaryAdjustmentSeason, ErrorMoneyNotEnough, ErrorSkillHave, ErrorClubNull, ErrorJobHoppingToday,
    ErrorNameCanNotEmpty, ErrorNameIllegal, ErrorCanNotAssignExp, ExpNotAssigned, ReturnToSaveUI,
    DeleteRecordConfirm, ErrorJobHopping12Week, ErrorCoachSalaryAdjustmentClub, ErrorCoachClubNull,
    ErrorCoachBtnDisable, ErrorSellMinClubPlayer, ErrorClubPlayerMax, ErrorClubAssetNotEnough,
    ErrorPriceError, ErrorPriceTooLow, ErrorAbilityLevelMax, ErrorCoachSalaryMax,

    // The longest run: it counts up to ProPrestige in row 3215, which leaves 3216 as the one free
    // row before ServerMail.
    ContractShow = 3001, RenewalContractShow, RenewalContractShow2, RenewalContractTitle, NormalContractTitle,
    NoPowerTrainer, NoSkillTrainer, NotPlay, NotPlayGoodFeeling, NotPlayBan, NotPlayHurt, NotPlayHpNotEnough,
    NotPlayCompete, UIAssignedExp, UINextStep, UIPowerTrainer, UISkillTrainer, UIFreeClubPlayer,
    UINoticeHonorUserNotIn, UINoticeHonorUserIn, UIRetireSkills, UIWorldHonorGetContent, UIContractTimeTips,
    LosAngeles4amTrainResult, LosAngeles4amTrainQuestion, ClubUpGrade, ClubDownGrade, IDFAReceiveRewardSucc,
    IDFAReceiveRewardFailed, GuestPreReminder, GuestTimeUsed, UnadultTimeUesed, UnadultLimitDuration,
    GuestLoginTips, UnadultLoginTips, UICoachPowerTrainer, UICoachTacticsTrainer, NoCoachPowerTrainer,
    // RequireNetworkError is shown with the reason of the failure added in square brackets, so its
    // text has to read well with such an ending.
    NoCoachTacticsTrainer, RequireNetworkError, NoRetiredRecord, DeleteRetiredPlayer, UI_FIRE_CLUBTARGET,
    UI_FIRE_GOODFEELING, UI_FIRE_CONTINUE_LOSE, Market_Building, NotPlayCoachHpNotEnough, UICoachRetireSkills,
    UICoachLostJobSkills, UILockerRoomRiotDesc, SeasonAvgScoreMediocreText, SeasonAvgScoreGoodText,
    SeasonAvgScoreExcellentText, TalkResultTitle, TalkResultSuccess, TalkResultFail, LangTips, None, AndSoOn,
    GoalType1, GoalType2, GoalType3, GoalType4, GoalType5, GoalType6, GoalType7, GoalType8, GoalType9,
    GoalType10, GoalType11, GoalType12, GoalType13, GoalType14, NeedProcesse, Processed, Revoeried,
    NotifyMessage, Champion, RunnerUp, TopFour, TopEight, Top16, Top32, FinalsStateText, SemifinalsStateText,
    TopEightStateText, Top16StateText, GroupStateText, ThingExp, ThingAsset, ThingGoodFeeling, ThingPlayerHp,
    ThingPlayerState, ThingCoachHp, ThingMoney, ThingRandomAbilityExp, ThingFans, ThingHP, NumYi, NumWan,
    // TimeStamp::GetWeekString passes Week and Day to Lang::Count together with a number, so these
    // two are texts that take a count.
    Week, Day, Substitute, InDeal, Yes, No, BlockCount, ZeroKeeperCount, GoalCount, AssistCount,
    NotPlayingCount, GoalText, AssistText, StealstlText, ZeroKeeperText, YearOld, CreateUser, TextTrain,
    ClubAnPaiCanNotChange, AudienceText, LeagueRank, RankText, Get, NoGet, CLLeagueRank, SeasonTitle,
    CLSeasonTitle, CoachMakeClubTarget, ManagerMakeClubTarget, ClubHoldingMeeting, CoachTrainingTheTeam,
    ManagerTrainingTheTeam, ClubPaysSeveranceMoney, CountName, NotYet, FreeCoach, FreePlayer, Weak, Middle,
    Strong, ExtremelyStrong, Renewal, Join, BeginBattle, KeepPlaying, BattleFormationTips, PlayerHasBeenBaned,
    PlayerHasBeenHurt, Low, Secondary, High, ExtremelyHigh, Commonly, Good, Excellent, InjuryTreatment,
    ConservativeTreatment, ContinueTreatment, PositionPlayerCountText, FierceCompetition, SomeCompetition,
    MayNotMatch, PrivacyPolicy, UserAgreement, AgeAppropriateTips, SalaryAdjustmentSucceeded,
    SalaryAdjustmentFailed, SomeOneTemporaryLead, SomeOneRuWei, PlayCount, EveryWeek,
    CurUserSalaryText, TimeTemplate, GroupTextGongXi, GroupTextSameGroup, WelcomJoinClub, Win, Draw, Lose,
    SeasonEndTitle, SeasonClubEndTitle, CLSeasonEndTitle, GetBallCountText, CountText, ZeroKeeperCountText,
    LeagueRoundName, LeagueRankName, RoundNameText, SubstituteCountText, AbilityOpenDescText, CLRound16_1, CLRound16_2,
    CLRound8_1, CLRound8_2, CLRoundBan_1, CLRoundBan_2, CLRoundJuesai_1, CLRoundJuesai_2, CancelDeal,
    UI_FIRE_MAKE_TROUBLE, All, SellOut, ChangeLanguageSuccess, ProSpd, ProPwr, ProSkill, ProDef, ProAtk,
    ProPhys, ProFormation, ProTactics, ProCharm, ProTraining, ProTeaching, ProPrestige,

    // The run ends at AdPrepareError, 3274. Five rows are free before Diamond.
    ServerMail = 3217, ChampionsLeagueBeginContent, TargetSuccess, Continuous, PayWait, EXP, LV,
    CHANG, SPEEDUP, SPEEDUPCOST, MedicineAddCountTitle, MedicineAddCountDes, MedicineUpgradeTitle,
    // MedicineLow, MedicineMedium and MedicineHigh name the three entries of
    // IAPConst::medicineDic.
    MedicineUpgradeDes, MedicineDes, MedicineFullDes, MedicineLow, MedicineMedium, MedicineHigh, QLeague,
    WorldCup, GroupStage, EliminationStage, QCLGroupSetting, WCLGroupSetting, WCLTeamIn, WishWCLTeamCallup,
    WCLTeamBeginCallup, InWCLTeam, OutWCLTeam, WCLGroupGongxi, WorldCupTitleWithYear, WorldCupRank,
    QCLKnockDraw, QCLKnockDrawTime, WCLKnockDraw, WCLKnockDrawTime, ClubPrestigeAddition,
    NationalTeamPrestigeAddition, WCLTeamOut, TheThird, WCLGroupRound1, WCLGroupRound2, WCLGroupRound3,
    WCLRoundTop16, WCLRoundTop8, WCLRoundSemiFinal, WCLRoundBronzeFinal, WCLRoundFinal, WCLChampionMessage,
    QLeagueGroupStage, QLeagueEliminationStage, WCLGroupStage, WCLEliminationStage, Generation, OtherCountry,
    ServiceEmail, AdPrepareError,

    Diamond = 3280, NationTeamRank, StealKingTitle, MVPKingTitle,

    ChineseIp = 4003, AdvocateSucceed1, AdvocateSucceed2, AdvocateSucceed3, ErrorDiamondNotEnough,
    ErrorMoreThanOne, ErrorCantAdvocate, ErrorShowAd, ErrorDiamondNotEnough2, ErrorDiamondReachMax,

    DIamondBelowZeroError = 4500,

    // The first ten are the titles in AchievementConst::AchievementTypeName, in the same order as
    // the types 101 to 301. Achievement_Complete in row 5011 is not a tab.
    Achievement_Player_Experience = 5001, Achievement_Player_Challenge, Achievement_Player_Property,
    Achievement_Player_Team, Achievement_Player_Gold, Achievement_Player_Adventure, Achievement_Coach_Match,
    Achievement_Coach_Club, Achievement_Coach_Life, Achievement_System, Achievement_Complete,

    TipSignError = 5100,

    SessionExpired1 = 5201, SessionExpired2, AlreadyBind, UnBindTip, UnBindAllTip, NoBindTip, LogoutTip,

    ErrorNetWork = 5250, ErrorInvalidRedeem, ErrorRedeemIsUsed, RedeemSuccess,

    // These four fill the rows 5260 to 5263, and TopDivision has the next one. A fifth name at the
    // end would take the row of TopDivision.
    LogSent = 5260, LogNotSent, AccountNotDeleted, ClubNotDeleted,

    TopDivision = 5264, SecondDivision, ThirdDivision,

    LineUpSentOff = 5270, LineUpNobodyInGoal, LineUpPlacesEmpty, MarketDealFailed, MarketTooFewMen,
    LineUpOnBench, TitleIsCertain, PromotionIsCertain, CupIsCertain, VersusRefreshTip,

    // How far a footballer got, in the few letters that a ranking has room for.
    FinishTop4 = 5281, FinishTop8, FinishTop16, FinishTop32,

    // What would help after a refusal.
    MoneyMissing = 5289,

    // The months stand in calendar order, so month m has row 5500 + m: June, the sixth, is 5506.
    // The run goes on to HireSecondTrainer in 5517.
    January = 5501, February, March, April, May, June, July, August, September, October, November, December,
    DateOfDay, DateWithYear, DateOfMonth, FirstDay, HireSecondTrainer,
    NoClubForASummer = 5520,

    // More wordings of messages that come every week.
    TrainInjuredMessage = 5304, StopPTMessage2,
    // StopPTMessage2 just above has row 5305, the first of the five that TrainerGoneWordings draws
    // from. The other four, up to 5309, have no names, and this run begins right behind them.
    HpNotEnoughMessage3 = 5310, HpNotEnoughMessage4, HpNotEnoughMessage5,
    // Wins, defeats, big goals and championships share one run from 5320 to 5332. A further
    // wording of one of them cannot go next to its fellows without moving the rest, which is why
    // the sixth and seventh have a run of their own below.
    FiveWinMessage3 = 5320, FiveWinMessage4, FiveWinMessage5, FiveLoseMessage3, FiveLoseMessage4, FiveLoseMessage5,
    BigGoalMessage3, BigGoalMessage4, BigGoalMessage5, LeagueChampionMessage2, LeagueChampionMessage3,
    LeagueChampionMessage4, LeagueChampionMessage5,
    // Four rows up to 5476, directly followed by CoachNothingHappenedMessage5 in 5477. There is no
    // room for another name at the end.
    FiveWinMessage6 = 5473, FiveWinMessage7, FiveLoseMessage6, FiveLoseMessage7,
    // More wordings of messages to coaches, whose careers last forty years. The last ones stand in threes: won, drawn,
    // lost.
    CoachSentOffMessage2 = 5340, CoachSentOffMessage3, CoachSentOffMessage4,
    CoachHpNotEnoughMessage3 = 5355, CoachHpNotEnoughMessage4, CoachHpNotEnoughMessage5,
    // The second name has row 5478, and UnrestSettledWordings begins at 5479, so this run cannot
    // grow either.
    CoachNothingHappenedMessage5 = 5477, CoachNothingHappenedMessage6,
    // Two sets of three: a drawn match in the third wording is 5360 + 3 + 1 = 5364.
    ClubBattlePlayerBadWin2 = 5360, ClubBattlePlayerBadDraw2, ClubBattlePlayerBadLose2,
    ClubBattlePlayerBadWin3, ClubBattlePlayerBadDraw3, ClubBattlePlayerBadLose3,
    BattleTacticsRestrainedWinMessage2 = 5370, BattleTacticsRestrainedDrawMessage2, BattleTacticsRestrainedLoseMessage2,
    // Five sets of three go on from the restrained ones without a gap. Wording n begins at 5373 +
    // 3 * (n - 2), so the drawn match of the fourth is 5379 + 1 = 5380.
    BattleTacticsRestraintWinMessage2, BattleTacticsRestraintDrawMessage2, BattleTacticsRestraintLoseMessage2,
    BattleTacticsRestraintWinMessage3, BattleTacticsRestraintDrawMessage3, BattleTacticsRestraintLoseMessage3,
    BattleTacticsRestraintWinMessage4, BattleTacticsRestraintDrawMessage4, BattleTacticsRestraintLoseMessage4,
    BattleTacticsRestraintWinMessage5, BattleTacticsRestraintDrawMessage5, BattleTacticsRestraintLoseMessage5,
    BattleTacticsRestraintWinMessage6, BattleTacticsRestraintDrawMessage6, BattleTacticsRestraintLoseMessage6,

    // OfferWordings uses the rows up to 5437, so it can gain two wordings before it reaches
    // ContractOver.
    ContractOver = 5440, CoachContractOver, HireTrainer = 5443, StayAtClub, RankNow, RankLastSeason, OfferUntil,
    // TargetMissed is 5450. ContractEndsNow stands far off in 5496, behind the rows 5460 to 5486
    // that are partly taken by Wordings.h.
    RivalCount = 5449, TargetMissed, ContractEndsNow = 5496,

    // The numbers in the names are not the rows: the names go from 2_3 to 4_1_1 while the rows go
    // on from 9010 to 9011. The texts for retirement belong to the same run, which ends at 9039.
    TutorialLang1_1 = 9001, TutorialLang1_2_1, TutorialLang1_2_2, TutorialLang1_3, TutorialLang1_4,
    TutorialLang2_1_1, TutorialLang2_1_2, TutorialLang2_2_1, TutorialLang2_2_2, TutorialLang2_3,
    TutorialLang4_1_1, TutorialLang4_1_2, TutorialLang4_2, TutorialLang6_1_1, TutorialLang6_1_2,
    TutorialLang7_1, TutorialLang7_2_1, TutorialLang7_2_2, TutorialLang7_2_3, TutorialLang7_3_1,
    TutorialLang7_3_2, RetireLang_1, RetireLang_2, RetireLang_3, RetireLang_4, RetireLang_5, RetireLang_6,
    RetireLang_7, RetireEndLang_1, RetireEndLang_2, RetireEndLang_3, CoachRetireLang_1, CoachRetireLang_2,
    CoachRetireLang_3, CoachRetireLang_4, CoachRetireLang_5, CoachRetireLang_6, CoachRetireLang_7,
    CoachRetireLang_8,

    CoachTutorialLang1_1 = 9101, CoachTutorialLang1_2, CoachTutorialLang1_3, CoachTutorialLang1_4,

    Evaluate1 = 9901, Evaluate2, Evaluate3,

    BuyMedicineNearlyRetireTip = 9911,

    // The name without a number comes last, in row 9925, behind the four numbered ones.
    ThirtyRetireTip1 = 9921, ThirtyRetireTip2, ThirtyRetireTip3, ThirtyRetireTip4, ThirtyRetireTip,

    // This run reaches 9988 with VersusMoneyNotEnough2, so eleven rows are left before
    // DeleteAccountInputTip in 10000.
    VersusAuctionTip = 9930, VersusSignTip, VersusLastFive, VersusQuitGame, VersusGroupTime, VersusWaitSeason,
    VersusAwardGoal, VersusAwardAssist, VersusAwardSteal, VersusAwardZeroKeeper, VersusJiFen, VersusMatchDate,
    VersusLeagueGrade, WaitEnrollTip, VersusTutorial_1, VersusTutorial_2, VersusTutorial_3, VersusTutorial_4,
    // From VersusLeagueIntroTitle1 on, a title and its content take turns: title k has row 9951 +
    // 2 * (k - 1) and its content the next one, so the third pair is 9955 and 9956.
    VersusTutorial_5, VersusTutorial_6, VersusLeagueIntroTitle, VersusLeagueIntroTitle1,
    VersusLeagueIntroContent1, VersusLeagueIntroTitle2, VersusLeagueIntroContent2, VersusLeagueIntroTitle3,
    VersusLeagueIntroContent3, VersusLeagueIntroTitle4, VersusLeagueIntroContent4, VersusLeagueEndDesc,
    VersusSeasonEndRank, VersusSeasonEndUpGrade, VersusSeasonEndDownGrade, VersusCoinNotEnough,
    VersusPropertyNotEnough, VersusMarketAutionTip, VersusTotalRank, VersusMarketAutionTip2,
    VersusPlayerStatusVeryDown, VersusPlayerStatusDown, VersusPlayerStatusNormal, VersusPlayerStatusGood,
    VersusPlayerStatusVeryGood, VersusPlayerInjuredSerious, VersusPlayerInjuredLight,
    VersusPlayerInjuredTimeLeft, VersusPlayerTooLess, VersusPlayerInFirstTeam, VersusPlayerFiredConfirmTitle,
    VersusPlayerFiredConfirmContent, VersusPlayerAddHp, VersusPlayerHeathyAgain, VersusPlayerAddStatus,
    VersusPlayerRetireTipTitle, VersusPlayerRetireTip, VersusEntrollVersionLowError, VersusEnrollPswdError,
    VersusCoinNotEnough2, VersusMoneyNotEnough2,

    // The rows from here on are given out in short runs with gaps between them. This one ends at
    // CareersFromCopies in 10015.
    DeleteAccountInputTip = 10000, DeleteAccountWarning, DeleteConfirmWarning, SaveFailed, SaveDamaged, NoFreeSlot,
    SavesUnreadable, CareerUnreadable, VersusNoAnswer, OneMoreSlot, ErrorRetired,
    VersusPlayedElsewhere, TableDamaged, LogIsHere, CareerFromCopy, CareersFromCopies,
    VersusOutbid = 10018, VersusLostPapers, VersusStandIns,
    CupStillPlayed = 10022, Nobody, HeirRegistWorldMessage, MedicineBuyDes = 10028,
    VersusLeagueIsLost = 10040, CareersWithoutCopy,
    SoManyDiamonds = 10081, SoManyCoins, VersusOtherGrade,
    // VersusPurchaseArrived counts on from the line above and is 10084; VersusNoRoom starts again
    // at 10092.
    VersusPurchaseArrived, VersusClubIsLost, VersusSquadFull, VersusNoRoom = 10092, LeaveWaitingTeam,
    CloseWaitingTeam,
    VersusServiceMoved = 10100, VersusOldClub, VersusIsClubHere, MakeRoom, ReplaceInheritance,
};

} // namespace Kickvale
