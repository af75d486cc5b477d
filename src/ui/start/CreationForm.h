#pragma once

#include "data/common/Names.h"
#include "engine/core/RoutineSet.h"
#include "ui/start/NationalToggleGroup.h"

namespace Kickvale {

// What every beginning asks for: a name, a picture, a country. The country that he chooses himself stays, and so does the
// name that he types; what the dice draw fits them. From its large button there is no way back, unless nothing
// has begun.
class CreationForm {
public:
    // `begin` makes the career; it gets a name that nobody objects to.
    CreationForm(engine::ScreenBase& screen, std::function<engine::Routine<>(std::string name)> begin,
                 ProposedName (*randomName)(int countryId) = RandomNameLogic::GetOnePerson);

    // At every opening. The picture counts from 0; a country of 0 is that of his device, if it says so.
    void Show(const std::string& name, int picture = 0, int countryId = 0);
    void ShowAnybody(int picture = 0); // as the dice would have him

    int Picture() const { return portraits.Selected(); }
    int Country() const { return nationalGroup.GetCountryId(); }
    void SetBusy(bool busy);

    // What was typed, without blanks around it. Whoever typed no name, or one that cannot be used, is told so and gets none.
    static std::string ReadName(const InputField& field);

    // "Sam Calloway II", the second of his line after `reborn` 0.
    static std::string NameOfHeir(const std::string& sourceName, int reborn);

private:
    void OnRdName();
    void OnCountry();
    void Propose(const ProposedName& proposed);
    void OnReturn();
    void OnCreate();
    engine::Routine<> Create(std::string name);

    engine::ScreenBase& _screen;
    const std::function<engine::Routine<>(std::string)> _begin;
    ProposedName (*const _randomName)(int countryId);
    std::string _proposed;         // the name that the dice drew last; empty for one that he brought along
    bool _isChosenCountry = false; // by himself
    InputField nameInputField{_screen, "nameInputField"};
    ToggleGroup portraits = _screen.Has("portraits") ? ToggleGroup(_screen, "portraits") : ToggleGroup();
    NationalToggleGroup nationalGroup{_screen, "nationalGroup"};
    Button rdNameBtn{_screen, "rdNameBtn"}, createBtn{_screen, "createBtn"}, returnBtn{_screen, "returnBtn"};
    engine::RoutineSet _routines;
};

} // namespace Kickvale
