import { enter } from "sandbox/testing";
import { expect, test } from "vitest";
import { upload } from "./upload";

test("two files of one name that leave together are stored apart", async () => {
  await enter("seller");
  const photo = () => upload(new File(["foto"], "image.jpg", { type: "image/jpeg" }));
  const [front, back] = await Promise.all([photo(), photo()]);
  expect(front!.filename).not.toBe(back!.filename);
});

test("an empty file is not sent", async () => {
  await enter("seller");
  await expect(upload(new File([], "image.jpg"))).rejects.toThrow("O arquivo está vazio.");
});
