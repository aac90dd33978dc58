import { codeOf, failureMessage } from "@trevon/core";
import { action, observable, observableRef } from "mobx";
import { assign } from "shared/assign";
import { readNumber } from "shared/format/typed";
import {
  type ManualPaymentLine,
  storesStore,
  usersStore,
  validationBatchesStore,
  vendorsStore,
} from "stores";

type Inputs = Pick<
  ManualLines,
  "cpf" | "cnpj" | "value" | "description" | "removesPoints" | "pasted" | "forCpf"
>;
type Payee = Omit<ManualPaymentLine, "value" | "description">;

/** How the payee of a line was looked up. */
interface Origin {
  app?: string;
  email?: string;
  storeId?: string;
}

/** Of a pasted line: the last two are optional. */
type Cells = [
  number: string,
  value?: string | number,
  description?: string,
  email?: string,
  storeId?: string,
];

const UNKNOWN = "CPF/CNPJ incorretos ou não identificados:";
const report = (numbers: string[]) => `${UNKNOWN} ${numbers.join(", ")}.`;

const linesOf = (text: string) => text.split(/\r?\n/).filter((line) => /[^\s;]/.test(line));

/** Cells copied from a spreadsheet are parted by tabs. Either mark may stand in a description. */
const cellsOf = (line: string) => line.split(/[\t;]/.exec(line)?.[0] ?? ";") as Cells;

const EMPTY = { cpf: "", cnpj: "", value: "", description: "" };

/** Other apps know the same people by other ids. */
const currentApp = () => vendorsStore.currentVendor?.realm;

/**
 * A typed CPF or CNPJ, which may lack the leading zeros that sheets drop. Two cells copied together are none: the
 * backend would make a new person of them, who is then paid.
 */
function readDocument(isCpf: boolean, text: string) {
  const [number = ""] = /^[\dA-Z][\dA-Z./\p{Pd}]*$/iu.exec(text.trim()) ?? [];
  return (isCpf ? /^\d{1,11}$/ : /^(\d{1,14}|[\dA-Z]{12}\d\d)$/).test(codeOf(number)) ? number : null;
}

/** Many lookups run at once, so each takes its own answer and not the store's last one. */
async function lookUp(isCpf: boolean, text: string, email = "", storeId = ""): Promise<Payee | null> {
  const number = readDocument(isCpf, text);
  if (!number) return null;
  const found = await (isCpf
    ? usersStore.exist(number, true, "username", email, storeId)
    : storesStore.exist(number, "cnpj"));
  if (!found?.id) return null;
  const name = found.name ?? "";
  return isCpf ? { userId: found.id, name, cpf: number } : { storeId: found.id, name, cnpj: number };
}

/** The payments of a manual batch. Each is looked up in the backend before it joins the others. */
export class ManualLines {
  @observableRef accessor lines: ManualPaymentLine[] = [];
  /** Lines that wait for their answer. */
  @observable accessor pending = 0;

  @observable accessor cpf = "";
  @observable accessor cnpj = "";
  @observable accessor value = "";
  @observable accessor description = "";
  @observable accessor removesPoints = false;
  @observable accessor pasted = "";
  /** Of the pasted text. */
  @observable accessor forCpf = true;
  /**
   * Reports on lines that were not added. They stand in the page: a window would take the keys of whoever types on, and
   * the next one would close it unread.
   */
  @observableRef accessor missed: string[] = [];

  readonly #origins = new WeakMap<ManualPaymentLine, Origin>();

  set = (inputs: Partial<Inputs>): void => assign(this, inputs);

  remove = action((line: ManualPaymentLine) => {
    this.lines = this.lines.filter((other) => other !== line);
  });

