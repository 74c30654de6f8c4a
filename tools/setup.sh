# Read by play and test: installs what this machine lacks, and says what and why.

scratch=$(mktemp -d)
screens=()
trap 'clean_up' EXIT

clean_up() {
    rm -r "$scratch"
    if [ ${#screens[@]} != 0 ]; then kill "${screens[@]}"; fi
}

# The script ends here and the program takes its place, so that a signal to one reaches the other.
become() {
    clean_up
    exec "$@"
}

# provide WHY PACKAGE...
provide() {
    local why=$1 missing as_root=() log="$scratch/install"
    shift
    if ! command -v apt-get >/dev/null; then return; fi # another kind of system: the program itself tells what fails
    missing=$(comm -23 <(printf '%s\n' "$@" | sort) \
        <(dpkg-query -W -f '${Status} ${Package}\n' "$@" 2>/dev/null | sed -n 's/^install ok installed //p' | sort))
    if [ -z "$missing" ]; then return; fi
    mapfile -t missing <<<"$missing"
    echo "Installing ${missing[*]}: $why"
    if [ "$(id -u)" != 0 ]; then
        if ! command -v sudo >/dev/null; then
            echo "This needs an administrator: apt-get install ${missing[*]}" >&2
            exit 1
        fi
        as_root=(sudo)
    fi
    if ! install_packages >"$log" 2>&1; then
        tail -n 15 "$log" >&2
        echo "This could not be installed: ${missing[*]}" >&2
        exit 1
    fi
}

install_packages() {
    local try
    for try in {1..20}; do # another program may be reading the lists
        if "${as_root[@]}" apt-get -q update; then break; fi
        sleep 3
    done
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive \
        apt-get -qy -o DPkg::Lock::Timeout=600 install --no-install-recommends "${missing[@]}" </dev/null
}

provide_fonts() {
    provide "letters of every language that the game speaks" fonts-noto-core fonts-noto-cjk libfontconfig1
}

provide_window() {
    provide "the window, its drawing and its sound" libgl1 libgl1-mesa-dri libx11-6 libxext6 libxrandr2 libxcursor1 libxfixes3 libxi6 libxss1 libpulse0
}

# Starts a screen in memory, which ends with this script.
open_virtual_screen() {
    provide "a screen in memory, for windows that nobody needs to see" xvfb
    local number answer
    exec {answer}< <(exec Xvfb -displayfd 1 -screen 0 1920x1080x24 -nolisten tcp -noreset 2>/dev/null)
    screens+=($!)
    if ! read -r number <&"$answer"; then
        echo "The screen in memory could not be opened." >&2
        exit 1
    fi
    export DISPLAY=:$number
}

require_sdk() {
    if command -v dotnet >/dev/null; then return; fi
    echo "The .NET 10 SDK is missing: install it, then try again." >&2
    exit 1
}

# Two builds of one folder would write over each other: the second waits for the first.
take_turn() {
    mkdir -p artifacts
    exec 9>artifacts/turn
    if flock -n 9; then return; fi
    echo "Waiting for another build"
    flock 9
}
end_turn() { exec 9>&-; }

# build|publish PROJECT [option]...: quietly; shows what went wrong, if anything.
build() { run_sdk build "$@"; }
publish() { run_sdk publish "$@"; }

run_sdk() {
    local log="$scratch/build"
    # The SDK leaves servers behind, which mustn't keep the turn.
    if ! dotnet "$@" --nologo -v quiet >"$log" 2>&1 9>&-; then
        grep -E "error|warning" "$log" | sort -u | head -n 40 >&2 || cat "$log" >&2
        echo "The build failed." >&2
        exit 1
    fi
}
