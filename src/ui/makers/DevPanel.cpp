/*
 * Turns a list of command groups into headings with buttons and keeps the buttons' states true. A
 * group sets its buttons first and their states after, and a successful command refreshes all
 * states, since it may have turned a switch.
 */
#include "ui/makers/DevPanel.h"

#include "career/person/Person.h"
#include "data/common/Tips.h"
#include "data/constants/Vocabulary.h"

namespace Kickvale {

void DevButton::Show(const DevCommand& command, int) {
    btn.SetText(command.name);
    btn.OnClick(command.run);
}

void DevButton::SetState(bool works, bool isOn) {
    btn.SetInteractable(works);
    Set("isOn", isOn);
}

void DevGroup::Show(const DevCommands& group, int) {
    titleText.SetText(group.title);
    buttons.SetData(group.commands);
    ShowStates(group);
}

void DevGroup::ShowStates(const DevCommands& group) {
    const Person* person = Person::Current(); // null in the versus mode
    // Career 0 suits whichever person is played. Without a person only groups marked Versus work.
    bool works = person ? group.career == 0 || person->Career() == group.career : group.career == PlayModelType::Versus;
    for (size_t i = 0; i < buttons.Count(); ++i) {
        const DevCommand& command = group.commands[i];
        buttons[i].SetState(works && command.run, command.isOn && command.isOn());
    }
}

void DevPanel::OnSuccess() {
    // Groups and commands are matched by index.
    for (size_t i = 0; i < groups.Count(); ++i) groups[i].ShowStates(_commands[i]);
    ErrorTips::Show("success！");
}

void DevPanel::Finish() {
    OnSuccess();
    Hide();
}

} // namespace Kickvale
