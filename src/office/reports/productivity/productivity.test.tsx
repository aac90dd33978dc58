/*
 * Tests the productivity report through the page: each test starts with three managers already
 * drawn, then works the switches, a name or a row. The checks read the requests that went out as
 * well as what is shown. The last test holds answers back to fix the order in which a closed
 * dialog and its late rows meet.
 */
import {
  answer,
  dialog,
  draw,
  enter,
  field,
  hold,
  lastRequest,
  press,
  rows,
  screen,
  user,
  waitFor,
} from "sandbox/testing";
import { littleFarmsStore } from "stores";
import { beforeEach, expect, test } from "vitest";
import { ProductivityReport } from "./ProductivityReport";

/**
 * The month before is "9.0" for everyone, so qtd_store alone decides the colour of a line. It
 * takes text as well as numbers, as the rows below mix both.
 */
const team = (n1_nome: string, uf: string, qtd_store: number | string) => ({
  n1_nome,
  n1_cpf: `CPF de ${n1_nome}`,
  uf,
  qtd_store,
  qtd_store_m1: "9.0",
});

// The answer has to be in place before the report is drawn, because drawing it sends the request.
beforeEach(async () => {
  await enter("master");
  answer("GET little-farms", [team("Ana", "SP", "10.0"), team("Beto", "RJ", 9), team("Cida", "MG", 8)]);
  draw(<ProductivityReport />);
  await rows();
});

const asked = async () => (await lastRequest("GET little-farms")).query.filter.where;

test("the history is coloured by the latest step, and gives way to the details", async () => {
  await user.click(await field("Histórico"));
  await rows();
  expect(await asked()).toMatchObject({ fornecedor_id: 2, companyId: 2, loadHistory: true });
  const lines = [...document.querySelectorAll("polyline")].map((line) => line.getAttribute("stroke"));
  // Ana rises from 9 to 10, Beto stays at 9 and Cida falls to 8. The fourth line belongs to the
  // totals: 10 + 9 + 8 is 27, the same as three times 9, hence the colour for no change.
  expect(lines).toEqual(["#008F00", "rgb(124, 181, 236)", "#FF2600", "rgb(124, 181, 236)"]);

  await user.click(await field("Mostrar mais detalhes"));
  expect((await asked()).loadHistory).toBe(false);
  expect(await field("Histórico")).toMatchObject({ checked: false, disabled: true });
});

test("a click on a manager's name copies the CPF", async () => {
  await press("Beto");
  expect(await navigator.clipboard.readText()).toBe("CPF de Beto");
});

test("sellers that arrive after their dialog was closed do not show in the next one", async () => {
  answer("GET little-farms/detail", [{ vendedor: "Vendedor da Ana" }]);
  // The answer waits until releaseAna is called, which happens after the dialog is closed. The
  // click goes to the cell with the state, since one on the name copies the CPF.
  const releaseAna = hold("GET little-farms/detail");
  await user.click(screen.getByText("SP"));
  await press("Fechar");
  releaseAna();
  // The late answer must be fully dealt with before the next dialog opens, or the test would not
  // show whether it left rows behind.
  await waitFor(() => expect(littleFarmsStore.busy()).toBe(false));

  answer("GET little-farms/detail", [{ vendedor: "Vendedor do Beto" }]);
  const releaseBeto = hold("GET little-farms/detail");
  await user.click(screen.getByText("RJ"));
  // Checked while Beto's answer is still held, because his own rows would replace Ana's and the
  // check would prove nothing.
  expect((await dialog()).queryByText("Vendedor da Ana")).toBeNull();
  releaseBeto();
  await screen.findByText("Vendedor do Beto");
  expect((await lastRequest("GET little-farms/detail")).query.filter.n1_cpf).toBe("CPF de Beto");
});
