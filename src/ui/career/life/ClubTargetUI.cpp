/*
 * Plays the meeting in which the season target is announced. OnPropertiesSet starts the first
 * dialog, and after that each click either cuts the running animation short or moves on by one
 * line. The counter of lines shown decides which line comes next and whether it is the last.
 */
#include "ui/career/life/ClubTargetUI.h"

#include "career/person/Person.h"
#include "data/common/RankString.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/LeagueLines.h"
#include "world/Club.h"

namespace Kickvale {

namespace {

constexpr int LongestTalk = 41;

const ScreenEntry<ClubTargetUI> entry{
    ScreenIds::ClubTargetUI, [] {
        return ClubTargetProperties{LongestTalk, "Finish in the top four, for the Continental Cup"};
    }};

const CareerMode::Words& Words() { return CareerMode::Current().words; }

// Prefers the speaker fixed by the career mode, then the coach of the club, and uses "coach" when
// there is no club or it has no coach.
std::string SpeakerIn(const ClubBase* club) {
    if (!Words().speaker.empty()) return std::string(Words().speaker);
    const CoachBase* coach = club ? club->GetCoach() : nullptr;
    return coach ? SpeakerOf(coach->Id, BadgePath(club->Icon)) : "coach";
}

} // namespace

ClubTargetUI::ClubTargetUI() {
    hidden.OnClick([this] {
        AudioManager::Instance().PlaySound(SoundId::NORMAL_BTN_CLICK);
        // Only when there was nothing to skip does the click count as a wish for the next line.
        if (!_meeting.Skip()) ShowNext();
    });
}

void ClubTargetUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::EVENT_POPUP);
    // The screen may open again, and must then begin with the first line.
    clickCount = 0;
    lectureText.SetText("");
    const ClubBase* club = OwnClub();
    // A rank of 0 means that there is no last season to show.
    bool hasPast = club && club->LastSeasonRank > 0;
    Set("before", hasPast ? RankString(club->LastSeasonRank) : "");
    Set("speaker", SpeakerIn(club));
    _meeting.FirstDialogAnimation(Lang::Get(LangID::ClubHoldingMeeting), Lang::Get(Words().atTraining), 0.6);
}

// Shows the next line of the board's speech. The target appears with the last one.
void ClubTargetUI::ShowNext() {
    // The table writes this for a line that is not used.
    constexpr std::string_view Nothing = "0";
    std::vector<std::string> lines;
    if (const ClubTargetConfig* target = CareerMode::Current().FindTarget(Properties().CfgId))
        for (std::string line : {target->Dialogue1(), target->Dialogue2()})
            if (line != Nothing) lines.push_back(std::move(line));
    // Even a target without dialogue needs one line, because the target appears with the last one.
    if (lines.empty()) lines.emplace_back();
    // Further clicks after the last line do nothing.
    if (clickCount >= int(lines.size())) return;
    bool isFirst = clickCount == 0;
    if (isFirst) AudioManager::Instance().PlaySound(SoundId::OTHER_BATTLE_RESULT_UI_2);
    // The counter grows here, before the test for the last line below. With two lines, the first
    // click leaves it at 1 and the second at 2, which marks the last.
    std::string line = StringUtil::replace(lines[size_t(clickCount++)], {{"name", Person::Current()->Name()}});
    _meeting.SecondDialogAnimation(Lang::Get(Words().meeting), Properties().TargetContent, isFirst ? 0.8 : 0,
                                   std::move(line), clickCount == int(lines.size()));
}

} // namespace Kickvale
