/*
 * Runs two dressing-room panels, a talk to the team and the end of a quarrel. Both work alike: the
 * constructor binds the confirm button through the video manager, and setting the properties plays
 * a sound, fills the room and reports that the video button is on show.
 */
#include "ui/coach/squad/CoachCollectiveTalkUI.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "data/common/AppEventManager.h"
#include "data/common/GameTime.h"
#include "data/constants/LangID.h"
#include "platform/ads/RewardVideoAdManager.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachCollectiveTalkUI> talk{ScreenIds::CoachCollectiveTalkUI};
const ScreenEntry<LockerRoomRiotUI> riot{ScreenIds::LockerRoomRiotUI};

} // namespace

CoachCollectiveTalkUI::CoachCollectiveTalkUI() {
    // The deed and the closing of the panel form one callback, handed over under this panel's
    // video id. `OnPropertiesSet` must report the same id, so that button and video belong
    // together.
    confirmBtn.OnClick(RewardVideoAdManager::VideoBtn(VideoId::CoachCollectiveTalk, [this] {
        CoachUser::Instance().ClubManager->Talk.DoCollectiveTalk();
        Hide();
    }));
}

void CoachCollectiveTalkUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    room.Show();
    AppEventManager::RewardVideoAdButtonShowed(VideoId::CoachCollectiveTalk);
}

LockerRoomRiotUI::LockerRoomRiotUI() {
    confirmBtn.OnClick(RewardVideoAdManager::VideoBtn(VideoId::CoachLockerRoomRiot, [this] {
        CoachUser::Instance().BattleManager->DoLockerRoomRiot();
        Hide();
    }));
}

void LockerRoomRiotUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    // The ringleader takes the middle place only if the club knows him; otherwise the room shows
    // the captain there.
    room.Show(CoachUser::Instance().BattleManager->Ringleader);
    AppEventManager::RewardVideoAdButtonShowed(VideoId::CoachLockerRoomRiot);
    Set("week", GameTime::NowTime / GameConst::WEEK);
    descriptionText.SetText(Lang::Get(LangID::UILockerRoomRiotDesc));
}

} // namespace Kickvale
