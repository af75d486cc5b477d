/*
 * Fills the dismissal notice from its properties. The reason code is looked up in a small table
 * and becomes a translated sentence; the severance is put into another sentence as a coloured
 * amount.
 */
#include "ui/coach/results/ClubFireUI.h"

#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "ui/widgets/Amount.h"

namespace Kickvale {

namespace {

struct Cause {
    int reason;
    LangID text;
};
constexpr Cause causes[] = {{Reason::FIRE_CLUBTARGET, LangID::UI_FIRE_CLUBTARGET},
                            {Reason::FIRE_GOODFEELING, LangID::UI_FIRE_GOODFEELING},
                            {Reason::FIRE_CONTINUE_LOSE, LangID::UI_FIRE_CONTINUE_LOSE},
                            {Reason::FIRE_MAKETROUBLE, LangID::UI_FIRE_MAKE_TROUBLE}};

const ScreenEntry<ClubFireUI> entry{ScreenIds::ClubFireUI, [] {
                                        return ClubFireProperties{Reason::FIRE_CONTINUE_LOSE, 246'000};
                                    }};

} // namespace

void ClubFireUI::OnPropertiesSet() {
    // A code that the table lacks gives `std::end`, which must not be dereferenced. The reason is
    // then left empty, while the damages are still shown.
    auto cause = std::ranges::find(causes, Properties().Reason, &Cause::reason);
    reasonText.SetText(cause == std::end(causes) ? std::string() : Lang::Get(cause->text));
    damagesText.SetText(Lang::Get(LangID::ClubPaysSeveranceMoney,
                                  {{"Money", ColorString::GetColorString("#0EDE35", Amount(Properties().Damages))}}));
}

} // namespace Kickvale
