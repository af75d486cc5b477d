/*
 * Lets the footballer spend the experience points of a match on his abilities. OnPropertiesSet
 * fills the rows and the points from the user's model, and each AddAbility event updates the row
 * concerned and plays the loss of one point. The model holds the state, and the panel reads it
 * again after each change. CanLearn decides both the look of the next button and whether it
 * leaves.
 */
#include "ui/player/results/PropertyUI.h"

#include "data/common/Tips.h"
#include "data/tables/ConfigManger.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserModel.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

constexpr int MaxLevel = 150;

UserModel& Body() { return *User::Instance().Model; }

const ScreenEntry<PropertyUI> entry{ScreenIds::PropertyUI, [] {
                                        // The panel takes no properties, so the entry writes into
                                        // the user's model: four points of 31 make 124, plus four
                                        // times whatever MedicineExp holds.
                                        Body().AssignedExp = 31;
                                        Body().AssignedExpCount = 4;
                                        return engine::NoProperties();
                                    }};

int PointValue() { return Body().AssignedExp + Body().MedicineExp; }

// Those of his position, in its order.
std::vector<AbilityLine> AbilityLines() {
    std::vector<AbilityLine> lines;
    const auto* position = FindConfig<PositionConfigTable>(Body().Position);
    // Without a row for his position the list stays empty. CanLearn is then false, so he can leave
    // the screen.
    if (!position) return lines;
    for (int id : position->GetInitAbilitys())
        if (const UserAbility* ability = User::Instance().AbilityManager->GetAbility(id))
            lines.push_back({id, ability->GetName(), ability->Level(), ability->CurExp(), ability->GetUpExp()});
    return lines;
}

bool CanLearn() {
    return User::Instance().CheckCanAssignExpOnce() &&
           std::ranges::any_of(AbilityLines(), [](const AbilityLine& ability) { return ability.level < MaxLevel; });
}

} // namespace

PropertyUI::PropertyUI() : QueuePanel(ScreenIds::PropertyUI) {
    nextBtn.OnClick([this] { OnNext(); });
    Listen(EventConfig::AddAbility,
           [this](const EventArgs& args) { OnAddAbility(args.Get<int>(0), args.Get<int>(1), args.Get<int>(2)); });
}

void PropertyUI::OnPropertiesSet() {
    // Else a running count would overwrite the total that is set below.
    _counting.Kill();
    content.SetData(AbilityLines());
    experienceText.SetText(Body().AssignedExpCount * PointValue());
    ShowPoints(Body().AssignedExpCount);
}

void PropertyUI::OnAddAbility(int id, int level, int exp) {
    constexpr double Time = 0.5;
    const auto* row = FindConfig<AbilityLevelConfigTable>(level);
    for (size_t i = 0; i < content.Count(); ++i)
        if (content[i].GetId() == id) content[i].Refresh(level, exp, row ? row->upExp : 0);
    int left = Body().AssignedExpCount;
    _counting.Kill();
    // The model has already given the point away when the event comes, so the old total is that of
    // one point more. With 3 points left at 31 each, the text runs from 124 down to 93.
    _counting = Count(experienceText, (left + 1) * PointValue(), left * PointValue(), Time, [this](double value) {
                    experienceText.SetText(int(value));
                }).Play();
    ShowPoints(left);
    if (left < int(std::size(expPoint))) { // the one that was spent says goodbye
        // With 3 left, this is the fourth point. ShowPoints has just dimmed it and killed its
        // tweens, so it must run before this; the fade ends at 0.2, the same as its dimmed look.
        const View& spent = expPoint[left];
        spent.SetAlpha(1);
        Scale(spent, From(2), 0.3).Join(Fade(spent, 0.2, 0.3)).Play();
    }
    AudioManager::Instance().PlaySound(SoundId::USE_EXP);
}

// The way on is golden when it is open.
void PropertyUI::ShowPoints(int count) {
    Set("gain", count > 0 ? PointValue() : 0);
    nextBtn.Set("kind", CanLearn() ? "off" : "main");
    for (int i = 0; i < int(std::size(expPoint)); ++i) {
        Tween::KillAll(expPoint[i]);
        expPoint[i].SetScale(1);
        expPoint[i].SetAlpha(i < count ? 1 : 0.2);
    }
}

// The button still takes clicks when it looks "off", and then says why he cannot leave yet.
void PropertyUI::OnNext() { CanLearn() ? ErrorTips::Show(LangID::ExpNotAssigned) : Finish(); }

} // namespace Kickvale