  #append = action((lines: ManualPaymentLine[], origin: Origin) => {
    for (const line of lines) this.#origins.set(line, origin);
    this.lines = [...this.lines, ...lines];
  });

  #count = action((change: number) => {
    this.pending += change;
  });

  get #amount() {
    return Number(readNumber(this.value));
  }

  /** A line is being filled in. */
  get isBegun() {
    return [this.cpf, this.cnpj, this.value, this.description].some(Boolean);
  }
  get isComplete() {
    const number = readDocument(this.cpf !== "", this.cpf || this.cnpj);
    return Boolean(number && this.#amount && this.description);
  }

  miss = action((...reports: string[]): undefined => {
    this.missed = [...this.missed, ...reports];
  });
  dismiss = action(() => {
    this.missed = [];
  });
  /** For a list that takes the place of all that was added and reported. */
  #clear = action(() => {
    this.lines = [];
    this.missed = [];
  });

  /** Adds a line once its payee is found; false where there is none, or no amount. */
  async #addOnceFound(isCpf: boolean, [number, value, description = "", email, storeId]: Cells) {
    const app = currentApp();
    this.#count(1);
    try {
      // A number that is pasted from a sheet ends its line: the amount then stands in the next one.
      const payee = value ? await lookUp(isCpf, number, email, storeId) : null;
      if (payee) this.#append([{ ...payee, value, description }], { app, email, storeId });
      return payee !== null;
    } finally {
      this.#count(-1);
    }
  }

  /**
   * Empties the inputs at once, so that the next line can be typed while this one is looked up. Gives the report on a
   * line that stands in the inputs again, as it could not be added and the next one has not been begun.
   */
  async addLine() {
    const { cpf, cnpj, value, description, removesPoints } = this;
    const amount = removesPoints ? -this.#amount : this.#amount;
    const unknown = cpf
      ? "Usuário não existe na base"
      : "Loja não existe na base ou não tem usuário vinculado. Favor verificar";
    this.set(EMPTY);
    const objection = await this.#addOnceFound(cpf !== "", [cpf || cnpj, amount, description]).then(
      (isKnown) => !isKnown && unknown,
      (failure) => `Erro identificado: ${failureMessage(failure).replace(/\.$/, "")}.`,
    );
    if (!objection) return;
    if (this.isBegun || this.removesPoints !== removesPoints)
      return this.miss(`${cpf || cnpj}: ${objection}`);
    this.set({ cpf, cnpj, value, description });
    return objection;
  }

  /** Adds the pasted lines as their answers come. */
  async setMultipleLines(replaces = false) {
    const { forCpf } = this;
    const lines = linesOf(this.pasted);
    // The next list is often pasted beside what the field holds, which would be paid with it.
    this.set({ pasted: "", forCpf: true });
    if (replaces) this.#clear();
    const found = await Promise.all(
      lines.map((line) => this.#addOnceFound(forCpf, cellsOf(line)).catch(() => false)),
    );
    const unknown = lines.filter((_, index) => !found[index]);
    // Whole, so that they can be copied from there.
    if (unknown.length > 0) this.miss(UNKNOWN, ...unknown);
  }

  /** Likewise for an uploaded sheet, which the backend reads. */
  async setMultipleLinesFromFile(file: string, forCpf: boolean, replaces = false) {
    const app = currentApp();
    const { found, notFound } = await validationBatchesStore.listManualFromFile(file, forCpf);
    if (replaces) this.#clear();
    this.#append(
      found.map(({ id, name, cpf, cnpj, value, description }) => ({
        ...(forCpf ? { userId: id, cpf } : { storeId: id, cnpj }),
        name,
        value,
        description,
      })),
      { app },
    );
    return notFound.length > 0 ? report(notFound) : undefined;
  }

  /** The lines as the current company pays them: those begun for another app are looked up again. */
  async resolveLines(): Promise<ManualPaymentLine[]> {
    const missed: string[] = [];
    const resolve = async (line: ManualPaymentLine) => {
      const { app, email, storeId } = this.#origins.get(line) ?? {};
      if (!line.cpf || app === currentApp()) return line;
      const payee = await lookUp(true, line.cpf, email, storeId);
      if (!payee) missed.push(line.cpf);
      return { ...line, ...payee };
    };
    const lines = await Promise.all(this.lines.map(resolve));
    if (missed.length > 0) throw new Error(report(missed));
    return lines;
  }
}
