/*
 * Fills the squad page in one pass when its properties are set: the coach first, then one
 * `SquadLine` for each shirt number. The same class serves two screen ids, one for each career.
 * Without a club, the texts and pictures fall back to empty or placeholder values and `emptyText`
 * takes the place of the rows.
 */
#include "ui/career/club/ClubPlayerUI.h"

#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/LeagueLines.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

const ScreenEntry<ClubPlayerUI> footballer{ScreenIds::ClubPlayerUI}, coach{ScreenIds::CoachClubPlayerUI};

SquadLine LineOf(const IPlayer& player, int shirt, const ClubBase& club) {
    // A position id without a config row gives an empty role, so the player is still listed.
    const PositionConfig* position = FindConfig<PositionConfigTable>(player.GetPositionId());
    return {.num = shirt,
            .name = player.Name(),
            .role = position ? position->name() : std::string(),
            .face = FaceOf(player.GetID(), BadgePath(club.Icon)),
            .position = player.GetPositionId(),
            .captain = player.IsCaptain,
            .own = player.GetID() == CareerPort::Current().GetID(),
            .condition = CareerMode::Current().ConditionOf(player)};
}

} // namespace

ClubPlayerUI::ClubPlayerUI(std::string_view id) : Panel(id, "ClubPlayerUI") {}

void ClubPlayerUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    const ClubBase* club = OwnClub();
    const CoachBase* coach = club ? club->GetCoach() : nullptr;
    coachNameText.SetText(coach ? coach->GetName() : Lang::Get(LangID::None));
    std::string side = club ? BadgePath(club->Icon) : std::string();
    Set("side", side);
    Set("coachFace", coach ? CoachFaceOf(coach->Id, side) : std::string());
    std::vector<SquadLine> men;
    std::vector<int> shirts = club ? club->GetShirts() : std::vector<int>();
    // Shirts and players are paired by index, so both lists must have the same order.
    for (size_t i = 0; i < shirts.size(); ++i) men.push_back(LineOf(*club->GetPlayers()[i], shirts[i], *club));
    // `front()` needs at least one line, so the test for emptiness comes first.
    Set("condition", !men.empty() && men.front().condition);
    emptyText.SetActive(men.empty());
    squad.SetData(std::move(men));
}

} // namespace Kickvale
