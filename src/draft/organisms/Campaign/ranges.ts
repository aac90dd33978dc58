/*
 * Turns the progress of targets into what bars and checkboxes need. toBar picks the figure that
 * the group's calculation method counts and writes it with the group's prefix and suffix. toLadder
 * builds on it: it splits off the targets drawn as checkboxes and stretches the others to their
 * last range.
 */
import { figure } from "@trevon/core";
import type { TargetProgress } from "stores";
import type { CheckTarget, Eligibility } from "../ProgressDisplayer";

/** What each method counts; a rate is a share of 1. */
const COUNTED: Record<string, "count" | "rate" | "sumPrice"> = {
  RANGE: "count",
  RANGE_RATE: "rate",
  RANGE_FINANCIAL: "sumPrice",
  RANGE_FINANCIAL_RATE: "rate",
  MANUAL: "count",
  RANGE_MANUAL: "count",
};

/** A target as a bar with its thresholds. */
export function toBar(item: TargetProgress, target = item.target ?? 0): Eligibility {
  const { targetGroup: group, targetRanges } = item;
  const counted = COUNTED[group.targetCalculationMethod?.key ?? ""];
  // A method that is not in the table, or a group without one, counts as 0.
  const current = (counted && item[counted]) || 0;
  const usePercentual = counted === "rate";
  // A rate of 0.25 is written as 25 of 100, while current itself stays 0.25 and target is left out
  // of the name.
  const written = (value: number) => `${group.prefix ?? ""}${figure(value)}${group.sufix ?? ""}`;
  return {
    name: usePercentual
      ? `${written(100 * current)}/${written(100)}`
      : `${written(current)}/${written(target)}`,
    detail: group.title ? { detailDescription: group.title } : undefined,
    current,
    target,
    usePercentual,
    handcap: targetRanges?.map((range) => range.target) ?? [],
    handcapLegend: targetRanges?.map(({ targetText }) => targetText) ?? [],
  };
}

/** The targets of a ladder: each runs to the top of its ranges. */
export function toLadder(items: TargetProgress[]) {
  const isCheck = ({ targetGroup }: TargetProgress) => targetGroup.indicatorRenderer === "CHECKBOX";
  // The last range gives the length, so ranges must ascend: 10, 20, 50 make a bar up to 50. An
  // empty list falls back to the target of the item.
  return {
    eligibilities: items
      .filter((item) => !isCheck(item))
      .map((item) => toBar(item, item.targetRanges?.at(-1)?.target ?? item.target ?? 0)),
    checkboxes: items.filter(isCheck).map((item): CheckTarget => {
      const { title, picture, targetType } = item.targetGroup;
      return {
        title: title || targetType?.title,
        checked: toBar(item).current >= (item.target ?? 0),
        targetGroupPicture: picture,
        targetTypePicture: targetType?.picture,
      };
    }),
  };
}
