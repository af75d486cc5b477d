/*
 * Lets the player pick a language and stores the choice for the next start. A toggle doesn't know
 * the screen: it dispatches LanguageSelect with its id, and the screen's listener keeps that in
 * _languageId. Nothing is stored until the confirm button hands AskBeforeClosing a callback to
 * Change, which writes the setting and opens a notice that quits the game.
 */
#include "ui/settings/LanguageUI.h"

#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "engine/Application.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/Globalizer.h"
#include "ui/common/CloseGame.h"

namespace Kickvale {

using Tavo::Globalizer;

namespace {

const ScreenEntry<LanguageUI> entry{ScreenIds::LanguageUI};

int Current() { return static_cast<int>(Globalizer::GetCurLanguageType()); }

// Only languages whose texts are complete.
std::vector<const SupportLangConfig*> Offered() {
    std::vector<const SupportLangConfig*> offered;
    for (const SupportLangConfig& language : ConfigList<SupportLangConfigTable>())
        if (language.Ready == "1") offered.push_back(&language);
    return offered;
}

} // namespace

void LanguageToggle::Show(const SupportLangConfig* language, int) {
    text.SetText(language->Desc);
    toggle.OnChange([id = language->id](bool on) {
        if (on) EventManager::Dispatch(EventConfig::LanguageSelect, id);
    });
}

LanguageUI::LanguageUI() {
    Listen(EventConfig::LanguageSelect, [this](const EventArgs& args) { _languageId = args.Get<int>(0); });
    ConfirmBtn.OnClick([this] { OnClickConfirm(); });
}

void LanguageUI::OnPropertiesSet() {
    engine::Log("Lang: {}", Current());
    std::vector<const SupportLangConfig*> offered = Offered();
    _List.SetData(offered);
    onlyText.SetActive(offered.size() < 2);
    // Select takes a position in the list, not an id. With offered ids 1, 3 and 5, a current
    // language of 3 gives 1. A language that isn't offered gives 3, one past the last row.
    group.Select(int(std::ranges::find(offered, Current(), &SupportLangConfig::id) - offered.begin()));
    // Set after the selection, so confirming without a choice keeps the current language even if
    // it has no row.
    _languageId = Current();
}

void LanguageUI::OnClickConfirm() {
    // The id is captured by value and Change is static, so the callback doesn't need the screen.
    AskBeforeClosing([language = _languageId] { Change(language); });
}

void LanguageUI::Change(int language) {
    engine::Log("set language = {}", language);
    // Written before the notice opens, so the choice doesn't depend on how the player leaves the
    // notice.
    engine::Settings::SetInt(Globalizer::LanguageSetting, language);
    auto quit = [] {
        engine::Log("OnConfirm:  Quit Game");
        engine::Application::Quit();
    };
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{.description = Lang::Get(LangID::ChangeLanguageSuccess),
                                                           .confirmAction = quit,
                                                           .type = SecondaryConfirmationProperties::Type::NoCancel,
                                                           .speaker = {},
                                                           .topic = ClosingTopic,
                                                           .goesFirst = true});
}

} // namespace Kickvale
