#include "ui/makers/GMReviewUI.h"

#include "data/common/Tips.h"
#include "engine/Log.h"
#include "shell/GameManager.h"

namespace Kickvale {

namespace {

const ScreenEntry<GMReviewUI> entry{ScreenIds::GMReviewUI};

} // namespace

GMReviewUI::GMReviewUI() {
    CloseBtn.OnClick([this] { Hide(); });
    okBtn.OnClick([this] { OnOK(); });
}

void GMReviewUI::OnOK() {
    if (GameManager::AccessCode.empty() || InputText.GetText() != GameManager::AccessCode) return End("Failure！");
    SetBusy(true);
    Start(Regist());
}

// If it fails, the panel stays open and the log says why.
engine::Routine<> GMReviewUI::Regist() {
    bool isSaved = false;
    try {
        co_await GameManager::RegistByGM();
        isSaved = true;
    } catch (const std::exception& error) {
        engine::LogError("The review cannot begin: {}", error.what());
    }
    SetBusy(false);
    if (isSaved) End("success！");
}

// The player cannot leave this page while the tables are read, because a career must not begin then.
void GMReviewUI::SetBusy(bool busy) {
    for (const Button& button : {CloseBtn, okBtn}) button.SetInteractable(!busy);
}

void GMReviewUI::End(std::string_view word) {
    ErrorTips::Show(std::string(word));
    Hide();
}

} // namespace Kickvale
