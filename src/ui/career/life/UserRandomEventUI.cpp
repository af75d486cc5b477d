/*
 * Shows a random event of the career with its story and a button for each answer. The event comes
 * from the career mode, so the page does not know which career it is in. Any answer leads to
 * OnChoose, which saves and finishes.
 */
#include "ui/career/life/UserRandomEventUI.h"

#include "career/person/Person.h"
#include "player/events/GameEventManager.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/Faces.h"

namespace Kickvale {

namespace {

auto Event(int event) {
    // The manager must hold the event before the screen opens, because the properties carry
    // nothing.
    return [event] {
        GameEventManager::Instance().UserGameEvent = std::make_unique<UserGameEvent>(1, event);
        return engine::NoProperties();
    };
}

constexpr int LongestStory = 105, DearestAnswers = 901;

const ScreenEntry<UserRandomEventUI> entry{ScreenIds::UserRandomEventUI, Event(LongestStory), Event(DearestAnswers)};

} // namespace

void UserRandomEventUI::OnPropertiesSet() {
    CareerEvent event = CareerMode::Current().GetEvent();
    std::vector<EventChoice> choices;
    for (const CareerEvent::Answer& answer : event.answers) choices.push_back({answer, [this] { OnChoose(); }});
    auto canPay = [](const EventChoice& choice) { return choice.answer.canPay; };
    // Marks the first answer that the player can pay. If the first of three is too dear, the
    // second gets the mark; if all are, none does.
    if (auto first = std::ranges::find_if(choices, canPay); first != choices.end()) first->isFirst = true;
    optionBtns.SetData(choices);
    if (choices.empty()) return Finish(); // without answers the player could not leave the page
    AudioManager::Instance().PlaySound(SoundId::EVENT_POPUP);
    Start(IgnoreInputUntilPause());
    titleText.SetText(event.title);
    des.SetText(event.story);
    // The footballer or coach stands in the picture.
    Set("picture", fmt::format("{}{}/{}", ResPath::GAME_EVENT_ICON, event.icon, OwnLook()));
}

// Is not told which answer was chosen: it only stores the person and then leaves the page.
void UserRandomEventUI::OnChoose() {
    Person::Current()->SaveData();
    Finish();
}

} // namespace Kickvale
