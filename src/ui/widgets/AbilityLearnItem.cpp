/*
 * Shows one ability with its level and bar, and lets the player add experience to it. Show sets a
 * row up from nothing and remembers level and fill; Refresh runs the bar from these to new values
 * and remembers those. OnAdd only hands the request to the current person, so the row moves when
 * Refresh is called.
 */
#include "ui/widgets/AbilityLearnItem.h"

#include "career/person/Person.h"
#include "data/common/RankString.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LangConfig.h"
#include "ui/modes/CareerMode.h"

namespace Kickvale {

using namespace engine;

namespace {

constexpr double progressTime = 0.35; // for the whole run, however many levels it covers

// Help ids lie in one row per career: a firstHelp of 100 puts ability 3 at 103.
int HelpId(int ability) { return CareerMode::Current().words.firstHelp + ability; }

} // namespace

std::string UseOfAbility(int id) {
    const HelpTipsConfig* help = FindConfig<HelpTipsConfigTable>(HelpId(id));
    return help ? help->Content() : std::string();
}

void ExplainAbility(int id) { HelpTips::Show(HelpId(id)); }

AbilityLearnItem::AbilityLearnItem(std::string_view file) : Layout(file) {
    addBtn.OnClick([this] { OnAdd(); });
    tipBtn.OnClick([this] { ExplainAbility(id); });
}

void AbilityLearnItem::Show(const AbilityLine& ability, int) {
    // Otherwise a run from an earlier ability would go on writing to the bar.
    _run.Kill();
    id = ability.id;
    lastLevel = ability.level;
    lastFillAmount = ability.Fill();
    abilityText.SetText(ability.name);
    Set("use", UseOfAbility(id));
    tipBtn.Set("label", ability.name);
    flash.SetAlpha(0);
    ShowLevel(ability.level);
    progress.SetFill(0);
    _run = Fill(progress, lastFillAmount, progressTime).Play();
}

void AbilityLearnItem::ShowLevel(int level) const { levelText.SetText(LevelString(level)); }

void AbilityLearnItem::Refresh(int targetLevel, int targetExp, int upExp) {
    _run.Complete(); // ends the last run, so that the player need not wait for it
    double target = upExp > 0 ? double(targetExp) / upExp : 0;
    int levels = targetLevel - lastLevel;
    // Distance in whole bars: from level 3, half full, to level 5, a quarter full, is 0.25 + 2 -
    // 0.5 = 1.75. The steps then take 0.1, 0.2 and 0.05, together progressTime.
    double way = target + levels - lastFillAmount;
    if (way == 0) return;

    Motion run;
    double from = lastFillAmount;
    for (int level = lastLevel + 1; level <= targetLevel; ++level, from = 0) {
        run.Append(Fill(progress, 1, (1 - from) * progressTime / way).With(Ease::Linear)).Call([this, level] {
            progress.SetFill(0);
            ShowLevel(level);
            Scale(levelText, From(1.5), 0.3).Play();
        });
    }
    run.Append(Fill(progress, target, levels > 0 ? target * progressTime / way : progressTime));
    // Set before the run has finished, so that the next Refresh measures from the target and not
    // from the bar on screen.
    lastLevel = targetLevel;
    lastFillAmount = target;
    _run = run.Play();
    Fade(flash, From(0.8), 0.5).Play();
}

void AbilityLearnItem::OnAdd() const {
    Person* person = Person::Current();
    if (!person || !person->CheckCanAssignExpOnce()) return ErrorTips::Show(LangID::ErrorCanNotAssignExp);
    if (lastLevel <= 0 || lastLevel >= GameConst::ABILITY_MAX_LEVEL)
        return ErrorTips::Show(LangID::ErrorAbilityLevelMax);
    person->AssignExpOnce(id);
}

} // namespace Kickvale
