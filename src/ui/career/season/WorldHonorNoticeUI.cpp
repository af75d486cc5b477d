/*
 * Fills the shortlist of a yearly honour: its icons, a message that depends on whether the user is
 * on it, up to three candidates, and the user's own ranks. Texts, faces and the sound come from
 * WorldHonours, by the ConfigId in the properties. NameList and IdList run in parallel, so one
 * index means the same candidate in both.
 */
#include "ui/career/season/WorldHonorNoticeUI.h"

#include "competitions/LeagueManagerBase.h"
#include "data/constants/HonorId.h"
#include "data/constants/LangID.h"
#include "framework/StringUtils.h"
#include "ui/career/season/WorldHonours.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/LeagueLines.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

const ScreenEntry<WorldHonorNoticeUI> entry{
    ScreenIds::WorldHonorNoticeUI,
    [] {
        return WorldHonorNoticeProperties{WorldHonours::Sample(HonorId::WORLD_PLAYER),
                                          true,
                                          {"Ivo Brandt", CareerPort::Current().Name(), "Matteo Grossi"},
                                          {10110104, CareerPort::Current().GetID(), 10110111}};
    },
    [] {
        // Two candidates for three places, with a long name among them.
        return WorldHonorNoticeProperties{WorldHonours::Sample(HonorId::EUROPE_GOLDEN_BOOT_AWARD),
                                          false,
                                          {"Konstantinos Papadopoulos-Anagnostakis", "Kofi Adjei"},
                                          {10110105, 10110112}};
    }};

} // namespace

void WorldHonorNoticeUI::OnPropertiesSet() {
    const WorldHonorNoticeProperties& notice = Properties();
    HonorText honour = WorldHonours::TextOf(notice.ConfigId);
    Tavo::StringUtils::ReplaceAll(honour.name, " ", "\u00a0"); // it stays in one line
    honorIcon.SetPicture(honour.icon);
    honorTitleIcon.SetPicture(honour.titleIcon);
    messageText.SetText(notice.UserIn ? Lang::Get(LangID::UINoticeHonorUserIn, {{"HonorName", honour.name}})
                                      : Lang::Get(LangID::UINoticeHonorUserNotIn));
    // Runs over the texts and not over the names, so a place without a candidate is emptied: with
    // two names the third gets no name, no face and no own mark. Names after the third are not
    // shown.
    for (size_t i = 0; i < std::size(nameTexts); ++i) {
        std::string name = i < notice.NameList.size() ? notice.NameList[i] : std::string();
        nameTexts[i].SetText(name);
        nameTexts[i].Set("face", i < notice.IdList.size() ? WorldHonours::FaceOf(notice.IdList[i]) : "");
        nameTexts[i].Set("own", i < notice.IdList.size() && notice.IdList[i] == CareerPort::Current().GetID());
    }
    // The golden boot has a line of its own, about a lead for the time being. The other honours
    // share one.
    bool isRace = WorldHonours::HonorOf(notice.ConfigId) == HonorId::EUROPE_GOLDEN_BOOT_AWARD;
    ruweiTipsText.SetText(Lang::Get(isRace ? LangID::SomeOneTemporaryLead : LangID::SomeOneRuWei));
    const ClubBase* club = OwnClub();
    // The user may be without a club; both rank texts then say so.
    mineRankText.SetText(club ? club->GetMineRankText() : Lang::Get(LangID::None));
    championsLeagueRank.SetText(club ? CareerMode::Current().World().MakeChampionsLeagueRank(*club)
                                     : Lang::Get(LangID::None));
}

void WorldHonorNoticeUI::OnShown() { WorldHonours::PlayFanfare(Properties().ConfigId, false); }

} // namespace Kickvale
