/*
 * Draws a form for setting up an advertisement, with sections for general data, audience, budget
 * and the closing buttons. Small helpers build the repeated pieces: `Choice` is made on top of
 * `Text`, so both share one label style, and `row` lines up neighbouring fields. Each `Day` keeps
 * its own date in local state, while the other text fields are uncontrolled. No value is passed up
 * to the form, so a field can be moved or removed without touching the rest.
 */
import {
  Button,
  Icon,
  InputAdornment,
  LinearProgress,
  MenuItem,
  Stack,
  TextField,
  type TextFieldProps,
  Typography,
} from "@mui/material";
import { Center, FormSection } from "components";
import { DateField, VDivider } from "draft";
import { SaleLoadPictureUploader } from "office/loads/uploads/SaleLoadPictureUploader";
import { useState } from "react";

/**
 * Whole-number keys come out of `Object.entries` in ascending order and as strings, however they
 * are written here, so the list runs "10", "20", "30".
 */
const NUMBERS = { 10: "Ten", 20: "Twenty", 30: "Thirty" };
const BUDGETS = { diario: "Orçamento diário", vitalicio: "Orçamento vitalício" };

/**
 * The label stays shrunk so that it does not cover the placeholder or the text of a native select.
 * `slotProps` stands after the spread because it merges the caller's slots with this default; the
 * other way round, the caller's object would replace it whole. The merge is one level deep: a
 * caller that passes its own `inputLabel` drops `shrink`.
 */
const Text = (props: TextFieldProps) => (
  <TextField {...props} slotProps={{ inputLabel: { shrink: true }, ...props.slotProps }} />
);

/** Without a label it has a `name` for those who do not see the page. */
const Choice = ({
  label,
  name,
  options = NUMBERS,
}: {
  label?: string;
  /**
   * Goes to `aria-label`. When it is undefined React leaves the attribute out, and the visible
   * label names the field.
   */
  name?: string;
  /**
   * Keys become the option values, and the texts are what the user reads.
   */
  options?: Record<string, string>;
}) => (
  <Text select label={label} slotProps={{ select: { native: true }, htmlInput: { "aria-label": name } }}>
    <option value="Selecione um tipo" />
    {Object.entries(options).map(([value, text]) => (
      <option key={value} value={value}>
        {text}
      </option>
    ))}
  </Text>
);

/**
 * `start` gives both the first value and the kind of field: "2017-05-24" has no "T" and asks for a
 * date only, "2017-05-24T10:30" asks for a time too. The test reads `start` and not `value`, so
 * clearing the field to null does not change its kind.
 */
function Day({ label, start }: { label: string; start: string }) {
  const [value, setValue] = useState<string | null>(start);
  return <DateField label={label} withTime={start.includes("T")} value={value} onChange={setValue} />;
}

/**
 * The label is used twice, as visible text and as the name of the progress bar, which has no text
 * of its own. The range and the bar are fixed.
 */
const Estimate = ({ label }: { label: string }) => (
  <div>
    <Typography>{label}</Typography>
    <Typography variant="caption" color="textSecondary">
      50 - 3.000
    </Typography>
    <LinearProgress variant="determinate" value={30} aria-label={label} />
  </div>
);

const adornment = (position: "start" | "end", icon: string) => (
  <InputAdornment position={position}>
    <Icon>{icon}</Icon>
  </InputAdornment>
);

/**
 * `as const` keeps `direction` as the literal "row"; widened to string, it would not fit the props
 * of `Stack`.
 */
const row = { direction: "row", spacing: 2, sx: { alignItems: "center" } } as const;

/** The layout of a form for advertisements; it has no backend, and saves nothing. */
export const AdCampaignMockup = () => (
  <Center>
    <FormSection sm={8} title="Informações gerais" subtitle="Defina as informações gerais seus anúncios.">
      <Text label="Título" placeholder="Digite o título" />
      <Choice label="Tipo" />
      <SaleLoadPictureUploader />
      <Stack {...row}>
        <Day label="Início da campanha" start="2017-05-24" />
        <Day label="Fim da campanha" start="2017-05-24" />
      </Stack>
    </FormSection>
    <FormSection sm={4}>
      <Typography variant="subtitle1" component="h2">
        Estimativa de audiência diária
      </Typography>
      <Estimate label="Anúncio" />
      <Estimate label="Cliques no anúncio" />
    </FormSection>
    <FormSection sm={8} title="Audiência" subtitle="Defina quem você quer que veja seus anúncios.">
      <Text label="Público personalizado" placeholder="Adicione seu público" />
      <Stack {...row}>
        <Choice label="Idade" />
        <span>-</span>
        <Choice name="Idade máxima" />
      </Stack>
      <Choice label="Localização" />
      <Stack {...row}>
        <Text
          select
          defaultValue="Incluir"
          sx={{ flex: "0 0 150px" }}
          slotProps={{
            input: { startAdornment: adornment("start", "location_on") },
            htmlInput: { "aria-label": "Incluir ou excluir" },
          }}
        >
          <MenuItem value="Incluir">Incluir</MenuItem>
          <MenuItem value="Excluir">Excluir</MenuItem>
        </Text>
        <VDivider />
        <Text
          placeholder="Digite para adicionar uma localização"
          slotProps={{
            input: { endAdornment: adornment("end", "search") },
            htmlInput: { "aria-label": "Adicionar uma localização" },
          }}
        />
      </Stack>
    </FormSection>
    <FormSection
      sm={8}
      title="Orçamento e programação"
      subtitle="Defina quanto você gostaria de gastar e quando gostaria que seus anúncios fossem exibidos."
    >
      <Choice label="Orçamento" options={BUDGETS} />
      <Text label="Valor do orçamento" placeholder="R$ 5,00" />
      <Stack {...row}>
        <Day label="Início da programação" start="2017-05-24T10:30" />
        <Day label="Fim da programação" start="2017-05-24T10:30" />
      </Stack>
    </FormSection>
    <FormSection sm={8} paper={false} padding={false}>
      <Stack direction="row" spacing="10px" sx={{ justifyContent: "flex-end" }}>
        <Button>Cancelar</Button>
        <Button variant="contained" color="success" sx={{ backgroundColor: "rgb(0, 164, 0)" }}>
          Confirmar
        </Button>
      </Stack>
    </FormSection>
  </Center>
);
