module.exports = {
  rootDir: "..",
  roots: ["<rootDir>/e2e"],
  testEnvironment: "node",
  testMatch: ["**/*.journey.ts"],
  transform: { "\\.(mjs|js|ts)$": ["babel-jest", { configFile: "./e2e/babel.config.js" }] },
  transformIgnorePatterns: ["/node_modules/(?!(hono|@hono)/)"],
  moduleNameMapper: { "^#/(.*)$": "<rootDir>/src/$1" },
  testTimeout: 60_000,
};
