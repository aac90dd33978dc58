/*
 * Takes an InfoBox through its dialog with a date that does not exist and then with one that does,
 * and checks that only the second lets the dialog close.
 */
import DateField from "draft/molecules/DateField";
import { useState } from "react";
import { button, draw, press, screen, type, waitFor } from "sandbox/testing";
import { expect, test } from "vitest";
import InfoBox from ".";

function Period() {
  const [end, setEnd] = useState<string | null>(null);
  return (
    <InfoBox title="Período" value={end} editable={<DateField label="Fim" value={end} onChange={setEnd} />} />
  );
}

test("the inputs stay open until what they hold can be read", async () => {
  draw(<Period />);
  await press("Editar");
  // April has 30 days, so 31042026 is no date and the first Ok leaves the dialog open for the
  // second try.
  await type("Fim", "31042026");
  await press("Ok");
  await type("Fim", "30042026");
  await press("Ok");
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
  screen.getByText("2026-04-30");
  await button("Editar");
});
