/*
 * Fills one row of a ranking board from its data. PictureOf and PlaceOf turn raw values into
 * something that can be shown, and give an empty path or a dash for values they can't use.
 */
#include "ui/settings/RankingListItem.h"

#include "data/tables/ConfigManger.h"
#include "data/tables/WorldCupConfig.h"

namespace Kickvale {

namespace {

// Other players send the addresses of their pictures, so only those of the safe web are asked for.
std::string PictureOf(const std::string& profile) {
    if (profile.starts_with("https://")) return profile;
    // Digits alone are a portrait number: "12" becomes the portrait path followed by 12, while
    // "12a" or an http address gives no picture.
    bool isPortrait = !profile.empty() && profile.find_first_not_of("0123456789") == profile.npos;
    return isPortrait ? std::string(ResPath::PORTRAIT) + profile : "";
}

std::string PlaceOf(int rank) {
    // Place 1000 is shown as it is, 1001 as "1000+".
    if (rank < 1) return "–";
    return rank > RankingListItemData::LastRank ? fmt::format("{}+", RankingListItemData::LastRank)
                                                : std::to_string(rank);
}

} // namespace

void RankingListItem::Show(const RankingListItemData& entry, int) {
    Set("own", entry.IsOwn);
    // Places 1 to 3 pass through; 0, negative places and 4 onwards all give 0.
    Set("medal", entry.Rank <= 3 ? std::max(entry.Rank, 0) : 0);
    rankTxt.SetText(PlaceOf(entry.Rank));
    profileImg.SetPicture(PictureOf(entry.ProfileUri));
    nameTxt.SetText(entry.Name);
    bool hasFlag = entry.ShowNationFlag && FindConfig<WorldCupNationalTeamConfigTable>(entry.Nation);
    Set("showsFlag", entry.ShowNationFlag);
    nationFlag.SetPicture(hasFlag ? std::string(ResPath::NATIONALTEAM_ICON) + std::to_string(entry.Nation) : "");
    valueTxt1.SetText(entry.Value1);
    valueTxt2.SetText(entry.Value2);
    valueTxt3.SetText(entry.Value3);
}

} // namespace Kickvale
