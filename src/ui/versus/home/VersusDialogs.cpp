/*
 * Runs four dialogs of the versus mode: the code for a league among friends, the pace of the first
 * league, an explanation of leagues, and a notice with an optional action. The code dialog does
 * not enrol the club itself; it checks the digits and sends them with a VersusEnroll event. Its
 * OnConfirm compares the service's time with _announced, which OnPropertiesSet notes on opening.
 */
#include "ui/versus/home/VersusDialogs.h"

#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "engine/Random.h"
#include "framework/net/ServiceChoice.h"
#include "ui/common/AudioManager.h"
#include "ui/versus/VersusLines.h"
#include "versus/VersusSession.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/season/VersusScheduleHelper.h"

#include <QClipboard>
#include <QGuiApplication>

namespace Kickvale {

namespace {

const ScreenEntry<VersusEnrollPswdUI> code{ScreenIds::VersusEnrollPswdUI};
const ScreenEntry<VersusRookieUI> rookie{ScreenIds::VersusRookieUI};
const ScreenEntry<VersusLeagueIntroductionUI> introduction{ScreenIds::VersusLeagueIntroductionUI};
const ScreenEntry<VersusScrollTextTipUI> notice{
    ScreenIds::VersusScrollTextTipUI, [] {
        return VersusScrollTextTipProperties{Lang::Get(LangID::VersusPlayerRetireTipTitle),
                                             Lang::Get(LangID::VersusPlayerRetireTip, {{"PlayerName", "Kofi Mensah"}})};
    }};

// A league with a code does not begin every few minutes, as those of beginners do: friends need time to type.
int64_t NextLeague() {
    return VersusScheduleHelper::CalcNextGroupTime(VersusTimeManager::Instance().ServerGameTime, false);
}

} // namespace

VersusEnrollPswdUI::VersusEnrollPswdUI() {
    Button(*this, "confirmBtn").OnClick([this] { OnConfirm(); });
    Button(*this, "howBtn").OnClick([this] { Set("tellsHow", _tellsHow = !_tellsHow); });
    // Each button copies the text that bears its own name. The names are literals, so the captured
    // pointer stays valid after the loop.
    for (const char* name : {"startCommand", "joinCommand"})
        Button(*this, name).OnClick([this, name] {
            QGuiApplication::clipboard()->setText(QString::fromStdString(Text(*this, name).GetText()));
            ErrorTips::Show(LangID::ClipBoardTip);
        });
}

// Each opening starts afresh with an empty field, a new proposal and the start of the next league
// as _announced. OnUpdate is called directly, so that the start is filled in without waiting for
// the next update.
void VersusEnrollPswdUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    std::string host = Tavo::ServiceChoice::SharedService();
    Set("host", host);
    Set("tellsHow", _tellsHow = host.empty()); // digits alone bring no friends to this computer
    pswdText.SetText("");
    Set("proposal", std::to_string(engine::Random::Range(VersusSession::LeastCode, VersusSession::MostCode + 1)));
    _announced = NextLeague();
    OnUpdate();
}

// The next league may begin while this is open.
void VersusEnrollPswdUI::OnUpdate() { Set("begins", MomentOf(NextLeague())); }

// The home screen enrols the club with this code. When the league that he has read of has begun, his friends may play in
// it already. He is asked before he enters another, and again when that one begins before he answers.
void VersusEnrollPswdUI::OnConfirm() {
    // Input that gives no number counts as 0 and goes through the same range check. Both limits
    // are valid codes themselves.
    int64_t digits = pswdText.Number().value_or(0);
    if (digits < VersusSession::LeastCode || digits > VersusSession::MostCode)
        return ErrorTips::Show(LangID::VersusEnrollPswdError);
    // With _announced at 1000, a time of 999 enrols at once, while 1000 already leads to the
    // question.
    if (VersusTimeManager::Instance().ServerGameTime < _announced) {
        EventManager::Dispatch(EventConfig::VersusEnroll, digits);
        return Hide();
    }
    // Must be renewed before the question opens, because its confirmation runs OnConfirm again.
    // With the old value that call would find the league begun once more and ask without end. The
    // second run also reads the digits again.
    _announced = NextLeague();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{.description = Text(*this, "lateQuestion").GetText(),
                                                           .confirmAction = [this] { OnConfirm(); }});
}

VersusRookieUI::VersusRookieUI() {
    Button(*this, "confirmBtn").OnClick([this] { Hide(); });
}

void VersusRookieUI::OnPropertiesSet() {
    int64_t now = VersusTimeManager::Instance().ServerGameTime;
    Set("minutes", VersusScheduleHelper::MinutesBetweenRounds(now, true));
    Set("laterMinutes", VersusScheduleHelper::MinutesBetweenRounds(now, false));
}

VersusLeagueIntroductionUI::VersusLeagueIntroductionUI() {
    Text(*this, "titleText").SetText(Lang::Get(LangID::VersusLeagueIntroTitle));
    constexpr std::pair<LangID, LangID> paragraphs[] = {
        {LangID::VersusLeagueIntroTitle1, LangID::VersusLeagueIntroContent1},
        {LangID::VersusLeagueIntroTitle2, LangID::VersusLeagueIntroContent2},
        {LangID::VersusLeagueIntroTitle3, LangID::VersusLeagueIntroContent3},
        {LangID::VersusLeagueIntroTitle4, LangID::VersusLeagueIntroContent4}};
    // The number is raised before its use, so the first pair fills leagueTitle1 and
    // leagueContent1, and the fourth leagueTitle4 and leagueContent4.
    for (int number = 0; auto [title, content] : paragraphs) {
        ++number;
        Text(*this, fmt::format("leagueTitle{}", number)).SetText(Lang::Get(title));
        Text(*this, fmt::format("leagueContent{}", number)).SetText(Lang::Get(content));
    }
}

VersusScrollTextTipUI::VersusScrollTextTipUI() {
    Button(*this, "confirmBtn").OnClick([this] {
        // The action may be missing, so it is tested before the call. It runs before Finish, while
        // the properties still belong to this notice.
        if (Properties().confirmAction) Properties().confirmAction();
        Finish();
    });
}

void VersusScrollTextTipUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    titleText.SetText(Properties().title);
    desText.SetText(Properties().description);
}

} // namespace Kickvale
