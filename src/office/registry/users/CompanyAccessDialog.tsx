/*
 * Offers the companies in a grid, so that a user can be given access to them one by one. The
 * dialog keeps no list of its own: after onGrant the parent has to pass `granted` with the new id
 * before the plus turns into a check.
 */
import Add from "@mui/icons-material/Add";
import Check from "@mui/icons-material/Check";
import { Button } from "@mui/material";
import { DataGridColumn, DataGridFetch, RowButton } from "@trevon/core";
import { Dialog } from "draft";
import { companiesStore } from "stores";

interface Props {
  open: boolean;
  /** Ids of the companies that the user works for already. */
  granted: number[];
  busy: boolean;
  onGrant: (companyId: number) => void;
  onClose: () => void;
}

export function CompanyAccessDialog({ open, granted, busy, onGrant, onClose }: Props) {
  // A company that is already granted gets a check without a click handler, so access can be given
  // here but not taken away. The other buttons are disabled while the parent reports `busy`, which
  // keeps a second grant from starting meanwhile.
  const grantButton = (id: number) =>
    granted.includes(id) ? (
      <RowButton label="Editar" icon={Check} color="secondary" />
    ) : (
      <RowButton label="Editar" icon={Add} disabled={busy} onClick={() => onGrant(id)} />
    );
  return (
    <Dialog
      open={open}
      fullWidth
      maxWidth="md"
      fullScreen={false}
      aria-label="Adicionar Fornecedor"
      actions={<Button onClick={onClose}>Ok</Button>}
      onClose={onClose}
    >
      <DataGridFetch
        store={companiesStore}
        orderBy="id desc"
        searchableFields={["id", "name"]}
        disablePaper
        style={{ height: "70vh" }}
      >
        <DataGridColumn title="id" field="id" width={70} />
        <DataGridColumn title="Nome" field="name" />
        <DataGridColumn title="Conceder Acesso" width={150} render={(_, __, { id }) => grantButton(id)} />
      </DataGridFetch>
    </Dialog>
  );
}
