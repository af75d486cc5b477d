/*
 * Narrows the letters of the text it is attached to until they fit `_room`. The constructor ties
 * Fit to the signals of the text and of the room. Fit asks StretchOf for a stretch in percent, and
 * StretchOf tries widths on a copy of the font, so that the text itself changes just once.
 */
#include "screen/items/Squeeze.h"

#include "screen/items/Typesetter.h"

#include <algorithm>

namespace engine {

Squeeze::Squeeze(QObject* text) : QObject(text), _text(text) {
    connect(this, SIGNAL(roomChanged()), SLOT(Fit()));
    connect(text, SIGNAL(textChanged(QString)), SLOT(Fit()));
    connect(text, SIGNAL(fontChanged(QFont)), SLOT(Fit()));
    connect(text, SIGNAL(fontSizeModeChanged()), SLOT(Fit()));
    connect(text, SIGNAL(maximumLineCountChanged()), SLOT(Fit()));
}

void Squeeze::Fit() {
    auto font = _text->property("font").value<QFont>();
    int stretch = StretchOf(font);
    // Setting the font sends fontChanged, which runs Fit again; this ends that second run. A
    // stretch of 0 is unset and counts as 100.
    if (stretch == (font.stretch() ? font.stretch() : QFont::Unstretched)) return;
    font.setStretch(stretch);
    _text->setProperty("font", font);
}

// How wide the letters may be, in percent.
int Squeeze::StretchOf(QFont font) const {
    constexpr int Narrowest = 50, Smallest = 22; // Theme.tiny
    QString words = _text->property("text").toString();
    if (_room <= 0 || words.isEmpty()) return QFont::Unstretched;
    if (_text->property("textFormat").toInt() != Qt::PlainText) words = Typesetter::words(words);
    if (_text->property("fontSizeMode").toInt() != 0) font.setPixelSize(std::min(font.pixelSize(), Smallest));
    if (words.size() * font.pixelSize() <= _room) return QFont::Unstretched; // no letter is wider than high
    int lines = _text->property("wrapMode").toInt() != 0 ? _text->property("maximumLineCount").toInt() : 1;
    auto needed = [&](int stretch) {
        font.setStretch(stretch);
        return Typesetter::leastWidth(words, font, lines);
    };
    double whole = needed(QFont::Unstretched);
    if (whole <= _room) return QFont::Unstretched;
    // A room of 90 for a width of 120 gives 75 as the first guess.
    int stretch = std::max(int(100 * _room / whole), Narrowest);
    while (stretch > Narrowest && needed(stretch) > _room - 1) --stretch; // letters are rounded to whole pixels
    return stretch;
}

} // namespace engine
