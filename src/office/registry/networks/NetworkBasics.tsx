/*
 * Draws the first tab of the network editor, with picture, names, marks, e-mails and flags, all
 * bound straight to the network record, so that nothing is held here between renders. For a new
 * network it also asks for the CNPJs of its stores. Their mask turns typed or pasted text into one
 * list parted by ", ", and the field splits that text back into the network's store array.
 */
import { Stack, Tooltip, Typography } from "@mui/material";
import { codeOf, fieldsOf } from "@trevon/core";
import { FormSection } from "components";
import { TextField } from "draft";
import { observer } from "mobx-react-lite";
import { cnpjIn, masked } from "shared/format/masks";
import type { Network } from "./network";
import { NetworkEmails, NetworkFlag, NetworkMarks, NetworkPicture } from "./networkFields";

interface Props {
  network: Network;
  isCreation: boolean;
  /**
   * Passed on to the picture field; the editor blocks saving and changing tabs while it reports
   * true.
   */
  onUploading: (uploading: boolean) => void;
}

/**
 * Cleans each part between commas and joins them anew: "12.3/4," becomes "1234, ". The empty part
 * behind the last comma is kept, as otherwise a comma could not be typed before the next number.
 */
const listed = (text: string) => text.split(",").map(codeOf).join(", ");

/** "11222333000181, 11222333000262" */
const MaskCnpjs = masked(
  {
    mask: /^/,
    preprocessors: [
      ({ elementState, data }, action) => {
        const { value, selection } = elementState;
        // For a deletion this is the range about to be removed, not only the caret.
        const [from, to] = selection;
        // A copied column has a number on each line, and a copied row one in each cell.
        const numbers =
          data === "\n"
            ? ","
            : data
                .trim()
                .split(/[\s,;]+/)
                .map(cnpjIn)
                .join(",");
        // Only inserted text is rewritten; a deletion must keep its data and may need a wider
        // range instead.
        if (action === "insert") return { elementState, data: numbers };
        // The blank behind a comma would come back: deleting it takes the comma along.
        const isBlank = action === "deleteBackward" && value.slice(from, to) === " ";
        // In "1234, " with the caret at the end, Backspace covers [5, 6], the blank; widened to
        // [4, 6] it leaves "1234".
        return { elementState: { value, selection: isBlank ? [from - 1, to] : selection }, data };
      },
    ],
    postprocessors: [
      ({ value, selection }) => {
        // The caret goes to the length of the reformatted text before it. With "1234,5" and the
        // caret at 5, "1234," becomes "1234, ", so the caret moves to 6, just before the 5.
        const caret = listed(value.slice(0, selection[0])).length;
        return { value: listed(value), selection: [caret, caret] };
      },
    ],
  },
  "text",
  3,
);

export const Subtitle = ({ children }: { children: string }) => (
  <Typography component="h3" variant="subtitle2">
    {children}
  </Typography>
);

/**
 * The store field works on an array: "1234, " is stored as "1234" and an empty entry, which join
 * to the same text again, so an unfinished list survives each render.
 */
export const NetworkBasics = observer(function NetworkBasics({ network, isCreation, onUploading }: Props) {
  const field = fieldsOf(network);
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
            mask={MaskCnpjs}
            helperText="Informe os CNPJs separados por virgula."
            value={network.g("store")?.join(", ")}
            onChange={(text) => network.set({ store: text.split(", ") })}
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
