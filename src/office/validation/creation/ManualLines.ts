import { failureMessage } from "@trevon/core";
import { action, observable, observableRef } from "mobx";
import { assign } from "shared/assign";
import { readNumber } from "shared/format/typed";
import { type ManualPaymentLine, storesStore, usersStore, validationBatchesStore } from "stores";

type Inputs = Pick<
  ManualLines,
  "cpf" | "cnpj" | "value" | "description" | "removesPoints" | "pasted" | "forCpf"
>;
type Payee = Omit<ManualPaymentLine, "value" | "description">;

const REPORT_DELAY = 3000;
const EMPTY = { cpf: "", cnpj: "", value: "", description: "" };

const report = (values: string[]) =>
  values.length > 0 ? `CPF/CNPJ incorretos ou não identificados: ${values.join(", ")}.` : undefined;

/** Many lookups run at once, so each takes its own answer and not the store's last one. */
async function lookUp(isCpf: boolean, number: string, email = "", storeId = ""): Promise<Payee | null> {
  const found = await (isCpf
    ? usersStore.exist(number, true, "username", email, storeId)
    : storesStore.exist(number, "cnpj"));
  if (!found) return null;
  const name = found.name ?? "";
  return isCpf ? { userId: found.id, name, cpf: number } : { storeId: found.id, name, cnpj: number };
}

/** The payments of a manual batch. Each is looked up in the backend before it joins the others. */
export class ManualLines {
  @observableRef accessor lines: ManualPaymentLine[] = [];
  /** Pasted lines that wait for their answer. */
  @observable accessor pending = 0;

  @observable accessor cpf = "";
  @observable accessor cnpj = "";
  @observable accessor value = "";
  @observable accessor description = "";
  @observable accessor removesPoints = false;
  @observable accessor pasted = "";
  @observable accessor forCpf = true;

  set = (inputs: Partial<Inputs>): void => assign(this, inputs);

  remove = action((line: ManualPaymentLine) => {
    this.lines = this.lines.filter((other) => other !== line);
  });

  #append = action((lines: ManualPaymentLine[]) => {
    this.lines = [...this.lines, ...lines];
    this.set(EMPTY);
  });

  #count = action((change: number) => {
    this.pending += change;
  });

  get #amount() {
    return Number(readNumber(this.value));
  }

  get isComplete() {
    return Boolean((this.cpf || this.cnpj) && this.#amount && this.description);
  }

  async addLine() {
    const { cpf, cnpj, description } = this;
    const value = this.removesPoints ? -this.#amount : this.#amount;
    const payee = await lookUp(cpf !== "", cpf || cnpj).catch((failure) => {
      throw new Error(`Erro identificado: ${failureMessage(failure).replace(/\.$/, "")}.`);
    });
    if (payee) return this.#append([{ ...payee, value, description }]);
    throw new Error(
      cpf
        ? "Usuário não existe na base"
        : "Loja não existe na base ou não tem usuário vinculado. Favor verificar",
    );
  }

  /** Adds the pasted lines as their answers come. Gives the report on those that could not be added. */
  async setMultipleLines() {
    const { forCpf } = this;
    // Cells copied from a spreadsheet are parted by tabs.
    const rows = this.pasted
      .split(/\r?\n/)
      .filter((line) => /[^\s;]/.test(line))
      .map((line) => line.split(line.includes("\t") ? "\t" : ";"));
    this.set({ forCpf: true });
    this.#count(rows.length);
    const missed = rows.map(async ([number = "", value, description, email, storeId]) => {
      const payee = await lookUp(forCpf, number, email, storeId).catch(() => null);
      if (payee) this.#append([{ ...payee, value, description }]);
      this.#count(-1);
      return payee ? [] : [number];
    });
    await new Promise((resolve) => setTimeout(resolve, REPORT_DELAY));
    return report((await Promise.all(missed)).flat());
  }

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
    return report(notFound);
  }
}
