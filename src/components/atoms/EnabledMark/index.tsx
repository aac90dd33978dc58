import Cancel from "@mui/icons-material/CancelOutlined";
import CheckCircle from "@mui/icons-material/CheckCircle";

/** Whether something is switched on, in the cell of a grid. */
export default function EnabledMark({ enabled }: { enabled: boolean }) {
  return enabled ? (
    <CheckCircle color="secondary" fontSize="small" titleAccess="Sim" />
  ) : (
    <Cancel color="action" fontSize="small" titleAccess="Não" />
  );
}
