#include "ui/widgets/lineup/LineUpEditor.h"

#include "data/common/Tips.h"
#include "data/constants/GameConst.h"
#include "data/constants/SoundId.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "engine/screen/Controls.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace Kickvale {

using namespace engine;

namespace {

constexpr int Men = 11;
constexpr double FlightTime = 0.25, Raised = 1.1;
constexpr double CardWidth = 122, BenchHeight = 124, Margin = 6;

double Distance(Point a, Point b) { return std::hypot(a.x - b.x, a.y - b.y); }

void PlaySound(std::string_view cue) {
    if (TouchSound::Play) TouchSound::Play(cue);
}

const CoachFormationPositionConfig* PlaceOf(int formationId, int slot) {
    const auto* formation = FindConfig<CoachFormationConfigTable>(formationId);
    if (!formation) return nullptr;
    for (int id : formation->GetPositionList())
        if (const auto* place = FindConfig<CoachFormationPositionConfigTable>(id);
            place->FormationPositionIndex == slot)
            return place;
    return nullptr;
}

std::string ShortNameOf(int position) {
    const auto* row = FindConfig<PositionConfigTable>(position);
    return row ? row->abbreviation : std::string();
}

} // namespace

LineUpEditor::LineUpEditor(const Layout& owner, std::string_view id) : Layout(owner, id) {
    for (const char* size : {"width", "height"}) pitch.OnChange(size, [this] { SetFormationBoxes(false); });
    leftBtn.OnClick([this] { Turn(-1); });
    rightBtn.OnClick([this] { Turn(1); });
    bestBtn.OnClick([this] { Renew(BestToday()); });
    restBtn.OnClick([this] { Renew(Rested(_sheet.lineUp)); });
    tabs.OnSelect([this](int) {
        ShowChoices();
        ShowChosen();
    });
}

void LineUpEditor::SetData(LineUpSheet sheet) {
    Clear();
    _sheet = std::move(sheet);
    boxes.SetData(std::vector<int>(Men));
    SetFormationBoxes(false);
    SetBenchPlayers();
    ShowChoices();
    ShowBench();
    Refresh();
}

void LineUpEditor::Clear() {
    _flight.Kill();
    Release();
    _flying.clear();
    held.SetActive(false);
    other.SetActive(false);
    bench.SetData(std::vector<BenchSeat>());
    _sheet = {};
}

void LineUpEditor::ShowBench() { tabs.Select(0); }

// --- Places ----------------------------------------------------------------------------------------------------

int LineUpEditor::PositionOf(int slot) const {
    const auto* place = PlaceOf(_sheet.lineUp.GetFormationId(), slot);
    return place ? place->PlayerPositionId : 0;
}

// The tables know a pitch that is 740 high, with the goalkeeper at 90. Cards are as high as the two that stand nearest to
// each other leave room.
void LineUpEditor::SetFormationBoxes(bool isMoving) {
    constexpr double Width = 720, Keeper = 90, Length = 610, Gap = 4, Lowest = 92, Highest = 150;
    Point size = pitch.Size();
    std::vector<const CoachFormationPositionConfig*> places;
    for (size_t i = 0; i < boxes.Count(); ++i) places.push_back(PlaceOf(_sheet.lineUp.GetFormationId(), int(i) + 1));
    _height = Highest;
    for (const auto* one : places)
        for (const auto* other : places) {
            if (!one || !other || other->Y <= one->Y) continue;
            if (std::abs(other->X - one->X) * size.x / Width >= CardWidth) continue;
            double part = (other->Y - one->Y) / Length;
            _height = std::min(_height, (part * (size.y - 2 * Margin) - Gap) / (1 + part));
        }
    _height = std::max(std::floor(_height), Lowest);
    double length = size.y - _height - 2 * Margin;
    for (size_t i = 0; i < boxes.Count(); ++i) {
        boxes[i].SetActive(places[i]);
        if (!places[i]) continue;
        Point offset{size.x * (0.5 + places[i]->X / Width) - CardWidth / 2,
                     Margin + length * (1 - (places[i]->Y - Keeper) / Length)};
        boxes[i].Set("tall", _height);
        if (isMoving) Move(boxes[i], offset, FlightTime).Play();
        else boxes[i].SetOffset(offset);
    }
}

void LineUpEditor::SetBenchPlayers() {
    std::vector<BenchSeat> seats;
    for (int player : _sheet.lineUp.GetBench()) seats.push_back({this, player});
    bench.UpdateData(seats);
}

