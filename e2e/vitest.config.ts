import { defineConfig } from "vitest/config";

export default defineConfig({
  test: {
    include: ["e2e/**/*.journey.ts"],
    globalSetup: "e2e/server.ts",
    testTimeout: 60_000,
    hookTimeout: 60_000,
    // A busy machine takes longer than a second.
    expect: { poll: { timeout: 15_000 } },
    fileParallelism: false,
  },
});
