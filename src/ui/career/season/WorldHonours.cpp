/*
 * Looks up what the pages of a yearly honour need from a configId: honour, year, texts and
 * fanfare. HonorOf is the base for the texts and the fanfare, and its 0 for a missing row leads on
 * to the general sounds. FaceOf works from a candidate's id instead and tries footballers before
 * coaches.
 */
#include "ui/career/season/WorldHonours.h"

#include "data/constants/HonorId.h"
#include "data/constants/ResPath.h"
#include "data/constants/SoundId.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/LeagueLines.h"
#include "world/CareerPort.h"

#include <algorithm>

namespace Kickvale {

int WorldHonours::HonorOf(int configId) {
    const auto* row = FindConfig<WorldHonorConfigTable>(configId);
    return row ? row->HonorId : 0;
}

int WorldHonours::YearOf(int configId) {
    const auto* row = FindConfig<WorldHonorConfigTable>(configId);
    return row ? row->YearTitle : 0;
}

HonorText WorldHonours::TextOf(int configId) {
    return PlayMode::Current().FindHonor(HonorOf(configId)).value_or(HonorText{});
}

std::string WorldHonours::FaceOf(int candidate) {
    FootballerText man = CareerMode::Current().FindFootballer(candidate);
    // An id that no footballer answers to is a coach's, unless it is the user's own.
    if (man.name.empty() && candidate != CareerPort::Current().GetID()) return CoachFaceOf(candidate, "");
    // The user may not be found as a footballer; his badge then comes from his present club, if he
    // has one.
    const ClubBase* club = man.name.empty() ? OwnClub() : nullptr;
    std::string badge = club ? club->Icon : man.clubIcon;
    // The folder is put in front only of a real badge, so that no badge stays an empty string.
    return Kickvale::FaceOf(candidate, badge.empty() ? "" : std::string(ResPath::CLUB_ICON) + badge);
}

void WorldHonours::PlayFanfare(int configId, bool isAward) {
    struct Fanfare {
        int honorId; // 0: any other
        std::string_view notice, award;
    };
    static constexpr Fanfare fanfares[] = {
        {HonorId::WORLD_PLAYER, SoundId::WORLD_BEST_CANDIDATE, SoundId::WORLD_BEST_WIN},
        {HonorId::EUROPE_MVP, SoundId::EUROPE_BEST_CANDIDATE, SoundId::EUROPE_BEST_WIN},
        {HonorId::EUROPE_GOLDEN_BOOT_AWARD, SoundId::GOLDEN_BOOT_CANDIDATE, SoundId::GOLDEN_BOOT_WIN},
        {0, SoundId::SFX_CANDIDATE, SoundId::SFX_WIN}};
    // The row with 0 matches any honour, so the search always finds one and may be dereferenced.
    // It has to stay last, or it would hide the rows after it.
    const Fanfare& fanfare = *std::ranges::find_if(
        fanfares, [&](const Fanfare& row) { return row.honorId == HonorOf(configId) || row.honorId == 0; });
    AudioManager::Instance().PlaySound(isAward ? fanfare.award : fanfare.notice);
}

int WorldHonours::Sample(int honorId) {
    const auto& rows = ConfigList<WorldHonorConfigTable>();
    auto row = std::ranges::find(rows, honorId, &WorldHonorConfig::HonorId);
    return row == rows.end() ? 0 : row->id;
}

} // namespace Kickvale