ListView& LineUpEditor::Strip() {
    ListView* strips[] = {&bench, &formations, &tactics};
    return *strips[tabs.Selected()];
}

void LineUpEditor::Turn(int pages) {
    ListView& strip = Strip();
    std::vector<View> cards = strip.VisibleRows();
    if (cards.empty()) return;
    int next = strip.IndexOf(cards.front()) + pages * std::max(strip.RowsThatFit(), 1);
    strip.GlideTo(std::clamp(next, 0, strip.Count() - 1));
}

std::vector<LineUpEditor::Spot> LineUpEditor::Spots() {
    std::vector<Spot> spots;
    for (int slot = 1; slot <= int(boxes.Count()); ++slot)
        spots.push_back({Liftable(boxes[size_t(slot) - 1].Item()), slot, _sheet.lineUp.GetPlayer(slot)});
    if (bench.IsOnScreen())
        for (const View& row : bench.VisibleRows())
            spots.push_back({Liftable(row.Item()), 0, bench.Data()[size_t(bench.IndexOf(row))].player});
    return spots;
}

LineUpEditor::Spot LineUpEditor::Find(int slot, int player) {
    for (const Spot& spot : Spots())
        if (slot != 0 ? spot.slot == slot : spot.player == player) return spot;
    return {};
}

// The nearest one, as a finger is not exact.
LineUpEditor::Spot LineUpEditor::Find(Point onCanvas) {
    Spot nearest;
    double reach = 90;
    for (const Spot& spot : Spots())
        if (double distance = Distance(spot.view.Center(), onCanvas); distance < reach)
            std::tie(nearest, reach) = std::pair(spot, distance);
    return nearest;
}

// --- What they show --------------------------------------------------------------------------------------------

void FormationPlayerBox::Show(const BenchSeat& seat, int) { seat.editor->Fill(*this, 0, seat.player); }

void LineUpEditor::Refresh() {
    Set("changes", _sheet.lineUp.GetChangesLeft());
    bestBtn.Set("news", HasFresher());
    ShowWear();
    for (int slot = 1; slot <= int(boxes.Count()); ++slot)
        Fill(boxes[size_t(slot) - 1], slot, _sheet.lineUp.GetPlayer(slot));
    bench.Refresh();
}

int LineUpEditor::WorthOf(int player, int position) const {
    return player != 0 ? _sheet.card(player, position).today : 0;
}

int LineUpEditor::StrengthOf(const LineUp& lineUp) const {
    double sum = 0;
    for (auto [slot, player] : lineUp.GetSlots()) sum += WorthOf(player, lineUp.GetPosition(slot));
    return int(std::lround(sum / Men));
}

// Those who are not fit sit down, as far as somebody on the bench does more today.
LineUp LineUpEditor::Rested(LineUp lineUp) const {
    std::vector<int> weary;
    for (auto [slot, player] : lineUp.GetSlots())
        if (!_sheet.card(player, 0).IsFit()) weary.push_back(player);
    lineUp.Relieve(weary, [this](int player, int position) { return WorthOf(player, position); });
    return lineUp;
}

LineUp LineUpEditor::BestToday() const {
    LineUp best = _sheet.lineUp;
    best.SetFormation(best.GetFormationId());
    return Rested(best);
}

// Somebody is on who should not be, and would not be.
bool LineUpEditor::HasFresher() const {
    LineUp best = BestToday();
    return std::ranges::any_of(_sheet.lineUp.GetSlots(), [&](const auto& slot) {
        std::string_view suits = _sheet.card(slot.second, PositionOf(slot.first)).Suits();
        return best.GetSlot(slot.second) == 0 && (suits == "badly" || suits == "never");
    });
}

// What it costs to let them play on, and whoever could come on for them.
void LineUpEditor::ShowWear() {
    const LineUp& now = _sheet.lineUp;
    LineUp rested = Rested(now);
    int relieved = 0;
    bool isHurt = false;
    for (auto [slot, player] : now.GetSlots())
        if (rested.GetSlot(player) == 0) {
            ++relieved;
            isHurt |= !_sheet.card(player, 0).trouble.empty();
        }
    Set("weary", relieved);
    Set("isHurt", isHurt);
    Set("gain", StrengthOf(rested) - StrengthOf(now));
}

