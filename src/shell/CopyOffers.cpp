#include "shell/CopyOffers.h"

#include "data/common/ScreenProperties.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "engine/core/Settings.h"
#include "framework/EventManager.h"
#include "framework/Waiting.h"
#include "persistence/CareerCopies.h"
#include "persistence/RecordManager.h"
#include "shell/GameManager.h"

namespace Kickvale {

using engine::Routine;
using Tavo::EventManager;

namespace {

void Ask(LangID question, std::function<void()> yes) {
    EventManager::Dispatch(
        EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
        SecondaryConfirmationProperties{.description = Lang::Get(question), .confirmAction = std::move(yes)});
}

} // namespace

Routine<> CopyOffers::OfCareer(int recordId) {
    std::optional<Tavo::Waiting> waiting(std::in_place);
    CareerCopies::Files copy = co_await CareerCopies::Fetch(recordId);
    waiting.reset();
    if (copy.empty()) co_return;
    Ask(LangID::CareerFromCopy, [copy = std::move(copy), recordId] {
        if (CareerCopies::Restore(copy)) EventManager::Dispatch(EventConfig::SaveSelect, recordId);
    });
}

Routine<> CopyOffers::OfAll() {
    const RecordManager& records = RecordManager::Instance();
    auto isEmpty = [&] { return !records.HadPlayer() && !records.HadCoach(); };
    // The settings lie elsewhere: they still know that there was a list of careers.
    bool hadCareers = engine::Settings::Has(RecordLogic::GetTag("Player", "MiniRecords"));
    if (!isEmpty() || !hadCareers) co_return;
    CareerCopies::Files copies = co_await CareerCopies::FetchAll();
    if (copies.empty() || !isEmpty()) co_return; // he has begun meanwhile
    Ask(LangID::CareersFromCopies, [copies = std::move(copies)] {
        if (CareerCopies::Restore(copies)) GameManager::Instance().LoadRecords();
    });
}

} // namespace Kickvale
