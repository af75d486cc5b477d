#include "ui/career/life/UserRandomEventUI.h"

#include "career/person/Person.h"
#include "coach/events/CoachGameEventManager.h"
#include "data/common/PlayModel.h"
#include "data/tables/ConfigManger.h"
#include "player/events/GameEventManager.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

auto Happening(int event) {
    return [event] {
        GameEventManager::Instance().UserGameEvent = std::make_unique<UserGameEvent>(1, event);
        return engine::NoProperties();
    };
}

constexpr int LongestStory = 105, ThreeAnswers = 201;

const ScreenEntry<UserRandomEventUI> entry{ScreenIds::UserRandomEventUI, Happening(LongestStory),
                                           Happening(ThreeAnswers)};

} // namespace

UserRandomEventUI::UserRandomEventUI() : QueuePanel(ScreenIds::UserRandomEventUI) {}

void UserRandomEventUI::OnPropertiesSet() {
    if (PlayModel::Type == PlayModelType::Coach)
        Show<CoachGameEventUserConfigTable>(CoachGameEventManager::Instance().UserGameEvent.get());
    else Show<GameEventUserConfigTable>(GameEventManager::Instance().UserGameEvent.get());
}

template <class Table, class Event>
void UserRandomEventUI::Show(const Event* event) {
    const GameEventUserConfig* row = event ? FindConfig<Table>(event->ConfigId) : nullptr;
    std::vector<EventChoice> choices;
    if (row)
        for (const auto* choice : event->GetChooseList())
            choices.push_back({choice->id, choice->desc(), [this] { OnChoose(); }});
    optionBtns.SetData(choices);
    if (choices.empty()) return Finish(); // nobody could ever answer
    AudioManager::Instance().PlaySound(SoundId::EVENT_POPUP);
    titleText.SetText(row->Name());
    des.SetText(row->Desc());
    Set("picture", std::string(ResPath::GAME_EVENT_ICON).append(row->Icon));
}

void UserRandomEventUI::OnChoose() {
    Person::Current()->SaveData();
    Finish();
}

} // namespace Kickvale
