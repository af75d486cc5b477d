#pragma once

#include <filesystem>

// Takes a program of tests or benchmarks away from the desktop on which it was started. The desktop's language, time
// zone, screen, sound and settings then change no result, and the player's careers and caches stay as they are. What the
// program writes, and what others write for it, goes into a home of its own below `place`, which is deleted at its end.
// Call this first. A program that a test has started keeps the test's own variables, and ends with that test's program.
void LeaveDesktop(const std::filesystem::path& place);
