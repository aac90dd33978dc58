// biome-ignore-all lint/suspicious/noTemplateCurlyInString: the card fills them in
import { render, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import ResumeCardBusy from ".";

/**
 * `none` is a zero, which counts as a value, while `empty` and `ratio` exist in the record but
 * count as missing. `best` has a name and no cpf, for a text that fails only in part.
 */
const data = { sold: 54321, none: 0, share: 12.3456, empty: "", best: { name: "Ana" }, ratio: Number.NaN };
const UNAVAILABLE = "Não disponível";

// The third entry is the text of the cover, left out where nothing is missing. In the row with
// `best` the name is found, yet all from the first placeholder to the last gives way to "...", and
// the "!" stays.
test.each([
  ["${data.sold.toLocaleString()} vendas", "54.321 vendas"],
  ["${data.share.toLocaleString()}%", "12,346%"],
  ["${data.none.toString()} de ${data.sold}", "0 de 54321"],
  ["Lojas sem vendas", "Lojas sem vendas"],
  ["De ${data.best.name} - ${data.best.cpf}!", "De ...!", UNAVAILABLE],
  ["${data.missing.name}", "...", UNAVAILABLE],
  ["${data.empty}", "...", UNAVAILABLE],
  ["${data.ratio.toLocaleString()}", "...", UNAVAILABLE],
  ["${alert(data.sold)}", "${alert(data.sold)}"],
])("%s", (content, shown, cover = "") => {
  const { container } = render(<ResumeCardBusy data={data} content={content} />);
  expect(container.textContent).toBe(shown + cover);
});

test("waits for its data", () => {
  const { container } = render(
    <ResumeCardBusy data={null} title="Vendas" content="${data.a} de ${data.b}" />,
  );
  // Missing data means loading: a spinner, but no text on the cover.
  expect(container.textContent).toBe("Vendas...");
  expect(screen.getByRole("progressbar")).toBeTruthy();
});
