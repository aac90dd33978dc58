/*
 * Holds a batch while it is being entered, tells what it still lacks and finally saves it. Two
 * flags of the record determine the source: automatic, a sheet or typed lines. `lacking` and
 * `save` branch on that source, so leftovers of another one neither block the batch nor get sent
 * with it. The typed lines are kept apart in `ManualLines`.
 */
import { computed, observable } from "mobx";
import { assign } from "shared/assign";
import {
  type BatchPreview,
  type ValidationBatch,
  validationBatchesStore,
  validationRulesStore,
} from "stores";
import { MISSING_SHEET } from "../preSales";
import { ManualLines } from "./ManualLines";

const NEW_BATCH: Partial<ValidationBatch> = {
  fromPresale: false,
  manualInput: false,
  closure: false,
  countPresales: 0,
  countValidations: 0,
  countValidValidations: 0,
  countCredits: 0,
  countPaidCredits: 0,
  sumCredit: 0,
  sumPaidCredits: 0,
  loadFile: true,
  checkCnpj: true,
  ignoreStore: true,
  ignoreMerchant: false,
  correctionBatch: false,
};

/** A batch while it is put together. What was entered for one source survives a look at the others. */
export class BatchDraft {
  readonly record = validationBatchesStore.build({ ...NEW_BATCH });
  readonly manual = new ManualLines();
  @observable accessor uploading = false;
  @observable accessor uploadError = "";

  set = (fields: Partial<Pick<BatchDraft, "uploading" | "uploadError">>): void => assign(this, fields);

  /**
   * `fromPresale` is tested first, so a `manualInput` left true by an earlier look at the lines
   * has no effect on an automatic batch.
   */
  get source() {
    if (!this.record.g("fromPresale")) return "automatic";
    return this.record.g("manualInput") ? "lines" : "sheet";
  }

  /** Something that belongs into the batch is still on its way. */
  @computed get isWaiting() {
    return this.source === "lines" ? this.manual.pending > 0 : this.source === "sheet" && this.uploading;
  }

  /**
   * Being computed, it notifies its readers when the list becomes empty or stops being so, not
   * when a third line joins two.
   */
  @computed private get hasLines() {
    return this.manual.lines.length > 0;
  }

  get #lacksFile() {
    return Boolean(this.record.g("loadFile")) && !this.record.g("file");
  }

  /**
   * The id is stored before the lookup, so clearing the rule takes effect too. In that case, or
   * for a rule the store does not hold, the defaults of the previous rule stay in place.
   */
  handleValidationRule(validationRuleId: number | null) {
    this.record.set({ validationRuleId });
    const rule = validationRuleId !== null && validationRulesStore.get(validationRuleId)?.toJS();
    if (!rule) return;
    this.record.set({
      loadFile: rule.defaultLoadFile,
      checkCnpj: rule.defaultCheckCnpj,
      ignoreStore: rule.defaultIgnoreStore,
      ignoreMerchant: rule.defaultIgnoreMerchant,
      correctionBatch: rule.defaultCorrectionBatch,
      initialStatus: rule.defaultInitialStatus,
    });
  }

  /** What keeps the batch from being sent. */
  lacking(preview: BatchPreview | null): string | false {
    // The first problem found is the one told, and false means that nothing is lacking.
    if (!this.record.g("validationRuleId")) return "Escolha a regra de validação.";
    if (this.source === "lines") {
      if (this.manual.missed.length > 0) return "Confira as linhas que não foram adicionadas.";
      if (!this.hasLines) return "Adicione ao menos uma linha.";
      return this.manual.isBegun && "Adicione a linha que foi preenchida, ou apague-a.";
    }
    if (this.source === "automatic") {
      // The preview matters just where a file is required and absent. With a file, or with
      // `loadFile` off, an automatic batch passes even before the preview has loaded.
      if (!this.#lacksFile || preview?.valid) return false;
      return preview ? "A prévia não permite criar um lote automático." : "A prévia ainda não foi carregada.";
    }
    if (this.#lacksFile) return "Envie a planilha com as vendas.";
    return !this.record.g("initialStatus") && "Escolha o status inicial das vendas.";
  }

  /** Whether the batch may be sent; the drop zone says so where only the sheet is missing. */
  check(preview: BatchPreview | null) {
    const wantsSheet = this.source === "sheet" && this.#lacksFile && this.record.g("validationRuleId");
    if (wantsSheet && preview?.valid) this.set({ uploadError: MISSING_SHEET });
    return !this.lacking(preview);
  }

  /** Lines go with no other source, and no sheet with them. */
  async save(companyId: number, month: string) {
    const record = this.record.toJS();
    const lines =
      this.source === "lines"
        ? { file: undefined, validations: await this.manual.resolveLines() }
        : { manualInput: false, validations: [] };
    // Later spreads win, so `lines` replaces what the record says about file and validations. The
    // values go into a new model, which leaves the draft as it was entered if saving fails.
    return validationBatchesStore
      .build({ ...record, ...lines, companyId, month })
      .save(null, { patch: false });
  }
}
