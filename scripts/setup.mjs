import { spawnSync } from "node:child_process";
import { createHash } from "node:crypto";
import { accessSync, constants, existsSync, readFileSync, writeFileSync } from "node:fs";
import { createServer } from "node:net";
import { delimiter, dirname, join } from "node:path";
import { fileURLToPath } from "node:url";

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

/**
 * Keep Expo from asking for an account, looking up versions, sending usage data, and reading .env: that may name the
 * chain's own services, and the app is to meet those of this machine.
 */
export const expoEnvironment = {
  EXPO_OFFLINE: "1",
  EXPO_NO_TELEMETRY: "1",
  EXPO_NO_DEPENDENCY_VALIDATION: "1",
  EXPO_NO_DOTENV: "1",
};

export function stop(message) {
  console.error(`\n${message}\n`);
  process.exit(1);
}

/** Installs the packages if they are missing, or if the lock file has changed since the last installation. */
export function ensurePackages() {
  // Expo's tools load ES modules by `require`, which Node can from 20.19 and 22.12 on.
  if (!process.features.require_module)
    stop(`Node.js 20.19, or 22.12 or later, is needed; this is ${process.version}.`);

  const stamp = join(root, "node_modules", ".installed-lock");
  const lock = createHash("sha256")
    .update(readFileSync(join(root, "package-lock.json")))
    .digest("hex");
  if (existsSync(stamp) && readFileSync(stamp, "utf8") === lock) return;

  console.log("Installing packages (the first time takes a minute or two) …");
  // Ctrl-C also reaches npm, which then removes what it has installed so far. Wait for that: if this process ended
  // before, the next start would install into the same folder at the same time.
  const waitForNpm = () => {};
  process.on("SIGINT", waitForNpm);
  const install = spawnSync("npm", ["ci", "--no-audit", "--no-fund", "--loglevel=error"], {
    cwd: root,
    stdio: "inherit",
    shell: process.platform === "win32",
  });
  process.off("SIGINT", waitForNpm);
  if (install.status !== 0) stop("npm could not install the packages; its message stands above.");
  writeFileSync(stamp, lock);
}

const BROWSERS = ["chromium", "chromium-browser", "google-chrome-stable", "google-chrome", "chrome"];

export function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const macChrome = "/Applications/Google Chrome.app/Contents/MacOS/Google Chrome";
  const places = (process.env.PATH ?? "")
    .split(delimiter)
    .flatMap((folder) => BROWSERS.map((name) => join(folder, name)));
  const windowsChrome = ["PROGRAMFILES", "PROGRAMFILES(X86)", "LOCALAPPDATA"].map((name) =>
    join(process.env[name] ?? "", "Google/Chrome/Application/chrome.exe"),
  );
  return [...places, macChrome, ...windowsChrome].find((file) => {
    try {
      accessSync(file, constants.X_OK);
      return true;
    } catch {
      return false;
    }
  });
}

const SYSTEM = "/etc/os-release";
/** Not so on Ubuntu, whose packages hold no Chromium. */
const onDebian = existsSync(SYSTEM) && /^ID=debian$/m.test(readFileSync(SYSTEM, "utf8"));

export const CHROMIUM_MISSING = `A Chromium is needed: ${
  onDebian ? "sudo apt-get install chromium" : "install Chromium or Google Chrome"
}, or name one in the variable CHROMIUM.`;

/** The path of a Chromium, or undefined. If there is none, it is installed on Debian when this runs as root. */
export function findOrInstallChromium() {
  const found = findBrowser();
  if (found || !onDebian || process.getuid?.() !== 0) return found;
  console.log("Installing Chromium …");
  const quiet = {
    stdio: ["ignore", "ignore", "inherit"],
    env: { ...process.env, DEBIAN_FRONTEND: "noninteractive" },
  };
  spawnSync("apt-get", ["update", "-qq"], quiet);
  // A new machine may still be installing its updates: wait for that.
  const install = ["install", "-o", "DPkg::Lock::Timeout=120", "-y", "-qq", "--no-install-recommends", "chromium"];
  spawnSync("apt-get", install, quiet);
  return findBrowser();
}

export async function isPortFree(port) {
  // Check one after the other, as the second address includes the first.
  for (const host of ["127.0.0.1", "::"]) {
    const isTaken = await new Promise((resolve) => {
      const probe = createServer();
      probe.once("error", (error) => resolve(error.code === "EADDRINUSE"));
      probe.listen(port, host, () => probe.close(() => resolve(false)));
    });
    if (isTaken) return false;
  }
  return true;
}
