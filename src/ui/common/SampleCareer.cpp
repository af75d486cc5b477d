/*
 * Sets up a career with fixed starting values, against which screens can be shown. The constructor
 * removes open screens, loads the tables of the mode, fixes chance and time, and then lets the
 * SampleLife begin and, if the stage asks for it, play on. The destructor ends that life and
 * resets the diamonds. CanShow tells which screens suit the mode.
 */
#include "ui/common/SampleCareer.h"

#include "career/achievements/AchievementManager.h"
#include "data/constants/GameConst.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/GameTables.h"
#include "engine/Clock.h"
#include "engine/Frame.h"
#include "engine/Random.h"
#include "persistence/RecordManager.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "screen/ScreenEntry.h"
#include "ui/common/SampleLife.h"
#include "ui/common/UIController.h"

namespace Kickvale {

namespace {

const SampleLife& Find(int mode) {
    for (const SampleLife* life : {&SampleLife::footballer, &SampleLife::coach, &SampleLife::versus})
        if (life->mode == mode) return *life;
    // Thrown while _life is being initialised, so for an unknown mode nothing has been loaded or
    // removed yet.
    throw std::runtime_error(fmt::format("Mode {} has no sample", mode));
}

// Removes all screens, which would otherwise react to the matches that are played now.
void PlayWithoutScreens() {
    if (!ScreenPort::Find()) return;
    UIController::Instance().Object().Destroy();
    engine::Step(0);
}

} // namespace

SampleCareer::SampleCareer(Stage stage, int mode, int country) : _life(Find(mode)) {
    constexpr uint64_t Seed = 11;
    PlayWithoutScreens();
    GameTables::LoadAll(mode);
    // Seed and clock are set before the records and the life begin, so that nothing there draws on
    // another seed or the real time.
    engine::Random::Seed(Seed);
    engine::Clock::SetByHand(_life.firstDay(GameConst::NEW_CONFIG_VER) * 1000);
    RecordManager::Instance().Init();
    AchievementManager::Instance().LoadData();
    _life.begin(country);
    // On the first day there are no matches played, and the diamonds are not set.
    if (stage == Stage::FirstDay) return;
    constexpr int Saved = 640;
    _life.play();
    // Comes after play(), so that this sum stands whatever the matches have changed.
    DiamondServiceManager::Instance().SetDiamond(Saved);
    engine::Step(0); // handles all events of the career now
}

SampleCareer::~SampleCareer() {
    _life.end();
    DiamondServiceManager::Instance().ResetLocalDiamond();
}

bool SampleCareer::CanShow(const engine::ScreenEntryBase& screen) const {
    bool isOfCareers = screen.LiesIn("ui/career") || screen.LiesIn("ui/shop") || screen.id == ScreenIds::SaveUI;
    // These screens belong to footballers and coaches alike, so their folder names no single mode;
    // Versus has to be ruled out here.
    if (isOfCareers && _life.mode == PlayModelType::Versus) return false;
    int mode = ModeOf(screen);
    // 0 means that the screen is tied to no mode.
    return mode == 0 || mode == _life.mode;
}

// Tries the folder first, then the id, then a twin. If one file has the entries "Coach/X" and "X",
// the first is the coach's and the second the footballer's; an "X" without such a twin gives 0.
int SampleCareer::ModeOf(const engine::ScreenEntryBase& screen) {
    constexpr std::pair<std::string_view, int> folders[] = {
        {"ui/player", PlayModelType::Player}, {"ui/coach", PlayModelType::Coach}, {"ui/versus", PlayModelType::Versus}};
    for (auto [folder, mode] : folders)
        if (screen.LiesIn(folder)) return mode;
    // Looks for a screen that has one id in each career.
    auto isCoachs = [](const engine::ScreenEntryBase& entry) { return entry.id.starts_with("Coach/"); };
    if (isCoachs(screen)) return PlayModelType::Coach;
    bool hasTwin = std::ranges::any_of(engine::ScreenEntryBase::All(), [&](const auto* other) {
        // The screen cannot be its own twin, because an id that begins with "Coach/" has returned
        // above.
        return other->file == screen.file && isCoachs(*other);
    });
    return hasTwin ? PlayModelType::Player : 0;
}

} // namespace Kickvale
