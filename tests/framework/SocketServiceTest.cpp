/*
 * Runs the socket service against a raw server that sends prepared frames, and checks which
 * handlers, events and problems result. Messages and events go into one list, so their order is
 * checked as well. The raw server speaks only after it has received something, so each exchange
 * begins with a call or send from the service.
 */
#include "framework/net/SocketService.h"

#include "engine/Clock.h"
#include "engine/Frame.h"
#include "framework/EventManager.h"
#include "tests/Servers.h"
#include "tests/framework/TestRun.h"

#include <msgpack.hpp>

using namespace Tavo;
using testing::ElementsAre;

namespace {

// A minimal message: its bytes are its text, and "broken" is the one content that fails to parse.
struct Word {
    std::string text;
    std::string SerializeAsString() const { return text; }
    bool ParseFromString(const std::string& bytes) {
        text = bytes;
        return bytes != "broken";
    }
};

class SocketServiceTest : public testing::Test {
protected:
    SocketServiceTest() {
        run.Start();
        for (std::string_view event : {SocketService::Event::Disconnected, SocketService::Event::SendingLimit})
            listeners.On(event, [this, event] { heard.emplace_back(event); });
        ServerNotificationCenter::Instance()->Register<Word>("news", Hear());
    }
    std::function<void(const Word&)> Hear() {
        return [this](const Word& word) { heard.push_back(word.text); };
    }
    void WaitFor(size_t count) {
        // Frames have to be stepped while waiting, as the test itself drives the engine.
        EXPECT_TRUE(engine::StepUntil([&] { return heard.size() >= count; }, 5));
    }

    // Declared first and so destroyed last, after the listeners that write into it.
    std::vector<std::string> heard;
    EventListeners listeners;
    TestRun run;
};

// A frame as the server writes it: three values one after another.
std::string Frame(uint32_t session, std::string_view proc, std::string_view message) {
    msgpack::sbuffer body;
    msgpack::packer packer(body);
    packer.pack(session).pack(proc).pack_bin(static_cast<uint32_t>(message.size()));
    packer.pack_bin_body(message.data(), static_cast<uint32_t>(message.size()));
    // The length is big-endian and does not count its own four bytes. For session 1, no name and
    // "hello" the body is 01, a0, c4 05 and five letters: length 9, 13 bytes in all.
    uint32_t length = htonl(static_cast<uint32_t>(body.size()));
    return std::string(reinterpret_cast<char*>(&length), 4).append(body.data(), body.size());
}

TEST_F(SocketServiceTest, AnswersFindTheirCallsAndNewsItsHandlerHoweverTheBytesArrive) {
    // Session 1 answers the first call, and 0 marks news, found by its name. Session 9 belongs to
    // no call, "other" has no handler and "broken" cannot be parsed: these three are reported, and
    // the frames after them must still arrive. The pause after each byte splits every frame into
    // pieces.
    RawServer server(Frame(1, "", "hello") + Frame(0, "news", "goal") + Frame(9, "", "?") + Frame(0, "other", "?") +
                         Frame(0, "news", "broken") + Frame(0, "news", "end"),
                     0.001);
    SocketService& service = *SocketService::Instance();
    ASSERT_TRUE(service.Open("127.0.0.1", server.port, 5));
    engine::Clock::SetByHand(1'760'000'000'000); // both calls at the same time, even on a busy machine
    service.Call<Word>("greet", Word{"hi"}, Hear());
    // The same name at the same moment is refused, which raises SendingLimit.
    service.Send("greet", Word{"too soon"});
    engine::Clock::UseDevice();
    // The five are the refusal, three messages and the disconnection once the server has sent
    // everything.
    WaitFor(5);
    // The service's own refusal may come before or after the first answer.
    EXPECT_EQ(std::erase(heard, "SendingLimit"), 1);
    EXPECT_THAT(heard, ElementsAre("hello", "goal", "end", "Disconnected"));
    EXPECT_THAT(run.problems, ElementsAre("greet sending limit", "Session Id: 9 Timeout", "Invalid Proc: other",
                                          "A message of the server is damaged"));
}

TEST_F(SocketServiceTest, ADamagedFrameOnlyEndsTheConnection) {
    SocketService& service = *SocketService::Instance();
    // Failing to connect, or a host name that cannot be found, gives false and no exception.
    EXPECT_FALSE(service.Open("127.0.0.1", 1, 1));
    EXPECT_FALSE(service.Open("nowhere", 1, 1));
    // The first claims a body of almost 4 GiB. The second has a valid length of 5, but its body
    // announces an array of over four thousand million elements. Its size is given explicitly
    // because the literal contains zero bytes.
    for (std::string bytes : {std::string("\xff\xff\xff\xff"), std::string("\0\0\0\5\xdd\xff\xff\xff\xff", 9)}) {
        heard.clear();
        RawServer server(bytes);
        ASSERT_TRUE(service.Open("127.0.0.1", server.port, 5));
        // The content does not matter; the server needs to receive something before it sends the
        // damaged frame.
        service.Send(bytes, Word{"hi"});
        WaitFor(1);
        EXPECT_THAT(heard, ElementsAre("Disconnected"));
    }
    // Closing the connection on purpose is not reported.
    heard.clear();
    // With nothing to send, this server keeps the connection open, so the closing can only come
    // from the service.
    RawServer silent("");
    ASSERT_TRUE(service.Open("127.0.0.1", silent.port, 5));
    service.Close();
    // Gives an event that was wrongly raised the chance to arrive before the list is checked.
    engine::Step(0.01);
    EXPECT_THAT(heard, ElementsAre());
}

} // namespace
