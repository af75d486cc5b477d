/*
 * Builds the row of screens after a turn from ResultReports and opens them one by one. Closing a
 * screen raises an event that calls ShowNextUI, which takes the next item or, when none is left,
 * calls EndShow. Init has to run first, since without its listeners nothing moves the queue on.
 */
#include "career/results/ResultQueue.h"

#include "career/achievements/AchievementManager.h"
#include "career/person/Person.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"

#include <algorithm>
#include <iterator>

namespace Kickvale {

using Tavo::EventManager;

void ResultQueue::Init() {
    Clear();
    // A second Init would otherwise register the listeners twice, and each closing would skip a
    // screen.
    _events.Clear();
    _events.On(EventConfig::ShowNextBattleEndUI, [this] { ShowNextUI(); });
    _events.On(EventConfig::UIOpenFailed, [this](const Tavo::EventArgs& args) {
        // Only the failure of the screen opened last moves the queue on; other panels may fail
        // without effect.
        if (const std::string* id = args.Find<std::string>(0); id && *id == _opened) ShowNextUI();
    });
}

void ResultQueue::Logout() {
    Clear();
    _events.Clear();
}

// Also drops screens that are still queued: they show the turn's match, which is deleted with the turn.
void ResultQueue::Clear() {
    ResultReports::Instance().Clear();
    _queue.clear();
    // Init, Logout and the base EndShow all pass through here, so none of them leaves
    // announcements paused.
    AchievementManager::Instance().ResumeAnnouncements();
}

void ResultQueue::MakeBattleResultUIList() {
    ResultReports& reports = ResultReports::Instance();
    _queue.clear();
    AddBattle();
    // Split in two because the honours, which have no slot, belong between SalaryAdjustment and
    // SkillComplete.
    AddSlots(ResultSlot::WorldCupElimination, ResultSlot::SalaryAdjustment);
    std::ranges::copy(reports.GetWorldHonors(), std::back_inserter(_queue));
    // One screen for all honours; a single new one among them is enough to stop a held button.
    if (!reports.GetHonors().empty())
        Add(ScreenIds::HonorGetUI, HonorProperties{reports.GetHonors()}, !reports.HasNewHonor());
    AddSlots(ResultSlot::SkillComplete, ResultSlot::HotShop);
    AddLast();
}

void ResultQueue::ShowUnanswered() {
    AddAssignedExp();
    AddSlots(ResultSlot::RandomEvent, ResultSlot::RandomEvent);
    // With nothing open there is no event, and so no EndShow either.
    if (!_queue.empty()) EventManager::Dispatch(EventConfig::ShowNextBattleEndUI);
}

void ResultQueue::AddAssignedExp() {
    Person& person = *Person::Current();
    if (person.HasExpToSpend()) Add(_propertyScreen, {}, !person.GetLearntLast().empty());
}

// Goes by the order of the enum, both ends included, and passes over empty slots.
void ResultQueue::AddSlots(ResultSlot first, ResultSlot last) {
    for (int slot = static_cast<int>(first); slot <= static_cast<int>(last); ++slot)
        if (const BattleResultUIItem& item = ResultReports::Instance().Get(static_cast<ResultSlot>(slot));
            item.CheckUIItem())
            _queue.push_back(item);
}

void ResultQueue::ShowNextUI() {
    if (!IsComplete()) return;
    if (_queue.empty()) return EndShow();
    BattleResultUIItem item = std::move(_queue.front());
    _queue.pop_front();
    // Set before the dispatch, as the panel may fail during it and the listener compares with this
    // id. It is only a view, so the id's text must outlive the item.
    _opened = item.ScreenId;
    constexpr bool Interrupts = false;
    EventManager::Dispatch(EventConfig::UIOpenPanel, item.ScreenId, std::move(item.Data), Interrupts, item.OnlyReports);
}

// Tells the career's hub that it is in use again.
void ResultQueue::EndShow() {
    Clear();
    EventManager::Dispatch(EventConfig::NewMessageAnimation);
    EventManager::Dispatch(EventConfig::MainUIMask);
    EventManager::Dispatch(EventConfig::EnterMainUI);
}

} // namespace Kickvale
