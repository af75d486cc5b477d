/*
 * Loads pictures from a small web server into two views and looks at the pixels of the window to
 * see what is really shown. Good pictures must appear, unusable answers must leave no picture, and
 * one that has been loaded must come back without another request. The answers take real time, so
 * the test draws frames and sleeps in turn until its condition holds.
 */
#include "tests/Servers.h"
#include "tests/screen/Stage.h"

#include "framework/net/NetworkResources.h"

#include <QBuffer>
#include <QImage>

using namespace engine;

namespace {

std::string Png(int width, int height) {
    QImage image(width, height, QImage::Format_RGB32);
    image.fill(Qt::red);
    QBuffer buffer;
    buffer.open(QIODevice::WriteOnly);
    image.save(&buffer, "PNG");
    return buffer.data().toStdString();
}

TEST_F(StageTest, AWebPictureIsShownOnlyIfItIsValidAndIsLoadedOnce) {
    WebServer server;
    // One path gives text that is no picture, another a proper picture that is 5000 wide.
    server.Answer([](const httplib::Request& request) {
        if (request.path == "/page") return std::string("<html><svg/></html>");
        return request.path == "/huge" ? Png(5000, 10) : Png(64, 64);
    });
    WriteLayout("Portraits", R"(Item { width: 400; height: 100; Rectangle { anchors.fill: parent; color: "black" }
        WebPicture { id: first; width: 100; height: 100 } WebPicture { id: second; x: 200; width: 100; height: 100 } })");
    Layout page("Portraits");
    page.SetParent(View(display.Canvas()));
    Image first(page, "first"), second(page, "second");
    Layout::ThrowIfViewsAreMissing();
    // Both views lie on black, so red at this point can only come from a picture: x = 50 lies in
    // the first, x = 250 in the second.
    auto isRed = [&](double x) { return display.Picture().pixelColor(int(x), 50) == QColor(Qt::red); };
    auto wait = [&](const std::function<bool()>& done) {
        for (int i = 0; i < 200 && !done(); ++i) {
            Step(1.0 / 60);
            std::this_thread::sleep_for(std::chrono::milliseconds(5));
        }
        // Asked once more, so that a condition met in the last round still counts.
        return done();
    };

    first.SetPicture(server.Url("/a.png"));
    EXPECT_TRUE(wait([&] { return isRed(50); }));
    second.SetPicture(server.Url("/a.png?"));
    EXPECT_TRUE(wait([&] { return isRed(250); }));
    for (const char* wrong : {"/page", "/huge", "/missing"}) {
        size_t asked = server.Requests().size();
        first.SetPicture(server.Url(wrong));
        // Without this wait the check below could pass before the server was even asked. The time
        // after it lets the answer arrive and be judged.
        EXPECT_TRUE(wait([&] { return server.Requests().size() > asked; })) << wrong;
        Pass(0.3);
        EXPECT_FALSE(isRed(50)) << wrong << " must not leave the last picture on the screen";
    }
    size_t asked = server.Requests().size();
    first.SetPicture("");
    Pass(0.1);
    first.SetPicture(server.Url("/a.png"));
    EXPECT_TRUE(wait([&] { return isRed(50); }));
    // The picture is red again and the server has heard nothing new, so it came from the store.
    EXPECT_EQ(server.Requests().size(), asked);
    Tavo::NetworkResources::Clear();
}

} // namespace
