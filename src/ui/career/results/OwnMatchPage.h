#pragma once

#include "career/person/Person.h"
#include "career/results/ScreenProperties.h"
#include "career/tutorial/TutorialManager.h"
#include "data/constants/LangID.h"
#include "ui/common/AudioManager.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/MatchSheet.h"

#include <array>

namespace Kickvale {

// The page of the user's last match, in either career. At the end it shows his rating and the experience that he can
// spend. After a career's first match it opens the guide.
template <class P>
class OwnMatchPage : public QueuePanel<P> {
protected:
    // `sounds` follow a defeat, a draw and a win.
    explicit OwnMatchPage(std::array<std::string_view, 3> sounds) : _sounds(sounds) {
        nextBtn.OnClick([this] {
            if (sheet.SkipAhead()) return;
            if (IsGuided()) this->Finish();
            else OpenGuide();
        });
        sheet.onWhistle = [this] { OnWhistle(); };
        for (std::string_view potion :
             {EventConfig::BuyExpMedicineWhenBattleEnd, EventConfig::UpgradeExpMedicineWhenBattleEnd})
            this->Listen(potion, [this] { UpdateExperience(); });
    }

    void ShowMatch(MatchReport report) { sheet.Show(std::move(report)); }
    virtual void ShowRating() = 0;
    virtual void ShowExperience() = 0;

    void OnHide() override {
        sheet.Leave();
        _guide.Kill();
        _battle = nullptr; // the next turn deletes it
        AudioManager::Instance().StopSound(SoundId::EXPERIENCE_NUMBER);
    }

    MatchSheet sheet{*this};
    decltype(P::battleData) _battle = nullptr;

private:
    static bool IsGuided() { return TutorialManager::Instance().IsTutored(TutorialId::BattleEnd); }

    void OnWhistle() {
        constexpr double Reading = 5; // time for the first result, before the guide opens
        AudioManager::Instance().PlaySound(_sounds[size_t(_battle->GetUserBattleResult() + 1)]);
        ShowRating();
        UpdateExperience();
        if (!IsGuided()) _guide = Motion(*this).Pause(Reading).Call([this] { OpenGuide(); }).Play();
    }

    void UpdateExperience() {
        if (!_battle) return; // the page was closed before the potion was paid
        ShowExperience();
        bool isNext = Person::Current()->HasExpToSpend();
        this->Set("nextStep", Lang::Get(isNext ? LangID::UIAssignedExp : LangID::UINextStep));
    }

    void OpenGuide() {
        _guide.Kill();
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::TutorialUI,
                               TutorialProperties{TutorialId::BattleEnd});
    }

    const std::array<std::string_view, 3> _sounds;
    Button nextBtn{*this, "nextBtn"};
    Tween _guide;
};

} // namespace Kickvale
