import { Box } from "@mui/material";
import { Center, FormSection, InfoBox } from "components";
import type { ComponentProps, ReactNode } from "react";

/** A page of cards: three in a row where there is room, one on a phone. */
export const Cards = ({ children }: { children: ReactNode }) => (
  <Center>
    <Box
      sx={{
        display: "grid",
        gridTemplateColumns: "repeat(auto-fill, minmax(min(320px, 100%), 1fr))",
        gap: 2,
      }}
    >
      {children}
    </Box>
  </Center>
);

export function Card({ title, menu, children }: { title: string; menu?: ReactNode; children: ReactNode }) {
  return (
    <Box sx={{ display: "flex", minWidth: 0 }}>
      <FormSection title={title} rightTitle={menu} span>
        <Box
          sx={{
            display: "grid",
            gridTemplateColumns: "100%",
            gap: 1,
            "&& > *": { my: 0 },
            "&& > h3": { mt: 1.5 },
          }}
        >
          {children}
        </Box>
      </FormSection>
    </Box>
  );
}

type Fact = [title: string, value: ReactNode, more?: ComponentProps<typeof InfoBox>];

/** Values under their names; what is `false` is left out. */
export const Facts = ({ of }: { of: (Fact | false)[] }) =>
  of.map((fact) => fact && <InfoBox key={fact[0]} title={fact[0]} value={fact[1]} {...fact[2]} />);
