import { expect, test } from "vitest";
import { withoutCodes } from "./reportFailures";

test.each([
  ["https://a.example/act/Mg%3D%3D/payment", "https://a.example/act/..."],
  ['Falhou em "/act/prize/7f3a-11"', 'Falhou em "/act/..."'],
  ["/password/abc123", "/password/..."],
  ["/contact/42", "/contact/42"],
])("a report names %s as %s", (url, shown) => {
  expect(withoutCodes({ request: { url } })).toEqual({ request: { url: shown } });
});
