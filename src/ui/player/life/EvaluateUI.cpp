/*
 * Asks for a review with a text that depends on the season. A yes is saved before the page
 * finishes and the platform's review is called.
 */
#include "ui/player/life/EvaluateUI.h"

#include "data/constants/LangID.h"
#include "persistence/RecordManager.h"
#include "platform/ReviewServiceManager.h"

namespace Kickvale {

namespace {

const ScreenEntry<EvaluateUI> entry{ScreenIds::EvaluateUI, [] { return EvaluateProperties{1}; },
                                    [] { return EvaluateProperties{3}; }};

} // namespace

EvaluateUI::EvaluateUI() {
    evaluateBtn.OnClick([this] {
        RecordManager::Instance().SaveEvaluate();
        Finish();
        ReviewServiceManager::Review();
    });
}

void EvaluateUI::OnPropertiesSet() {
    constexpr LangID words[] = {LangID::Evaluate1, LangID::Evaluate2, LangID::Evaluate3};
    int season = Properties().season;
    // Season 1 takes words[0] and season 3 words[2]; other seasons leave the text unchanged.
    if (season >= 1 && season <= int(std::size(words))) desText.SetText(Lang::Get(words[season - 1]));
}

} // namespace Kickvale
