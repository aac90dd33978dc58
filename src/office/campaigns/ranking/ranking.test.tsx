/*
 * Drives the ranking calculation page in the sandbox as a user would, from creating a calculation
 * to paying its prizes. One test covers the plain course with a failed payment in between, the
 * other covers requests whose answers never arrive. Both count the calculations by their summary
 * text and judge the payment by the delivery texts in the item grid.
 */
import dayjs from "dayjs";
import {
  button,
  enter,
  fail,
  lastRequest,
  loseAnswer,
  notice,
  open,
  press,
  screen,
  user,
  waitFor,
} from "sandbox/testing";
import { beforeEach, expect, test } from "vitest";
import { RankingCalculationRoutes } from "./RankingCalculationRoutes";

// Each test opens campaign 43 anew, through the real routes.
beforeEach(async () => {
  await enter("master");
  open([{ path: "/ranking", component: RankingCalculationRoutes }], "/ranking/43");
});

/**
 * Finds the summary column by the start of its JSON, one hit for each calculation. It throws while
 * there are none, which `waitFor` takes as a reason to try again.
 */
const calculations = () => screen.getAllByText(/^{"participantes"/);
/**
 * Takes the first option, whichever it is: only the presence of a rule matters to the page.
 */
async function chooseRule() {
  await user.click(screen.getByRole("combobox", { name: /^Regra de Validação/ }));
  await user.click((await screen.findAllByRole("option"))[0]!);
}

test("a ranking is calculated, and its prizes are paid from the chosen month", async () => {
  await press("Gerar apuração");
  await press("Criar apuração");
  await screen.findByText("Resultado do calculo");
  await notice();
  await waitFor(() => expect(calculations()).toHaveLength(3));

  // The third line exists only after the calculation above. Its items show as undelivered, and
  // payment stays locked until a rule is chosen.
  await user.click(calculations()[2]!);
  await screen.findAllByText("Não entregue");
  expect((await button("Entregar prêmios")).disabled).toBe(true);
  screen.getByText("Escolha a regra de validação para entregar os prêmios.");
  await chooseRule();
  expect(screen.queryByText(/^Escolha/)).toBeNull();
  await press("Próximo período");

  // The first round of the loop meets this failure and the second succeeds. Nothing is chosen
  // again in between, so the loop also proves that a failed payment keeps the calculation and its
  // rule.
  await fail("POST ranking-calculations/*/pay");
  for (const title of ["Erro no processamento", "Resultado do pagamento"]) {
    await press("Entregar prêmios");
    await press("Iniciar pagamento");
    await screen.findByText(title);
    await notice();
  }
  const { body } = (await lastRequest("ranking-calculations/*/pay")).body;
  // One press of "Próximo período" moves the budget one month ahead. Only year and month are
  // compared, so the sent value may carry a day as well.
  expect(body.month).toMatch(dayjs().add(1, "month").format("YYYY-MM"));
  expect(screen.queryByText("Orçamento")).toBeNull();

  // Success closed the calculation, so it is opened again to see the new delivery states.
  await user.click(calculations()[2]!);
  await screen.findAllByText("Não premiado");
  expect(screen.queryByText("Não entregue")).toBeNull();
});

test("a calculation and a payment whose answers are lost show in the grids", async () => {
  loseAnswer("ranking-calculations/calculate");
  await press("Gerar apuração");
  await press("Criar apuração");
  await notice();
  await waitFor(() => expect(calculations()).toHaveLength(3));

  // After the lost payment below, nothing is clicked again: the grid that is already open has to
  // show the deliveries itself.
  await user.click(calculations()[2]!);
  await screen.findAllByText("Não entregue");
  await chooseRule();
  loseAnswer("ranking-calculations/*/pay");
  await press("Entregar prêmios");
  await press("Iniciar pagamento");
  await notice();
  await screen.findAllByText("Não premiado");
  expect(screen.queryByText("Não entregue")).toBeNull();
});
