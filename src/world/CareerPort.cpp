/*
 * Holds the pointer to the current career, with a default object answering while there is none.
 */
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

CareerPort* current = nullptr;

} // namespace

CareerPort::~CareerPort() {
    // Keeps Current from returning a destroyed career.
    if (current == this) current = nullptr;
}

CareerPort& CareerPort::Current() {
    static CareerPort nobody;
    return current ? *current : nobody;
}

void CareerPort::Set(CareerPort* career) { current = career; }

} // namespace Kickvale
