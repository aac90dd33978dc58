import {
  detailsOf,
  Failure,
  type FailureDetails,
  fieldsOf,
  type Id,
  type Model,
  type Path,
} from "@trevon/core";
import {
  currentCompanyId,
  type ProductTarget,
  productTargetsStore,
  type Target,
  type TargetGroup,
  targetGroupsStore,
  targetsStore,
} from "stores";

/** A target group with its target and the first product target of that: three records on one form. */
export class TargetGroupEdits {
  readonly #changed = new Set<Model>();

  constructor(
    readonly group: Model<TargetGroup>,
    readonly target?: Model<Target>,
    readonly productTarget?: Model<ProductTarget>,
  ) {}

  get records(): Model[] {
    return [this.group, this.target, this.productTarget].filter((record) => record !== undefined);
  }

  /** Reads the records again; what was typed into them stays. */
  async renew() {
    if (this.group.isNew) return this;
    const { records } = await TargetGroupEdits.open(this.group.id);
    for (const record of this.records) {
      const fresh = records.find((other) => other.urlRoot() === record.urlRoot());
      if (fresh) record.renew(fresh);
    }
    return this;
  }

  /** Without an id a new group of the current company begins. */
  static async open(id?: Id) {
    if (id === undefined)
      return new TargetGroupEdits(targetGroupsStore.build({ companyId: currentCompanyId() }));
    const group = await targetGroupsStore.find(id);
    const targetId = group.g("targetId");
    if (!targetId) return new TargetGroupEdits(group);
    const [[target], [productTarget]] = await Promise.all([
      targetsStore.scope().where({ id: targetId }).rows(),
      productTargetsStore.scope().where({ targetId }).rows(),
    ]);
    return new TargetGroupEdits(
      group,
      target && targetsStore.build(target),
      productTarget && productTargetsStore.build(productTarget),
    );
  }

  /** Ties an input to one of the records and notes its changes. */
  field<T extends object, P extends string>(record: Model<T>, path: Path<T, P>) {
    const input = fieldsOf(record)(path);
    const onChange = (value: unknown) => {
      this.#changed.add(record);
      input.onChange(value);
    };
    return { ...input, onChange };
  }

  /** Saves the changed records; one that is refused is sent again the next time. */
  async handleFormSubmit() {
    const records = this.records.filter((record) => this.#changed.delete(record));
    const failures: FailureDetails[] = [];
    await Promise.all(
      records.map((record) =>
        record.save(null, { patch: false }).catch((failure) => {
          this.#changed.add(record);
          failures.push(detailsOf(failure));
        }),
      ),
    );
    if (failures.length === 0) return;
    const messages = new Set(failures.map(({ message }) => message));
    throw new Failure({ ...Object.assign({}, ...failures), message: [...messages].join("\n") });
  }
}
