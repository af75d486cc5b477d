#pragma once

#include "engine/screen/ListView.h"
#include "engine/screen/Several.h"
#include "ui/widgets/lineup/FormationPlayerBox.h"
#include "ui/widgets/lineup/LineUpSheet.h"

namespace Kickvale {

// Eleven cards on a pitch, the others on a bench, and a choice of formations and tactics. A card is drawn to where it shall
// go, or one is touched and then the other; keys do the same. The line-up says what may be done, and the player hears why
// not.
class LineUpEditor : public engine::Layout {
public:
    LineUpEditor(const Layout& owner, std::string_view id);

    // Until it is cleared no seat changes its place under his hand.
    void SetData(LineUpSheet sheet);
    const LineUpSheet& Sheet() const { return _sheet; }
    void Clear(); // when its screen has gone: the match behind the cards may end before the next one

    void Refresh();                        // how his men are has changed
    void TurnOver(bool opensBench = true); // the cards show their faces, one line after the other

    engine::View GetCard(int player) { return Find(_sheet.lineUp.GetSlot(player), player).view; }

    // While somebody is held nothing should be saved.
    bool IsDraggingPlayer() const { return _draggingPlayer != 0; }
    void ResetPlayer();

    std::function<void()> onChange;           // after every change
    std::function<void(int player)> onPlayer; // somebody was touched. Without it that picks him up

    static void Refuse(LineUpRefusal refusal); // says why

private:
    friend class FormationPlayerBox;

    // A place that can be seen: one of the eleven, or a seat on the bench. An empty one has no player.
    struct Spot {
        engine::Liftable view;
        int slot = 0, player = 0;
    };
    std::vector<Spot> Spots();
    Spot Find(int slot, int player);
    Spot Find(engine::Point onCanvas);
    int SeatOf(int player) const; // on the bench, or -1
    Spot SpotWithKeys();
    void LeadKeysTo(int player, int seat); // that he had, in case he has gone

    void SetFormationBoxes(bool isMoving);
    void Fill(FormationPlayerBox& box, int slot, int player);
    void ShowOffer(const engine::View& box, int slot, int player);
    void TurnOver(const FormationPlayer& card, double delay);
    void SetBenchPlayers();
    engine::ListView& Strip(); // what lies below the pitch
    void Turn(int pages);
    void ShowChosen();
    void ShowChoices();
    void Choose(int formationId, int tacticsId);

    void ShowWear();
    std::vector<int> WhoSitsDown(const LineUp& next) const;
    void Change(const LineUp& next);
    void TellWhoIsAway();
    void Renew(const LineUp& lineUp);
    static void PlaySound(std::string_view cue);

    // Who is held, and what would happen if he were let go at a place: who goes where.
    bool PickUpPlayer(const Spot& spot);
    void Touch(const Spot& spot);
    void Pick(const Spot& spot);
    void OnFormationPlayerDragging(engine::Point pointer);
    void OnFormationPlayerDrop(const Spot& target);
    std::pair<int, int> MoveTo(int slot, int player) const;
    int Release();
    void Exchange(int player, int slot);

    // Cards on their way.
    static constexpr double FlightTime = 0.25;
    engine::Motion Fly(const FormationPlayer& card, int player, engine::Point from);
    void Land();
    void Rest(); // all of them, wherever they are

    bool Press(const Spot& spot, engine::Key key);
    void Step(const Spot& from, engine::Key key);

    engine::View pitch{*this, "pitch"};
    engine::Several<FormationPlayerBox> boxes{*this, "pitch"};
    engine::List<FormationPlayerBox> bench{*this, "bench"};
    engine::Button bestBtn{*this, "bestBtn"}, restBtn{*this, "restBtn"}, letGoBtn{*this, "letGoBtn"};
    engine::Button leftBtn{*this, "leftBtn"}, rightBtn{*this, "rightBtn"};
    engine::ToggleGroup tabs{*this, "tabs"};
    engine::View formationTab{*this, "formationTab"}, tacticTab{*this, "tacticTab"};
    engine::List<LineUpChoiceItem> formations{*this, "formations"}, tactics{*this, "tactics"};
    FormationPlayer held{*this, "held"}, other{*this, "other"};

    LineUpSheet _sheet;
    double _height = 150;     // of the cards on the pitch
    int _draggingPlayer = 0;  // who has been picked up
    std::vector<int> _flying; // their places wait for them
    engine::View _target;     // over which he is held
    engine::Tween _flight, _news, _away;
};

} // namespace Kickvale
