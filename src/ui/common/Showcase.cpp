/*
 * Shows a single screen in a window, or draws screens to picture files, with a sample career
 * behind them. Show and DrawAll find the entries and their mode, and make a Stage, which holds the
 * career and opens and closes what is drawn. Save passes each window size to Draw, which lets the
 * frames run, takes the picture and clears the stage for the next one. The layout sources are set
 * up before the stage, and the stage before the screen, since making a career removes open
 * screens.
 */
#include "ui/common/Showcase.h"

#include "data/constants/ScreenIds.h"
#include "data/tables/GameTables.h"
#include "engine/Application.h"
#include "engine/Frame.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "screen/Display.h"
#include "screen/LayoutSources.h"
#include "screen/ScreenEntry.h"
#include "ui/common/PictureFacts.h"
#include "ui/common/SampleCareer.h"
#include "ui/common/UIController.h"
#include "ui/modes/PlayMode.h"

#include <QImage>
#include <QPainter>

#include <cstdio>
#include <optional>
#include <stdexcept>

#include <unistd.h>

namespace Kickvale {

using namespace engine;
namespace fs = std::filesystem;

namespace {

constexpr double OneFrame = 1.0 / 60;

struct WindowSize {
    int width, height;
};
constexpr WindowSize usualSizes[] = {{720, 1080}, {720, 1280}, {720, 1584}};

// The game around a screen: the sample career, and what is behind the screen.
class Stage {
public:
    Stage(const Showcase& showcase, int mode)
        : _career(showcase.onFirstDay ? SampleCareer::Stage::FirstDay : SampleCareer::Stage::MidSeason, mode,
                  showcase.country) {
        PictureFacts::LoadFromTables();
        Clear(); // closes the hub, which the new career has opened
        _behind.Set("place", "stadium");
        _behind.Set("dim", 0.15);
        _behind.SetParent(View(engine::Display::Instance().Canvas()));
    }
    ~Stage() { Clear(); }

    // Opens a screen with what it has around it in the game: pages have the bar, and results that appear over the hub
    // have the hub.
    void Open(const ScreenEntryBase& entry, size_t sample) {
        UIController& screens = UIController::Instance();
        const PlayMode::Screens& mode = PlayMode::Current().screens;
        // Asked for before anything opens, so a sample without content throws while the stage is
        // still empty.
        std::optional<std::any> properties = entry.samples.at(sample)();
        if (!properties) throw std::runtime_error(entry.id + " has nothing to show in this career");
        bool isBeforeHub = entry.LiesIn("ui/guide") || entry.id == ScreenIds::AchievementPopUI;
        if (isBeforeHub) screens.OpenPanel(mode.home);
        if (isBeforeHub) screens.OpenPanel(mode.bar);
        if (!screens.OpenPanel(entry.id, *properties)) throw std::runtime_error(entry.id + " cannot be shown");
        // The layer is read from the opened screen, so the bar can only follow it.
        if (screens.GetScreenById(entry.id)->GetLayer() == Layer::Tabs && ScreenEntryBase::Find(mode.bar))
            screens.OpenPanel(mode.bar);
        _id = entry.id;
    }

    // Opens a layout that has no class. Those in src/ are known already, with the parts that they use from other folders.
    void Open(const fs::path& file) {
        // For src/ui/A.qml the first part is "src" and nothing is added; for parts/A.qml the
        // folder "parts" is.
        if (*fs::relative(file).begin() != "src") Layout::AddFolder(fs::absolute(file).parent_path());
        _layout.emplace(file.stem().string());
        _layout->SetParent(View(engine::Display::Instance().Canvas()));
    }

    bool CanShow(const ScreenEntryBase& entry) const { return _career.CanShow(entry); }
    // A plain layout counts as open until Clear, so Draw never opens it a second time.
    bool IsOpen() const { return _layout || UIController::Instance().IsPanelShow(_id); }

