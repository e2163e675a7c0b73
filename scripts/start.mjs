// Starts the chain's services and the app for the browser. Ctrl-C ends both.
import { spawn } from "node:child_process";
import { networkInterfaces } from "node:os";
import { ensurePackages, expoEnvironment, isPortFree, root, stop } from "./setup.mjs";

const APP_PORT = 8081;
const SERVICES_PORT = 8090;

for (const port of [SERVICES_PORT, APP_PORT]) {
  if (!(await isPortFree(port))) stop(`Port ${port} is taken by another program. End that one, then start again.`);
}
ensurePackages();

const children = [];
let isEnding = false;

function end(code) {
  if (isEnding) return;
  isEnding = true;
  for (const child of children) child.kill("SIGTERM");
  process.exitCode = code;
}

function run(name, args, env = {}) {
  const child = spawn(process.execPath, args, {
    cwd: root,
    env: { ...process.env, ...env },
    stdio: ["ignore", "pipe", "inherit"],
  });
  children.push(child);
  child.once("exit", (code) => {
    if (isEnding) return;
    console.error(`\n${name} ended (${code}).`);
    end(code || 1);
  });
  return child;
}

process.on("SIGINT", () => end(0));
process.on("SIGTERM", () => end(0));

async function answer(url) {
  for (;;) {
    if (isEnding) process.exit();
    try {
      const response = await fetch(url);
      if (response.ok) return response;
    } catch {
      // Not up yet.
    }
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
}

const services = run("The services", ["--import", "tsx", "dev-backend/server.ts"], { PORT: String(SERVICES_PORT) });
let servicesSay = "";
services.stdout.on("data", (text) => {
  servicesSay += text;
});
const app = run("The app", ["node_modules/expo/bin/cli", "start", "--web", "--port", String(APP_PORT)], {
  ...expoEnvironment,
  BROWSER: "none",
});

console.log("Building the app for the browser …");
const page = await (await answer(`http://localhost:${APP_PORT}`)).text();
const script = page.match(/<script src="([^"]+)"/)?.[1];
if (script) await answer(new URL(script.replaceAll("&amp;", "&"), `http://localhost:${APP_PORT}`));
await answer(`http://localhost:${SERVICES_PORT}/dev/calls`);

const here = Object.values(networkInterfaces())
  .flat()
  .find((address) => address?.family === "IPv4" && !address.internal)?.address;

console.log(`
  The app                http://localhost:${APP_PORT}   (in a browser window of phone size)${servicesSay.trimEnd()}

  On a phone or simulator: keep this running and, in another terminal,
    npx expo run:android   or   npx expo run:ios
  (needs Android Studio or Xcode. An iPhone must be in this machine's network${here ? `, ${here}` : ""}.
  For an Android phone, run this first: adb reverse tcp:${SERVICES_PORT} tcp:${SERVICES_PORT})

  Ctrl-C ends both.
`);
if (!here)
  console.log("  This machine has no network, so browsers tell the app that it is offline. Any Wi-Fi will do.\n");
app.stdout.pipe(process.stdout);
