/*
 * Celebrates a signed contract in steps. `OnPropertiesSet` prepares the text, badge and shirt with
 * the badge still invisible; `OnShown` starts the lights, the badge's clip and the fading text;
 * `OnHide` stops the lights and the badge. The career hears of the signing through `OnSigned` only
 * in `OnHidden`, at the very end.
 */
#include "ui/career/contracts/UserClubSignUI.h"

#include "data/constants/GameConst.h"
#include "data/constants/LangID.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "framework/StringUtils.h"
#include "screen/Clips.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/ScreenUtil.h"
#include "world/CareerPort.h"
#include "world/IPlayer.h"

namespace Kickvale {

namespace {

// A club's id, not a length: the second sample below opens the page with it.
constexpr int LongestName = 106102;

const ScreenEntry<UserClubSignUI> entry{ScreenIds::UserClubSignUI,
                                        [] { return UserClubSignProperties{GameConst::FIRST_CLUB_ID}; },
                                        [] { return UserClubSignProperties{LongestName}; }};

// Looks through all contracts, and a single agreed renewal is enough. The contract must therefore
// already be in the state `AGREE` when the page is filled.
bool IsRenewal() {
    return std::ranges::any_of(CareerMode::Current().Clubs().ContractDic, [](const auto& offer) {
        return offer.second.State == ContractState::AGREE && offer.second.Type == ContractType::RENEWAL;
    });
}

} // namespace

void UserClubSignUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    continueText.SetAlpha(0);
    const auto* club = FindConfig<ClubConfigTable>(Properties().clubId);
    // For an unknown id the text, badge and shirt are left as they are.
    if (!club) return;
    std::string welcome =
        Lang::Get(IsRenewal() ? LangID::StayAtClub : LangID::WelcomJoinClub, {{"ClubName", club->name()}});
    Tavo::StringUtils::ReplaceAll(welcome, "-", "\u2011"); // no line break within a club's name
    clubName.SetText(welcome);
    clubIcon.SetPicture(ResPath::CLUB_ICON, club->icon);
    CareerPort& career = CareerPort::Current();
    const IPlayer* player = career.Model();
    // A motion still running from an earlier showing could bring the badge back too soon, so it is
    // ended before the badge is made invisible.
    Tween::KillAll(clubIcon);
    clubIcon.SetAlpha(0); // until the shirt is up
    // Without a player model the shirt gets the number 0.
    shirt.Show(fmt::format("Sprites/ClubShirt/{}", club->icon), career.Name(), player ? player->Num() : 0,
               career.Country());
}

void UserClubSignUI::OnShown() {
    lights.Begin();
    // The clip and its sound start together, half a second after the page is shown.
    engine::Motion(clubIcon)
        .Pause(0.5)
        .Call([this] {
            engine::PlayClip(clubIcon, engine::Clip::Crown);
            AudioManager::Instance().PlaySound(SoundId::CROWN_POPUP);
        })
        .Play();
    AnimationUtil::TextFadeIn(continueText, 0.8, 2);
}

void UserClubSignUI::OnHide() {
    lights.Stop();
    Tween::KillAll(clubIcon); // its sound would follow on the next page
    continueText.SetAlpha(0);
}

void UserClubSignUI::OnHidden() { CareerMode::Current().OnSigned(Properties().clubId); }

} // namespace Kickvale
