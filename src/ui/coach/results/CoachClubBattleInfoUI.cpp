/*
 * Introduces the opposing club from the properties: badge, coach, formation, tactic and star
 * footballer. The club itself is required, but its coach, the star and the rows in the config
 * tables may each be missing, and each has its own fallback. Without properties from a caller, the
 * screen entry can build them from the current battle.
 */
#include "ui/coach/results/CoachClubBattleInfoUI.h"

#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "data/common/RankString.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/Faces.h"

namespace Kickvale {

namespace {

// Without a current battle, or without an opponent in it, there is nothing to show and the result
// is `nullopt`.
std::optional<CoachClubBattleInfoProperties> LastOpponent() {
    CoachBattle* battle = CoachUser::Instance().BattleManager->CurBattle.get();
    CoachBattleClub* opponent = battle ? battle->GetOpponentClub(CoachUser::Instance().GetClubId()) : nullptr;
    return opponent ? std::optional(CoachClubBattleInfoProperties(opponent->Club)) : std::nullopt;
}

const ScreenEntry<CoachClubBattleInfoUI> entry{ScreenIds::CoachClubBattleInfoUI, &LastOpponent};

} // namespace

CoachClubBattleInfoUI::CoachClubBattleInfoUI() {
    // Both buttons just close the panel, so they are bound by id and have no members.
    for (const char* button : {"btn", "closeBtn"}) Button(*this, button).OnClick([this] { Hide(); });
}

void CoachClubBattleInfoUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    const CoachClub& club = *Properties().club;
    std::string badge = BadgePath(club.Icon);
    titleText.SetText(club.Name);
    clubIcon.SetPicture(badge);
    const CoachBase* coach = club.Coach;
    // The coach and his row are tested separately: a coach without a row still shows his name,
    // with an empty level.
    const auto* row = coach ? FindConfig<CoachConfigTable>(coach->Id) : nullptr;
    Set("speaker", coach ? SpeakerOf(coach->Id, badge) : std::string());
    coachName.SetText(coach ? coach->GetName() : Lang::Get(LangID::None));
    coachLevel.SetText(row ? LevelString(row->FormationLevel) : std::string());
    formationIcon.SetPicture(ResPath::FORMATION_ICON, Properties().defaultFormationId);
    const auto* tactic = FindConfig<CoachTacticsConfigTable>(Properties().tacticsId);
    tacticText.SetText(tactic ? tactic->name() : std::string());
    const CoachNPCPlayer* star = Properties().superStar;
    // The same holds for the star: a position that the table lacks leaves that field empty, but
    // his name, strength and face remain.
    const auto* position = star ? FindConfig<PositionConfigTable>(star->GetPositionId()) : nullptr;
    starText.SetText(star ? star->Name() : Lang::Get(LangID::None));
    Set("starPosition", position ? position->name() : std::string());
    Set("starStrength", star ? star->GetPositionAbilityScore() : 0);
    starFace.SetPicture(star ? FaceOf(star->GetID(), badge) : std::string());
}

} // namespace Kickvale
