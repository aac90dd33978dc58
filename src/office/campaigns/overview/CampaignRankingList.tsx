/*
 * Lists the ranked users of the campaign in the route, in the order in which the ranking arrives,
 * or a sentence when there are none.
 */
import { List, ListItem, ListItemText, Typography } from "@mui/material";
import { type ScreenProps, useLoad } from "@trevon/core";
import { Center, FormSection } from "components";
import { Loaded } from "draft";
import { campaignsStore } from "stores";

export function CampaignRankingList({ match }: ScreenProps) {
  const { id = "" } = match.params;
  // The id is also a dependency, so moving to another campaign's address loads its ranking.
  const load = useLoad(() => campaignsStore.dashboardRanking(id), [id]);
  // Inside the map, id is that of the ranking entry and hides the campaign's id from the route.
  return (
    <Center>
      <Loaded load={load}>
        {(ranking) => (
          <FormSection title="Ranking" subtitle="Lista de usuários rankeados pela campanha">
            {ranking.length === 0 ? (
              <Typography>Nenhum usuário está rankeado para a campanha atual</Typography>
            ) : (
              <List disablePadding>
                {ranking.map(({ id, label }) => (
                  <ListItem key={id} divider disableGutters>
                    <ListItemText primary={label} />
                  </ListItem>
                ))}
              </List>
            )}
          </FormSection>
        )}
      </Loaded>
    </Center>
  );
}
