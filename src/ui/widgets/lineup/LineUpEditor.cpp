#include "ui/widgets/lineup/LineUpEditor.h"

#include "data/common/Lang.h"
#include "data/common/StringUtil.h"
#include "data/constants/GameConst.h"
#include "data/constants/LangID.h"
#include "data/constants/SoundId.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "engine/screen/Controls.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <span>

namespace Kickvale {

using namespace engine;

namespace {

constexpr int Men = 11;
constexpr double CardWidth = 122, Margin = 6;
constexpr double ReadingTime = 4; // for one line of text, in seconds

double Distance(Point a, Point b) { return std::hypot(a.x - b.x, a.y - b.y); }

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
    return row ? row->abbreviation() : std::string();
}

// The tables' coordinates: a pitch 720 wide and 740 high, with the goalkeeper at 90.
constexpr double Width = 720, Keeper = 90, Length = 610;

// Makes cards as high as possible without overlap.
double HeightOfCards(std::span<const CoachFormationPositionConfig* const> places, Point pitch) {
    constexpr double Gap = 4, Lowest = 92, Highest = 150;
    double height = Highest;
    for (const auto* one : places)
        for (const auto* other : places) {
            if (!one || !other || other->Y <= one->Y) continue;
            if (std::abs(other->X - one->X) * pitch.x / Width >= CardWidth) continue;
            double part = (other->Y - one->Y) / Length;
            height = std::min(height, (part * (pitch.y - 2 * Margin) - Gap) / (1 + part));
        }
    return std::max(std::floor(height), Lowest);
}

} // namespace

LineUpEditor::LineUpEditor(const Layout& owner, std::string_view id) : Layout(owner, id) {
    for (const char* size : {"width", "height"}) pitch.OnChange(size, [this] { SetFormationBoxes(false); });
    leftBtn.OnClick([this] { Turn(-1); });
    rightBtn.OnClick([this] { Turn(1); });
    bestBtn.OnClick([this] { Change(_sheet.BestToday()); });
    letGoBtn.OnClick([this] { ResetPlayer(); });
    restBtn.OnClick([this] { Change(_sheet.Rested(_sheet.lineUp)); });
    tabs.OnSelect([this](int) {
        ResetPlayer(); // else the held card would lie over the new page
        ShowChoices();
        ShowChosen();
    });
}

void LineUpEditor::SetData(LineUpSheet sheet) {
    Spot led = SpotWithKeys();
    int seat = led.view ? bench.IndexOf(led.view) : -1;
    Rest();
    bool isOpened = _sheet.formations.empty();
    _sheet = std::move(sheet);
    boxes.SetData(std::vector<int>(Men));
    SetFormationBoxes(false);
    SetBenchPlayers();
    ShowChoices();
    if (isOpened) ShowChosen();
    Refresh();
    TellWhoIsAway();
    if (led.player != 0) LeadKeysTo(led.player, seat);
}

void LineUpEditor::Rest() {
    _flight.Kill();
    _away.Kill();
    Release();
    _flying.clear();
    held.SetActive(false);
    other.SetActive(false);
}

void LineUpEditor::Clear() {
    Rest();
    bench.SetData(std::vector<BenchSeat>());
    _sheet = {};
}

void LineUpEditor::PlaySound(std::string_view cue) {
    if (TouchSound::Play) TouchSound::Play(cue);
}

// --- Places ----------------------------------------------------------------------------------------------------

