// What the sanitizers ask each program of a build with KICKVALE_SANITIZE. Faults of the game are never listed here.

extern "C" const char* __lsan_default_suppressions() {
    return "leak:libgettextpo\n"; // keeps some words of each file that it reads
}

extern "C" const char* __lsan_default_options() { return "print_suppressions=0"; }
extern "C" const char* __ubsan_default_options() { return "print_stacktrace=1"; }
