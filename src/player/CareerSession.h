#pragma once

#include "framework/Singleton.h"
#include "persistence/Ports.h"

#include <string>

namespace Kickvale {

// The way in and out of a footballer's career: makes its world and everything that belongs to it, in the order in which
// they need each other, and ends them. The tables of the career's data version must be loaded.
class CareerSession : public Tavo::Singleton<CareerSession>, public PlayerCareerPort {
public:
    void Regist(const std::string& name, const std::string& portrait, int position, int country,
                int generationsBefore = 0);
    bool Login(int recordId); // false when the record cannot be read; then no career is open
    void Logout();

    // The career as one record.
    Record PackData() override;
    void LoadData(const Record& record) override;

    // The world of a career's first day, without a footballer.
    void InitManager();
};

} // namespace Kickvale
