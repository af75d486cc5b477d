#pragma once

#include "engine/screen/ListView.h"
#include "engine/screen/Several.h"
#include "ui/widgets/lineup/FormationPlayerBox.h"
#include "ui/widgets/lineup/LineUpSheet.h"

namespace Kickvale {

// Eleven cards on a pitch, the others on a bench, and a choice of formations and tactics. The player drags a card to
// its new place, or touches one card and then another; keys do the same. LineUp decides what is allowed, and a message
// says why a move is not.
class LineUpEditor : public engine::Layout {
public:
    LineUpEditor(const Layout& owner, std::string_view id);

    // Bench seats keep their order until Clear() is called, so that no card moves under the player's finger.
    void SetData(LineUpSheet sheet);
    const LineUpSheet& Sheet() const { return _sheet; }
    void Clear(); // call it when the screen closes: the match behind the cards may end before the next one

    void Refresh();                        // shows the men's stamina, form and injuries anew
    void TurnOver(bool opensBench = true); // turns the cards face up, one after the other

    engine::View GetCard(int player) { return Find(_sheet.lineUp.GetSlot(player), player).view; }

    // True while a man is held. Nothing should be saved then.
    bool IsDraggingPlayer() const { return _draggingPlayer != 0; }
    void ResetPlayer();

    std::function<void()> onChange;           // after every change
    std::function<void(int player)> onPlayer; // a man was touched; without it, a touch picks him up

    static void Refuse(LineUpRefusal refusal); // shows the reason

private:
    friend class FormationPlayerBox;

    // A visible place: one of the eleven, or a seat on the bench. An empty one has no player.
    struct Spot {
        engine::Liftable view;
        int slot = 0, player = 0;
    };
    std::vector<Spot> Spots();
    Spot Find(int slot, int player);
    Spot Find(engine::Point onCanvas);
    int SeatOf(int player) const; // index on the bench, or -1
    Spot SpotWithKeys();
    void LeadKeysTo(int player, int seat); // focuses his card, or this seat if he has left

    void SetFormationBoxes(bool isMoving);
    void Fill(FormationPlayerBox& box, int slot, int player);
    void ShowOffer(const engine::View& box, int slot, int player);
    void TurnOver(const FormationPlayer& card, double delay);
    void SetBenchPlayers();
    engine::ListView& Strip(); // the open list below the pitch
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

    // Moving a man by hand. MoveTo tells which man would go to which slot if the held one were dropped on a place.
    bool PickUpPlayer(const Spot& spot);
    void Touch(const Spot& spot);
    void Pick(const Spot& spot);
    void OnFormationPlayerDragging(engine::Point pointer);
    void OnFormationPlayerDrop(const Spot& target);
    std::pair<int, int> MoveTo(int slot, int player) const;
    int Release();
    void Exchange(int player, int slot);

    // Cards that move by themselves.
    static constexpr double FlightTime = 0.25;
    engine::Motion Fly(const FormationPlayer& card, int player, engine::Point from);
    void Land();
    void Rest(); // stops all moving cards at once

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
    int _draggingPlayer = 0;  // the man who is held, or 0
    std::vector<int> _flying; // men whose cards are moving; their places look empty meanwhile
    engine::View _target;     // the place below the held card
    engine::Tween _flight, _news, _away;
};

} // namespace Kickvale
