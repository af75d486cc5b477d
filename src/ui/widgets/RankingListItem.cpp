/*
 * Fills one row of a ranking, with a medal in place of the number for the first three, and builds
 * picture paths from ids that were sent.
 */
#include "ui/widgets/RankingListItem.h"

#include "data/tables/ConfigManger.h"
#include "data/tables/WorldCupConfig.h"

namespace Kickvale {

namespace {

std::string PlaceOf(int rank) {
    // A rank below 1 has no place and gets a dash. LastRank itself is still written as a number;
    // only ranks beyond it get the plus.
    if (rank < 1) return "–";
    return rank > RankingListItemData::LastRank ? fmt::format("{}+", RankingListItemData::LastRank)
                                                : std::to_string(rank);
}

} // namespace

std::string RankingListItem::PictureOf(std::string_view folder, const std::string& sent) {
    if (folder == ResPath::FACE && sent.starts_with("https://")) return sent; // people may have a photo, clubs a badge
    // Only digits are joined to the folder, so "12" gives the folder followed by 12, while an
    // empty or other text gives no picture.
    bool isNumber = !sent.empty() && sent.find_first_not_of("0123456789") == sent.npos;
    return isNumber ? std::string(folder) + sent : "";
}

void RankingListItem::Show(const RankingListItemData& entry, int) {
    Set("own", entry.IsOwn);
    Set("hasPlaces", entry.HasPlaces);
    bool hasMedal = entry.Rank >= 1 && entry.Rank <= 3;
    Set("medal", hasMedal ? entry.Rank : 0);
    rankTxt.SetText(hasMedal ? "" : PlaceOf(entry.Rank));
    profileImg.SetPicture(entry.ProfileUri);
    nameTxt.SetText(entry.Name);
    // A nation that is not in the table leaves the picture empty, though "showsFlag" stays on.
    bool hasFlag = entry.ShowNationFlag && FindConfig<WorldCupNationalTeamConfigTable>(entry.Nation);
    Set("showsFlag", entry.ShowNationFlag);
    nationFlag.SetPicture(hasFlag ? std::string(ResPath::NATIONALTEAM_ICON) + std::to_string(entry.Nation) : "");
    valueTxt1.SetText(entry.Value1);
    valueTxt2.SetText(entry.Value2);
    valueTxt3.SetText(entry.Value3);
}

} // namespace Kickvale
