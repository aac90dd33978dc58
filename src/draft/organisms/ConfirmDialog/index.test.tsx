/*
 * Checks the confirm dialog through its roles, the keyboard and the focus, as a user meets it. The
 * first test walks from opening to closing, and each step relies on the state that the one before
 * it left; the second looks at the busy state alone.
 */
import { Button } from "@mui/material";
import { render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { useState } from "react";
import { expect, test } from "vitest";
import ConfirmDialog from ".";

test("names itself, holds the focus, and gives it back", async () => {
  const user = userEvent.setup();
  // One log for all three callbacks, so that their order is checked along with their number.
  const said: string[] = [];
  function Screen() {
    const [open, setOpen] = useState(false);
    return (
      <>
        <Button onClick={() => setOpen(true)}>Excluir</Button>
        <ConfirmDialog
          open={open}
          title="Atenção!"
          message={open && "Deseja excluir a campanha?"}
          onConfirm={() => said.push("confirm")}
          onClose={() => {
            said.push("close");
            setOpen(false);
          }}
          onDisagree={() => said.push("disagree")}
        />
      </>
    );
  }
  render(<Screen />);
  await user.click(screen.getByRole("button", { name: "Excluir" }));
  const dialog = screen.getByRole("alertdialog", {
    name: "Atenção!",
    description: "Deseja excluir a campanha?",
  });
  // The Enter that follows relies on this focus; no button is clicked for it.
  expect(document.activeElement).toBe(screen.getByRole("button", { name: "Sim" }));
  // Confirming does not close the dialog, which is why the other button can still be pressed next.
  await user.keyboard("{Enter}");
  expect(said).toEqual(["confirm"]);

  // One press calls two callbacks, `onClose` first and `onDisagree` after it.
  await user.click(screen.getByRole("button", { name: "Não" }));
  expect(said).toEqual(["confirm", "close", "disagree"]);
  // The screen has cleared its text, but the window is still fading.
  expect(dialog.textContent).toContain("Deseja excluir a campanha?");
  // The dialog leaves the document only when its fade has ended, so the returned focus is checked
  // after this wait.
  await waitFor(() => expect(screen.queryByRole("alertdialog")).toBeNull());
  expect(document.activeElement).toBe(screen.getByRole("button", { name: "Excluir" }));
});

test("cannot be answered or left while the answer is on its way", async () => {
  const said: string[] = [];
  render(<ConfirmDialog open busy message="Enviar?" onClose={() => said.push("close")} />);
  expect(screen.queryByRole("button")).toBeNull();
  // With the buttons gone, Escape is the way out that remains; the empty log shows that it was
  // ignored.
  await userEvent.keyboard("{Escape}");
  expect(said).toEqual([]);
});
