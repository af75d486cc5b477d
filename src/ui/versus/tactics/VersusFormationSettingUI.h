#pragma once

#include "ui/Screens.h"
#include "ui/widgets/lineup/LineUpBar.h"
#include "ui/widgets/lineup/LineUpEditor.h"
#include "versus/season/VersusSeason.h"

namespace Kickvale {

// The tactics board for the club's next matches. It has no button for saving: changes are saved every few seconds, and
// when the player leaves.
class VersusFormationSettingUI : public Panel<> {
public:
    VersusFormationSettingUI();
    ~VersusFormationSettingUI() override; // saves when the game is closed at the board

private:
    void OnPropertiesSet() override;
    void OnHide() override;
    void OnHidden() override { editor.Clear(); }

    // The club in the running season; without one, a club made from its record.
    VersusClub& Club();
    VersusClub _clubWithoutSeason;
    const VersusBattleMiniData* NextBattle() const;
    const VersusClub* Opponent() const; // in the next match

    void SetSide();
    void SaveAndRefill(); // saves, and fills the board again, but not while a footballer is dragged
    bool _isStale = false;
    void ShowSides();
    FootballerCard CardOf(int player, int position);

    engine::Routine<> SaveRegularly();
    engine::RoutineId _saving = 0;
    void Save();

    void OnPlayerDismissed(int player);

    LineUpBar bar{*this, "bar"};
    LineUpEditor editor{*this, "editor"};
};

} // namespace Kickvale
