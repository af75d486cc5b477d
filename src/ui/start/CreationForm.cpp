#include "ui/start/CreationForm.h"

#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "framework/Globalizer.h"
#include "platform/TTContentVerify.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/PlayMode.h"

namespace Kickvale {

CreationForm::CreationForm(engine::ScreenBase& screen, std::function<engine::Routine<>(std::string)> begin,
                           ProposedName (*randomName)(int countryId))
    : _screen(screen), _begin(std::move(begin)), _randomName(randomName) {
    rdNameBtn.OnClick([this] { OnRdName(); });
    returnBtn.OnClick([this] { OnReturn(); });
    createBtn.OnClick([this] { OnCreate(); });
    nationalGroup.OnChosen([this] { OnCountry(); });
}

void CreationForm::Show(const std::string& name, int picture, int countryId) {
    SetBusy(false);
    _proposed.clear();
    nameInputField.SetText(name);
    portraits.Select(picture);
    nationalGroup.Init();
    nationalGroup.SetCountry(countryId);
}

void CreationForm::ShowRandom(int picture) {
    Show({}, picture);
    Propose(_randomName(Country()));
}

std::string CreationForm::NameOfHeir(const std::string& sourceName, int reborn) {
    int number = std::min(reborn + 2, 10);
    bool isChinese = Tavo::Globalizer::GetCurLanguageType() == Tavo::LanguageType::Chinese;
    return Lang::Get(LangID::Generation, {{"Name", sourceName},
                                          {"Count", isChinese ? XNum::ToChineseEasy(number) : XNum::ToRoman(number)}});
}

void CreationForm::OnRdName() {
    AudioManager::Instance().PlaySound(SoundId::DICE_ROLL);
    constexpr int Throws = 5; // draws again if the same name comes: some countries have few names
    ProposedName proposed;
    for (int i = 0; i < Throws && (i == 0 || proposed.name == nameInputField.GetText()); ++i)
        proposed = _randomName(Country());
    Propose(proposed);
}

void CreationForm::OnCountry() {
    std::string name = nameInputField.GetText();
    if (!name.empty() && name != _proposed) return;
    ProposedName proposed = _randomName(Country());
    if (proposed.countryId == Country()) Propose(proposed);
}

void CreationForm::Propose(const ProposedName& proposed) {
    _proposed = proposed.name;
    nameInputField.SetText(proposed.name);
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
    SetBusy(true);
    _routines.Start(Create(std::move(name)));
}

engine::Routine<> CreationForm::Create(std::string name) {
    bool isRefused = co_await TTContentVerify::Refuses(name);
    if (isRefused) {
        SetBusy(false);
        co_return ErrorTips::Show(LangID::ErrorNameIllegal);
    }
    co_await _begin(std::move(name));
}

void CreationForm::SetBusy(bool busy) {
    for (const Button& button : {createBtn, returnBtn}) button.SetInteractable(!busy);
}

} // namespace Kickvale
