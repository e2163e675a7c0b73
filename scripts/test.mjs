// Runs every check and ends with one plain line: "N passed, N failed".
// With names as arguments (types, lint, unit, web, phones, journeys) only those.
import { spawn } from "node:child_process";
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { availableParallelism, tmpdir } from "node:os";
import { join } from "node:path";
import { CHROMIUM_MISSING, ensurePackages, expoEnvironment, findOrInstallChromium, root } from "./setup.mjs";

ensurePackages();

// An hour ahead of UTC, as Spain is in winter, so that a mix-up of local time and UTC shows. Here the clocks never change:
// in a night when they do, a slot booked for an hour ends at once, or lasts for two.
process.env.TZ = "Etc/GMT-1";

const only = process.argv.slice(2);
const chosen = (name) => only.length === 0 || only.includes(name);
const workers = Math.max(2, availableParallelism() - 2);
const scratch = mkdtempSync(join(tmpdir(), "app-checks-"));
const total = { passed: 0, failed: 0 };

/** Runs a script of Node.js. */
function run(args, env = {}) {
  return new Promise((resolve) => {
    const child = spawn(process.execPath, args, {
      cwd: root,
      env: { ...process.env, ...env },
      stdio: ["ignore", "pipe", "pipe"],
    });
    let output = "";
    const keep = (chunk) => {
      output += chunk;
    };
    child.stdout.on("data", keep);
    child.stderr.on("data", keep);
    child.once("error", (error) => resolve({ ok: false, output: String(error) }));
    child.once("close", (code) => resolve({ ok: code === 0, output }));
  });
}

function report(name, isGood, seconds, output, counts = isGood ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 }) {
  total.passed += counts.passed;
  total.failed += counts.failed;
  if (!isGood) console.log(output.trimEnd());
  const figures = counts.passed + counts.failed > 1 ? `  ${counts.passed} passed, ${counts.failed} failed` : "";
  console.log(`${isGood ? "ok    " : "FAILED"}  ${name}  (${seconds} s)${figures}`);
}

async function check(name, args, env) {
  const start = Date.now();
  const { ok, output } = await run(args, env);
  report(name, ok, Math.round((Date.now() - start) / 1000), output);
  return ok;
}

/** In CI a failed test may pass on its second try. Report its first failure all the same. */
function tellSecondTries({ testResults }) {
  const tests = testResults.flatMap(({ assertionResults }) => assertionResults);
  for (const { fullName, retryReasons } of tests.filter((test) => test.retryReasons?.length > 0)) {
    console.log(`Second try: ${fullName}\n${retryReasons.join("\n")}`);
  }
}

/** Counts the tests of a Jest run. A file that fails before its tests begin counts as one failure. */
async function jest(name, args, env) {
  const start = Date.now();
  const result = join(scratch, `${name.replaceAll(" ", "-")}.json`);
  const options = ["--ci", "--json", `--outputFile=${result}`, ...args];
  const { ok, output } = await run(["node_modules/jest/bin/jest.js", ...options], env);
  let counts = { passed: 0, failed: 0 };
  try {
    const summary = JSON.parse(readFileSync(result, "utf8"));
    counts = { passed: summary.numPassedTests, failed: summary.numFailedTests + summary.numRuntimeErrorTestSuites };
    if (ok) tellSecondTries(summary);
  } catch {
    // Jest stopped before it had written its results.
  }
  if (!ok && counts.failed === 0) counts.failed = 1;
  report(name, ok, Math.round((Date.now() - start) / 1000), output.replace(/^\{"num.*$/gm, ""), counts);
}

const webBuild = join(scratch, "web");
const phoneBuild = join(scratch, "phones");
const developmentBuild = join(scratch, "development");
const exportApp = (name, platforms, folder, ...options) =>
  check(
    name,
    [
      "node_modules/expo/bin/cli",
      "export",
      ...platforms.flatMap((platform) => ["-p", platform]),
      "--output-dir",
      folder,
      ...options,
    ],
    expoEnvironment,
  );

async function browser() {
  if (!chosen("web") && !chosen("journeys")) return;
  let isBuilt = await exportApp("browser build", ["web"], webBuild);
  if (!chosen("journeys")) return;
  isBuilt &&= await exportApp("development build", ["web"], developmentBuild, "--dev");
  if (!isBuilt) return report("journeys", false, 0, "There is no browser build to walk through.");
  if (!findOrInstallChromium()) return report("journeys", false, 0, CHROMIUM_MISSING);
  const env = { APP_BUILD: webBuild, DEVELOPMENT_BUILD: developmentBuild };
  await jest("journeys", ["--config", "e2e/jest.config.js", `--maxWorkers=${workers - 1}`], env);
}

async function code() {
  if (chosen("types")) await check("types", ["node_modules/typescript/bin/tsc", "--noEmit"]);
  if (chosen("lint")) await check("linter", ["node_modules/@biomejs/biome/bin/biome", "ci", "--colors=off"]);
  if (chosen("unit")) await jest("unit and component tests", [`--maxWorkers=${Math.ceil(workers / 2)}`]);
  if (chosen("phones")) await phones();
}

async function phones() {
  // Plain JavaScript in place of bytecode, so that Node can run it.
  const isBuilt = await exportApp("phone bundles", ["android", "ios"], phoneBuild, "--no-bytecode", "--no-minify");
  if (!isBuilt) return;
  const files = ["--config", "e2e/jest.config.js", "--testMatch", "**/e2e/phones.test.ts"];
  await jest("phones", files, { PHONE_BUILD: phoneBuild });
}

await Promise.all([code(), browser()]);
rmSync(scratch, { recursive: true, force: true });

console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exitCode = total.failed > 0 || total.passed === 0 ? 1 : 0;
