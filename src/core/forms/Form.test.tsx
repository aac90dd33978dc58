import { Dialog } from "@mui/material";
import { draw, press } from "sandbox/testing";
import { expect, test, vi } from "vitest";
import { Form } from "./Form";

test("a form in a dialog does not submit the form around it", async () => {
  const [campaign, audience] = [vi.fn(), vi.fn()];
  draw(
    <Form onSubmit={campaign}>
      <Dialog open>
        <Form onSubmit={audience}>
          <button type="submit">Salvar</button>
        </Form>
      </Dialog>
    </Form>,
  );
  await press("Salvar");
  expect(audience).toHaveBeenCalledOnce();
  expect(campaign).not.toHaveBeenCalled();
});
