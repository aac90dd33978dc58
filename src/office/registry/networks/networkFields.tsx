/*
 * Supplies the form fields of a network, each reading its value from the record and writing
 * changes straight back, so a field can be placed in any form without state of its own. Nested
 * names such as "company.picture" reach into the company of the network. Nothing here saves; that
 * is left to the form around the fields.
 */
import { Stack } from "@mui/material";
import { fieldsOf, ResourceLoader } from "@trevon/core";
import { Dropfile } from "components";
import { StdPicture, Switch, TextField } from "draft";
import { observer } from "mobx-react-lite";
import { MaskCnpjCode } from "shared/format/masks";
import type { Network } from "./network";

interface Props {
  network: Network;
}

/**
 * Only the key of the finished upload goes into the network, so until then the former picture
 * stays. The caller learns of the upload through onUploading and must hold back saving meanwhile.
 */
export const NetworkPicture = observer(
  ({ network, onUploading }: Props & { onUploading: (uploading: boolean) => void }) => (
    <Dropfile
      imageOnly
      label="Selecione a imagem da rede"
      value={network.g("company.picture")}
      onUploading={onUploading}
      onUploadFinish={(key) => network.s("company.picture", key)}
    />
  ),
);

/** The root of the CNPJs, and the two colours beside it. */
export const NetworkMarks = observer(function NetworkMarks({ network }: Props) {
  const field = fieldsOf(network);
  // A colour input takes no empty value, so an unset colour is shown as black. The value must come
  // after the spread to win over the field's own. The black is only shown: the network stays unset
  // until the user picks a colour.
  const colour = (name: "color" | "appbarColor") => ({ ...field(name), value: network.g(name) || "#000000" });
  return (
    <Stack direction="row" spacing={2}>
      <TextField
        label="Base do CNPJ"
        mask={MaskCnpjCode}
        sx={{ minWidth: "calc(50% - 8px)" }}
        {...field("cnpjRoot")}
      />
      <TextField type="color" label="Cor" {...colour("color")} />
      <TextField type="color" label="Barra" {...colour("appbarColor")} />
    </Stack>
  );
});

export const NetworkEmails = observer(function NetworkEmails({ network }: Props) {
  const field = fieldsOf(network);
  return (
    <>
      <TextField label="E-mail financeiro" {...field("company.companyConfig.financialEmail")} />
      <TextField label="E-mail operacional" {...field("company.companyConfig.operationalEmail")} />
    </>
  );
});

/**
 * The keys are paths within the network and the only flags that NetworkFlag accepts, so a new
 * switch starts with an entry here.
 */
const FLAGS = { "company.enabled": "Habilitada", validated: "Validada", managed: "Gerenciada" };

/**
 * Boolean keeps the switch controlled where the flag is missing or, as may happen with
 * "company.enabled", an empty text: both show as off.
 */
export const NetworkFlag = observer(({ network, flag }: Props & { flag: keyof typeof FLAGS }) => (
  <Switch
    label={FLAGS[flag]}
    fullWidth={false}
    checked={Boolean(network.g(flag))}
    onChange={(checked) => network.s(flag, checked)}
  />
));

/**
 * Without a picture no address is asked for and StdPicture gets an undefined src. The fixed size
 * keeps rows from shifting when a lazy picture arrives.
 */
export const AwardPicture = ({ picture }: { picture?: string | null }) => (
  <StdPicture
    src={picture ? ResourceLoader.load(picture) : undefined}
    alt="imagem"
    loading="lazy"
    style={{ width: 30, height: 30, flexShrink: 0, objectFit: "contain" }}
  />
);
