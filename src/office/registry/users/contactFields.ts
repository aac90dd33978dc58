/*
 * Defines the contact fields that can be edited, each with its path, label and save function. The
 * saves reject with a text meant for the reader, so a caller can show it as it is. Three fields
 * are columns of the user and share one builder, while the mother's name lives in a separate
 * detail record.
 */
import { detailsOf } from "@trevon/core";
import { digitsOf } from "shared/format/digitsOf";
import { EMAIL } from "shared/format/typed";
import { reworded } from "shared/reworded";
import { type UserModel, userDetailsStore } from "stores";

export interface ContactField {
  name: "cpf" | "email" | "mobile" | "userDetail.motherName";
  label: string;
  /** Rejects with the text to show under the field. */
  save: (user: UserModel, value: string) => Promise<unknown>;
}

const NOT_CHANGED = "Ocorreu um erro ao alterar o campo";

const userField = (
  name: "cpf" | "email" | "mobile",
  label: string,
  form: RegExp,
  complaint: string,
  read = (typed: string) => typed,
): ContactField => ({
  name,
  label,
  // Checks the value before any request: a phone typed as (11) 98765-4321 is read as 11987654321
  // and passes, while a CPF with dots fails. A saved phone is marked as verified in the same
  // write.
  async save(user, typed) {
    const value = read(typed);
    if (!form.test(value)) throw new Error(complaint);
    try {
      await user.save(
        { [name]: value, ...(name === "mobile" && { mobileVerified: true }) },
        { optimistic: false },
      );
    } catch (failure) {
      // A duplicate gets its own text only for the e-mail; other failures share the general one.
      const isTaken = name === "email" && detailsOf(failure).code === "ER_DUP_ENTRY";
      throw reworded(failure, isTaken ? "O email inserido já está cadastrado" : NOT_CHANGED);
    }
  },
});

export const contactFields = {
  cpf: userField(
    "cpf",
    "CPF",
    /^\d{11}$/,
    "O cpf informado não é válido. É necessário informar somente números com os 11 dígitos do CPF",
  ),
  email: userField("email", "E-mail", EMAIL, "O e-mail informado não é válido"),
  mobile: userField(
    "mobile",
    "Telefone",
    /^\d{11}$/,
    "O telefone informado não é válido. É necessário informar ddd + telefone",
    digitsOf,
  ),
  motherName: {
    name: "userDetail.motherName",
    label: "Nome Mãe",
    // An existing detail record is changed in place. Otherwise one is created first, because the
    // user can be linked to it only once it has an id.
    async save(user, motherName) {
      const detailId = user.g("userDetailId");
      if (detailId) await userDetailsStore.changeMotherName(detailId, motherName);
      else {
        const detail = await userDetailsStore.build({ motherName }).save();
        if (!detail) throw new Error(NOT_CHANGED);
        await user.save({ userDetailId: detail.id }, { optimistic: false });
      }
      // Puts the name into the local user, so the panel shows it without a reload.
      user.accept({ userDetail: { ...user.get("userDetail")!, motherName } });
    },
  },
} satisfies Record<string, ContactField>;
