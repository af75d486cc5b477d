#include "ui/versus/rankings/VersusRankListUI.h"

#include "data/common/StringUtil.h"
#include "data/constants/VersusConst.h"
#include "engine/core/Number.h"
#include "framework/TimeUtils.h"
#include "ui/versus/VersusFootballers.h"
#include "ui/versus/VersusLines.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

using Tavo::TimeUtils;

namespace {

const ScreenEntry<VersusRankListUI> entry{ScreenIds::VersusRankListUI};

constexpr size_t Mvp = 1;
constexpr int Unlisted = RankingListItemData::LastRank * 2;

int64_t Now() { return VersusTimeManager::Instance().ServerGameTime; }
std::string ThisHour() { return TimeUtils::ToTimeStr(Now(), "yyyyMMddHH"); }

// Other players' games fill the boards, so a value of another type counts as missing.
template <class Whole = int>
Whole WholeOf(const nlohmann::ordered_json& entry, const char* name) {
    auto found = entry.find(name);
    return found != entry.end() && found->is_number() ? engine::ToInt<Whole>(found->get<double>()) : 0;
}
std::string WordsOf(const nlohmann::ordered_json& entry, const char* name) {
    auto found = entry.find(name);
    return found != entry.end() && found->is_string() ? found->get<std::string>() : "";
}

// The average result per title: points or goals; for the best footballers goals, assists and tackles.
std::string AverageOf(const nlohmann::ordered_json& entry, bool isMvp) {
    int count = WholeOf(entry, "Count");
    auto average = [&](const char* name) { return count > 0 ? WholeOf(entry, name) / count : 0; };
    return isMvp ? fmt::format("{}/{}/{}", average("Goal"), average("Assist"), average("Block"))
                 : std::to_string(average("Score"));
}

} // namespace

VersusRankListUI::VersusRankListUI() {
    ListenAlways(EventConfig::RankDataChanged, [this] { cleanRankData(); });
    Listen(EventConfig::VersusServiceChange, [this] { OnToggleSelected(); });
    toggleGroup.OnSelect([this](int) { OnToggleSelected(); });
}

void VersusRankListUI::cleanRankData() {
    for (Board& board : _boards) board.readAt.clear();
}

void VersusRankListUI::OnPropertiesSet() {
    for (Board& board : _boards) board.isLoading = false; // loading ends when the page is closed
    toggleGroup.Select(0);
    OnToggleSelected();
}

void VersusRankListUI::OnToggleSelected() {
    nextRefreshTime.SetText(TimeUtils::ToTimeStr(Now() + VersusConst::CLUB_TOTAL_RANK_REFRESH_TIME - 1, "HH") + ":00");
    auto index = static_cast<size_t>(std::max(toggleGroup.Selected(), 0));
    if (!_boards[index].isLoading && _boards[index].readAt != ThisHour()) Start(LoadDataAsync(index));
    ShowBoard();
}

engine::Routine<> VersusRankListUI::LoadDataAsync(size_t index) {
    Board& board = _boards[index];
    std::string hour = ThisHour();
    board.isLoading = true;
    std::string path =
        fmt::format(fmt::runtime(VersusConst::VersusRankGetUri), VersusConst::VersusRankRouteList[index]);
    Json request = {{"ClubId", VersusUser::Instance().ClubId()}};
    VersusService::Answer answer = co_await VersusService::Ask(std::move(path), std::move(request));
    board.isLoading = false;
    board.failed = !answer.IsDone() || !answer.data.contains("RankList") || !answer.data["RankList"].is_array();
    if (!board.failed) {
        Read(board, index == Mvp, answer.data);
        board.readAt = hour;
    }
    ShowBoard();
}

void VersusRankListUI::Read(Board& board, bool isMvp, const Json& reply) {
    int clubId = VersusUser::Instance().ClubId();
    if (auto own = reply.find("MyRankInfo"); own != reply.end() && own->is_object()) {
        board.count = WholeOf(*own, "Count");
        board.average = AverageOf(*own, isMvp);
    }
    board.rank = board.count > 0 ? Unlisted : 0;
    board.rows.clear();
    for (const Json& entry : reply["RankList"]) {
        RankingListItemData row{.ProfileUri = RankingListItem::PictureOf(ResPath::CLUB_ICON, WordsOf(entry, "Icon")),
                                .Rank = static_cast<int>(board.rows.size()) + 1,
                                .Name = StringUtil::NameOfOther(WordsOf(entry, "Name")),
                                .Value1 = std::to_string(WholeOf(entry, "Count")),
                                .Value2 = AverageOf(entry, isMvp),
                                .Value3 = FullDayOf(WholeOf<int64_t>(entry, "Time")),
                                .IsOwn = WholeOf(entry, "ClubId") == clubId};
        if (row.IsOwn) board.rank = row.Rank;
        board.rows.push_back(std::move(row));
    }
}

RankingListItemData VersusRankListUI::OwnClub(const Board& board) {
    const VersusUser& user = VersusUser::Instance();
    bool isUnknown = board.failed && board.count == 0; // a champion must not read that he has no title
    return {.ProfileUri = OwnBadge(),
            .Rank = board.rank,
            .Name = user.ClubName(),
            .Value1 = isUnknown ? "" : std::to_string(board.count),
            .Value2 = board.average,
            .Value3 = FullDayOf(user.MyClubBase->CreateTime),
            .IsOwn = true};
}

void VersusRankListUI::ShowBoard() {
    int index = std::max(toggleGroup.Selected(), 0);
    const Board& board = _boards[static_cast<size_t>(index)];
    Set("board", index);
    list.SetData(board.rows);
    myRankItem.Show(OwnClub(board), 0);
    myRankItem.Set("hasThree", static_cast<size_t>(index) == Mvp); // also before the club has a title
    waiting.SetActive(board.isLoading && board.rows.empty());
    nobodyYet.SetActive(!board.isLoading && !board.failed && board.rows.empty());
}

} // namespace Kickvale
