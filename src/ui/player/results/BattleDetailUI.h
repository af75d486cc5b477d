#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/player/results/OwnMatchCard.h"
#include "ui/widgets/MatchStory.h"
#include "ui/widgets/PlayerItem.h"
#include "ui/widgets/ShootoutPanel.h"

namespace Kickvale {

class BattlePlayer;

// The sheet of the match that the turn has played. It tells the match in less than four seconds; a press in the meantime
// shows the end at once, the next one leads on.
class BattleDetailUI : public QueuePanel<BattleDetailProperties> {
public:
    BattleDetailUI();

private:
    void OnPropertiesSet() override;
    void OnShown() override { KickOff(); }
    void OnHide() override;

    // The match, from the first minute to the last word.
    void ShowLineups(bool isOver);
    void KickOff();
    void Whistle();
    void ShowExperience();
    void CloseShootout();

    void OnNext();
    void CheckTutorial();
    void ShowTutorialArrow();

    MatchStory story{*this, "story"};
    OwnMatchCard own{*this, "own"};
    List<SheetRow> squads{*this, "squads"};
    ShootoutPanel shootoutPanel{*this, "shootoutPanel"};
    Text titleText{*this, "titleText"}, noteText{*this, "noteText"}, flyScoreText{*this, "flyScoreText"};
    Button nextBtn{*this, "nextBtn"}, skipBtn{*this, "skipBtn"};
    View arrow{*this, "arrow"};
    Button testBtn{*this, "testBtn"};
    View testData{*this, "testData"};
    Text homeInfo{*this, "homeInfo"}, awayInfo{*this, "awayInfo"};
    PlayerBattle* _battle = nullptr;
    bool _hasBegun = false;
    Tween _arrow;
};

} // namespace Kickvale
