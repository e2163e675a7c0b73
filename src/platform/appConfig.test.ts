import { execFileSync } from "node:child_process";
import { copyFileSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";

const environment = process.env;

afterEach(() => {
  process.env = environment;
});

/** The configuration of a build with these settings. */
function build(settings: Record<string, string>) {
  process.env = { NODE_ENV: "test", ...settings };
  let config: typeof import("../../app.config") | undefined;
  jest.isolateModules(() => {
    config = require("../../app.config");
  });
  return config as typeof import("../../app.config");
}

/** The settings of .env.example, as Expo would read them. */
function exampleSettings() {
  const settings: Record<string, string> = {};
  for (const [, key, value] of readFileSync(".env.example", "utf8").matchAll(/^(\w+)=(.*)$/gm))
    settings[key] = value.replace(/\$\{(\w+)\}/g, (_, name) => settings[name]);
  return settings;
}

describe("the build configuration", () => {
  it("is listed completely in .env.example, with its defaults", () => {
    const { APP_ENV, DEV_BACKEND_URL, ...example } = exampleSettings();
    const { sharedKeys, phoneKeys } = build({});
    expect(example).toEqual({ ...sharedKeys, ...phoneKeys });
  });

  it("stops a production build that lacks a key", () => {
    const { BASE_URL_NMT, ...others } = exampleSettings();
    expect(() => build({ ...others, APP_ENV: "prod" })).toThrow("BASE_URL_NMT");
    expect(build({ ...others, BASE_URL_NMT, APP_ENV: "prod" }).default.extra.ENV).toBe("prod");
  });

  it("stops a build for an environment that there is not", () => {
    expect(() => build({ APP_ENV: "production" })).toThrow("APP_ENV");
  });

  it("comes from .env, though Expo has read it once before that file", () => {
    const script = `
      require("expo/config").getConfig(process.cwd());
      process.env.BASE_URL_NMT = "https://receipts.example";
      console.log(require("./metro.config.js").cacheVersion, require("expo/config").getConfig(process.cwd()).exp.extra);`;
    const settings = execFileSync(process.execPath, ["-e", script], { env: { NODE_ENV: "test" }, encoding: "utf8" });
    expect(settings.match(/receipts\.example/g)).toHaveLength(2);
  });

  it("keeps the keys meant for phones out of the browser build", () => {
    const { extra } = build({ NOMASTICKETS_API_KEY: "for phones" }).default;
    expect(JSON.stringify(extra)).not.toContain("for phones");
  });

  it("opens only those pages of the chain's sites that are screens of the app", () => {
    const { android, ios } = build({ DEEP_LINKING_HOST3: "" }).default;
    const pages = android.intentFilters.flatMap(({ data }) => data);
    expect(pages).toContainEqual({ scheme: "https", host: "tienda.ruvizi.example", pathPrefix: "/es/p/" });
    expect(pages.every(({ host, pathPrefix }) => host && pathPrefix.length > 1)).toBe(true);
    // Android combines all the hosts of a filter with all of its paths, so each filter has one host only.
    expect(android.intentFilters.map(({ data }) => new Set(data.map(({ host }) => host)).size)).toEqual([1, 1, 1]);
    expect(ios.associatedDomains).toEqual([
      "applinks:tienda.ruvizi.example",
      "applinks:www.ruvizi.example",
      "applinks:qr.ruvizi.example",
    ]);
  });

  it("links Firebase when .env names its files, also where Gradle or CocoaPods asks without Expo", () => {
    const project = mkdtempSync(join(tmpdir(), "project-"));
    copyFileSync("react-native.config.js", join(project, "react-native.config.js"));
    const script = "Object.keys(require('./react-native.config.js').dependencies).join()";
    const leftOut = () =>
      execFileSync(process.execPath, ["-p", script], { cwd: project, env: { NODE_ENV: "test" }, encoding: "utf8" });
    expect(leftOut()).toContain("@react-native-firebase/app");
    writeFileSync(join(project, ".env"), "ANDROID_GOOGLE_SERVICES_FILE=a.json\nIOS_GOOGLE_SERVICES_FILE=b.plist\n");
    expect(leftOut()).not.toContain("firebase");
    rmSync(project, { recursive: true });
  });
});
