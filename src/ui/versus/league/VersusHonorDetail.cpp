/*
 * Shows one honour and a row for each time it was won. OnPropertiesSet takes the text from the
 * current play mode and the wins from VersusUser, and VersusHonorItem fills a row with the help of
 * WinnerOf. An honour unknown to the play mode leaves the screen unfilled.
 */
#include "ui/versus/league/VersusHonorDetail.h"

#include "data/constants/HonorId.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "ui/modes/PlayMode.h"
#include "ui/versus/VersusFootballers.h"
#include "ui/versus/VersusLines.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

const ScreenEntry<VersusHonorDetail> entry{ScreenIds::VersusHonorDetail,
                                           [] { return VersusHonorDetailProperties{HonorId::VERSUS_MOST_GOAL}; }};

// "Kofi Mensah: 21", or "Points: 88" for an honour of the whole club.
std::string WinnerOf(const VersusHonor& honor) {
    const PlayerConfig* row = honor.PlayerId > 0 ? FindConfig<PlayerConfigTable>(honor.PlayerId) : nullptr;
    // A stored title goes first; the name from the table is used only if the title is empty and a
    // row was found.
    std::string name = honor.Title.empty() && row ? row->name() : honor.Title;
    std::string text = name + honor.PlayerName;
    // The search starts behind the name, so a colon within it stays as it is. "Kofi Mensah" and
    // ":21" become "Kofi Mensah: 21".
    size_t colon = text.find(':', name.size());
    return colon == text.npos ? text : text.replace(colon, 1, ": ");
}

} // namespace

void VersusHonorItem::Show(const VersusHonor& honor, int) {
    face.SetPicture(honor.PlayerId > 0 ? FootballerOf(honor.PlayerId, 0, OwnBadge()).face : "");
    hornorTitle.SetText(WinnerOf(honor));
    hornorTitle.Set("note", VersusFunctionHelper::GetLeagueGradeInShow(honor.LeagueGrade, true));
    hornorTime.SetText(FullDayOf(honor.Time));
}

void VersusHonorDetail::OnPropertiesSet() {
    std::optional<HonorText> text = PlayMode::Current().FindHonor(Properties().honorId);
    if (!text) return;
    tropyTitle.SetText(text->name);
    tropyImage.SetPicture(text->icon);
    description.SetText(text->desc);
    const std::vector<VersusHonor>* won = VersusUser::Instance().GetHornorList(Properties().honorId);
    // No list and an empty one both mean that the honour was not won yet.
    Set("firstWon", won && !won->empty() ? FullDayOf(won->front().Time) : "");
    honors.SetData(won ? *won : std::vector<VersusHonor>());
}

} // namespace Kickvale
