#pragma once

#include "framework/Singleton.h"

#include <set>
#include <string>

namespace Kickvale {

// The saves whose copies at the service are missing or old, by their paths in the save folder. The list is a save
// itself, and changes on the disk together with the others: what one run could not send, the next one sends.
class UnsentFiles : public Tavo::Singleton<UnsentFiles> {
public:
    using Paths = std::set<std::string>;

    UnsentFiles(); // without a list all files count as unsent

    void Add(const std::string& path); // it has changed
    void AddAll();                     // the service has lost its copies
    bool IsEmpty() const { return _waiting.empty() && _sending.empty(); }

    // Returns those that wait. They are on their way until Settle tells whether the service has them.
    Paths Take();
    void Settle(const Paths& files, bool haveArrived);

private:
    void Save() const;

    Paths _waiting, _sending;
};

} // namespace Kickvale
