#include "ui/start/CreateUI.h"

#include "data/common/Names.h"
#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "framework/Globalizer.h"
#include "persistence/RecordManager.h"
#include "platform/TTContentVerify.h"
#include "shell/GameManager.h"
#include "ui/common/AudioManager.h"

#include <QString>

namespace Kickvale {

namespace {

CreateProperties Heir() {
    return {PlayerRebornData{.countryId = 105,
                             .portrait = "4",
                             .position = PositionId::GK,
                             .name = "Sam Calloway II",
                             .sourceName = "Sam Calloway",
                             .money = 1'000'000,
                             .abilities = {},
                             .reborn = 1}};
}

const ScreenEntry<CreateUI> entry{ScreenIds::CreateUI, [] { return CreateProperties{}; }, Heir};

// "II" for the second of a line.
std::string Generation(int reborn) {
    int number = std::min(reborn + 2, 10);
    bool isChinese = Tavo::Globalizer::GetCurLanguageType() == Tavo::LanguageType::Chinese;
    return isChinese ? XNum::ToChineseEasy(number) : XNum::ToRoman(number);
}

} // namespace

CreateUI::CreateUI() : Panel(ScreenIds::CreateUI) {
    positions.OnSelect([this](int index) { OnRoleSelect(index + 1); });
    rdNameBtn.OnClick([this] { OnRdUserName(); });
    returnBtn.OnClick([this] { OnReturn(); });
    createBtn.OnClick([this] { OnCreate(); });
}

void CreateUI::OnPropertiesSet() {
    nationalGroup.Init();
    SetBusy(false);
    positions.Set("enabled", !Properties().data);
    if (Properties().data) return ShowHeir(*Properties().data);
    positions.Select(0);
    portraits.Select(0);
    nationalGroup.SetCountry(0);
    nameInputField.SetText(RandomNameLogic::GetOneName());
}

void CreateUI::ShowHeir(const PlayerRebornData& heir) {
    positions.Select(heir.position - 1);
    portraits.Select(std::atoi(heir.portrait.c_str()) - 1);
    nationalGroup.SetCountry(heir.countryId);
    nameInputField.SetText(
        Lang::Get(LangID::Generation, {{"Name", heir.sourceName}, {"Count", Generation(heir.reborn)}}));
}

void CreateUI::OnRoleSelect(int position) {
    const auto* row = FindConfig<PositionConfigTable>(position);
    if (!row) return;
    roleText.SetText(row->name());
    roleDescription.SetText(row->des);
}

void CreateUI::OnRdUserName() {
    AudioManager::Instance().PlaySound(SoundId::DICE_ROLL);
    nameInputField.SetText(RandomNameLogic::GetOneName());
}

void CreateUI::OnReturn() {
    Hide();
    bool hasCareers = RecordManager::Instance().GetLastPlayerId() != 0;
    EventManager::Dispatch(EventConfig::UIOpenPanel, hasCareers ? ScreenIds::SaveUI : ScreenIds::LoadingUI);
}

void CreateUI::OnCreate() {
    std::string name = QString::fromStdString(nameInputField.GetText()).simplified().toStdString();
    if (name.empty()) return ErrorTips::Show(LangID::ErrorNameCanNotEmpty);
    if (!IllegalCharacter::IsStringContainIllegalCharacter(name)) return ErrorTips::Show(LangID::ErrorNameIllegal);
    SetBusy(true);
    Start(Regist(name));
}

// There is no way back from a career that begins.
void CreateUI::SetBusy(bool busy) {
    for (const Button& button : {createBtn, returnBtn}) button.SetInteractable(!busy);
}

engine::Routine<> CreateUI::Regist(std::string name) {
    bool isRefused = co_await TTContentVerify::Refuses(name);
    if (isRefused) {
        SetBusy(false);
        co_return ErrorTips::Show(LangID::ErrorNameIllegal);
    }
    co_await GameManager::Instance().Regist(name, std::to_string(portraits.Selected() + 1), positions.Selected() + 1,
                                            nationalGroup.GetCountryId(), Properties().data);
}

} // namespace Kickvale
