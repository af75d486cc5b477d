/*
 * Offers an extra training in return for a reward video. The training and the closing of the page
 * sit in the callback given to the video button, so the click alone grants nothing; each showing
 * of the offer is reported.
 */
#include "ui/player/life/LosAngeles4amUI.h"

#include "data/common/AppEventManager.h"
#include "platform/ads/RewardVideoAdManager.h"
#include "player/person/User.h"
#include "player/training/UserTrainManager.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

const ScreenEntry<LosAngeles4amUI> entry{ScreenIds::LosAngeles4amUI};

} // namespace

LosAngeles4amUI::LosAngeles4amUI() {
    trainBtn.OnClick(RewardVideoAdManager::VideoBtn(VideoId::LosAngelesTrain, [this] {
        User::Instance().TrainManager->DoLosAngeles4amTrain();
        Hide();
    }));
}

void LosAngeles4amUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    AppEventManager::RewardVideoAdButtonShowed(VideoId::LosAngelesTrain);
}

} // namespace Kickvale
