/*
 * Shows the achievements of one model at a time, as headings with their achievements below.
 * Choosing a tab sets the model and builds the rows anew, and folding a heading changes the set of
 * folded kinds and does the same. The rows come from the book of the AchievementManager, whose
 * marks for new achievements last until the page is hidden.
 */
#include "ui/career/life/AchievementUI.h"

#include "career/achievements/AchievementManager.h"
#include "career/achievements/AchievementService.h"
#include "framework/Globalizer.h"
#include "framework/Ports.h"
#include "platform/account/GameAccount.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

AchievementManager& Book() { return AchievementManager::Instance(); }

auto Open(int model) {
    return [model] { return AchievementProperties{model}; };
}

const ScreenEntry<AchievementUI> entry{ScreenIds::AchievementUI, Open(AchievementModel::Player),
                                       Open(AchievementModel::System)};

// Gives an empty name for a type that the table does not list.
std::string NameOf(int type) {
    auto found = std::ranges::find(AchievementConst::AchievementTypeName, type, &std::pair<int, LangID>::first);
    return found == AchievementConst::AchievementTypeName.end() ? std::string() : Lang::Get(found->second);
}

} // namespace

AchievementUI::AchievementUI() {
    tabToggles.OnSelect([this](int index) {
        // No tab is selected, so the model and the list stay as they are.
        if (index < 0) return;
        // Tabs count from 0 and models from 1: tab 0 shows model 1.
        _model = index + 1;
        list.SetData(Rows());
        RevealNews();
    });
    // The arguments are the type and then whether it is to be open, in the order in which the
    // heading sends them.
    Listen(EventConfig::AchievementExpand, [this](const EventArgs& args) {
        if (args.Get<bool>(1)) _folded.erase(args.Get<int>(0));
        else _folded.insert(args.Get<int>(0));
        list.UpdateData(Rows());
    });
    achievementBtn.OnClick([] { GameAccount::AccountLogin(AchievementServiceManager::ShowAchievementsUI); });
    leaderBoardBtn.OnClick([] {
        GameAccount::AccountLogin(AchievementServiceManager::ShowLeaderboardUI);
        Book().AccountLeaderBoardReport();
    });
}

void AchievementUI::OnPropertiesSet() {
    // Comes before the tab is selected, because the tab's handler builds rows from the book's
    // counts.
    Book().CountComplete();
    AudioManager::Instance().PlaySound(SoundId::GLORY_SWITCH);
    // Starts from no selection, also when the page opens again on the tab it showed last.
    tabToggles.SetAllOff();
    tabToggles.Select(Properties().Model - 1);
    ShowNews();
    pointText.SetText(Book().Point);
    platform.SetActive(Tavo::Globalizer::IsInternationalVersion() && AchievementService::Find());
}

// Puts a dot on each tab that has new achievements.
void AchievementUI::ShowNews() {
    auto isNew = [](const auto& type) { return std::ranges::any_of(type.second, &AchievementData::IsNew); };
    for (size_t i = 0; i < tabs.size(); ++i) {
        const auto* types = Tavo::Find(Book().AchievementListByModel, int(i) + 1);
        tabs[i].Set("news", types && std::ranges::any_of(*types, isNew));
    }
}

// Scrolls to the first new achievement.
void AchievementUI::RevealNews() {
    const auto& rows = list.Data();
    // Headings hold no AchievementData and are passed over. The achievements of a folded kind are
    // not in the rows, so they are not found either.
    auto isNew = [](const auto& row) {
        auto achievement = std::get_if<AchievementData>(&row);
        return achievement && achievement->IsNew();
    };
    auto first = std::ranges::find_if(rows, isNew);
    if (first != rows.end()) list.Reveal(int(first - rows.begin()));
}

void AchievementUI::OnHide() {
    // The marks go first, so that whoever handles the event finds none of them left.
    Book().RemoveAllNew();
    EventManager::Dispatch(EventConfig::AchievementComplete);
}

// A folded kind keeps its heading. With kinds of 3 and 2 achievements and the first one folded,
// there are 4 rows: two headings and the 2 achievements.
std::vector<List<AchievementTypeItem, AchievementItem>::Item> AchievementUI::Rows() const {
    std::vector<List<AchievementTypeItem, AchievementItem>::Item> rows;
    const auto* types = Tavo::Find(Book().AchievementListByModel, _model);
    if (!types) return rows;
    for (const auto& [type, achievements] : *types) {
        const int* complete = Tavo::Find(Book().AchieveCountDicByType, type);
        bool isOpen = !_folded.contains(type);
        rows.push_back(
            AchievementTypeLine{type, NameOf(type), complete ? *complete : 0, int(achievements.size()), isOpen});
        if (!isOpen) continue;
        // The rows hold copies, so a later change in the book shows only after they are built
        // again.
        for (const AchievementData* achievement : achievements) rows.emplace_back(*achievement);
    }
    return rows;
}

} // namespace Kickvale
