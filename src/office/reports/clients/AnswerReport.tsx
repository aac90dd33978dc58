import { observer } from "mobx-react-lite";
import { useLayoutEffect } from "react";
import { NamedColumns } from "../frame/columns";
import { Report, type ReportProps } from "../frame/Report";

/** A report whose columns the server chooses: they are the fields of its first row. */
export const AnswerReport = observer(function AnswerReport(props: ReportProps) {
  const { store } = props;
  const filter = JSON.stringify(props.filter);
  // Else the headers of the last answer would stand over a failure. The grid asks in a layout effect too, but later.
  useLayoutEffect(() => () => store.assign({ models: [] }), [store, filter]);
  const first = store.busy() ? undefined : store.at(0);
  return (
    <Report {...props}>
      <NamedColumns names={Object.keys(first?.attributes ?? {})} untyped />
    </Report>
  );
});