void LineUpEditor::Fill(FormationPlayerBox& box, int slot, int player) {
    bool isAway = player != 0 && (player == _draggingPlayer || std::ranges::count(_flying, player) > 0);
    box.Set("position", ShortNameOf(PositionOf(slot)));
    box.Set("isEmpty", player == 0);
    box.Set("isHeld", isAway);
    if (player != 0) {
        FootballerCard card = _sheet.card(player, PositionOf(slot));
        if (_draggingPlayer != 0) card.rating = {}; // now it counts what he can do
        box.card.SetData(card);
    }
    ShowOffer(box, slot, player);

    Spot spot{Liftable(box.Item()), slot, player};
    spot.view.OnLift([=, this](Point way) {
        constexpr double steepest = CoachConst::FORMATION_DRAG_CHECK * std::numbers::pi / 180;
        bool scrolls = spot.slot == 0 && std::abs(way.y) < std::abs(way.x) * std::tan(steepest);
        if (scrolls) PlaySound(SoundId::FORMATION_ROLL_NUM);
        return !scrolls && PickUpPlayer(spot);
    });
    spot.view.OnDrag([this](Point pointer) { OnFormationPlayerDragging(pointer); });
    spot.view.OnDrop([this](std::optional<Point> at) { OnFormationPlayerDrop(at ? Find(*at) : Spot()); });
    spot.view.OnTap([=, this] { Touch(spot); });
    spot.view.OnKey([=, this](Key key) { return Press(spot, key); });
}

// While somebody is held, every place says what the side would win or lose by it.
void LineUpEditor::ShowOffer(const View& box, int slot, int player) {
    std::string offer;
    std::string_view light;
    if (auto [mover, to] = MoveTo(slot, player); to != 0 && player != _draggingPlayer) {
        int gain = GainOf(mover, to);
        bool isFree = _sheet.lineUp.Check(mover, to) == LineUpRefusal::None;
        light = !isFree ? "no" : gain > 0 ? "more" : gain > -10 ? "less" : "little";
        if (isFree) offer = gain > 0 ? fmt::format("+{}", gain) : gain < 0 ? fmt::format("−{}", -gain) : "=";
    }
    box.Set("offer", offer);
    box.Set("light", light);
}

int LineUpEditor::GainOf(int player, int slot) const {
    int from = _sheet.lineUp.GetSlot(player), other = _sheet.lineUp.GetPlayer(slot);
    auto change = [&](int there) { return WorthOf(player, PositionOf(there)) - WorthOf(other, PositionOf(there)); };
    return from == 0 ? change(slot) : change(slot) - change(from);
}

// The line at the back first. The second cue would cut off the first one.
void LineUpEditor::TurnOver() {
    constexpr double FirstCue = 0.4;
    PlaySound(SoundId::FORMATION_UI_IN);
    for (size_t i = 0; i < boxes.Count(); ++i) TurnOver(boxes[i].card, 0.1 + 0.03 * double(i));
    Motion(pitch).Pause(FirstCue).Call([] { PlaySound(SoundId::FORMATION_TURN_OVER); }).Play();
}

void LineUpEditor::TurnOver(const FormationPlayer& card, double delay) {
    Tween::KillAll(card);
    card.SetScale({0, 1});
    ScaleX(card, 1, 0.18).After(delay).Play();
}

// --- By hand ---------------------------------------------------------------------------------------------------

bool LineUpEditor::PickUpPlayer(const Spot& spot) {
    Land();
    if (spot.player == 0) return false;
    if (_sheet.lineUp.IsSentOff(spot.player)) {
        Refuse(LineUpRefusal::SentOff);
        return false;
    }
    ResetPlayer();
    Land();
    _draggingPlayer = spot.player;
    held.SetData(_sheet.card(_draggingPlayer, PositionOf(spot.slot)));
    held.SetActive(true);
    held.Set("height", _height);
    held.SetScale(Raised);
    held.MoveTo(spot.view.Center());
    PlaySound(SoundId::FORMATION_CLICK_NUM);
    Set("isHolding", true);
    Refresh();
    return true;
}

void LineUpEditor::Touch(const Spot& spot) {
    if (_draggingPlayer == 0 && onPlayer && spot.player != 0) onPlayer(spot.player);
    else Pick(spot);
}

// One after the other. Of two on the bench the second one is meant.
void LineUpEditor::Pick(const Spot& spot) {
    bool isOther = _draggingPlayer == 0 ||
                   (spot.slot == 0 && spot.player != _draggingPlayer && _sheet.lineUp.GetSlot(_draggingPlayer) == 0);
    if (isOther) PickUpPlayer(spot);
    else OnFormationPlayerDrop(spot);
}

