/*
 * Binds the panel's confirm button to quitting the application, so confirming ends the whole
 * program.
 */
#include "ui/common/AntiAddictionUI.h"

#include "engine/Application.h"

namespace Kickvale {

namespace {

const ScreenEntry<AntiAddictionUI> entry{ScreenIds::AntiAddictionUI};

} // namespace

AntiAddictionUI::AntiAddictionUI() { confirmBtn.OnClick(engine::Application::Quit); }

} // namespace Kickvale
