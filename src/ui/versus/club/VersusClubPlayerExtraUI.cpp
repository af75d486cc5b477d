/*
 * Fills the rows that show a footballer's face, strength, stamina and remaining injury time. The
 * sample squad for opening the screen is built from the club's base data, with stamina and
 * injuries spread over it by simple arithmetic.
 */
#include "ui/versus/club/VersusClubPlayerExtraUI.h"

#include "data/constants/VersusConst.h"
#include "ui/versus/VersusFootballers.h"
#include "ui/widgets/PlayerItem.h"
#include "versus/club/VersusClub.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

// A sample squad with tired and injured footballers.
std::optional<VersusClubPlayerExtraProperties> Squad() {
    if (!VersusUser::Instance().MyClubBase) return std::nullopt;
    VersusClub club;
    club.Init(*VersusUser::Instance().MyClubBase);
    VersusClubPlayerExtraProperties squad;
    for (const auto& [id, player] : club.clubPlayersDic) {
        squad.players.push_back(player);
        // Takes between 0 and 108 points in steps of 18, depending on the id: 10 % 7 is 3, so he
        // loses 54. The change goes to the copy in the list.
        squad.players.back().DelHP(id % 7 * 18);
    }
    constexpr size_t Hurt = 4;
    // Hurts one in four, each for longer than the last: index 0 gets 5430, index 4 gets 8230.
    for (size_t i = 0; i < squad.players.size(); i += Hurt) squad.players[i].SetHurt(5430 + int(i) * 700);
    return squad;
}

const ScreenEntry<VersusClubPlayerExtraUI> entry{ScreenIds::VersusClubPlayerExtraUI, Squad};

} // namespace

void VersusClubPlayerExtraOSA::Show(const VersusPlayer& player, int) {
    constexpr int64_t Hour = 3600, Minute = 60;
    // The value is used as seconds that are left, and a negative one counts as healthy.
    int64_t left = std::max<int64_t>(player.InjuredEndTime, 0);
    FootballerLine footballer = FootballerOf(player, OwnBadge());
    face.SetPicture(footballer.face);
    nameText.SetText(FittingName(footballer.name, 16));
    nameText.Set("note", footballer.brief);
    abilityText.SetText(player.GetPositionAbilityScore(player.Position));
    hpText.SetText(static_cast<int>(player._hp));
    Set("stamina", double(player._hp) / VersusConst::INIT_HP);
    // Whole hours and the minutes of the rest; seconds are dropped. 5430 gives 01:30, and less
    // than a minute gives 00:00 though the row is still marked as injured.
    injuredText.SetText(fmt::format("{:02}:{:02}", left / Hour, left % Hour / Minute));
    Set("injured", left > 0);
}

} // namespace Kickvale
