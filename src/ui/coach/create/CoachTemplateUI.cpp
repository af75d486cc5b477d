/*
 * Lets the player pick a retired footballer from the saved records and passes his record id on to
 * the coach creation screen. Templates collects the candidates, and the properties keep them
 * unmarked. A row does not know its panel: a click sends the record id as an event, the panel
 * answers with SetSelected, and that fills the list again with the chosen row marked.
 */
#include "ui/coach/create/CoachTemplateUI.h"

#include "coach/results/CoachScreenProperties.h"
#include "data/common/StringUtil.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "persistence/RecordManager.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/PlayerItem.h"

namespace Kickvale {

namespace {

UserMiniSaveData Retired(std::string name, std::string icon, int position, int fans, int money, int honours) {
    // The samples share this total, while `honours` is the part that was won, so the first row
    // reads 11/17.
    constexpr int Honours = 17;
    return {.Icon = std::move(icon),
            .Name = std::move(name),
            .Position = position,
            .Fans = fans,
            .Money = money,
            .TotalHonorCount = Honours,
            .GainHonorCount = honours,
            .IsRetire = true};
}

const ScreenEntry<CoachTemplateUI> entry{
    CoachTemplateUI::ScreenId, [] {
        // The second name has 24 characters, more than the 15 a row has room for, so the samples
        // also cover a name that does not fit.
        return CoachTemplateProperties{{{1, Retired("Ada Brook", "4", PositionId::GK, 48'200, 3'900'000, 11)},
                                        {2, Retired("Bartholomew Featherstone", "2", PositionId::MC, 1'250, 74'000, 2)},
                                        {3, Retired("Cy Denholm", "6", PositionId::FW, 910'000, 187'000'000, 16)}}};
    }};

} // namespace

void CoachTemplateRow::Show(const CoachTemplate& retired, int) {
    constexpr int Letters = 15; // there is room for
    const UserMiniSaveData& footballer = retired.footballer;
    const auto* position = FindConfig<PositionConfigTable>(footballer.Position);
    Set("own", retired.isSelected);
    portrait.SetPicture(ResPath::PORTRAIT, footballer.Icon);
    nameText.SetText(FittingName(footballer.Name, Letters));
    // A position without a config row leaves the note empty.
    nameText.Set("note", position ? position->name() : std::string());
    fansText.SetText(StringUtil::Grouped(footballer.Fans));
    moneyText.SetText(BigMoneyLogic::Show(footballer.Money));
    honorText.SetText(fmt::format("{}/{}", footballer.GainHonorCount, footballer.TotalHonorCount));
    // The id is copied, because the click comes long after this call and must not rely on the
    // reference `retired`.
    btn.OnClick([id = retired.recordId] {
        AudioManager::Instance().PlaySound(SoundId::SWITCH_SELECT);
        EventManager::Dispatch(EventConfig::CoachTemplateSelect, id);
    });
}

// Leaves out records without mini data and careers that still go on. The others are copied in the
// order of GetRecords, with none marked yet.
std::vector<CoachTemplate> CoachTemplateUI::Templates() {
    std::vector<CoachTemplate> retired;
    for (int id : RecordManager::Instance().GetRecords())
        if (const auto* footballer = RecordManager::Instance().GetPlayerMiniSaveData(id);
            footballer && footballer->IsRetire)
            retired.push_back({id, *footballer});
    return retired;
}

CoachTemplateUI::CoachTemplateUI() : Panel(ScreenId) {
    Listen(EventConfig::CoachTemplateSelect, [this](const EventArgs& args) { SetSelected(args.Get<int>(0)); });
    Listen(EventConfig::DeleteRecord, [this] { // a footballer has got a new id
        // The old selection may name an id that is gone, so the list is read again and
        // OnPropertiesSet selects its first footballer.
        Properties().retired = Templates();
        OnPropertiesSet();
    });
    createBtn.OnClick([this] {
        Hide();
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::CoachCreateUI, CoachCreateProperties{_selected});
    });
}

void CoachTemplateUI::OnPropertiesSet() {
    const std::vector<CoachTemplate>& retired = Properties().retired;
    emptyText.SetActive(retired.empty());
    createBtn.SetInteractable(!retired.empty());
    // Selecting the first one gives createBtn an id to pass on from the start. 0 stands for
    // nobody, and the button is disabled then.
    SetSelected(retired.empty() ? 0 : retired.front().recordId);
    list.ScrollTo(0);
}

void CoachTemplateUI::SetSelected(int recordId) {
    _selected = recordId;
    // Marks a copy and leaves the properties as they are: with the ids 3, 5 and 8 and a recordId
    // of 5, only the second row is marked.
    std::vector<CoachTemplate> retired = Properties().retired;
    for (CoachTemplate& footballer : retired) footballer.isSelected = footballer.recordId == recordId;
    list.UpdateData(std::move(retired));
}

} // namespace Kickvale
