/*
 * Works out what a footballer's card says and passes it to the layout. FootballerCard::Of fills in
 * name, position, strength, stamina and trouble; the face, form and match fields keep their
 * defaults until the caller sets them. SetData then copies the card into named properties, which
 * must match those of the layout.
 */
#include "ui/widgets/lineup/FormationPlayer.h"

#include "data/common/Lang.h"
#include "data/constants/GameConst.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "ui/widgets/Shirt.h"

namespace Kickvale {

FootballerCard FootballerCard::Of(const IPlayer& man, int position, int stamina, int injuredType, bool isBanned) {
    const auto* row = FindConfig<PositionConfigTable>(position != 0 ? position : man.GetPositionId());
    // The lower stamina limit is tested first, as an exhausted man is also below the tired one. A
    // ban hides an injury, since only one trouble is shown.
    return {.name = Shirt::NameOn(man.Name()),
            .position = row ? row->abbreviation() : std::string(),
            .score = man.GetPositionAbilityScore(position),
            .ownScore = man.GetPositionAbilityScore(0),
            .hp = double(stamina) / CoachConst::NPC_FULL_HP,
            .tiredness = stamina <= PlayerHPStatus::EXHAUSTED ? "exhausted"
                         : stamina <= PlayerHPStatus::TIRED   ? "tired"
                                                              : "",
            .trouble = isBanned                                   ? "banned"
                       : injuredType == InjuryType::NORMAL        ? ""
                       : injuredType == InjuryType::SLIGHT_INJURY ? "hurt"
                                                                  : "badlyHurt",
            .line = row ? row->type : 0};
}

std::string_view FootballerCard::Suits() const {
    if (score >= ownScore) return "there";
    // Multiplying keeps the comparison in whole numbers. With 80 at his own position, 72 is still
    // "well", 56 is "badly" and 55 is "never".
    return score * 10 >= ownScore * 9 ? "well" : score * 10 >= ownScore * 7 ? "badly" : "never";
}

void FormationPlayer::SetData(const FootballerCard& man) const {
    Set("face", man.face);
    Set("name", man.name);
    Set("position", man.position);
    Set("score", man.score);
    Set("suits", man.Suits());
    Set("status", man.status);
    Set("hp", man.hp);
    Set("tiredness", man.tiredness);
    Set("trouble", man.trouble);
    Set("fitAgain", man.fitAgain);
    Set("missed", man.missed);
    Set("rating", man.rating);
    Set("comesOn", man.comesOn);
    Set("rank", man.rank);
    Set("goals", man.goals);
    Set("cards", man.cards);
    // A second card means that he is sent off; otherwise the empty text clears an earlier one.
    Set("sentOff", man.cards > 1 ? Lang::Get(LangID::LineUpSentOff) : std::string());
}

} // namespace Kickvale
