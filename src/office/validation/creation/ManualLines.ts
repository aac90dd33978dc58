import { failureMessage } from "@trevon/core";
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
type Row = [
  number?: string,
  value?: ManualPaymentLine["value"],
  description?: string,
  email?: string,
  storeId?: string,
];

const REPORT_DELAY = 3000;
const EMPTY = { cpf: "", cnpj: "", value: "", description: "" };

const report = (values: string[]) =>
  values.length > 0 ? `CPF/CNPJ incorretos ou não identificados: ${values.join(", ")}.` : undefined;

/** Many lookups run at once, so each takes its own answer and not the store's last one. */
async function lookUp(isCpf: boolean, number: string, email = "", storeId = ""): Promise<Payee | null> {
  const app = vendorsStore.currentVendor?.realm;
  const found = await (isCpf
    ? usersStore.exist(number, true, "username", email, storeId)
    : storesStore.exist(number, "cnpj"));
  // The company was changed meanwhile: its app may know the same person by another id.
  if (isCpf && app !== vendorsStore.currentVendor?.realm) return lookUp(isCpf, number, email, storeId);
  if (!found) return null;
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
  @observable accessor forCpf = true;

  set = (inputs: Partial<Inputs>): void => assign(this, inputs);

  /** What lines were made of: an app that lacks a person enters them with the e-mail and store from here. */
  readonly #rows = new WeakMap<ManualPaymentLine, Row>();

  remove = action((line: ManualPaymentLine) => {
    this.lines = this.lines.filter((other) => other !== line);
  });

  #append = action((lines: ManualPaymentLine[]) => {
    this.lines = [...this.lines, ...lines];
  });

  async #lookUp(...query: Parameters<typeof lookUp>) {
    const count = action((change: number) => {
      this.pending += change;
    });
    count(1);
    return lookUp(...query).finally(() => count(-1));
  }

  get #amount() {
    return Number(readNumber(this.value));
  }

  get isComplete() {
    return Boolean((this.cpf || this.cnpj) && this.#amount && this.description);
  }

  async addLine() {
    const { cpf, cnpj, description } = this;
    const value = this.removesPoints ? -this.#amount : this.#amount;
    const payee = await this.#lookUp(cpf !== "", cpf || cnpj).catch((failure) => {
      throw new Error(`Erro identificado: ${failureMessage(failure).replace(/\.$/, "")}.`);
    });
    if (payee) {
      this.#append([{ ...payee, value, description }]);
      return this.set(EMPTY);
    }
    throw new Error(
      cpf
        ? "Usuário não existe na base"
        : "Loja não existe na base ou não tem usuário vinculado. Favor verificar",
    );
  }

  /** Adds the lines as their answers come. Gives the report on those that could not be added. */
  async #addAll(forCpf: boolean, rows: Row[]) {
    const missed = rows.map(async (row) => {
      const [number = "", value, description, email, storeId] = row;
      const payee = await this.#lookUp(forCpf, number, email, storeId).catch(() => null);
      if (!payee) return [number];
      const line = { ...payee, value, description };
      this.#rows.set(line, row);
      this.#append([line]);
      return [];
    });
    return report((await Promise.all(missed)).flat());
  }

  /** Takes the pasted lines. */
  async setMultipleLines() {
    const { forCpf } = this;
    // Cells copied from a spreadsheet are parted by tabs. Either mark may stand in a description.
    const rows = this.pasted
      .split(/\r?\n/)
      .filter((line) => /[^\s;]/.test(line))
      .map((line) => line.split(/[\t;]/.exec(line)?.[0] ?? ";") as Row);
    this.set({ ...EMPTY, forCpf: true });
    const added = this.#addAll(forCpf, rows);
    await new Promise((resolve) => setTimeout(resolve, REPORT_DELAY));
    return added;
  }

  /** For a company with another app, where the same people have other ids. */
  lookUpAgain = action(() => {
    const people = this.lines.filter(({ cpf }) => cpf);
    this.lines = this.lines.filter(({ cpf }) => !cpf);
    return this.#addAll(
      true,
      people.map((line) => this.#rows.get(line) ?? [line.cpf, line.value, line.description]),
    );
  });

  /** Likewise for an uploaded sheet, which the backend reads. */
  async setMultipleLinesFromFile(file: string) {
    const { forCpf } = this;
    const { found, notFound } = await validationBatchesStore.listManualFromFile(file, forCpf);
    this.#append(
      found.map(({ id, name, cpf, cnpj, value, description }) => ({
        ...(forCpf ? { userId: id, cpf } : { storeId: id, cnpj }),
        name,
        value,
        description,
      })),
    );
    this.set(EMPTY);
    return report(notFound);
  }
}
