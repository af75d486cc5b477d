#pragma once

#include "ui/Screens.h"
#include "ui/widgets/lineup/LineUpBar.h"
#include "ui/widgets/lineup/LineUpEditor.h"
#include "versus/season/VersusSeason.h"

namespace Kickvale {

// How his club plays its next matches. There is no button for it: what he sets is saved while he looks at it, and at the
// latest when he goes.
class VersusFormationSettingUI : public Panel<> {
public:
    VersusFormationSettingUI();
    ~VersusFormationSettingUI() override; // he may close the game at the board

private:
    void OnPropertiesSet() override;
    void OnHide() override;
    void OnHidden() override { editor.Clear(); }

    // His men as the season has them; without one, as they are in the club's record.
    VersusClub& Club();
    VersusClub _resting, _atKickOff; // time heals until the next match
    VersusClub _asShown;             // the latter, when the board was set
    void LookAhead();
    FormationSlots _shown; // as his record has them
    const VersusBattleMiniData* NextBattle() const;
    int CountMissed(int64_t fit) const; // matches until then; 0 when there is none to come
    const VersusClub* Opponent() const; // in that match
    std::vector<int> TheirTactics() const; // lately, the latest first

    void SetSide();
    void Renew(); // with what was changed on the board, as soon as he has let go of everybody
    bool _isStale = false;
    void ShowSides();
    FootballerCard CardOf(int player, int position);
    int ReserveOf(int player) const; // who plays until he is back

    engine::Routine<> SaveNowAndThen();
    engine::RoutineId _saving = 0;
    void Save();
    bool IsBetter(int player, int other, int position);

    void OnPlayerDismissed(int player);

    LineUpBar bar{*this, "bar"};
    LineUpEditor editor{*this, "editor"};
};

} // namespace Kickvale
