/*
 * Shows the end of a career in two stages on one panel. Setting the properties reads the career's
 * end into _end, resets the widgets to the speech and starts dimming the scene. ShowSummary then
 * swaps the speech for the figures, after a click or at once if the properties ask for it. Both
 * stages read _end, so it has to be filled before either is drawn.
 */
#include "ui/career/profile/RetireUI.h"

#include "data/common/StringUtil.h"
#include "data/constants/GameConst.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Faces.h"
#include "world/CareerPort.h"
#include "world/IPlayer.h"

namespace Kickvale {

namespace {

const ScreenEntry<RetireUI> entry{ScreenIds::RetireUI, [] { return RetireProperties(); },
                                  [] { return RetireProperties{.isSpeechOver = true}; }};

std::string Years(const CareerEnd& end) { return fmt::format("{} – {}", end.firstYear, end.lastYear); }

} // namespace

void ClubYearsItem::Show(const ClubYears& stay, int) {
    const auto* club = FindConfig<ClubConfigTable>(stay.clubId);
    clubIcon.SetPicture(club ? BadgePath(club->icon) : std::string());
    clubName.SetText(club ? club->name() : std::string());
    // Known seasons go before the number: a stay with "2025–28" shows that text, one without shows
    // its years as a decimal.
    Set("isDated", !stay.seasons.empty());
    yearsText.SetText(stay.seasons.empty() ? StringUtil::Decimal(stay.years) : stay.seasons);
}

RetireUI::RetireUI() {
    bgBtn.OnClick([this] { ShowSummary(); });
    skipBtn.OnClick([this] { ShowSummary(); });
    leaveBtn.OnClick([this] {
        if (!_counting.IsRunning()) Hide(); // a second click on the speech must not close the summary
    });
    coachBtn.OnClick([this] {
        if (!_counting.IsRunning()) CareerMode::Current().ComeBackAsCoach();
    });
}

void RetireUI::OnPropertiesSet() {
    constexpr double TenLetters = 0.5, Dusk = 40;
    _end = CareerMode::Current().End();
    speech.SetActive(true);
    retirePanel.SetActive(false);
    speechOver.SetActive(false);
    skipBtn.SetActive(true);
    // Stays off until the callback of ShowText turns it on below; up to then skipBtn is the way to
    // the summary.
    bgBtn.SetInteractable(false);
    scene.SetPicture(_end.picture);
    speaker.SetPicture(BustOf(_end.portrait, _end.badge ? BadgePath(_end.badge) : ""));
    speakerName.SetText(_end.name);
    speakerYears.SetText(Years(_end));
    // The tween below takes the scene towards scale 1.2 and alpha 0.3, so a panel that is shown
    // again has to start from 1.
    scene.SetScale(1);
    scene.SetAlpha(1);
    _light = Scale(scene, 1.2, Dusk).Join(Fade(scene, 0.3, Dusk)).With(Ease::Linear).InFewSteps().Play();
    talkDialog.ShowText(_end.speech, TenLetters, [this] {
        bgBtn.SetInteractable(true);
        speechOver.SetActive(true);
        skipBtn.SetActive(false);
    });
    if (Properties().isSpeechOver) ShowSummary();
}

void RetireUI::ShowSummary() {
    constexpr double Appear = 0.8, CountTime = 1.6;
    // The callback is optional, and both samples leave it empty.
    if (Properties().retire) Properties().retire();
    _light.Kill();
    speech.SetActive(false);
    DropFocus(); // from a button of the speech
    retirePanel.SetActive(true);
    AudioManager::Instance().PlaySound(SoundId::TAKE_AWARD);

    CareerPort& career = CareerPort::Current();
    const IPlayer* player = career.Model();
    shirt.Show(fmt::format("Sprites/ClubShirt/{}", std::max(_end.badge, 1)), _end.name, player ? player->Num() : 0,
               career.Country());
    Set("trophies", fmt::format("{}", fmt::join(_end.trophies, " ")));
    nameText.SetText(_end.name);
    yearsText.SetText(Years(_end));
    skillsText.SetText(_end.skills);
    mostLastingClubText.SetText(_end.mostLastingClub);
    honorsText.SetText(fmt::format("{}/{}", _end.honors, _end.allHonors));
    Set("coach", _end.isCoach);

    std::vector<ClubYears> stays;
    // The time at a club is kept in seconds. The cast to double keeps the fraction, so half of
    // YEAR becomes 0.5 and not 0.
    for (auto [club, seconds] : _end.clubs)
        stays.push_back({club, double(seconds) / GameConst::YEAR, _end.seasons[club]});
    clubs.SetData(stays);

    const std::pair<const char*, int> figures[] = {{"playTimesText", _end.playTimes},
                                                   {"goalsText", _end.goals},
                                                   {"assistsText", _end.assists},
                                                   {"championTimesText", _end.championTimes},
                                                   {"promotionsText", _end.promotions},
                                                   {"worldCupsText", _end.worldCups},
                                                   {"ogChampionTimesText", _end.ogChampionTimes},
                                                   {"worldPlayerText", _end.worldAwards}};
    for (auto [id, figure] : figures) {
        // A local handle, copied into the callback because the tween outlives this pass of the
        // loop.
        Text text(*this, id);
        // Each pass overwrites _counting, which ends up with the tween of the last figure. All of
        // them start together and take CountTime, so that one tells leaveBtn and coachBtn whether
        // the counting is still going on.
        _counting = Count(text, 0, figure, CountTime, [text](double value) { text.SetText(int(value)); }).Play();
    }
    retirePanel.SetAlpha(0);
    Fade(retirePanel, 1, Appear).Play();
}

} // namespace Kickvale
