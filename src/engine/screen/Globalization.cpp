/*
 * Translates a layout in two ways. Fill walks the finished tree of items, replaces the texts it
 * finds and watches those it replaced; the translator from AnswerLayouts answers qsTr while
 * bindings are evaluated. Both ask the Translate function, and an empty answer or a missing
 * function leaves the English.
 */
#include "engine/screen/Globalization.h"

#include "engine/screen/Markup.h"
#include "engine/screen/Node.h"
#include "framework/Globalizer.h"

#include <QCoreApplication>
#include <QMetaProperty>
#include <QQmlContext>
#include <QTranslator>

namespace engine {

using Tavo::Globalizer;

namespace {

QString InLanguage(const QString& text) {
    QString filled = text;
    if (text.startsWith("$$")) {
        filled = ToQt(Globalizer::GetGlobalizationText(text.toStdString()));
    } else if (GlobalizationTextFiller::Translate && !text.isEmpty()) {
        std::string other = GlobalizationTextFiller::Translate(text.toStdString());
        if (!other.empty()) filled = ToQt(other);
    }
    return filled.replace("<br/>", "\n");
}

// Compares with the text after Markup, since that is what the item holds, not the marked-up
// original.
bool IsWrittenByCode(QQuickItem* item, std::string_view property) {
    if (property != "text") return false;
    std::string written = NodeKeeper::NodeOf(item)->text;
    return !written.empty() && Markup(written).text == item->property("text").toString();
}

// Returns true when it has changed the text.
bool Fill(QQuickItem* item, const char* property) {
    QString text = item->property(property).toString(), filled = InLanguage(text);
    return filled != text && item->setProperty(property, filled);
}

void Fill(QQuickItem* item) {
    for (const char* property : {"text", "title", "label", "placeholder", "buttonText"}) {
        int index = item->metaObject()->indexOfProperty(property);
        // A text that stayed as it was gets no handler.
        if (index < 0 || !Fill(item, property)) continue;
        // A text that depends on other properties becomes English again when they change. What code has written is in
        // the player's language already, or it is a name.
        auto refill = [item, property] {
            // Setting the property sends its change signal at once, which calls this again. The
            // flag stops the second round, or a translation could itself be looked up and
            // translated.
            static bool isFilling = false;
            if (IsWrittenByCode(item, property)) return;
            if (std::exchange(isFilling, true)) return;
            Fill(item, property);
            isFilling = false;
        };
        // A property without a change signal has an empty signature and cannot be watched.
        QByteArray changed = item->metaObject()->property(index).notifySignal().methodSignature();
        if (!changed.isEmpty()) new SignalHandler(item, changed.constData(), refill);
    }
}

// Returns a null string when there is no translation; Qt then shows the English text.
struct LayoutTranslator : QTranslator {
    bool isEmpty() const override { return false; }
    QString translate(const char*, const char* english, const char* context, int count) const override {
        std::string text = Globalizer::NameOfLayoutText(english, context ? context : "");
        std::string other = GlobalizationTextFiller::Translate ? GlobalizationTextFiller::Translate(text) : "";
        // A negative count means that the text has no plural. With a count, English goes on to
        // FormFor as well, because a form must be chosen for it too.
        if (other.empty() && count < 0) return QString();
        return ToQt(Globalizer::FormFor(other.empty() ? english : other, count));
    }
};

} // namespace

// Qt does not take ownership: the caller keeps the translator, and its destruction takes it out of
// the application.
std::unique_ptr<QTranslator> GlobalizationTextFiller::AnswerLayouts() {
    auto translator = std::make_unique<LayoutTranslator>();
    QCoreApplication::installTranslator(translator.get());
    return translator;
}

void GlobalizationTextFiller::Fill(QQuickItem* layout) {
    // The qualified name reaches the function for one item; the plain one below is this method and
    // goes down the tree.
    engine::Fill(layout);
    for (QQuickItem* child : layout->childItems()) Fill(child);
}

GlobalizationUISelector::GlobalizationUISelector(const Layout& layout, std::string_view id) : View(layout, id) {
    // The English round runs only if the first found nothing. With title_de and title_en and the
    // suffix _fr, the first round hides both and the second shows title_en. If neither round finds
    // a child, all stay hidden.
    for (const std::string& suffix : {Globalizer::GetCurLanguageSuffix(), Globalizer::GetEnglishSuffix()}) {
        for (const View& child : Children()) {
            bool isSelected = qmlContext(child.Item())->nameForObject(child.Item()).endsWith(ToQt(suffix));
            child.SetActive(isSelected);
            if (isSelected) _selected = child;
        }
        if (_selected) return;
    }
}

} // namespace engine
