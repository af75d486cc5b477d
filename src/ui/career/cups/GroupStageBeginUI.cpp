/*
 * Shows the group of the player's side in one of two cups: its letter, the names in it and the
 * side's own matches. The screen entry yields properties only while such a group exists, and they
 * carry just the cup's type. The panel therefore finds cup and group again, and falls back to
 * empty texts and an empty list if either is gone.
 */
#include "ui/career/cups/GroupStageBeginUI.h"

#include "competitions/LeagueManager.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "framework/StringUtils.h"
#include "screen/Clips.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/LeagueLines.h"
#include "ui/widgets/PlayerItem.h"

namespace Kickvale {

namespace {

// None unless the player's side is in a group.
std::optional<GroupStageBeginProperties> Drawn(GroupStageType type, int cupId) {
    auto* cup = dynamic_cast<const CupBase*>(FindLeague(cupId));
    return cup && cup->GetUserGroup() ? std::optional(GroupStageBeginProperties{type}) : std::nullopt;
}

const ScreenEntry<GroupStageBeginUI> entry{
    ScreenIds::GroupStageBeginUI, [] { return Drawn(GroupStageType::ChampionLeague, LeagueType::CHAMPIONS_LEAGUE); },
    [] { return Drawn(GroupStageType::WorldCup, LeagueType::WORLD_CUP); }};

} // namespace

void GroupStageBeginUI::OnPropertiesSet() {
    bool isWorldCup = Properties().type == GroupStageType::WorldCup;
    Set("isWorldCup", isWorldCup);
    titleText.SetText(Lang::Get(isWorldCup ? LangID::WCLGroupSetting : LangID::QCLGroupSetting));
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);

    auto* cup =
        dynamic_cast<const CupBase*>(FindLeague(isWorldCup ? LeagueType::WORLD_CUP : LeagueType::CHAMPIONS_LEAGUE));
    const GroupBase* group = cup ? cup->GetUserGroup() : nullptr;
    std::string letter = group ? StringUtil::NumberToChar(group->GroupId) : std::string();
    Set("letter", letter);
    groupText.SetText(
        Lang::Get(isWorldCup ? LangID::WCLGroupGongxi : LangID::GroupTextGongXi, {{"GroupName", letter}}));
    // Binds the words within each name; the next step then makes the space after each comma
    // breakable again.
    std::string names = KeptTogether(group ? group->GetNames() : std::string());
    Tavo::StringUtils::ReplaceAll(names, ",\u00A0", ", "); // a line may only end between two names
    groupClubsName.SetText(Lang::Get(LangID::GroupTextSameGroup, {{"Names", names}}));

    std::vector<FixtureLine> matches;
    // A group can only have come from `cup`, so testing it covers the cup as well.
    if (group) matches = FixturesOf(cup->NowSeason->GetGroupStage().GetCourse(cup->GetUserTeam()->Id()));
    for (FixtureLine& match : matches) { // the draw shows dates, also of matches that have been played since
        // For a played match the date is in `note`, so it moves into `score` and leaves the note
        // empty. This must come before `played` is cleared, or the result would stay in the row.
        if (match.played) match.score = std::exchange(match.note, {});
        match.played = false;
        match.winner = {};
    }
    courseItemList.SetData(matches);
    engine::PlayClip(letterPlate, engine::Clip::Crown);
}

} // namespace Kickvale
