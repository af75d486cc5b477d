/*
 * Puts a layout's texts into the player's language by two routes, and picks among children made
 * per language. Fill rewrites constant strings once across the object tree, while the translator
 * from AnswerLayouts answers Qt's requests for qsTr() texts. Both look texts up through the
 * Translate callback, which may be unset; forms for a number are then still chosen from the
 * English text.
 */
#include "screen/Globalization.h"

#include "framework/Globalizer.h"
#include "screen/Node.h"

#include <QCoreApplication>
#include <QQmlContext>
#include <QTranslator>

namespace engine {

using Tavo::Globalizer;

namespace {

QString InLanguage(const QString& text) {
    QString filled = text;
    // A key such as "$$12" goes to Globalizer whole, dollar signs included, even when Translate is
    // unset.
    if (text.startsWith("$$")) {
        filled = ToQt(Globalizer::GetGlobalizationText(text.toStdString()));
    } else if (GlobalizationTextFiller::Translate) {
        std::string other = GlobalizationTextFiller::Translate(text.toStdString());
        if (!other.empty()) filled = ToQt(other);
    }
    return filled.replace("<br/>", "\n");
}

// Returns a null string when there is no translation; Qt then shows the English text.
struct LayoutTranslator : QTranslator {
    bool isEmpty() const override { return false; }
    QString translate(const char*, const char* english, const char* context, int count) const override {
        std::string text = Globalizer::NameOfLayoutText(english, context ? context : "");
        std::string other = GlobalizationTextFiller::Translate ? GlobalizationTextFiller::Translate(text) : "";
        // Qt passes -1 for a text without a number. With a number, the English text must go on to
        // FormFor, or "%n match|%n matches" would be shown with both forms.
        if (other.empty() && count < 0) return QString();
        return ToQt(Globalizer::FormFor(other.empty() ? english : other, count));
    }
};

} // namespace

std::unique_ptr<QTranslator> GlobalizationTextFiller::AnswerLayouts() {
    auto translator = std::make_unique<LayoutTranslator>();
    QCoreApplication::installTranslator(translator.get());
    // A QTranslator uninstalls itself when destroyed, so the caller must hold on to this one.
    return translator;
}

void GlobalizationTextFiller::Fill(QObject& layout) {
    struct Constant {
        QObject* owner;
        const char* property;
        QString text;
    };
    // All are read before the first one is written, because several properties may stand for the same text.
    std::vector<Constant> constants;
    std::vector<QObject*> open{&layout};
    while (!open.empty()) {
        QObject* owner = open.back();
        open.pop_back();
        open.insert(open.end(), owner->children().begin(), owner->children().end());
        for (const char* property : {"text", "title", "label", "placeholder", "buttonText"})
            if (QString text = owner->property(property).toString(); !text.isEmpty())
                constants.push_back({owner, property, text});
    }
    for (const auto& [owner, property, text] : constants)
        if (QString filled = InLanguage(text); filled != text) owner->setProperty(property, filled);
}

GlobalizationUISelector::GlobalizationUISelector(const Layout& layout, std::string_view id) : View(layout, id) {
    // The second round runs only if no id matched the first suffix. Without a match in either, the
    // children all stay inactive and _selected stays empty.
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
