#include "ui/widgets/lineup/LineUpEditor.h"

#include "data/common/Lang.h"
#include "data/common/StringUtil.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/SoundId.h"
#include "data/tables/ConfigManger.h"
#include "framework/EventManager.h"

#include <algorithm>

namespace Kickvale {

using namespace engine;

namespace {

constexpr double ReadingTime = 4; // for one line of text, in seconds

std::string ShortNameOf(int position) {
    const auto* row = FindConfig<PositionConfigTable>(position);
    return row ? row->abbreviation() : std::string();
}

} // namespace

LineUpEditor::LineUpEditor(const Layout& owner, std::string_view id) : Layout(owner, id) {
    leftBtn.OnClick([this] { ScrollPages(-1); });
    rightBtn.OnClick([this] { ScrollPages(1); });
    letGoBtn.OnClick([this] { ResetPlayer(); });
    bestBtn.OnClick([this] { ChooseBest(); });
    tabs.OnSelect([this](int) {
        ResetPlayer(); // else the held card would lie over the new page
        _choices.Show();
        _choices.ScrollToChosen();
    });
    _choices.onChoose = [this](int formationId, int tacticsId) { Choose(formationId, tacticsId); };
    _drag.onTouch = [this](int player) {
        if (onPlayer) onPlayer(player);
        return onPlayer != nullptr;
    };
    _drag.onMove = [this] { ShowChanges(); };
}

void LineUpEditor::SetData(LineUpSheet sheet) {
    LineUpPlace focused = _board.Focused();
    int seat = focused.view ? _board.bench.IndexOf(focused.view) : -1;
    StopMotions();
    bool isOpened = _sheet.formations.empty();
    _sheet = std::move(sheet);
    _board.Begin();
    _choices.Show();
    if (isOpened) _choices.ScrollToChosen();
    Refresh();
    ShowAbsenceNotice();
    if (focused.player != 0) _board.FocusMan(focused.player, seat);
}

void LineUpEditor::StopMotions() {
    _absence.Kill();
    _drag.Stop();
}

void LineUpEditor::Clear() {
    StopMotions();
    _board.bench.SetData(std::vector<BenchSeat>());
    _sheet = {};
}

void LineUpEditor::Refresh() {
    Set("opensFootballer", bool(onPlayer));
    ShowChanges();
    _board.Refresh();
}

void LineUpEditor::SortBench() {
    int focused = _board.Focused().player;
    _board.bench.SetData(std::vector<BenchSeat>());
    _board.SetBenchPlayers();
    if (focused != 0) _board.FocusMan(focused, -1);
}

void LineUpEditor::Fill(FormationPlayerBox& box, int slot, int player) {
    box.Set("position", ShortNameOf(_sheet.lineUp.GetPosition(slot)));
    box.Set("isEmpty", player == 0);
    box.Set("isHeld", player != 0 && _drag.IsAway(player));
    if (player != 0) {
        FootballerCard card = _sheet.CardIn(player, slot);
        if (IsDraggingPlayer()) card.rating = {}; // a held man is compared by strength, not by rating
        box.card.SetData(card);
    }
    _drag.MarkClosed(box, slot, player);
    _drag.Listen({Liftable(box.Item()), slot, player});
}

void LineUpEditor::ShowChanges() {
    Set("changes", _sheet.lineUp.GetChangesLeft());
    LineUp best = _sheet.lineUp.IsKickOff() ? _sheet.Best() : _sheet.lineUp;
    auto isSame = [this](const auto& place) { return _sheet.lineUp.GetPlayer(place.first) == place.second; };
    Set("isBest", std::ranges::all_of(best.GetSlots(), isSame));
    auto isSpared = [&](const auto& place) {
        return !_sheet.CardIn(place.second, place.first).tiredness.empty() && best.GetSlot(place.second) == 0;
    };
    Set("sparesTired", !_sheet.isBreak && std::ranges::any_of(_sheet.lineUp.GetSlots(), isSpared));
    Set("hasMisfits", std::ranges::any_of(_sheet.lineUp.GetSlots(), [this](const auto& place) {
            std::string_view suits = place.second ? _sheet.CardIn(place.second, place.first).Suits() : "";
            return suits == "badly" || suits == "never";
        }));
}

void LineUpEditor::ShowAbsenceNotice() {
    auto isBanned = [this](int player) { return _sheet.card(player, 0).trouble == "banned"; };
    bool isShown = _sheet.lineUp.IsKickOff() && std::ranges::any_of(_sheet.lineUp.GetBench(), isBanned);
    Set("isAway", isShown);
    if (isShown) _absence = Motion(*this).Pause(ReadingTime).Call([this] { Set("isAway", false); }).Play();
}

// The second sound waits, because it would cut off the first.
void LineUpEditor::TurnOver(bool opensBench) {
    constexpr double FirstCue = 0.4;
    if (opensBench) tabs.Select(0);
    Tavo::EventManager::Dispatch(EventConfig::PlaySound, SoundId::FORMATION_UI_IN);
    _board.TurnOver();
    Motion(*this)
        .Pause(FirstCue)
        .Call([] { Tavo::EventManager::Dispatch(EventConfig::PlaySound, SoundId::FORMATION_TURN_OVER); })
        .Play();
}

// Goes back by whole pages, so that the player sees the same cards as on the way there.
void LineUpEditor::ScrollPages(int pages) {
    ListView* lists[] = {&_board.bench, &_choices.formations, &_choices.tactics};
    ListView& list = *lists[tabs.Selected()];
    std::vector<View> cards = list.VisibleRows();
    if (cards.empty()) return;
    int first = list.IndexOf(cards.front()), page = std::max(list.RowsThatFit(), 1);
    int next = pages > 0 ? first + page : (first - 1) / page * page;
    list.GlideTo(std::clamp(next, 0, list.Count() - 1));
}

// Turns over the cards of the men who come on, and names those who were taken off, because they stay on the bench after
// this match, too.
void LineUpEditor::ChooseBest() {
    _drag.EndMotions();
    LineUp before = std::exchange(_sheet.lineUp, _sheet.Best());
    SortBench();
    Refresh();
    for (auto [slot, player] : _sheet.lineUp.GetSlots())
        if (before.GetPlayer(slot) != player) _board.TurnOver(slot);
    Tavo::EventManager::Dispatch(EventConfig::PlaySound, SoundId::FORMATION_SUBSTITUTE_NUM);
    if (onBest) onBest();
    ShowMenTakenOff(before);
}

void LineUpEditor::ShowMenTakenOff(const LineUp& before) {
    constexpr size_t Told = 4; // that fit into a line
    std::vector<std::string> names;
    for (auto [slot, player] : before.GetSlots())
        if (_sheet.lineUp.GetSlot(player) == 0) names.push_back(_sheet.card(player, 0).name);
    _news.Kill();
    Set("news", "");
    if (names.empty()) return;
    if (names.size() > Told) {
        names.resize(Told);
        names.back() += " …";
    }
    Set("news", Lang::Get(LangID::LineUpOnBench, {{"Names", StringUtil::List(names)}}));
    _news = Motion(*this).Pause(ReadingTime).Call([this] { Set("news", ""); }).Play();
}

// Choosing the same formation again arranges the men anew. Before a match they come from the whole squad, and the best
// eleven stays the best one.
void LineUpEditor::Choose(int formationId, int tacticsId) {
    Set("news", "");
    _drag.EndMotions();
    if (std::exchange(_sheet.tacticsId, tacticsId) == tacticsId) {
        bool staysBest = _sheet.lineUp.IsKickOff() && Is("isBest");
        _sheet.lineUp.SetFormation(formationId);
        if (staysBest) _sheet.lineUp = _sheet.Best();
        _board.SetFormationBoxes(true);
        if (_sheet.lineUp.IsKickOff()) SortBench(); // at half time the same men stay there
        Refresh();
    }
    _choices.Show();
}

} // namespace Kickvale
