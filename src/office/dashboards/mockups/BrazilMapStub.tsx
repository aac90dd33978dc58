import { FormControlLabel, Radio, RadioGroup } from "@mui/material";

const MEASURES = ["Vendedor Cadastro", "Vendedor com Vendas", "Volume de Vendas"];

/** The choices of a map that has no data behind it. */
export const BrazilMapStub = () => (
  <RadioGroup row defaultValue={MEASURES[0]} sx={{ justifyContent: "center", mt: "1%" }}>
    {MEASURES.map((measure) => (
      <FormControlLabel key={measure} value={measure} label={measure} control={<Radio />} />
    ))}
  </RadioGroup>
);
