/*
 * Draws an information button and the dialog that it opens, which explains the classes of usage
 * and of time since registration. The texts come from a fixed table, where each heading becomes a
 * subtitle and each entry an item of the list below it. Whether the dialog is open is kept here,
 * so a caller only has to place the component.
 */
import InfoIcon from "@mui/icons-material/InfoOutlined";
import { IconButton, Stack, Tooltip, Typography } from "@mui/material";
import { InfoDialog } from "draft";
import { Fragment, useState } from "react";

/**
 * Headings and lines appear in the order written here. They also serve as React keys, so a text
 * must not occur twice under one heading. No class is worked out from these limits: they only
 * describe, and have to be kept in step by hand.
 */
const LEGEND = {
  "Perfil de Uso:": [
    "Muito Uso: Registraram mais de 10 vendas nos últimos 30 dias",
    "Medio Uso: Registraram de 2 a 10 vendas nos últimos 30 dias",
    "Pouco Uso: Registraram uma venda nos últimos 30 dias",
    "Nenhum Uso: Não registram nenhuma venda há mais de 30 dias",
    "Inativo: Não registram nenhuma venda há mais de 60 dias",
  ],
  "Tempo de cadastro:": [
    "Antigo: Cadastrado há mais de 6 meses",
    "Novo: Cadastrado de 1 a 6 meses",
    "Recente: Cadastrado há menos de 30 dias",
  ],
};

/** A button that explains the classes that the rankings put participants in. */
export function UsageProfileLegendDialog() {
  const [open, setOpen] = useState(false);
  return (
    <>
      <Tooltip title="Informações">
        <IconButton onClick={() => setOpen(true)}>
          <InfoIcon />
        </IconButton>
      </Tooltip>
      <InfoDialog open={open} title="Informações" onClose={() => setOpen(false)}>
        <Stack spacing={2}>
          {Object.entries(LEGEND).map(([heading, classes]) => (
            <Fragment key={heading}>
              <Typography variant="subtitle1" component="h3">
                {heading}
              </Typography>
              <Typography component="ul" sx={{ pl: "20px" }}>
                {classes.map((text) => (
                  <li key={text}>{text}</li>
                ))}
              </Typography>
            </Fragment>
          ))}
        </Stack>
      </InfoDialog>
    </>
  );
}
