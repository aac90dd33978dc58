import { observer } from "mobx-react-lite";
import { NamedColumns } from "../frame/columns";
import { Report, type ReportProps } from "../frame/Report";

/** A report whose columns the server chooses: they are the fields of its first row. */
export const AnswerReport = observer(function AnswerReport(props: ReportProps) {
  const first = props.store.busy() ? undefined : props.store.at(0);
  return (
    <Report {...props}>
      <NamedColumns names={Object.keys(first?.attributes ?? {})} />
    </Report>
  );
});
