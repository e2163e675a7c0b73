module.exports = {
  rootDir: "..",
  roots: ["<rootDir>/e2e"],
  testEnvironment: "node",
  testMatch: ["**/*.journey.ts"],
  transform: { "\\.(mjs|js|ts)$": "<rootDir>/e2e/transform.js" },
  transformIgnorePatterns: ["/node_modules/(?!(hono|@hono)/)"],
  moduleNameMapper: { "^#/(.*)$": "<rootDir>/src/$1" },
  testTimeout: 60_000,
};