void LineUpEditor::OnFormationPlayerDragging(Point pointer) {
    if (_draggingPlayer == 0) return;
    held.MoveTo(pointer);
    View target = Find(pointer).view;
    if (target == _target) return;
    _target.Set("isTarget", false);
    _target = target;
    _target.Set("isTarget", true);
}

std::pair<int, int> LineUpEditor::MoveTo(int slot, int player) const {
    if (_draggingPlayer == 0) return {};
    return slot != 0 ? std::pair(_draggingPlayer, slot) : std::pair(player, _sheet.lineUp.GetSlot(_draggingPlayer));
}

void LineUpEditor::OnFormationPlayerDrop(const Spot& target) {
    _target.Set("isTarget", false);
    _target = {};
    auto [player, slot] = target.view ? MoveTo(target.slot, target.player) : std::pair(0, 0);
    if (slot == 0 || target.player == _draggingPlayer) return ResetPlayer();
    LineUpRefusal refusal = _sheet.lineUp.Check(player, slot);
    if (refusal == LineUpRefusal::None) return Exchange(player, slot);
    Refuse(refusal);
    ResetPlayer();
}

void LineUpEditor::ResetPlayer() {
    if (_draggingPlayer == 0) return;
    int player = Release();
    _flying = {player};
    Refresh();
    _flight = Fly(held, player, held.Center()).Call([this] { Land(); }).Play();
}

int LineUpEditor::Release() {
    Set("isHolding", false);
    return std::exchange(_draggingPlayer, 0);
}

// Whoever stood there goes where the other comes from.
void LineUpEditor::Exchange(int player, int slot) {
    int former = _sheet.lineUp.GetPlayer(slot);
    Point from = Find(_sheet.lineUp.GetSlot(player), player).view.Center(), to = Find(slot, former).view.Center();
    (player == _draggingPlayer ? from : to) = held.Center();
    _sheet.lineUp.Move(player, slot);
    Release();
    _flying = {player, former};
    SetBenchPlayers();
    Refresh();
    if (std::vector<int> seats = _sheet.lineUp.GetBench(); std::ranges::count(seats, former) > 0)
        bench.Reveal(int(std::ranges::find(seats, former) - seats.begin()));
    Motion flight = Fly(held, player, from);
    if (former != 0) flight.Join(Fly(other, former, to));
    _flight = flight.Call([this] { Land(); }).Play();
    PlaySound(SoundId::FORMATION_SUBSTITUTE_NUM);
    if (onChange) onChange();
}

Motion LineUpEditor::Fly(const FormationPlayer& card, int player, Point from) {
    int slot = _sheet.lineUp.GetSlot(player);
    View seat = Find(slot, player).view;
    card.SetData(_sheet.card(player, PositionOf(slot)));
    card.Set("height", slot != 0 ? _height : BenchHeight);
    card.SetActive(true);
    card.MoveTo(seat ? seat.Center() : from);
    Point end = card.Offset();
    card.MoveTo(from);
    return Move(card, end, FlightTime).Join(Scale(card, 1, FlightTime));
}

void LineUpEditor::Land() {
    _flight.Kill();
    if (_flying.empty()) return;
    _flying.clear();
    held.SetActive(false);
    other.SetActive(false);
    Refresh();
}

void LineUpEditor::Refuse(LineUpRefusal refusal) {
    static const std::map<LineUpRefusal, LangID> reasons = {{LineUpRefusal::Banned, LangID::PlayerHasBeenBaned},
                                                            {LineUpRefusal::Hurt, LangID::PlayerHasBeenHurt},
                                                            {LineUpRefusal::SentOff, LangID::LineUpSentOff},
                                                            {LineUpRefusal::ChangesMade, LangID::BattleFormationTips},
                                                            {LineUpRefusal::NobodyInGoal, LangID::LineUpNobodyInGoal},
                                                            {LineUpRefusal::PlacesEmpty, LangID::LineUpPlacesEmpty}};
    if (auto reason = reasons.find(refusal); reason != reasons.end()) ErrorTips::Show(reason->second);
}

// --- By keys ---------------------------------------------------------------------------------------------------

