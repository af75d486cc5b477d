#include "ui/common/Showcase.h"

#include "data/tables/GameTables.h"
#include "engine/core/Clock.h"
#include "engine/screen/Display.h"
#include "engine/screen/ScreenEntry.h"
#include "ui/common/PictureFacts.h"
#include "ui/common/UIController.h"

#include <cstdio>
#include <filesystem>
#include <optional>
#include <stdexcept>

namespace Kickvale {

using namespace engine;

namespace {

constexpr double OneFrame = 1.0 / 60;

void OpenScreen(const std::string& id, int sample) {
    const ScreenEntryBase* entry = ScreenEntryBase::Find(id);
    if (!entry) throw std::runtime_error("There is no screen " + id + "; --screens names them all");
    size_t index = size_t(sample) - 1;
    UIController::Instance().OpenPanel(id, index < entry->samples.size() ? entry->samples[index]() : std::any());
}

} // namespace

void Showcase::Show() const {
    GameTables::LoadAll();
    PictureFacts::Learn();
    Display& display = Display::Instance();
    if (!picture.empty()) Clock::SetByHand(Clock::UnixMilliseconds());

    View canvas(display.Canvas());
    Layout behind("Backdrop"); // what is seen through a dialog
    behind.Set("place", "stadium");
    behind.SetParent(canvas);

    std::optional<Layout> layout;
    if (std::filesystem::path file = screen; file.extension() == ".qml") {
        Layout::AddFolder(std::filesystem::absolute(file).parent_path());
        layout.emplace(file.stem().string());
        layout->SetParent(canvas);
    } else {
        OpenScreen(screen, sample);
    }

    if (picture.empty()) return display.Run();
    for (double passed = 0; passed < after; passed += OneFrame) Step(OneFrame);
    if (!display.SavePicture(picture)) throw std::runtime_error(picture + " cannot be written");
}

void Showcase::ListScreens() {
    for (const ScreenEntryBase* entry : ScreenEntryBase::All()) std::puts(entry->id.c_str());
}

} // namespace Kickvale
