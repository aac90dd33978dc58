import { cleanup, configure } from "@testing-library/react";
import { afterEach } from "vitest";

// Long enough for a busy machine; only a test that fails waits for it.
configure({ asyncUtilTimeout: 10_000 });

afterEach(cleanup);
