/*
 * Shows random footballers' names in white for `showTime` seconds, then sets the wanted name and
 * gives back the colour that was read at the start.
 */
#include "ui/widgets/NameChangeFX.h"

#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "engine/Random.h"

namespace Kickvale {

using namespace engine;

void NameChangeFX::Play(const std::string& endName) {
    _roulette.Complete(); // ends the last run, so that the text has its own colour again
    std::string color = nameText.Color();
    nameText.SetColor("#FFFFFF");
    // The running number is ignored, as a step only draws another name. With an empty table the
    // text stays until the end name comes.
    auto showAnyName = [text = nameText](double) {
        const auto& players = ConfigList<PlayerConfigTable>();
        if (!players.empty()) text.SetText(players[size_t(Random::Range(0, int(players.size())))].name());
    };
    _roulette = Count(nameText, 0, 20, showTime, showAnyName)
                    .Call([text = nameText, endName, color] {
                        text.SetText(endName);
                        text.SetColor(color);
                    })
                    .Play();
}

} // namespace Kickvale
