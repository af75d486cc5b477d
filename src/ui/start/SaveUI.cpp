/*
 * Shows the saved careers of the current mode and lets the player enter, delete or create one. A
 * touched row raises SaveSelect, and OnSaveSelect answers by filling the whole panel and
 * remembering the id that deleting and entering use later. After a deletion the panel starts
 * afresh with the career played last, or gives way to the form for a new one. Entering hides the
 * panel if the career opens; if not, the career is shown again and an offer about its copy is
 * started.
 */
#include "ui/start/SaveUI.h"

#include "data/common/AppEventManager.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "framework/Waiting.h"
#include "platform/ads/RewardVideoAdManager.h"
#include "screen/Display.h"
#include "shell/CopyOffers.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Faces.h"

namespace Kickvale {

namespace {

const ScreenEntry<SaveUI> entry{ScreenIds::SaveUI};

// Asked anew at each use, so that the panel follows the mode that is current.
const SaveSlots& Slots() { return CareerMode::Current().Slots(); }

void OpenCreation() {
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::SaveUI);
    EventManager::Dispatch(EventConfig::UIOpenPanel, PlayMode::Current().screens.creation);
}

} // namespace

void SaveItem::Show(const SaveModel& slot, int) {
    Set("selected", slot.isSelected);
    Set("icon", slot.recordId != 0 ? "" : slot.isExtra ? "playlist_add" : "person_add");
    Set("picture", slot.picture);
    nameText.SetText(slot.name);
    ageText.SetText(slot.about);
    // The slot is copied into the handler, which therefore does not depend on the list data that
    // it came from. An extra place is unlocked in the callback of the video, not by the touch
    // itself, and the form opens after that.
    btn.OnClick([slot] {
        if (slot.recordId != 0) return EventManager::Dispatch(EventConfig::SaveSelect, slot.recordId);
        if (!slot.isExtra) return OpenCreation();
        RewardVideoAdManager::ShowRewardVideoAd(VideoId::SaveExpand, [] {
            Slots().UnlockSlot();
            OpenCreation();
        });
    });
}

SaveUI::SaveUI() {
    // The second argument may be missing. The selection must come before EnterGame, which reads
    // the id that it stores.
    Listen(EventConfig::SaveSelect, [this](const EventArgs& args) {
        OnSaveSelect(args.Get<int>(0));
        if (args.Find<bool>(1)) Start(EnterGame()); // a career that is back from its copy
    });
    Listen(EventConfig::DeleteRecord, [this] { OnDeleteRecord(); });
    returnBtn.OnClick([this] { OnReturn(); });
    deleteBtn.OnClick([this] { OnDelete(); });
    enterBtn.OnClick([this] { Start(EnterGame()); });
}

void SaveUI::OnPropertiesSet() {
    polygon.SetPropertyNames(CareerMode::Current().words.axes());
    OnSaveSelect(Slots().LastPlayed());
    osa.ScrollTo(0);
    AppEventManager::RewardVideoAdButtonShowed(VideoId::SaveExpand);
}

void SaveUI::OnSaveSelect(int recordId) {
    // From here on OnDelete and EnterGame mean this career, even if its details turn out to be
    // empty.
    _showRecordId = recordId;
    SaveDetails career = Slots().DetailsOf(recordId);
    std::string badge = career.clubIcon.empty() ? "" : std::string(ResPath::CLUB_ICON) + career.clubIcon;
    _face = career.portrait.empty() ? "" : BustOf(career.portrait, badge);
    portrait.SetPicture(career.portrait);
    nameText.SetText(career.name.empty() ? Lang::Get(LangID::CareerUnreadable) : career.name);
    clubIcon.SetActive(!career.clubIcon.empty());
    if (clubIcon.IsActive()) clubIcon.SetPicture(ResPath::CLUB_ICON, career.clubIcon);
    clubNameText.SetText(career.clubName);
    nationalText.SetText(career.country);
    fansText.SetActive(!career.fans.empty());
    fansText.SetText(career.fans);
    ageText.SetActive(!career.age.empty());
    ageText.SetText(career.age);
    abilityText.SetText(career.level);
    coinText.SetText(career.money);
    honorText.SetText(career.honours);
    bornDateText.SetText(career.created);
    polygon.DrawPolygon(Slots().RadarOf(recordId));
    enterBtn.SetInteractable(true); // also for a career that cannot be read: there may be a copy
    // The mark of the selected row is part of the list data, so each selection builds the rows
    // again.
    osa.UpdateData(Slots().All(recordId));
}

void SaveUI::OnDelete() {
    std::string whose = StringUtil::Facts(BoldString::GetBoldString(nameText.GetText()), clubNameText.GetText());
    // The id is copied when the question is asked, so the answer deletes the career that was
    // named, whatever is selected by then.
    EventManager::Dispatch(
        EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
        SecondaryConfirmationProperties{.description = whose + "\n" + Lang::Get(LangID::DeleteRecordConfirm),
                                        .confirmAction = [id = _showRecordId] { Slots().Delete(id); },
                                        .destroys = true,
                                        .speaker = _face});
}

// Opens the form for a new career if none is left.
void SaveUI::OnDeleteRecord() {
    if (Slots().LastPlayed() == 0) OpenCreation();
    else OnPropertiesSet();
}

void SaveUI::OnReturn() {
    Hide();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::LoadingUI);
}

engine::Routine<> SaveUI::EnterGame() {
    engine::InputLock untilItIsOpen; // another press could open something else
    enterBtn.SetInteractable(false);
    // Kept in a local variable, because _showRecordId could change while the routine waits.
    int career = _showRecordId;
    engine::RoutineId waiting = Start(ShowThatItLoads());
    bool isOpen = co_await Slots().Enter(career);
    Stop(waiting);
    if (isOpen) co_return Hide();
    // Filling the panel again also makes enterBtn usable, which was switched off above.
    OnSaveSelect(career);
    engine::Start(CopyOffers::OfCareer(career));
}

// Most careers are open before anybody could read that they load.
engine::Routine<> SaveUI::ShowThatItLoads() {
    constexpr double Brief = 0.5; // seconds
    // If the career opens after 0.3 seconds, the routine is stopped during this wait and no panel
    // appears.
    co_await engine::Seconds(Brief);
    // The panel is a local object of this routine, so it has to wait below to keep it on the
    // screen.
    Tavo::Waiting panel(NetworkDelayProperties{});
    co_await engine::Later<bool>(); // EnterGame stops this routine
}

} // namespace Kickvale
