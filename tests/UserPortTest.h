/*
 * Base for tests that need a user with few values: a test sets the fields of `user`, whose getters
 * return them, and the destructor ends the singletons after each test.
 */
#pragma once

#include "framework/Singleton.h"
#include "persistence/Ports.h"

#include <gtest/gtest.h>

namespace Kickvale {

// A user without a world around him.
class UserPortTest : public testing::Test {
protected:
    ~UserPortTest() override { Tavo::Singletons::End(); }

    struct User : UserPort {
        int GetID() const override { return 100'000'001; }
        bool IsFootballer() const override { return isFootballer; }
        int GetSalary() const override { return salary; }
        int GetSalaryBase() const override { return salaryBase; }
        bool isFootballer = true;
        int salary = 1'000, salaryBase = 0;
    };
    User user;
};

} // namespace Kickvale