void LineUpEditor::SetFormationBoxes(bool isMoving) {
    Point size = pitch.Size();
    std::vector<const CoachFormationPositionConfig*> places;
    for (size_t i = 0; i < boxes.Count(); ++i) places.push_back(PlaceOf(_sheet.lineUp.GetFormationId(), int(i) + 1));
    _height = HeightOfCards(places, size);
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

// Fills the bench. Men whose places are kept for them come first. A man who comes off takes a free seat, so that no
// other card moves under the player's finger.
void LineUpEditor::SetBenchPlayers() {
    std::vector<int> men = _sheet.lineUp.GetBench();
    std::ranges::stable_partition(men, [this](int player) { return _sheet.reserve(player) != 0; });
    std::vector<BenchSeat> seats = bench.Data();
    auto isOff = [&](const BenchSeat& seat) { return std::ranges::count(men, seat.player) == 0; };
    for (int player : men) {
        if (std::ranges::count(seats, player, &BenchSeat::player) > 0) continue;
        auto free = std::ranges::find_if(seats, isOff);
        if (free != seats.end()) free->player = player;
        else seats.push_back({this, player});
    }
    std::erase_if(seats, isOff);
    bench.UpdateData(seats);
}

int LineUpEditor::SeatOf(int player) const {
    auto seat = std::ranges::find(bench.Data(), player, &BenchSeat::player);
    return seat != bench.Data().end() ? int(seat - bench.Data().begin()) : -1;
}

ListView& LineUpEditor::Strip() {
    ListView* strips[] = {&bench, &formations, &tactics};
    return *strips[tabs.Selected()];
}

// Goes back by whole pages, so that the player sees the same cards as on the way there.
void LineUpEditor::Turn(int pages) {
    ListView& strip = Strip();
    std::vector<View> cards = strip.VisibleRows();
    if (cards.empty()) return;
    int first = strip.IndexOf(cards.front()), page = std::max(strip.RowsThatFit(), 1);
    int next = pages > 0 ? first + page : (first - 1) / page * page;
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

// Takes the nearest place, as a finger is not exact.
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
    Set("isAsked", bool(onPlayer));
    ShowWear();
    for (int slot = 1; slot <= int(boxes.Count()); ++slot)
        Fill(boxes[size_t(slot) - 1], slot, _sheet.lineUp.GetPlayer(slot));
    bench.Refresh();
}

// Shows what tired men cost the side, and what the best eleven would gain.
void LineUpEditor::ShowWear() {
    const LineUp& now = _sheet.lineUp;
    LineUp rested = _sheet.Rested(now), best = _sheet.BestToday();
    std::vector<int> weary = WhoSitsDown(rested);
    Set("weary", int(weary.size()));
    Set("isWorse", std::ranges::any_of(weary, [this](int player) { return _sheet.card(player, 0).wear.empty(); }));
    Set("isTiring", std::ranges::any_of(now.GetSlots(), [this](const auto& slot) {
            return _sheet.card(slot.second, 0).wear == "tiring";
        }));
    Set("gain", _sheet.StrengthOf(rested) - _sheet.StrengthOf(now));
    Set("isBest", best.GetSlots() == now.GetSlots());
    Set("isAtHome", _sheet.IsAtHome(now));
    Set("bestGain", _sheet.StrengthOf(best) - _sheet.StrengthOf(now));
}

std::vector<int> LineUpEditor::WhoSitsDown(const LineUp& next) const {
    std::vector<int> men;
    for (auto [slot, player] : _sheet.lineUp.GetSlots())
        if (next.GetSlot(player) == 0) men.push_back(player);
    return men;
}

// Says that absent men are replaced, so that the player does not wonder who changed his line-up.
void LineUpEditor::TellWhoIsAway() {
    const LineUp& side = _sheet.lineUp;
    bool isKickOff = side.GetChangesLeft() == LineUp::AnyNumber;
    auto isOut = [this](int player) {
        return _sheet.card(player, 0).trouble == "banned" || _sheet.reserve(player) != 0;
    };
    auto isAway = [this](const auto& slot) { return _sheet.GetStandIn(slot.first) != 0; };
    bool isTold =
        isKickOff && (std::ranges::any_of(side.GetBench(), isOut) || std::ranges::any_of(side.GetSlots(), isAway));
    Set("isAway", isTold);
    Set("comesBack", bool(_sheet.kickOff));
    if (isTold) _away = Motion(*this).Pause(ReadingTime).Call([this] { Set("isAway", false); }).Play();
}

// Names the men who were taken off, because they stay on the bench after this match, too.
void LineUpEditor::Change(const LineUp& next) {
    std::vector<std::string> names;
    for (int player : WhoSitsDown(next)) names.push_back(_sheet.card(player, 0).name);
    Renew(next);
    if (names.empty()) return;
    _news = Motion(*this).Pause(ReadingTime).Call([this] { Set("news", ""); }).Play();
    Set("news", Lang::Get(LangID::LineUpRested, {{"Names", StringUtil::List(names)}}));
}

void LineUpEditor::Fill(FormationPlayerBox& box, int slot, int player) {
    bool isAway = player != 0 && (player == _draggingPlayer || std::ranges::count(_flying, player) > 0);
    box.Set("position", ShortNameOf(_sheet.lineUp.GetPosition(slot)));
    box.Set("isEmpty", player == 0);
    box.Set("isHeld", isAway);
    int standIn = 0, absent = 0;
    if (player != 0) {
        FootballerCard card = _sheet.CardIn(player, slot);
        if (!card.trouble.empty()) standIn = slot != 0 ? _sheet.GetStandIn(slot) : _sheet.reserve(player);
        if (slot != 0) absent = _sheet.GetAbsent(player);
        if (_draggingPlayer != 0) card.rating = {}; // a held man is compared by strength, not by rating
        box.card.SetData(card);
    }
    box.Set("standIn", standIn != 0 ? _sheet.card(standIn, 0).name : std::string());
    box.Set("absent", absent != 0 ? _sheet.card(absent, 0).name : std::string());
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

// While a man is held, shows at every place what the side would gain or lose by moving him there.
void LineUpEditor::ShowOffer(const View& box, int slot, int player) {
    std::string offer;
    std::string_view light;
    if (auto [mover, to] = MoveTo(slot, player); to != 0 && player != _draggingPlayer) {
        bool isFit = _sheet.card(mover, 0).trouble.empty(); // moving an absent man gains nothing
        int gain = isFit ? _sheet.GainOf(mover, to) : std::min(_sheet.GainOf(mover, to), 0);
        bool isFree = _sheet.lineUp.Check(mover, to) == LineUpRefusal::None;
        light = !isFree ? "no" : gain > 0 ? "more" : gain > -10 ? "less" : "little";
        if (isFree) offer = gain > 0 ? fmt::format("+{}", gain) : gain < 0 ? fmt::format("−{}", -gain) : "=";
    }
    box.Set("offer", offer);
    box.Set("light", light);
}

// Starts with the defence. The second sound waits, because it would cut off the first.
void LineUpEditor::TurnOver(bool opensBench) {
    if (opensBench) tabs.Select(0);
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

// --- Formations and tactics ------------------------------------------------------------------------------------

void LineUpEditor::ShowChoices() {
    int formationId = _sheet.lineUp.GetFormationId();
    std::vector<LineUpChoice> forms = FormationChoices(_sheet.formations, formationId, _sheet.tacticsId);
    std::vector<LineUpChoice> plans = TacticChoices(_sheet.tacticsId, formationId, _sheet.opponentTacticsId);
    for (LineUpChoice& form : forms) form.choose = [this](int id) { Choose(id, _sheet.tacticsId); };
    for (LineUpChoice& plan : plans)
        plan.choose = [this](int id) {
            if (id != _sheet.tacticsId) Choose(_sheet.lineUp.GetFormationId(), id); // the men stay where they are
        };
    auto nameTab = [](const View& tab, const std::vector<LineUpChoice>& choices) {
        auto chosen = std::ranges::find(choices, true, &LineUpChoice::isChosen);
        if (chosen != choices.end()) tab.Set("text", chosen->name);
    };
    nameTab(formationTab, forms);
    std::vector<std::string> clashes;
    for (const LineUpChoice& form : forms)
        if (form.remark == "clash") clashes.push_back(form.name);
    Set("clashes", StringUtil::List(clashes));
    Set("hasLevels", std::ranges::any_of(_sheet.formations, &PlayableFormation::level));
    nameTab(tacticTab, plans);
    auto plan = std::ranges::find(plans, true, &LineUpChoice::isChosen);
    auto theirs = std::ranges::find(plans, _sheet.opponentTacticsId, &LineUpChoice::id);
    Set("theirAttack", theirs != plans.end() ? theirs->attack : -1);
    Set("theirDefence", theirs != plans.end() ? theirs->defence : -1);
    Set("theirRecent", CountTactics(_sheet.recentTactics));
    Set("fault", plan != plans.end() && plan->remark != "beats" ? plan->remark : std::string_view());
    if (formations.IsOnScreen()) formations.UpdateData(forms); // hidden lists are filled when they open
    if (tactics.IsOnScreen()) tactics.UpdateData(plans);
}

// Scrolls to the card before the chosen one, so that no arrow covers the choice.
void LineUpEditor::ShowChosen() {
    for (auto* strip : {&formations, &tactics}) {
        auto chosen = std::ranges::find(strip->Data(), true, &LineUpChoice::isChosen);
        if (strip->IsOnScreen() && chosen != strip->Data().end())
            strip->ScrollTo(std::max(int(chosen - strip->Data().begin()) - 1, 0));
    }
}

// Shows a new line-up, and turns over the cards of the men who come on.
void LineUpEditor::Renew(const LineUp& lineUp) {
    Set("news", "");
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

// Choosing the same formation again arranges the men anew. Before a match the strongest of the squad play.
void LineUpEditor::Choose(int formationId, int tacticsId) {
    Set("news", "");
    ResetPlayer();
    Land();
    if (std::exchange(_sheet.tacticsId, tacticsId) == tacticsId) {
        _sheet.lineUp.SetFormation(formationId);
        if (_sheet.lineUp.GetChangesLeft() == LineUp::AnyNumber) _sheet.lineUp = _sheet.Best();
        SetFormationBoxes(true);
        SetBenchPlayers();
        Refresh();
    }
    ShowChoices();
    if (onChange) onChange();
}

} // namespace Kickvale
