/*
 * Checks that a required Select without a choice passes the focus from the toolkit's hidden input
 * on to the field in sight.
 */
import { MenuItem } from "@mui/material";
import { fireEvent, render, screen } from "@testing-library/react";
import { test } from "vitest";
import Select from ".";

test.each([
  ["focus", (field: HTMLElement) => field.focus()],
  ["event", fireEvent.invalid],
])("the browser's %s leads to a missing choice where the keyboard can make it", async (_, lead) => {
  render(
    <form>
      <Select required label="Tipo">
        <MenuItem value="quiz">Quiz</MenuItem>
      </Select>
    </form>,
  );
  lead(document.querySelector("input")!);
  // The arrow key opens the options only if the focus has left the hidden input.
  fireEvent.keyDown(document.activeElement!, { key: "ArrowDown" });
  await screen.findByRole("option", { name: "Quiz" });
});
