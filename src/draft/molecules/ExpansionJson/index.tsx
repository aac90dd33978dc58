/*
 * Shows a JSON record in a collapsible panel whose heading is read out of the record itself. The
 * path is walked first, and its result decides whether the summary needs a spoken name of its own.
 * Without a record nothing is drawn.
 */
import ExpandMore from "@mui/icons-material/ExpandMore";
import { Accordion, AccordionDetails, AccordionSummary } from "@mui/material";
import PrintJson from "components/molecules/PrintJson";

interface Props {
  json?: object | null;
  /** The dotted path of the title in `json`. */
  titleField: string;
}

/** A record under its title, unfolded on demand. */
export default function ExpansionJson({ json, titleField }: Props) {
  if (!json) return null;
  const title = titleOf(json, titleField);
  return (
    <Accordion
      disableGutters
      square
      variant="outlined"
      sx={{ borderRadius: 1, "&::before": { display: "none" } }}
    >
      <AccordionSummary expandIcon={<ExpandMore />} aria-label={title ? undefined : "Detalhes"}>
        {title}
      </AccordionSummary>
      <AccordionDetails>
        <PrintJson json={json} />
      </AccordionDetails>
    </Accordion>
  );
}

/**
 * With `{ user: { name: "Ana" } }`, "user.name" steps to the inner object and then to "Ana". A
 * missing or inherited key gives undefined, as does a path that ends on an object or null; 0
 * becomes "0".
 */
function titleOf(json: object, path: string) {
  let value: any = json;
  for (const key of path.split(".")) {
    if (value === null || typeof value !== "object" || !Object.hasOwn(value, key)) return undefined;
    value = value[key];
  }
  return typeof value === "object" ? undefined : String(value ?? "");
}
