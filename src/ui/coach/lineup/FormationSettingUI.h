#pragma once

#include "coach/results/CoachScreenProperties.h"
#include "ui/Screens.h"
#include "ui/coach/lineup/BattleHalfTopFX.h"
#include "ui/widgets/HalftimeFX.h"
#include "ui/widgets/HalftimeStatisticsContainer.h"
#include "ui/widgets/lineup/LineUpBar.h"
#include "ui/widgets/lineup/LineUpEditor.h"

namespace Kickvale {

class BattleClubBase;
class CoachBattleClub;

// The coach's match, half by half: he sets the line-up before the kick-off, sees the figures at half time, and may
// change the line-up for the second half.
class FormationSettingUI : public Panel<FormationSettingProperties> {
public:
    FormationSettingUI();

private:
    void OnPropertiesSet() override;
    void OnShown() override { FocusNext(); }
    void OnHidden() override;

    // The line-up, before each half.
    void ShowMatch(); // who plays, and the score
    void FillEditor();
    void ShowLineUp(); // in place of the figures of the first half
    void FocusNext();  // puts the focus on the button that leads on
    void SaveLineUp();
    void LeaveForLater();

    // Half time.
    void ShowHalfTime();
    engine::Routine<> ShowFigures();
    void ShowRatings();
    void EndBanner(); // when the coach goes on before its end
    engine::Routine<> ShowScorers();

    // A half is played behind a curtain.
    void BeginHalf();
    void PlayOn(); // begins the second half without changes
    void PlayHalf();

    CoachBattle& Battle() { return *Properties().battle; }
    CoachBattleClub& Own();
    CoachBattleClub& Opponent();
    bool IsHome();
    bool IsKickOff(); // the first half is still to come
    FootballerCard CardInMatch(int player, int position);

    LineUpBar bar{*this, "bar"};
    LineUpEditor editor{*this, "editor"};
    Button nextBtn{*this, "nextBtn"}, backBtn{*this, "backBtn"};
    HalftimeStatisticsContainer figures{*this, "figures"};
    HalftimeFX _halfPanel{{*this, "halfPanel"}};
    BattleHalfTopFX _banner{*this};
    bool _hidesRatings = false; // and cards, until the banner has become the title
    Button changeBtn{*this, "changeBtn"}, playOnBtn{*this, "playOnBtn"};
};

} // namespace Kickvale
