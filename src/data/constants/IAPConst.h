#pragma once

#include "data/constants/LangID.h"

#include <algorithm>
#include <array>
#include <string_view>

namespace Kickvale {

// What diamonds are spent on. The service knows these numbers.
enum class IAPOperation : int {
    SKILL_EXP_DOUBLE = 0, SKILL_SPEED_UP, EXP_MEDICINE_BOUGHT_LOW, EXP_MEDICINE_BOUGHT_MEDIUM, EXP_MEDICINE_BOUGHT_HIGH,
    EXP_COUNT_ADD, EXP_UPGRADE_MEDIUM, EXP_UPGRADE_HIGH, TREATMENT, ADVOCATE_LOW, ADVOCATE_MEDIUM, ADVOCATE_HIGH,
    COACH_POWER, USER_POWER, SEASON_CD, VERSUS_REFRESH_SCOUT, VERSUS_SPONSOR, BEGIN_SKILL_SPEED_UP, _Max,
};

struct ExpMedicineType {
    static constexpr int Low = 1, Medium = 2, High = 3;
};

// A medicine that adds to the experience from matches.
struct ExpMedicine {
    int id; // ExpMedicineType
    LangID name;
    int count;         // matches that it lasts
    float expAddition; // part of a match's experience that it adds
    int cost;          // diamonds
    std::string_view icon;
    IAPOperation operatoinId;
};

struct AdvocateType {
    static constexpr int Low = 1, Mid = 2, High = 3;
};

// A sponsor's offer.
struct AdvocateData {
    int type; // AdvocateType
    int cost; // diamonds
    int money;
    IAPOperation operationId;
};

struct IAPConst {
    static constexpr int SKILL_EXP_DOUBLE = 30, SKILL_TIME_REDUCE = 20, POWER = 25, COACH_POWER = 25;
    static constexpr float TREATMENT_PER_DAY = 1.5f;
    static constexpr std::string_view PAID_BACK = "_BACK"; // ends the id of an operation that pays a purchase back

    static constexpr std::array<ExpMedicine, 3> medicineDic = {{
        {ExpMedicineType::Low, LangID::MedicineLow, 30, 0.3f, 80, "Sprites/Medicine/1",
         IAPOperation::EXP_MEDICINE_BOUGHT_LOW},
        {ExpMedicineType::Medium, LangID::MedicineMedium, 50, 0.5f, 150, "Sprites/Medicine/2",
         IAPOperation::EXP_MEDICINE_BOUGHT_MEDIUM},
        {ExpMedicineType::High, LangID::MedicineHigh, 100, 0.9f, 400, "Sprites/Medicine/3",
         IAPOperation::EXP_MEDICINE_BOUGHT_HIGH},
    }};
    static constexpr std::array<AdvocateData, 3> advocateDic = {{
        {AdvocateType::Low, 10, 500'000, IAPOperation::ADVOCATE_LOW},
        {AdvocateType::Mid, 100, 5'000'000, IAPOperation::ADVOCATE_MEDIUM},
        {AdvocateType::High, 1000, 50'000'000, IAPOperation::ADVOCATE_HIGH},
    }};

    // Null for 0, no medicine.
    static constexpr const ExpMedicine* FindMedicine(int type) {
        auto found = std::ranges::find(medicineDic, type, &ExpMedicine::id);
        return found == medicineDic.end() ? nullptr : &*found;
    }
    static constexpr const AdvocateData* FindAdvocate(int type) {
        auto found = std::ranges::find(advocateDic, type, &AdvocateData::type);
        return found == advocateDic.end() ? nullptr : &*found;
    }
};

} // namespace Kickvale
