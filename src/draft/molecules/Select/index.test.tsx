import { MenuItem } from "@mui/material";
import { fireEvent, render, screen } from "@testing-library/react";
import { test } from "vitest";
import Select from ".";

test("the browser leads to a missing choice where the keyboard can make it", async () => {
  render(
    <Select required label="Tipo">
      <MenuItem value="quiz">Quiz</MenuItem>
    </Select>,
  );
  document.querySelector("input")!.focus();
  fireEvent.keyDown(document.activeElement!, { key: "ArrowDown" });
  await screen.findByRole("option", { name: "Quiz" });
});
