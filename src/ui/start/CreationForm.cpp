/*
 * Runs the form with which a career is created. A press on createBtn takes the typed name through
 * ReadName, then through the awaited check in Create, and at last to _begin, the routine supplied
 * by the owner. SetBusy locks the create and return buttons on the way.
 */
#include "ui/start/CreationForm.h"

#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "framework/Globalizer.h"
#include "platform/TTContentVerify.h"
#include "screen/Markup.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/PlayMode.h"

namespace Kickvale {

CreationForm::CreationForm(engine::ScreenBase& screen, std::function<engine::Routine<>(std::string)> begin,
                           std::string (*randomName)())
    : _screen(screen), _begin(std::move(begin)), _randomName(randomName) {
    rdNameBtn.OnClick([this] { OnRdName(); });
    returnBtn.OnClick([this] { OnReturn(); });
    createBtn.OnClick([this] { OnCreate(); });
}

void CreationForm::Show(const std::string& name, int picture, int countryId) {
    // The last use may have ended with the buttons locked, so each opening frees them.
    SetBusy(false);
    nameInputField.SetText(name);
    portraits.Select(picture);
    nationalGroup.Init();
    nationalGroup.SetCountry(countryId);
}

// A long name is shortened, because the field would cut off the number behind it.
std::string CreationForm::NameOfHeir(const std::string& sourceName, int reborn) {
    constexpr int Room = 24; // letters
    // The founder has reborn 0 and his heir is the second, hence the 2. From reborn 8 on the
    // number stays at 10.
    int number = std::min(reborn + 2, 10);
    bool isChinese = Tavo::Globalizer::GetCurLanguageType() == Tavo::LanguageType::Chinese;
    std::string count = isChinese ? XNum::ToChineseEasy(number) : XNum::ToRoman(number);
    auto numbered = [&](const std::string& name) {
        return Lang::Get(LangID::Generation, {{"Name", name}, {"Count", count}});
    };
    // Formatting an empty name measures what the number takes up. If that is " II", 3 letters, the
    // name keeps 21 of the 24.
    std::string name = engine::FirstLetters(sourceName, Room - engine::CountLetters(numbered("")));
    // A cut right behind a word would leave a blank in front of the one that the text adds.
    if (name.ends_with(' ')) name.pop_back();
    return numbered(name);
}

void CreationForm::OnRdName() {
    AudioManager::Instance().PlaySound(SoundId::DICE_ROLL);
    nameInputField.SetText(_randomName());
}

void CreationForm::OnReturn() {
    const PlayMode& mode = PlayMode::Current();
    _screen.Hide();
    EventManager::Dispatch(EventConfig::UIOpenPanel, mode.HasBegun() ? mode.screens.exit : ScreenIds::LoadingUI);
}

std::string CreationForm::ReadName(const InputField& field) {
    std::string name = StringUtil::VisibleName(field.GetText());
    if (!name.empty() && IllegalCharacter::IsStringContainIllegalCharacter(name)) return name;
    ErrorTips::Show(name.empty() ? LangID::ErrorNameCanNotEmpty : LangID::ErrorNameIllegal);
    return {};
}

void CreationForm::OnCreate() {
    std::string name = ReadName(nameInputField);
    if (name.empty()) return;
    // The buttons are locked before the routine starts, so a second press cannot start another one
    // during the check.
    SetBusy(true);
    _routines.Start(Create(std::move(name)));
}

engine::Routine<> CreationForm::Create(std::string name) {
    bool isRefused = co_await TTContentVerify::Refuses(name);
    if (isRefused) {
        SetBusy(false);
        co_return ErrorTips::Show(LangID::ErrorNameIllegal);
    }
    // The buttons stay locked from here on. If the career cannot be made, _begin has to see to it
    // that they are freed.
    co_await _begin(std::move(name));
}

void CreationForm::SetBusy(bool busy) {
    for (const Button& button : {createBtn, returnBtn}) button.SetInteractable(!busy);
}

} // namespace Kickvale
