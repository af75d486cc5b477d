/*
 * Plays through the report of one fixture on a match sheet. ReportOf builds the report when the
 * properties are set, the sheet kicks off once the panel is shown, and its whistle calls back here
 * for the closing sound.
 */
#include "ui/versus/match/VersusBattleDetailUI.h"

#include "ui/common/AudioManager.h"
#include "ui/versus/match/VersusReport.h"
#include "versus/season/VersusRounds.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

// The player's last match, or the first one between others in that round.
std::optional<VersusBattleDetailProperties> LastMatch(bool isOwn) {
    const VersusSeason* season = VersusUser::Instance().GetCurrentSeason();
    if (!season || season->CurrentRoundPlayed < 1) return std::nullopt;
    int own = VersusUser::Instance().ClubId();
    // Rounds count from 1 and the schedule from 0, so with 3 rounds played index 2 is read; the
    // check above keeps 0 from wrapping around in size_t. Fixtures without a match record are
    // passed over.
    for (const auto& [id, fixture] : season->RoundSchedule[size_t(season->CurrentRoundPlayed) - 1].BattleDic)
        if (fixture.BattleData && (fixture.HomeId == own || fixture.AwayId == own) == isOwn)
            return VersusBattleDetailProperties(*season, fixture);
    return std::nullopt;
}

const ScreenEntry<VersusBattleDetailUI> entry{ScreenIds::VersusBattleDetailUI, [] { return LastMatch(true); },
                                              [] { return LastMatch(false); }};

} // namespace

VersusBattleDetailUI::VersusBattleDetailUI() {
    nextBtn.OnClick([this] {
        // One button has two uses: it skips ahead in the sheet, and closes the panel when
        // SkipAhead returns false.
        if (!sheet.SkipAhead()) Hide();
    });
    sheet.onWhistle = [this] { OnWhistle(); };
}

void VersusBattleDetailUI::OnPropertiesSet() { sheet.Show(ReportOf(*Properties().season, *Properties().battleData)); }

void VersusBattleDetailUI::OnWhistle() {
    const VersusBattleMiniData& match = *Properties().battleData;
    int own = VersusUser::Instance().ClubId(), difference = match.DifferenceFor(own);
    // A match between two other clubs ends without a sound, as it is neither won nor lost for the
    // player.
    if (own != match.HomeId && own != match.AwayId) return;
    AudioManager::Instance().PlaySound(difference > 0   ? SoundId::WIN_GAME_COACH
                                       : difference < 0 ? SoundId::LOSE_GAME_COACH
                                                        : SoundId::DRAW_GAME_COACH);
}

} // namespace Kickvale
