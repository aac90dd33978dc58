/*
 * Lists the target groups of the shared store in the common company list, reading type and
 * calculation method through dotted field paths.
 */
import { DataGridColumn } from "@trevon/core";
import { targetGroupsStore } from "stores";
import { CompanyList } from "../common/CompanyList";

export const TargetGroupList = () => (
  <CompanyList store={targetGroupsStore}>
    <DataGridColumn title="Descrição" field="name" />
    <DataGridColumn title="Tipo" field="targetType.description" />
    <DataGridColumn title="Método" field="targetCalculationMethod.description" />
  </CompanyList>
);
