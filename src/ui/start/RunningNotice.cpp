/*
 * Shows a notice whose one button quits the program, with an extra text if this start was meant to
 * change the service.
 */
#include "ui/start/RunningNotice.h"

#include "engine/Application.h"

namespace Kickvale {

namespace {

const ScreenEntry<RunningNotice> entry{RunningNotice::ScreenId, [] { return RunningProperties(); },
                                       [] { return RunningProperties{.changesService = true}; }};

} // namespace

RunningNotice::RunningNotice() { okBtn.OnClick(engine::Application::Quit); }

void RunningNotice::OnPropertiesSet() { serviceText.SetActive(Properties().changesService); }

} // namespace Kickvale
