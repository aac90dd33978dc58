import { failureMessage, fieldsOf, type Id, type Model, type Path } from "@trevon/core";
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

  /** Without an id a new group of the current company begins. */
  static async open(id?: Id) {
    if (id === undefined)
      return new TargetGroupEdits(targetGroupsStore.build({ companyId: currentCompanyId() }));
    // Without its relations, which would contradict the ids that are edited.
    const group = await targetGroupsStore.find(id, []);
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
    const records = [this.group, this.target, this.productTarget].flatMap((record): Model[] =>
      record && this.#changed.delete(record) ? [record] : [],
    );
    const messages = new Set<string>();
    await Promise.all(
      records.map((record) =>
        record.save(null, { patch: false }).catch((failure) => {
          this.#changed.add(record);
          messages.add(failureMessage(failure));
        }),
      ),
    );
    if (messages.size > 0) throw new Error([...messages].join("\n"));
  }
}
