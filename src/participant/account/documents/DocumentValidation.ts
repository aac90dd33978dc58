import { DayFormatter, detailsOf, UserStore } from "@trevon/core";
import { observable } from "mobx";
import { assign } from "shared/assign";
import { readDate } from "shared/format/typed";
import { sendPress } from "shared/sendPress";
import { type DocumentPerson, type DocumentPhoto, type DocumentSide, usersStore } from "stores";
import { ownCpf } from "../frame/useFields";

const STEPS = ["data", "tips", "selfie", "front", "back", "result"] as const;

/** What the wizard collects, and where it stands. */
export class DocumentValidation {
  @observable accessor step = 1;
  /** What was typed over the stored data. */
  @observable accessor changes: Partial<DocumentPerson> = {};
  @observable accessor photos: Partial<Record<DocumentSide, DocumentPhoto>> = {};
  /** True by an answer, false since "Atualizar"; before either, what is stored tells. */
  @observable accessor isValid: boolean | null = null;
  /** Why the validation was refused, or why it could not be made. */
  @observable accessor cod: string | number | null = null;
  @observable accessor errorMessage: string | null = null;
  /** An update got no answer. The data were valid before it, so they do not tell whether it has arrived. */
  @observable accessor isUnknown = false;
  /** The validation is under way, or nobody knows yet whether it was. */
  @observable accessor busy = false;

  get userData(): DocumentPerson {
    return { ...storedPerson(), ...this.changes };
  }
  get validated() {
    return this.isValid ?? UserStore.logged?.userDocumentValidation?.validated === 1;
  }

  get content() {
    return STEPS[this.step - 1] ?? "result";
  }

  get canContinue() {
    const { content } = this;
    if (this.busy) return false;
    if (content === "data") {
      const { birthdate, ...texts } = this.userData;
      return Boolean(readDate(birthdate)) && Object.values(texts).every((text) => text.trim());
    }
    if (content === "result") return this.validated || this.isUnknown;
    return content === "tips" || content in this.photos;
  }

  handleUserData = (fields: Partial<DocumentPerson>) =>
    assign(this, { changes: { ...this.changes, ...fields } });
  handleUpdate = () => assign(this, { isValid: false });
  handleBack = () => {
    // The phone's way back also reaches a step that is hidden while its answer is awaited.
    if (!usersStore.busy()) assign(this, { step: this.step - 1 });
  };

  changeImage(side: DocumentSide, photo: DocumentPhoto) {
    assign(this, { photos: { ...this.photos, [side]: photo } });
  }

  /** The move into the last step sends, not its drawing, which may happen twice. */
  handleNext = async () => {
    if (this.step === STEPS.length || !this.canContinue) return;
    assign(this, { step: this.step + 1 });
    if (this.content === "result") await this.#validate();
  };

  async #validate() {
    const { selfie, front, back } = this.photos;
    if (!selfie || !front || !back) return;
    assign(this, { busy: true, cod: null, errorMessage: null, isUnknown: false });
    await sendPress(
      async () => {
        const { infoIsValid, cod } = await usersStore.documentValidation(this.userData, selfie, front, back);
        assign(this, infoIsValid ? { isValid: true } : { cod });
        // Read again now, as the home and the awards ask the user whether the documents are valid.
        UserStore.refresh().catch(() => {});
      },
      (failure) => {
        const { message, unanswered } = detailsOf(failure);
        assign(this, { errorMessage: message, isUnknown: Boolean(unanswered) && this.isValid === false });
      },
    );
    assign(this, { busy: false });
  }
}

function storedPerson(): DocumentPerson {
  const { name, birthDate, motherName } = UserStore.logged?.userDocumentValidation ?? {};
  return {
    name: name ?? "",
    cpf: ownCpf(),
    birthdate: DayFormatter(birthDate),
    motherName: motherName ?? "",
  };
}
