import { cleanup, configure } from "@testing-library/react";
import { afterEach } from "vitest";

// As our users have it: where it is UTC, nobody notices an hour that is sent in the wrong zone.
process.env.TZ = "America/Sao_Paulo";

// A busy machine takes longer than a second to draw a page of charts or tables.
configure({ asyncUtilTimeout: 20_000 });

afterEach(cleanup);
