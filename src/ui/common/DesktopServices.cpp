/*
 * Links the game with the desktop through Qt: changes of the application's state become focus
 * events, notices go out over the session bus, and addresses are handed to the desktop.
 */
#include "ui/common/DesktopServices.h"

#include "engine/Application.h"
#include "framework/EventManager.h"
#include "platform/start/SDKEvent.h"

#include <QDBusConnection>
#include <QDBusMessage>
#include <QDesktopServices>
#include <QGuiApplication>
#include <QUrl>
#include <QVariantMap>

namespace Kickvale {

DesktopServices::DesktopServices() {
    // Needs qGuiApp to exist already. The connection has no receiver, so it lasts as long as
    // qGuiApp and not as long as this object; each further object would add one more dispatch per
    // change.
    QObject::connect(qGuiApp, &QGuiApplication::applicationStateChanged, [](Qt::ApplicationState state) {
        Tavo::EventManager::Dispatch(SDKEvent::ApplicationFocus, state == Qt::ApplicationActive);
    });
}

// Sends the notice without waiting for the answer, which would only be the notice's number.
void DesktopServices::ShowNotice(const std::string& title, const std::string& text) {
    constexpr uint ReplacesNoNotice = 0;
    constexpr int DefaultTimeout = -1;
    auto notice = QDBusMessage::createMethodCall("org.freedesktop.Notifications", "/org/freedesktop/Notifications",
                                                 "org.freedesktop.Notifications", "Notify");
    QString game = QString::fromUtf8(engine::Application::ProductName.data());
    // The bus passes arguments by position and type, so both must stay as Notify expects them: the
    // number of the replaced notice is unsigned, the timeout signed.
    notice << game << ReplacesNoNotice << QString() << QString::fromStdString(title) << QString::fromStdString(text)
           << QStringList() << QVariantMap() << DefaultTimeout;
    QDBusConnection::sessionBus().send(notice);
}

void DesktopServices::OpenUrl(const std::string& url) { QDesktopServices::openUrl(QUrl(QString::fromStdString(url))); }

} // namespace Kickvale
