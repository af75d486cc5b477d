/*
 * Starts a private D-Bus daemon, takes the name of the desktop's notification service on it and
 * checks what a notice sends there. The address has to be in the environment before ShowNotice
 * looks for the session bus, and the service has to be registered before the notice goes out.
 */
#include "tests/screen/Stage.h"
#include "ui/common/DesktopServices.h"

#include <csignal>
#include <cstdio>

#include <QDBusConnection>
#include <QDBusMessage>
#include <QDBusVirtualObject>

using testing::ElementsAre;

namespace {

// A message bus for this test only.
class Bus {
public:
    Bus() {
        FILE* daemon = ::popen("dbus-daemon --session --fork --print-address=1 --print-pid=1", "r");
        char text[500] = "";
        // The address is read from the first line and the process number from the next. If no
        // daemon starts, the address stays empty and the test stops at its first check.
        if (std::fgets(text, sizeof text, daemon)) address = QByteArray(text).trimmed();
        if (std::fscanf(daemon, "%d", &_process) != 1) _process = 0;
        ::pclose(daemon);
    }
    ~Bus() {
        // With 0, kill would signal the test's own process group.
        if (_process > 0) ::kill(_process, SIGTERM);
    }
    QByteArray address;

private:
    int _process = 0;
};

// Receives notices as a desktop does.
struct Notices : QDBusVirtualObject {
    QString introspect(const QString&) const override { return {}; }
    bool handleMessage(const QDBusMessage& message, const QDBusConnection&) override {
        signature = message.signature().toStdString();
        // Notify carries the program's name at 0, the summary at 3 and the body at 4.
        for (int argument : {0, 3, 4}) shown.push_back(message.arguments().at(argument).toString().toStdString());
        return true;
    }
    std::string signature;
    std::vector<std::string> shown;
};

using DesktopServicesTest = StageTest;

TEST_F(DesktopServicesTest, ANoticeReachesTheDesktop) {
    static Bus bus; // a program connects to the bus only once
    ASSERT_FALSE(bus.address.isEmpty());
    qputenv("DBUS_SESSION_BUS_ADDRESS", bus.address);
    QDBusConnection desktop = QDBusConnection::connectToBus(bus.address, "desktop");
    Notices notices;
    desktop.registerVirtualObject("/org/freedesktop/Notifications", &notices);
    ASSERT_TRUE(desktop.registerService("org.freedesktop.Notifications"));

    Kickvale::DesktopServices().ShowNotice("Rest", "The new season can begin");
    // The limit of 2000 rounds turns a lost notice into a failure instead of an endless wait.
    for (int wait = 0; notices.shown.empty() && wait < 2000; ++wait) {
        QCoreApplication::processEvents();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    EXPECT_EQ(notices.signature, "susssasa{sv}i");
    EXPECT_THAT(notices.shown, ElementsAre("Kickvale", "Rest", "The new season can begin"));
    QDBusConnection::disconnectFromBus("desktop");
}

} // namespace
