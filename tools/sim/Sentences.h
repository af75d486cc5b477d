#pragma once

#include "career/inbox/Inbox.h"

#include <algorithm>
#include <cctype>
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Kickvale::sim {

// Counts how often the same sentence is read. Names and numbers are left out, since the rest of the sentence repeats.
class Sentences {
public:
    void Read(std::string_view text) {
        while (!text.empty()) {
            size_t end = std::min(text.find_first_of(".:?!"), text.size() - 1);
            if (std::string frame = FrameOf(text.substr(0, end)); !frame.empty()) ++_times[frame];
            text.remove_prefix(end + 1);
        }
    }

    // Reads what is new in the inbox, and the news line.
    void Read(Inbox& inbox) {
        for (UserMessage& message : inbox.MessageList)
            if (std::exchange(message.AnimatorState, MessageAnimatorState::Idle) == MessageAnimatorState::Show)
                Read(message.Message);
        if (inbox.ShowWorldMessage) Read(inbox.ShowWorldMessage->Message);
    }

    std::pair<std::string, int> GetMost() const {
        std::pair<std::string, int> most;
        for (const auto& sentence : _times)
            if (sentence.second > most.second) most = sentence;
        return most;
    }

    // The sentences that were read most often, each with the number of times.
    std::vector<std::pair<int, std::string>> GetMost(size_t count) const {
        std::vector<std::pair<int, std::string>> most;
        for (const auto& [frame, times] : _times) most.emplace_back(times, frame);
        std::ranges::sort(most, std::greater());
        most.resize(std::min(most.size(), count));
        return most;
    }

private:
    // The sentence without capitalised words and numbers. Empty for one or two words: they can belong to
    // the name of an ability.
    static std::string FrameOf(std::string_view sentence) {
        std::string frame;
        int words = 0;
        for (size_t begin = 0; begin < sentence.size();) {
            size_t end = std::min(sentence.find(' ', begin), sentence.size());
            std::string_view word = sentence.substr(begin, end - begin);
            begin = end + 1;
            if (word.empty() || !std::islower(static_cast<unsigned char>(word[0]))) continue;
            frame.append(word).append(" ");
            ++words;
        }
        return words > 2 ? frame : std::string();
    }

    std::map<std::string, int> _times;
};

} // namespace Kickvale::sim
