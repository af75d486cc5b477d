/*
 * Keeps the one career that listens to the competitions; a shared object with empty calls stands
 * in when there is none.
 */
#include "competitions/CompetitionPort.h"

namespace Kickvale {

namespace {

CompetitionPort* current = nullptr;

} // namespace

CompetitionPort::~CompetitionPort() {
    // A career that has already been replaced must not remove its successor.
    if (current == this) current = nullptr;
}

CompetitionPort& CompetitionPort::Current() {
    static CompetitionPort nobody;
    return current ? *current : nobody;
}

void CompetitionPort::Set(CompetitionPort* career) { current = career; }

} // namespace Kickvale
