#pragma once

#include "data/tables/LangConfig.h"
#include "ui/Screens.h"

namespace Kickvale {

class LanguageToggle : public Layout {
public:
    static constexpr std::string_view File = "LanguageToggle";
    using Layout::Layout;

    void Show(const SupportLangConfig* language, int index);

private:
    Toggle toggle{*this, "toggle"};
    Text text{*this, "text"};
};

// Chooses the language. Texts are read when the game starts, so it has to be started again.
class LanguageUI : public Panel<> {
public:
    LanguageUI();

private:
    void OnPropertiesSet() override;
    void OnClickConfirm();
    static void Change(int language); // closes the game

    ToggleGroup group{*this, "group"};
    Several<LanguageToggle> _List{*this, "languages"};
    View onlyText{*this, "onlyText"};
    Button ConfirmBtn{*this, "confirmBtn"};
    int _languageId = 0;
};

} // namespace Kickvale
