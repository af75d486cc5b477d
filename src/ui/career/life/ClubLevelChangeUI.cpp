/*
 * Presents the promotion or relegation of the player's club with its text, bonus and moving badge.
 * OnPropertiesSet puts the badge away from its place, and OnShown moves it back there, so the
 * first must run before the second. The direction, sound and speed all follow from IsUpGrade.
 */
#include "ui/career/life/ClubLevelChangeUI.h"

#include "data/constants/LangID.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/Amount.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/TurningLights.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

constexpr int TopLeague = 1011, SecondLeague = 1012;

const ScreenEntry<ClubLevelChangeUI> entry{ScreenIds::ClubLevelChangeUI,
                                           [] {
                                               return ClubLevelChangeProperties{true, TopLeague, 260'000};
                                           },
                                           [] {
                                               return ClubLevelChangeProperties{false, SecondLeague, 0};
                                           }};

} // namespace

void ClubLevelChangeUI::OnPropertiesSet() {
    const ClubLevelChangeProperties& change = Properties();
    AudioManager::Instance().PlaySound(change.IsUpGrade ? SoundId::TEAM_PROMOTE : SoundId::TEAM_RELEGATE);
    const auto* league = FindConfig<LeagueConfigTable>(change.TargetLid);
    // The badge is that of the club the player is at now; the properties name only the league.
    const auto* badge = FindConfig<ClubConfigTable>(CareerPort::Current().GetClubId());
    Set("isUp", change.IsUpGrade);
    // Without a table row for the league there is no name to insert, so the text stays empty.
    Set("text", league ? Lang::Get(change.IsUpGrade ? LangID::ClubUpGrade : LangID::ClubDownGrade,
                                   {{"LeagueName", league->Name()}})
                       : std::string());
    bonus.Set("text", "+" + Amount(change.Bonus));
    clubIcon.SetPicture(badge ? BadgePath(badge->icon) : std::string());
    // A move still running from an earlier showing would overwrite the offset set below.
    Tween::KillAll(clubIcon);
    Tween::KillAll(light);
    clubIcon.SetOffset({0, change.IsUpGrade ? 260. : -260.});
}

// The badge rises after a promotion, and sinks after a relegation.
void ClubLevelChangeUI::OnShown() {
    // OutBack goes slightly past the resting place and returns, which gives the promotion a
    // bounce. The relegation takes longer and only slows down.
    Move(clubIcon, {0, 0}, Properties().IsUpGrade ? 0.9 : 1.6)
        .With(Properties().IsUpGrade ? Ease::OutBack : Ease::OutQuad)
        .Play();
    TurnToRest(light);
}

} // namespace Kickvale
