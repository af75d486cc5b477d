#pragma once

#include "data/common/Names.h"
#include "engine/RoutineSet.h"
#include "ui/start/NationalToggleGroup.h"

namespace Kickvale {

// The form for a new footballer, coach or club: a name, a picture and a country. After a press on the large button the
// player cannot go back any more, unless the career could not be made.
class CreationForm {
public:
    // `begin` makes the career. Its name has been checked.
    CreationForm(engine::ScreenBase& screen, std::function<engine::Routine<>(std::string name)> begin,
                 std::string (*randomName)() = RandomNameLogic::GetOneName);

    // Call it at every opening. Pictures count from 0. A country of 0 means the country of the device.
    void Show(const std::string& name, int picture = 0, int countryId = 0);
    void ShowRandom(int picture = 0) { Show(_randomName(), picture); }

    int Picture() const { return portraits.Selected(); }
    int Country() const { return nationalGroup.GetCountryId(); }
    void SetBusy(bool busy);

    // Returns the name that was typed, without blanks around it. If there is none or it is not allowed, shows a message
    // and returns an empty one.
    static std::string ReadName(const InputField& field);

    // "Sam Calloway II" is the heir of a footballer with `reborn` 0.
    static std::string NameOfHeir(const std::string& sourceName, int reborn);

private:
    void OnRdName();
    void OnReturn();
    void OnCreate();
    engine::Routine<> Create(std::string name);

    engine::ScreenBase& _screen;
    const std::function<engine::Routine<>(std::string)> _begin;
    std::string (*const _randomName)();
    InputField nameInputField{_screen, "nameInputField"};
    ToggleGroup portraits = _screen.Has("portraits") ? ToggleGroup(_screen, "portraits") : ToggleGroup();
    NationalToggleGroup nationalGroup{_screen, "nationalGroup"};
    Button rdNameBtn{_screen, "rdNameBtn"}, createBtn{_screen, "createBtn"}, returnBtn{_screen, "returnBtn"};
    engine::RoutineSet _routines;
};

} // namespace Kickvale
