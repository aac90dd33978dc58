import Reject from "@mui/icons-material/ThumbDownOutlined";
import Approve from "@mui/icons-material/ThumbUpOutlined";

/** The two answers to a request for a role, in the order of their buttons. */
export const decisions = [
  {
    status: "REPROVE",
    button: { label: "Rejeitar", icon: Reject },
    title: "Rejeitar solicitações de cargo",
    doing: "REPROVANDO",
    agreement: "Confirmar Reprovação",
    success: "Cargo reprovado com sucesso!",
  },
  {
    status: "APPROVE",
    button: { label: "Aprovar", icon: Approve, color: "primary" },
    title: "Aprovar solicitações de cargo",
    doing: "APROVANDO",
    agreement: "Confirmar Aprovação",
    success: "Cargo aprovado com sucesso!",
  },
] as const;

export type Decision = (typeof decisions)[number];
