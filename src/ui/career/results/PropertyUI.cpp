#include "ui/career/results/PropertyUI.h"

#include "career/person/Person.h"
#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "data/constants/ResPath.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Faces.h"
#include "world/CareerPort.h"

#include <cmath>

namespace Kickvale {

namespace {

// Early in a career a match gives little experience, late in it much, which needs more room.
template <int Experience>
engine::NoProperties AfterAMatch() {
    Person::Current()->LearnFromMatch(Experience, true);
    return {};
}

// "3× Finishing, 1× Pace"
std::string ListOf(const std::vector<int>& abilities) {
    Tavo::OrderedMap<int, int> shares;
    for (int id : abilities) ++shares[id];
    std::vector<std::string> names;
    for (auto [id, count] : shares)
        names.push_back(fmt::format("{}× {}", count, CareerMode::Current().AbilityName(id)));
    return StringUtil::List(names);
}

const ScreenEntry<PropertyUI> footballer{ScreenIds::PropertyUI, &AfterAMatch<124>, &AfterAMatch<39'552>},
    coach{ScreenIds::CoachPropertyUI, &AfterAMatch<124>};

} // namespace

PropertyUI::PropertyUI(std::string_view id) : QueuePanel(id, "PropertyUI") {
    nextBtn.OnClick([this] { OnNext(); });
    Listen(EventConfig::AddAbility, [this](const EventArgs& args) { OnAddAbility(args.Get<int>(0)); });
}

void PropertyUI::OnPropertiesSet() {
    const Person& person = *Person::Current();
    _counting.Kill();
    _leaving.Kill();
    content.SetData(CareerMode::Current().Abilities());
    Set("side", OwnClubBadge());
    portrait.SetPicture(ResPath::PORTRAIT, CareerPort::Current().Icon());
    Set("hasBonus", person.HasExpBonus());
    Set("isFirst", person.GetLearntLast().empty());
    experienceText.SetText(StringUtil::Grouped(person.GetExpShares() * person.GetExpShare()));
    ShowPoints();
}

void PropertyUI::OnAddAbility(int id) {
    constexpr double Time = 0.5;
    std::vector<AbilityLine> abilities = CareerMode::Current().Abilities();
    for (size_t i = 0; i < content.Count() && i < abilities.size(); ++i)
        if (abilities[i].id == id) content[i].Refresh(abilities[i].level, abilities[i].exp, abilities[i].upExp);
    int left = Person::Current()->GetExpShares(), share = Person::Current()->GetExpShare();
    _counting.Kill();
    _counting = Count(experienceText, (left + 1) * share, left * share, Time, [this](double value) {
                    experienceText.SetText(StringUtil::Grouped(std::llround(value)));
                }).Play();
    ShowPoints();
    _learnt = id;
    FocusNext();
    if (left < int(std::size(expPoint))) { // fades out the point that was spent
        const View& spent = expPoint[left];
        spent.SetAlpha(1);
        Scale(spent, From(2), 0.3).Join(Fade(spent, 0.2, 0.3)).Play();
    }
    AudioManager::Instance().PlaySound(SoundId::USE_EXP);
}

void PropertyUI::ShowPoints() {
    const Person& person = *Person::Current();
    int left = person.GetExpShares();
    for (int i = 0; i < int(std::size(expPoint)); ++i) {
        Tween::KillAll(expPoint[i]);
        expPoint[i].SetScale(1);
        expPoint[i].SetAlpha(i < left ? 1 : 0.2);
    }
    Set("gain", person.CheckCanAssignExpOnce() ? person.GetExpShare() : 0);
    Set("points", left);
    std::string before = MayLeave() ? "" : ListOf(person.GetLearntLast());
    Set("before", before);
    nextBtn.Set("kind", MayLeave() || !before.empty() ? "main" : "off"); // highlighted when it leads on
}

void PropertyUI::FocusNext() {
    if (MayLeave() || !Person::Current()->GetLearntLast().empty()) return nextBtn.Focus();
    std::vector<AbilityLine> abilities = CareerMode::Current().Abilities();
    auto learnt = std::ranges::find(abilities, _learnt, &AbilityLine::id);
    if (learnt != abilities.end()) content[size_t(learnt - abilities.begin())].Focus();
}

bool PropertyUI::MayLeave() const { return !Person::Current()->HasExpToSpend(); }

// While experience is left, spends it as after the last match, or moves the focus to an ability.
void PropertyUI::OnNext() {
    if (MayLeave()) return Finish();
    if (!Person::Current()->GetLearntLast().empty()) return LearnAsBefore();
    AskToChoose();
}

// A press that is held down stops here.
void PropertyUI::AskToChoose() {
    Set("onlyReports", false);
    ErrorTips::Show(LangID::ExpNotAssigned);
    if (_learnt == 0) _learnt = CareerMode::Current().Abilities().front().id;
    FocusNext();
}

// Waits a moment before the next page, so that the player sees the bars rise. If an ability has become full, what is left
// goes where he chooses.
void PropertyUI::LearnAsBefore() {
    constexpr double Glance = 0.4;
    Person::Current()->LearnAsBefore();
    if (!MayLeave()) return AskToChoose();
    _leaving = engine::Motion(*this).Pause(Glance).Call([this] { Finish(); }).Play();
}

} // namespace Kickvale
