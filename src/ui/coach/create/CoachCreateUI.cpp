/*
 * Creates a new coach, either from scratch or from the record of an earlier career.
 * OnPropertiesSet settles the starting coach in _coach and fills the form; the dice redraws his
 * gifts, and ShowGifts has to follow each change of them. _hasInherited remembers whether a redraw
 * would destroy something. At the end the form calls Regist, which joins its entries with _coach.
 */
#include "ui/coach/create/CoachCreateUI.h"

#include "coach/person/CoachOrigin.h"
#include "data/common/Names.h"
#include "data/common/RankString.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "shell/GameManager.h"
#include "ui/coach/create/CoachTemplateUI.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"

namespace Kickvale {

namespace {

// Portrait icons are numbered from here, while the form counts pictures from 0: icon "105" is
// picture 4, and Regist turns 4 back into "105".
constexpr int FirstPortrait = 101;

const ScreenEntry<CoachCreateUI> entry{ScreenIds::CoachCreateUI, [] { return CoachCreateProperties{}; }};

} // namespace

// The pair holds the formation's id and its level. An id without a row shows an empty name.
void KnownFormation::Show(const std::pair<int, int>& formation, int) {
    const auto* row = FindConfig<CoachFormationConfigTable>(formation.first);
    icon.SetPicture(ResPath::FORMATION_ICON, formation.first);
    nameText.SetText(row ? row->Name() : std::string());
    levelText.SetText(LevelString(formation.second));
}

CoachCreateUI::CoachCreateUI() : _form(*this, [this](std::string name) { return Regist(std::move(name)); }) {
    diceBtn.OnClick([this] { OnDice(); });
    footballerBtn.OnClick([] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, CoachTemplateUI::ScreenId,
                               CoachTemplateProperties{CoachTemplateUI::Templates()});
    });
}

void CoachCreateUI::OnPropertiesSet() {
    auto [record, isHeir] = Properties();
    // An heir's record is read as a coach's, any other record but 0 as a footballer's. 0 without
    // an heir means a fresh start.
    std::optional<NewCoach> former = isHeir        ? CoachOrigin::Coach(record)
                                     : record != 0 ? CoachOrigin::Footballer(record)
                                                   : std::nullopt;
    // A record that can't be read is reported, and the page goes on with a beginner.
    if (record != 0 && !former) ErrorTips::Show(LangID::CareerUnreadable);
    _coach = former ? *former : CoachOrigin::NewBeginner();
    int picture = std::atoi(_coach.icon.c_str()) - FirstPortrait;
    if (!former) {
        AudioManager::Instance().PlaySound(SoundId::DICE_ROLL); // new coaches are drawn by lot
        _form.ShowRandom(picture);
    } else {
        _form.Show(isHeir ? CreationForm::NameOfHeir(_coach.sourceName, _coach.reincarnationCount - 1) : _coach.name,
                   picture, _coach.country);
    }
    footballerBtn.SetActive(!isHeir && !CoachTemplateUI::Templates().empty());
    _hasInherited = former.has_value();
    ShowGifts();
}

// Asks before it replaces what an earlier career has left him.
void CoachCreateUI::OnDice() {
    auto draw = [this] {
        AudioManager::Instance().PlaySound(SoundId::DICE_ROLL);
        CoachOrigin::Draw(_coach);
        // Nothing inherited is left after a draw, so the next roll doesn't ask.
        _hasInherited = false;
        ShowGifts();
    };
    if (!_hasInherited) return draw();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{.description = Lang::Get(LangID::ReplaceInheritance),
                                                           .confirmAction = draw,
                                                           .destroys = true});
}

void CoachCreateUI::ShowGifts() {
    std::vector<AbilityLine> lines;
    for (auto [id, level] : _coach.abilityData)
        lines.push_back({.id = id, .name = CareerMode::Current().AbilityName(id), .level = level});
    // Sorted by id, so the lines keep one order whatever order abilityData yields.
    std::ranges::sort(lines, {}, &AbilityLine::id);
    abilities.SetData(lines);
    formations.SetData(std::vector<std::pair<int, int>>(_coach.formationData.begin(), _coach.formationData.end()));
}

engine::Routine<> CoachCreateUI::Regist(std::string name) {
    // The form's entries go into a copy; _coach itself keeps its name, icon and country.
    NewCoach coach = _coach;
    coach.name = std::move(name);
    coach.icon = std::to_string(FirstPortrait + _form.Picture());
    coach.country = _form.Country();
    return GameManager::Instance().RegistCoach(std::move(coach));
}

} // namespace Kickvale
