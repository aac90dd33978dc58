/*
 * Tells a participant, with an hourglass icon and a fixed text, that the role request awaits the
 * manager.
 */
import HourglassEmpty from "@mui/icons-material/HourglassEmpty";
import { EmptyMessage } from "draft";

export const RoleRequested = () => (
  <EmptyMessage
    customIcon={HourglassEmpty}
    content="Sua solicitação foi enviada para análise do gestor. Após aprovação você poderá visualizar as campanhas em andamento."
  />
);
