/*
 * Uploads two equally named files at the same moment and expects each answer to carry a key of its
 * own.
 */
import { enter } from "sandbox/testing";
import { expect, test } from "vitest";
import { upload } from "./upload";

test("two files of one name that leave together are stored apart", async () => {
  await enter("seller");
  const photo = () => upload(new File(["foto"], "image.jpg", { type: "image/jpeg" }));
  const [front, back] = await Promise.all([photo(), photo()]);
  expect(front!.filename).not.toBe(back!.filename);
});
