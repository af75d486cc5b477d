#include "backend/Visitors.h"

#include "backend/Connection.h"

#include <algorithm>

namespace backend {

Visitors::Visit::Visit(Visitors& visitors, Connection& line) : _visitors(visitors), _line(line) {
    int port = 0;
    line.get_remote_ip_and_port(_address, port);
    _isWelcome = visitors.Enter(_address, line);
}

Visitors::Visit::~Visit() {
    if (_isWelcome) _visitors.Leave(_address, _line);
}

bool Visitors::Enter(const std::string& address, Connection& line) {
    std::lock_guard guard(_lock);
    std::vector<Connection*>& lines = _lines[address];
    if (lines.size() >= _linesForEach) {
        auto silent = std::ranges::find_if(lines, &Connection::IsSilent);
        if (silent == lines.end()) return false;
        (*silent)->HangUp();
        lines.erase(silent);
    }
    lines.push_back(&line);
    return true;
}

void Visitors::Leave(const std::string& address, Connection& line) {
    std::lock_guard guard(_lock);
    auto place = _lines.find(address);
    if (place == _lines.end()) return;
    std::erase(place->second, &line);
    if (place->second.empty()) _lines.erase(place);
}

} // namespace backend