    // Closes toasts, which do not belong into the picture.
    void CloseToasts() const {
        ScreenBase* toast = UIController::Instance().GetScreenById(ScreenIds::TipsUI);
        if (_id == ScreenIds::TipsUI || !toast) return;
        // The toast may need some frames to go, so they are played here until it has.
        toast->Hide();
        while (UIController::Instance().IsPanelShow(ScreenIds::TipsUI)) Step(OneFrame);
    }

    // Seconds to wait until a guide has said its words.
    double GuideSeconds() const {
        constexpr double Talk = 6;
        const ScreenBase* screen = _layout ? nullptr : UIController::Instance().GetScreenById(_id);
        return screen && screen->GetLayer() == Layer::Tutorial ? Talk : 0;
    }

    void Clear() {
        _layout.reset();
        RunToEnd(UIController::Instance().CloseScreens());
    }

private:
    // Declared first, so it is destroyed last, after the layouts that are shown with it.
    SampleCareer _career;
    Layout _behind{"Backdrop"}; // seen behind dialogs
    std::optional<Layout> _layout;
    std::string _id;
};

// Draws a screen after some seconds. A screen that closes by itself is opened again and drawn in the middle of its
// time.
QImage Draw(Stage& stage, const std::function<void()>& open, double after) {
    constexpr double Farewell = 1;
    // Starts the random numbers anew for each picture, so that all sizes of a screen get the same
    // ones.
    Random::Seed(1);
    open();
    after += stage.GuideSeconds();
    double passed = 0;
    auto pass = [&](double until) {
        // Counts on from where the last call stopped, and ends early once the screen is gone;
        // `passed` then tells how long it lived.
        for (; passed < until && stage.IsOpen(); passed += OneFrame) Step(OneFrame);
    };
    pass(after);
    stage.CloseToasts();
    QImage picture = engine::Display::Instance().Picture();
    // Plays one second more to learn whether the screen was about to close. With a picture due at
    // 2 seconds and a screen gone at 2.4, the first picture may show it fading, so it is opened
    // again and drawn at 1.2.
    pass(after + Farewell);
    if (!stage.IsOpen()) {
        open();
        for (double half = passed / 2; half > 0; half -= OneFrame) Step(OneFrame);
        picture = engine::Display::Instance().Picture();
    }
    stage.Clear();
    return picture;
}

QImage SideBySide(const std::vector<QImage>& pictures) {
    constexpr int Gap = 24;
    // Starts one gap short, as every picture adds one: three of 720 give 3 * 720 + 2 * 24 = 2208.
    // The list must not be empty, or the width would be negative.
    int width = -Gap, height = 0;
    for (const QImage& picture : pictures) {
        width += picture.width() + Gap;
        height = std::max(height, picture.height());
    }
    QImage sheet(width, height, QImage::Format_RGB32);
    sheet.fill(Qt::black);
    QPainter painter(&sheet);
    for (int x = 0; const QImage& picture : pictures) {
        painter.drawImage(x, 0, picture);
        x += picture.width() + Gap;
    }
    return sheet;
}

void Save(const Showcase& showcase, Stage& stage, const std::function<void()>& open, const std::string& file) {
    std::vector<WindowSize> sizes(std::begin(usualSizes), std::end(usualSizes));
    if (showcase.width > 0) sizes = {{showcase.width, showcase.height}};
    std::vector<QImage> pictures;
    for (WindowSize size : sizes) {
        engine::Display::Instance().Open(size.width, size.height);
        pictures.push_back(Draw(stage, open, showcase.after));
    }
    if (!SideBySide(pictures).save(QString::fromStdString(file))) throw std::runtime_error(file + " cannot be written");
}

// Finds "Coach/FormationSettingUI" by "FormationSettingUI", too, and a screen with another id by its source file.
const ScreenEntryBase* EntryOf(const std::string& name) {
    // Ids are tried on all entries before any file name, so an id wins over a file of the same
    // name.
    for (const ScreenEntryBase* entry : ScreenEntryBase::All())
        if (entry->id == name || entry->id.ends_with("/" + name)) return entry;
    for (const ScreenEntryBase* entry : ScreenEntryBase::All())
        if (fs::path(entry->file).stem() == name) return entry;
    return nullptr;
}

bool DrawSamples(const Showcase& showcase, Stage& stage, const ScreenEntryBase& entry) {
    bool allDrawn = true;
    for (size_t sample = 0; sample < entry.samples.size(); ++sample) {
        // No properties means that the career has nothing for this sample, which is no failure.
        if (!entry.samples[sample]()) continue;
        // Without a slash, rfind gives npos, and npos + 1 is 0, so the whole id is kept. The first
        // sample of Coach/FormationSettingUI becomes FormationSettingUI-1.png.
        std::string name = fmt::format("{}-{}.png", entry.id.substr(entry.id.rfind('/') + 1), sample + 1);
        // Turns true only after Save has returned; a sample that breaks off before leaves it
        // false.
        bool isDrawn = false;
        Guarded(name, [&] {
            Save(
                showcase, stage, [&] { stage.Open(entry, sample); }, fs::path(showcase.picture) / name);
            isDrawn = true;
        });
        allDrawn &= isDrawn;
    }
    return allDrawn;
}

} // namespace

void Showcase::Show() const {
    const ScreenEntryBase* entry = EntryOf(screen);
    int ownMode = entry ? SampleCareer::ModeOf(*entry) : 0;
    LayoutSources sources(fs::current_path());
    Stage stage(*this, ownMode ? ownMode : mode);
    // The name is taken for a layout file at first. Without the ending .qml it has to match an
    // entry, which replaces this below.
    std::function<void()> open = [&] { stage.Open(fs::path(screen)); };
    if (fs::path(screen).extension() != ".qml") {
        if (!entry) throw std::runtime_error("There is no screen " + screen + "; --screens names them all");
        if (sample < 1 || size_t(sample) > entry->samples.size())
            throw std::runtime_error(fmt::format("{} has {} samples", screen, entry->samples.size()));
        open = [&stage, entry, index = size_t(sample) - 1] { stage.Open(*entry, index); };
    }
    if (!picture.empty()) return Save(*this, stage, open, picture);
    if (width > 0) engine::Display::Instance().Open(width, height);
    else engine::Display::Instance().Open();
    open();
    engine::Display::Instance().Run();
}

// Draws each screen in its own mode, and screens of several modes in the chosen one.
bool Showcase::DrawAll() const {
    fs::create_directories(picture);
    LayoutSources sources(fs::current_path());
    bool allDrawn = true;
    for (int type : {PlayModelType::Player, PlayModelType::Coach, PlayModelType::Versus}) {
        std::vector<const ScreenEntryBase*> screens;
        for (const ScreenEntryBase* entry : ScreenEntryBase::All()) {
            int own = SampleCareer::ModeOf(*entry);
            if (entry->id.find(screen) != std::string::npos && (own ? own : mode) == type) screens.push_back(entry);
        }
        if (screens.empty()) continue;
        // Made only for modes that have matching screens, and gone before the next one is made, so
        // this loop never has two careers open.
        Stage stage(*this, type);
        // A screen that the career cannot show is passed over and does not spoil the result.
        for (const ScreenEntryBase* entry : screens)
            allDrawn &= !stage.CanShow(*entry) || DrawSamples(*this, stage, *entry);
    }
    return allDrawn;
}

void Showcase::ListScreens() const {
    // The same filter as in DrawAll: any part of an id matches, and an empty text matches all.
    for (const ScreenEntryBase* entry : ScreenEntryBase::All())
        if (entry->id.find(screen) != std::string::npos) std::puts(entry->id.c_str());
}

} // namespace Kickvale
