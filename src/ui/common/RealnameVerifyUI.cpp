/*
 * Sends the entered name and number out as an event and waits for the event that answers it.
 * Success hides the screen; every other result shows the error and leaves the screen open for
 * another try.
 */
#include "ui/common/RealnameVerifyUI.h"

#include "engine/Application.h"
#include "platform/start/SDKEvent.h"

namespace Kickvale {

namespace {

const ScreenEntry<RealnameVerifyUI> entry{ScreenIds::RealnameVerifyUI};

} // namespace

RealnameVerifyUI::RealnameVerifyUI() {
    confirmBtn.OnClick([this] { OnConfirm(); });
    cancelBtn.OnClick(engine::Application::Quit);
    Listen(SDKEvent::RealnameVerifyResult, [this](const EventArgs& args) {
        bool isConfirmed = args.Get<int>(0) == RealnameVerifyErrorCode::Succ;
        errorText.SetActive(!isConfirmed);
        if (isConfirmed) Hide();
    });
}

// Removes the error of an earlier attempt.
void RealnameVerifyUI::OnPropertiesSet() { errorText.SetActive(false); }

void RealnameVerifyUI::OnConfirm() {
    std::string name = nameText.GetText(), id = idText.GetText();
    // An empty field shows the same error at once, and no request is sent.
    if (name.empty() || id.empty()) errorText.SetActive(true);
    else EventManager::Dispatch(SDKEvent::RealnameVerify, name, id);
}

} // namespace Kickvale
