#pragma once

#include <algorithm>
#include <cctype>
#include <map>
#include <string>
#include <string_view>

namespace Kickvale::sim {

// How often somebody reads the same sentence. Names and numbers change and the joke stays, so they are left out.
class Sentences {
public:
    void Read(std::string_view text) {
        while (!text.empty()) {
            size_t end = std::min(text.find_first_of(".:?!"), text.size() - 1);
            if (std::string frame = FrameOf(text.substr(0, end)); !frame.empty()) ++_times[frame];
            text.remove_prefix(end + 1);
        }
    }

    std::pair<std::string, int> GetMost() const {
        std::pair<std::string, int> most;
        for (const auto& sentence : _times)
            if (sentence.second > most.second) most = sentence;
        return most;
    }

private:
    // A word alone says nothing.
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
        return words > 1 ? frame : std::string();
    }

    std::map<std::string, int> _times;
};

} // namespace Kickvale::sim
