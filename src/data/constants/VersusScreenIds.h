/*
 * Names the screens of the versus mode by path, so that code which opens or compares screens
 * shares one spelling. Each value is the folder Versus, a slash and the constant's own name. No
 * two values are equal, so an id picks out a single screen. Comparing two ids compares their
 * characters, not their addresses, so an id put together at run time matches its constant if the
 * text is the same, capitals included.
 */
#pragma once

#include <string_view>

namespace Kickvale {

// The versus mode's part of ScreenIds.
struct VersusScreenIds {
    // The pattern for a new entry: the constant VersusCreateUI has the value
    // Versus/VersusCreateUI. The folder is already in the value, so adding it again would give a
    // path that matches no id here.
    static constexpr std::string_view VersusCreateUI = "Versus/VersusCreateUI";
    static constexpr std::string_view VersusNavigationUI = "Versus/VersusNavigationUI";
    static constexpr std::string_view VersusMainUI = "Versus/VersusMainUI";
    static constexpr std::string_view VersusNewsUI = "Versus/VersusNewsUI";
    static constexpr std::string_view VersusMarketUI = "Versus/VersusMarketUI";
    static constexpr std::string_view VersusClubUI = "Versus/VersusClubUI";
    static constexpr std::string_view VersusFormationSettingUI = "Versus/VersusFormationSettingUI";
    static constexpr std::string_view VersusMatchPreviewUI = "Versus/VersusMatchPreviewUI";
    static constexpr std::string_view VersusBattleDetailUI = "Versus/VersusBattleDetailUI";
    static constexpr std::string_view VersusScheduleUI = "Versus/VersusScheduleUI";
    static constexpr std::string_view VersusLeagueRankUI = "Versus/VersusLeagueRankUI";
    static constexpr std::string_view VersusLeagueIntroductionUI = "Versus/VersusLeagueIntroductionUI";
    static constexpr std::string_view VersusLeagueAwardUI = "Versus/VersusLeagueAwardUI";
    static constexpr std::string_view VersusClubLegendUI = "Versus/VersusClubLegendUI";
    static constexpr std::string_view VersusClubPlayerListUI = "Versus/VersusClubPlayerListUI";
    static constexpr std::string_view VersusClubPlayerExtraUI = "Versus/VersusClubPlayerExtraUI";
    static constexpr std::string_view VersusTradeSuccUI = "Versus/VersusTradeSuccUI";
    // Has no UI at the end, like VersusTradePlayerPreview and VersusTipList, so the ending can't
    // be assumed when an id is built or tested.
    static constexpr std::string_view VersusHonorDetail = "Versus/VersusHonorDetail";
    static constexpr std::string_view VersusSponsorUI = "Versus/VersusSponsorUI";
    // A separate id from VersusSponsorUI, of which it is not an extension: Succ stands before the
    // ending, so a test for a shared beginning has to stop at VersusSponsor.
    static constexpr std::string_view VersusSponsorSuccUI = "Versus/VersusSponsorSuccUI";
    static constexpr std::string_view VersusRankListUI = "Versus/VersusRankListUI";
    static constexpr std::string_view VersusDevUI = "Versus/VersusDevUI";
    // One of three ids that differ only in the middle, with VersusLeagueSeasonEndUI and
    // VersusSeasonEndUI. Compare whole values, because a search for SeasonEndUI finds all three.
    static constexpr std::string_view VersusClubSeasonEndUI = "Versus/VersusClubSeasonEndUI";
    static constexpr std::string_view VersusLeagueSeasonEndUI = "Versus/VersusLeagueSeasonEndUI";
    static constexpr std::string_view VersusRookieUI = "Versus/VersusRookieUI";
    static constexpr std::string_view VersusTradePlayerPreview = "Versus/VersusTradePlayerPreview";
    static constexpr std::string_view VersusSeasonEndUI = "Versus/VersusSeasonEndUI";
    static constexpr std::string_view VersusTipList = "Versus/VersusTipList";
    static constexpr std::string_view VersusPowerRecoveryUI = "Versus/VersusPowerRecoveryUI";
    static constexpr std::string_view VersusTreatmentUI = "Versus/VersusTreatmentUI";
    static constexpr std::string_view VersusPlayerDetailInfoUI = "Versus/VersusPlayerDetailInfoUI";
    static constexpr std::string_view VersusScrollTextTipUI = "Versus/VersusScrollTextTipUI";
    static constexpr std::string_view VersusEnrollPswdUI = "Versus/VersusEnrollPswdUI";
    static constexpr std::string_view VersusChangeNameUI = "Versus/VersusChangeNameUI";
};

} // namespace Kickvale
