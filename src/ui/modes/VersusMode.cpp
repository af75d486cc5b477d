/*
 * Describes the versus mode to the screens: which of them it uses, and its texts for honours and
 * seasons. Its data comes from VersusUser and the server's clock, not from a career; what it does
 * not override keeps PlayMode's defaults.
 */
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "framework/TimeUtils.h"
#include "ui/modes/PlayMode.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

using Tavo::TimeUtils;

namespace {

int64_t Now() { return VersusTimeManager::Instance().ServerGameTime; }

class VersusMode : public PlayMode {
public:
    VersusMode()
        : PlayMode(PlayModelType::Versus,
                   {ScreenIds::VersusCreateUI, ScreenIds::VersusMainUI, ScreenIds::VersusNavigationUI,
                    ScreenIds::LoadingUI, LangID::VersusQuitGame}) {}

    // The honour's id plays no part: the year is that of the server's game time at the moment of
    // the call.
    std::string Engraving(int) const override {
        return fmt::format("{} · {}", VersusUser::Instance().ClubName(), TimeUtils::ToTimeStr(Now(), "yyyy"));
    }
    std::string SeasonDates() const override {
        const VersusSeason* season = VersusUser::Instance().GetCurrentSeason();
        return season ? season->GetSeasonName() : std::string();
    }
    bool HasPlayedThisSeason() const override {
        const VersusSeason* season = VersusUser::Instance().GetCurrentSeason();
        return season && season->CurrentRoundPlayed > 0;
    }

    std::optional<HonorText> FindHonor(int id) const override {
        return HonorOf(FindConfig<VersusHonorConfigTable>(id));
    }
};
// Needs no caller: its construction enters it in PlayMode's table, where PlayMode::Current finds
// it.
const VersusMode mode;

} // namespace

} // namespace Kickvale
