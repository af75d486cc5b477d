#include "ui/start/RunningNotice.h"

#include "engine/Application.h"

namespace Kickvale {

namespace {

const ScreenEntry<RunningNotice> entry{RunningNotice::ScreenId};

} // namespace

RunningNotice::RunningNotice() { okBtn.OnClick(engine::Application::Quit); }

} // namespace Kickvale
