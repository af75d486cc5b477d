#pragma once

#include <QFont>
#include <QImage>
#include <QJSValue>
#include <QQuickItem>

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <set>
#include <string>

// Checks a screen as it is drawn at one pixel per unit: the size and contrast of texts, the size of buttons, and that
// none leaves the window, unless its list scrolls. What is pressed anywhere on the page must be as wide as the window.
class Legible {
public:
    static constexpr int LeastLetters = 22, LeastTouch = 88;
    static constexpr double LeastContrast = 4.5;

    explicit Legible(QImage picture) : _picture(std::move(picture)) {}

    std::set<std::string> FaultsOf(const QQuickItem* item) const {
        std::set<std::string> faults;
        Visit(item, _picture.rect(), 1, faults);
        return faults;
    }

    // Says whether the letters of a text are smaller than a phone needs. The name on a shirt may be small.
    static bool IsSmall(const QQuickItem* text) {
        bool isPicture = text->property("minimumPixelSize").toInt() < 10;
        return !IsSymbol(text) && !isPicture && SizeOf(text) < LeastLetters - 0.5;
    }

private:
    static bool IsSymbol(const QQuickItem* text) {
        return text->property("font").value<QFont>().family() == "Material Icons";
    }

    static double SizeOf(const QQuickItem* text) {
        double scale = text->mapRectToScene({0, 0, 1, 1}).height();
        return text->property("fontInfo").value<QJSValue>().property("pixelSize").toNumber() * scale;
    }

    void Visit(const QQuickItem* item, QRectF window, double alpha, std::set<std::string>& faults) const {
        alpha *= item->opacity();
        if (!item->isVisible() || alpha < 0.3) return;
        QRectF place = item->mapRectToScene(item->boundingRect());
        if (item->clip()) window &= place;
        bool isWhole = window.contains(place.adjusted(2, 2, -2, -2));
        if (item->inherits("QQuickText") && isWhole) CheckText(item, alpha, faults);
        if (item->inherits("engine::ButtonItem") && isWhole) CheckTouch(item, place, faults);
        if (item->inherits("engine::ButtonItem") && !isWhole && window == _picture.rect() && window.intersects(place))
            faults.insert(fmt::format("“{}” leaves the window", item->property("words").toString().toStdString()));
        for (const QQuickItem* child : item->childItems()) Visit(child, window, alpha, faults);
    }

    void CheckTouch(const QQuickItem* item, QRectF place, std::set<std::string>& faults) const {
        if (!item->property("interactable").toBool() || place.isEmpty()) return; // only keys use such a button
        if (place.height() > _picture.height() - 1 && place.width() < _picture.width() - 1)
            faults.insert(item->property("label").toString().toStdString() + " takes no touches beside the canvas");
        if (place.width() > LeastTouch - 1 && place.height() > LeastTouch - 1) return;
        faults.insert(fmt::format("“{}” is {:.0f} x {:.0f}", item->property("words").toString().toStdString(),
                                  place.width(), place.height()));
    }

    void CheckText(const QQuickItem* item, double alpha, std::set<std::string>& faults) const {
        std::string text = item->property("text").toString().toStdString();
        if (text.empty()) return;
        bool isSymbol = IsSymbol(item);
        if (IsSmall(item)) faults.insert(fmt::format("“{}” is {:.0f} high", text, SizeOf(item)));
        QColor ink = item->property("color").value<QColor>();
        if (item->property("style").toInt() == 1 && !isSymbol) return; // the text has an outline
        double contrast = ContrastOf(ink, alpha * ink.alphaF(), LinesOf(item));
        if (contrast < (isSymbol ? 3 : LeastContrast)) // a symbol is large
            faults.insert(fmt::format("“{}” in {} has a contrast of {:.1f}", text, ink.name().toStdString(), contrast));
    }

    // The area of the letters, without the free space around them.
    static QRectF LinesOf(const QQuickItem* item) {
        double width = std::min(item->property("contentWidth").toDouble(), item->width());
        double height = std::min(item->property("contentHeight").toDouble(), item->height());
        int align = item->property("effectiveHorizontalAlignment").toInt(),
            upright = item->property("verticalAlignment").toInt();
        double x = align & Qt::AlignHCenter ? (item->width() - width) / 2
                   : align & Qt::AlignRight ? item->width() - width
                                            : 0;
        double y = upright & Qt::AlignVCenter  ? (item->height() - height) / 2
                   : upright & Qt::AlignBottom ? item->height() - height
                                               : 0;
        return item->mapRectToScene({x, y, width, height});
    }

    // The background is the median colour at both ends of the text.
    double ContrastOf(QColor ink, double alpha, QRectF lines) const {
        QRect area = lines.toAlignedRect().adjusted(-2, 0, 2, 0) & _picture.rect();
        std::vector<double> around;
        for (int y = area.top(); y <= area.bottom(); ++y)
            for (int x : {area.left(), area.right()}) around.push_back(Brightness(_picture.pixelColor(x, y)));
        if (around.empty()) return 21;
        std::ranges::nth_element(around, around.begin() + around.size() / 2);
        double ground = around[around.size() / 2], letters = alpha * Brightness(ink) + (1 - alpha) * ground;
        return (std::max(ground, letters) + 0.05) / (std::min(ground, letters) + 0.05);
    }

    static double Brightness(QColor color) {
        auto part = [](double value) {
            return value <= 0.03928 ? value / 12.92 : std::pow((value + 0.055) / 1.055, 2.4);
        };
        return 0.2126 * part(color.redF()) + 0.7152 * part(color.greenF()) + 0.0722 * part(color.blueF());
    }

    const QImage _picture;
};
