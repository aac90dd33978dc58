import { Stack, Tooltip, Typography } from "@mui/material";
import { fieldsOf } from "@trevon/core";
import { FormSection } from "components";
import { TextField } from "draft";
import { observer } from "mobx-react-lite";
import type { Network } from "./network";
import { NetworkEmails, NetworkFlag, NetworkMarks, NetworkPicture } from "./networkFields";

interface Props {
  network: Network;
  isCreation: boolean;
  onUploading: (uploading: boolean) => void;
}

export const Subtitle = ({ children }: { children: string }) => (
  <Typography component="h3" variant="subtitle2">
    {children}
  </Typography>
);

export const NetworkBasics = observer(function NetworkBasics({ network, isCreation, onUploading }: Props) {
  const field = fieldsOf(network);
  const cnpjs = network.g("store")?.join(", ") ?? "";
  const handleCnpjs = (text: string) => {
    // The blank behind a comma would come back at once: deleting it takes the comma along.
    const typed = `${text} ` === cnpjs ? text.slice(0, -1) : text;
    network.set({ store: typed.replace(/[^\d,]/g, "").split(",") });
  };
  return (
    <FormSection
      paper={false}
      padding={false}
      aside={<NetworkPicture network={network} onUploading={onUploading} />}
    >
      <Subtitle>Dados</Subtitle>
      <Stack direction="row" spacing={2}>
        <TextField
          label="Nome"
          slotProps={{ inputLabel: { required: true } }}
          {...field("alternativeName")}
        />
        <TextField label="Nome abreviado" {...field("shortName")} />
      </Stack>
      <NetworkMarks network={network} />
      <Subtitle>Contato</Subtitle>
      <NetworkEmails network={network} />
      {isCreation && (
        <>
          <div>
            <Subtitle>Lojas</Subtitle>
            <Typography variant="caption" color="textSecondary">
              Informe pelo menos uma loja para criação da Rede
            </Typography>
          </div>
          <TextField
            label="CNPJs"
            multiline
            minRows={2}
            helperText="Informe os CNPJs separados por virgula."
            value={cnpjs}
            onChange={handleCnpjs}
          />
        </>
      )}
      <Subtitle>Detalhes</Subtitle>
      <Stack direction="row" spacing={2}>
        <NetworkFlag network={network} flag="company.enabled" />
        <Tooltip
          describeChild
          title="Uma rede validada tem a garantia de que seus dados cadastrais e lojas relacionadas são verdadeiros"
        >
          <div>
            <NetworkFlag network={network} flag="validated" />
          </div>
        </Tooltip>
      </Stack>
    </FormSection>
  );
});
