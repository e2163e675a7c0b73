const config = {
  rootDir: "..",
  roots: ["<rootDir>/e2e"],
  testEnvironment: "node",
  testMatch: ["**/*.journey.ts"],
  transform: { "\\.(mjs|js|ts)$": "<rootDir>/e2e/transform.js" },
  transformIgnorePatterns: ["/node_modules/(?!(hono|@hono)/)"],
  moduleNameMapper: {
    "^#/platform/(buildConfig|deviceLocale)$": "<rootDir>/e2e/support/noDevice",
    "^#/(.*)$": "<rootDir>/src/$1",
  },
  setupFilesAfterEnv: ["<rootDir>/e2e/support/retry.js"],
  testTimeout: 300_000,
};

module.exports = async () => {
  const { findBrowser } = await import("../scripts/setup.mjs");
  process.env.CHROMIUM = findBrowser() ?? "";
  return config;
};
