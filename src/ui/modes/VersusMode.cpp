#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "framework/EventManager.h"
#include "ui/modes/PlayMode.h"

namespace Kickvale {

namespace {

class VersusMode : public PlayMode {
public:
    VersusMode()
        : PlayMode(PlayModelType::Versus,
                   {ScreenIds::VersusCreateUI, ScreenIds::VersusMainUI, ScreenIds::VersusNavigationUI,
                    ScreenIds::LoadingUI, LangID::VersusQuitGame}) {}

    void OpenDiamondShop() const override {
        Tavo::EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusSponsorUI);
    }

    std::optional<HonorText> FindHonor(int id) const override {
        return HonorOf(FindConfig<VersusHonorConfigTable>(id));
    }
};
const VersusMode mode;

} // namespace

} // namespace Kickvale
