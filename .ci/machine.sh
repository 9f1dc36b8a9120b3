# Sourced by play, test and .ci/run: finds out what this machine lacks for the game, and installs it where it may.

cd "$(dirname "${BASH_SOURCE[0]}")/.."
# Pictures are large blocks of memory. Without a graphics card a frame waits for them, and for large pages it waits less.
export GLIBC_TUNABLES=glibc.malloc.hugetlb=1
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1

has_library() { PATH="$PATH:/sbin:/usr/sbin" ldconfig -p | grep -q "$1"; }
has_display() { [[ $OSTYPE == darwin* || $OSTYPE == msys* || -n ${DISPLAY:-}${WAYLAND_DISPLAY:-} ]]; }

prepare() {
    if ! command -v dotnet > /dev/null; then
        echo "Quarvel needs the .NET SDK 10: https://dotnet.microsoft.com/download" >&2
        exit 1
    fi
    [[ $OSTYPE == linux* ]] || return 0

    local packages=() what=()
    lacks() { packages+=("${@:2}"); what+=("$1"); }
    has_library libGL.so.1 || lacks "drawing (OpenGL)" libgl1 libgl1-mesa-dri
    has_library libXcursor.so.1 && has_library libXi.so.6 && has_library libXrandr.so.2 || lacks "windows" libx11-6 libxext6 libxcursor1 libxi6 libxrandr2 libxss1 libxkbcommon0
    command -v Xvfb > /dev/null || lacks "a virtual display" xvfb
    ls /usr/share/fonts/*/*/NotoSansCJK* > /dev/null 2>&1 || lacks "Korean and Japanese letters" fonts-noto-cjk
    [[ ${#packages[@]} -gt 0 ]] || return 0

    printf 'This machine lacks %s.\n' "$(IFS=,; echo "${what[*]}" | sed 's/,/, /g')"
    local install="apt-get install -y --no-install-recommends ${packages[*]}"
    local root=
    if [[ $EUID -ne 0 ]]; then root=sudo; fi
    if ! command -v apt-get > /dev/null || { [[ -n $root ]] && ! command -v sudo > /dev/null; }; then
        echo "Please install: ${packages[*]}" >&2
        return 0
    fi
    echo "Installing: ${packages[*]}"
    local report
    report=$({ $root apt-get update && $root env DEBIAN_FRONTEND=noninteractive $install; } 2>&1 < /dev/null) ||
        printf '%s\nThat failed; please try: %s\n' "$report" "$root $install" >&2
}

# Runs a command on a display that exists only in memory.
on_virtual_display() (
    number=$(mktemp)
    Xvfb -displayfd 3 -screen 0 1280x1280x24 -nolisten tcp 3> "$number" > /dev/null 2>&1 &
    trap "kill $! 2> /dev/null; rm -f $number" EXIT
    for _ in {1..100}; do [[ -s $number ]] && break; sleep 0.05; done
    export DISPLAY=":$(< "$number")" ALSOFT_DRIVERS="${ALSOFT_DRIVERS:-null}"
    "$@"
)
