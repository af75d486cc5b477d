#pragma once

#include "coach/results/CoachScreenProperties.h"
#include "ui/Screens.h"
#include "ui/widgets/HalftimeStatisticsContainer.h"
#include "ui/widgets/lineup/LineUpEditor.h"

namespace Kickvale {

class BattleClubBase;
class CoachBattleClub;

// The coach's match, half by half: he sets his side, sees how it goes, sets it anew, and closes the door behind them.
class FormationSettingUI : public Panel<FormationSettingProperties> {
public:
    FormationSettingUI();

private:
    void OnPropertiesSet() override;
    void OnHide() override;

    // Before the match, and between its halves.
    void SetSide();
    void ShowSides();
    void ShowStrength();
    void OnBattleHalfEnd();
    void OnHalf();
    engine::Routine<> TellScorers();

    // A half is played behind a curtain.
    void OnNext();
    void SendFormationData();
    void PlayHalf();

    CoachBattle& Battle() { return *Properties().battle; }
    CoachBattleClub& Own();
    CoachBattleClub& Opponent();
    FootballerCard CardInMatch(int player, int position);

    Text homeName{*this, "homeName"}, awayName{*this, "awayName"};
    Image homeIcon{*this, "homeIcon"}, awayIcon{*this, "awayIcon"};
    Text homeNote{*this, "homeNote"}, awayNote{*this, "awayNote"}; // who has scored
    Text scoreText{*this, "scoreText"};
    Button opponentBtn{*this, "opponentBtn"};
    LineUpEditor editor{*this, "editor"};
    Button nextBtn{*this, "nextBtn"};
    View halfPanel{*this, "halfPanel"};
    HalftimeStatisticsContainer figures{*this, "figures"};
    Button halfBtn{*this, "halfBtn"};
};

} // namespace Kickvale
