#include "ui/widgets/lineup/FormationPlayer.h"

namespace Kickvale {

std::string_view FootballerCard::Suits() const {
    if (score >= ownScore) return "there";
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
    Set("trouble", man.trouble);
    Set("rating", man.rating);
    Set("rank", man.rank);
    Set("goals", man.goals);
    Set("cards", man.cards);
}

} // namespace Kickvale