// Enter leaves the screen its main button, unless it says where somebody is put down. Arrows find buttons too, as on every
// screen; whoever holds a man goes from place to place.
bool LineUpEditor::Press(const Spot& spot, Key key) {
    switch (key) {
    case Key::Space: Pick(spot); return true;
    case Key::Enter:
        if (_draggingPlayer == 0 && !onPlayer) return false;
        Touch(spot);
        return true;
    case Key::Escape:
        if (_draggingPlayer == 0) return false;
        ResetPlayer();
        return true;
    default:
        if (_draggingPlayer != 0) Step(spot, key);
        return _draggingPlayer != 0;
    }
}

// To the nearest one that way; along the bench also to those who are out of sight.
void LineUpEditor::Step(const Spot& from, Key key) {
    bool isAcross = key == Key::Left || key == Key::Right;
    int way = key == Key::Right || key == Key::Down ? 1 : -1;
    if (from.slot == 0 && isAcross) {
        int seat = bench.IndexOf(from.view) + way;
        if (seat < 0 || seat >= bench.Count()) return;
        int player = bench.Data()[size_t(seat)].player;
        bench.Reveal(seat);
        return Find(0, player).view.Focus();
    }
    Point start = from.view.Center();
    Spot nearest;
    double least = 1e9;
    for (const Spot& spot : Spots()) {
        Point to = spot.view.Center();
        double along = way * (isAcross ? to.x - start.x : to.y - start.y);
        double aside = std::abs(isAcross ? to.y - start.y : to.x - start.x);
        if (along > 20 && along + 2 * aside < least) std::tie(nearest, least) = std::pair(spot, along + 2 * aside);
    }
    nearest.view.Focus();
}

// --- Formations and tactics ------------------------------------------------------------------------------------

void LineUpEditor::ShowChoices() {
    int formationId = _sheet.lineUp.GetFormationId();
    std::vector<LineUpChoice> forms = FormationChoices(_sheet.formations, formationId, _sheet.tacticsId);
    std::vector<LineUpChoice> plans = TacticChoices(_sheet.tacticsId, formationId, _sheet.opponentTacticsId);
    for (LineUpChoice& form : forms) form.choose = [this](int id) { Choose(id, _sheet.tacticsId); };
    for (LineUpChoice& plan : plans) plan.choose = [this](int id) { Choose(_sheet.lineUp.GetFormationId(), id); };
    auto nameTab = [](const View& tab, const std::vector<LineUpChoice>& choices) {
        auto chosen = std::ranges::find(choices, true, &LineUpChoice::isChosen);
        if (chosen != choices.end()) tab.Set("text", chosen->name);
    };
    nameTab(formationTab, forms);
    nameTab(tacticTab, plans);
    Set("isOutwitted", std::ranges::any_of(plans, [](const LineUpChoice& plan) {
            return plan.isChosen && (plan.remark == "clash" || plan.remark == "beaten");
        }));
    if (formations.IsOnScreen()) formations.UpdateData(forms); // few open them before a match
    if (tactics.IsOnScreen()) tactics.UpdateData(plans);
}

// What is chosen lies beside the first card, clear of the arrows.
void LineUpEditor::ShowChosen() {
    auto show = [](auto& strip) {
        auto chosen = std::ranges::find(strip.Data(), true, &LineUpChoice::isChosen);
        if (chosen != strip.Data().end()) strip.ScrollTo(std::max(int(chosen - strip.Data().begin()) - 1, 0));
    };
    if (formations.IsOnScreen()) show(formations);
    if (tactics.IsOnScreen()) show(tactics);
}

// Whoever comes on turns his face.
void LineUpEditor::Renew(const LineUp& lineUp) {
    ResetPlayer();
    Land();
    LineUp before = std::exchange(_sheet.lineUp, lineUp);
    SetBenchPlayers();
    Refresh();
    for (size_t i = 0; i < boxes.Count(); ++i)
        if (before.GetPlayer(int(i) + 1) != lineUp.GetPlayer(int(i) + 1)) TurnOver(boxes[i].card, 0);
    PlaySound(SoundId::FORMATION_SUBSTITUTE_NUM);
    if (onChange) onChange();
}

// The same formation again lines them up anew.
void LineUpEditor::Choose(int formationId, int tacticsId) {
    ResetPlayer();
    Land();
    if (std::exchange(_sheet.tacticsId, tacticsId) == tacticsId) {
        _sheet.lineUp.SetFormation(formationId);
        SetFormationBoxes(true);
        SetBenchPlayers();
        Refresh();
    }
    ShowChoices();
    if (onChange) onChange();
}

} // namespace Kickvale
