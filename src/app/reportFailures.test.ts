/*
 * Checks how addresses are shortened in a report and which steps before a failure are left out of
 * it.
 */
import { expect, test } from "vitest";
import { reportedStep, withoutCodes } from "./reportFailures";

// Everything after the marked part goes, further segments included; a contact's number stays.
test.each([
  ["https://a.example/act/Mg%3D%3D/payment", "https://a.example/act/..."],
  ['Falhou em "/act/prize/7f3a-11"', 'Falhou em "/act/..."'],
  ["/password/abc123", "/password/..."],
  ["/contact/42", "/contact/42"],
])("a report names %s as %s", (url, shown) => {
  expect(withoutCodes({ request: { url } })).toEqual({ request: { url: shown } });
});

// Null drops the step whole; a navigation stays, with its address shortened.
test.each([
  [{ category: "ui.click", message: 'td[title="ana@example.com"]' }, null],
  [{ category: "console", message: "100.000.001-08" }, null],
  [{ category: "xhr", data: { url: "https://files.example/local/temp/7f3a-11_foto.jpg" } }, null],
  [
    { category: "navigation", data: { to: "/act/Mg==" } },
    { category: "navigation", data: { to: "/act/..." } },
  ],
])("of the steps before a failure, none shows a person: %o", (step, reported) => {
  expect(reportedStep(step)).toEqual(reported);
});
