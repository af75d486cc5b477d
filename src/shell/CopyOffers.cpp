/*
 * Brings careers back from their copies: fetch, check that something came, restore, and let the
 * game go on with the restored saves. OfCareer and OfAll put a question between fetching and
 * restoring, so their restoring happens in the callback of a dialog and not in the routine itself.
 * RestoreAll restores at once and shows a tip when careers have no copy or nothing came.
 */
#include "shell/CopyOffers.h"

#include "data/common/ScreenProperties.h"
#include "data/common/Tips.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/GameTables.h"
#include "framework/EventManager.h"
#include "framework/Waiting.h"
#include "persistence/AccountCareers.h"
#include "persistence/CareerCopies.h"
#include "persistence/RecordManager.h"
#include "shell/GameManager.h"

namespace Kickvale {

using engine::Routine;
using Tavo::EventManager;

namespace {

// `interrupts`: the player does something else meanwhile, such as typing a name.
void Ask(LangID question, bool interrupts, std::function<void()> yes) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{.description = Lang::Get(question),
                                                           .confirmAction = std::move(yes),
                                                           .interrupts = interrupts});
}

} // namespace

Routine<> CopyOffers::OfCareer(int recordId) {
    if (!GameTables::FindDamaged(TableSet::Career).empty()) co_return; // the career may be sound
    // Held in an optional so that the waiting can end before the question opens, not only at the
    // end of the routine.
    std::optional<Tavo::Waiting> waiting(std::in_place);
    std::optional<CareerCopies::Files> copy = co_await CareerCopies::Fetch(recordId);
    waiting.reset();
    if (!copy || copy->empty()) co_return;
    // The callback owns the files and the number, because the routine's own variables are gone
    // when the player answers.
    Ask(LangID::CareerFromCopy, false, [copy = std::move(*copy), recordId] {
        constexpr bool Opens = true;
        // The career is opened only when its files were restored.
        if (CareerCopies::Restore(copy)) EventManager::Dispatch(EventConfig::SaveSelect, recordId, Opens);
    });
}

Routine<> CopyOffers::OfAll() {
    const RecordManager& records = RecordManager::Instance();
    auto isEmpty = [&] { return records.GetRecords().empty() && records.GetCoachRecords().empty(); };
    bool isMerged = co_await AccountCareers::MergeCopies();
    if (isMerged) EventManager::Dispatch(EventConfig::BindStateChanged); // another device may have opened a mode
    if (!isMerged || !isEmpty()) co_return;
    CareerCopies::Files copies = co_await CareerCopies::FetchAll();
    if (copies.empty() || !isEmpty()) co_return; // the player has begun a career meanwhile
    Ask(LangID::CareersFromCopies, true, [copies = std::move(copies)] {
        if (CareerCopies::Restore(copies)) GameManager::Instance().LoadRecords();
    });
}

Routine<> CopyOffers::RestoreAll() {
    std::optional<Tavo::Waiting> waiting(std::in_place);
    std::vector<int> lost;
    CareerCopies::Files copies = co_await CareerCopies::FetchAll(&lost);
    waiting.reset();
    for (int id : lost) AccountCareers::Delete(id); // or it would be offered again and again
    // With two careers lost and three copies fetched, the tip counts the two and the three are
    // still restored below. Nothing lost and nothing fetched is shown as a network error.
    if (!lost.empty()) ErrorTips::Show(Lang::Count(LangID::CareersWithoutCopy, int(lost.size())));
    else if (copies.empty()) ErrorTips::Show(LangID::ErrorNetWork);
    if (!copies.empty() && CareerCopies::Restore(copies)) GameManager::Instance().LoadRecords();
}

} // namespace Kickvale
