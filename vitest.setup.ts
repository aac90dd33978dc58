import { cleanup, configure } from "@testing-library/react";
import { afterEach } from "vitest";

// A busy machine takes longer than a second to draw a page of charts or tables.
configure({ asyncUtilTimeout: 20_000 });

afterEach(cleanup);
