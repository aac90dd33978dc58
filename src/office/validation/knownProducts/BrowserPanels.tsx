/*
 * Draws the two side panels that narrow the list of known products: alias groups with their
 * counts, and brands with a text search. Both keep their selection in knownProductBrandsStore,
 * through select, and not in the components, so the product list beside them can filter by the
 * same values. The chosen groups also steer the brands panel, which loads its brands again when
 * they change. Panel gives both the same frame, with a heading that stays put above a scrolling
 * body.
 */
import CheckIcon from "@mui/icons-material/Check";
import FolderIcon from "@mui/icons-material/FolderOutlined";
import PlayIcon from "@mui/icons-material/PlayArrow";
import BrandIcon from "@mui/icons-material/SellOutlined";
import {
  Avatar,
  Box,
  Checkbox,
  CircularProgress,
  IconButton,
  List,
  ListItem,
  ListItemButton,
  ListItemText,
  Paper,
  Typography,
} from "@mui/material";
import { toggled, useLoad, useRouter } from "@trevon/core";
import { Loaded, TextField } from "draft";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { useScrolledPart } from "shared/hooks/useScrolledPart";
import { knownProductBrandsStore as brands, knownProductsStore } from "stores";

const spinner = (
  <CircularProgress size={28} aria-label="Carregando..." sx={{ display: "block", mx: "auto", my: 2 }} />
);

/**
 * The minHeight of 0 lets the panel become smaller than its content inside a flex column. Without
 * it a long list would stretch the panel, and the inner box would have nothing to scroll.
 */
function Panel({ title, top, children }: { title: string; top?: ReactNode; children: ReactNode }) {
  return (
    <Paper
      component="section"
      aria-label={title}
      sx={{ display: "flex", flexDirection: "column", flex: 1, minHeight: 0, overflow: "hidden" }}
    >
      <Box sx={{ display: "grid", gap: 1, p: 2, pb: 1 }}>
        <Typography variant="subtitle1" component="h2">
          {title}
        </Typography>
        {top}
      </Box>
      <Box sx={{ overflowY: "auto" }}>{children}</Box>
    </Paper>
  );
}

/**
 * Below 1 is green, 1 to 99 orange, 100 and above red: 99 is still orange.
 */
const colourOf = (count: number) => (count < 1 ? "#71AC45" : count < 100 ? "#F98332" : "#F9405E");

/**
 * Shows one of three states. While no group is selected, each badge carries its count on the
 * colour for that count. Once some are, the selected ones show a tick on that same colour, and the
 * others a folder on the Avatar's own background.
 */
function Badge({
  count,
  isSelected,
  isFiltering,
}: {
  count: number;
  isSelected: boolean;
  isFiltering: boolean;
}) {
  // This is false when neither icon applies, and the Avatar then falls back to the count.
  const icon = isSelected ? <CheckIcon /> : isFiltering && <FolderIcon />;
  return (
    <Avatar
      style={isSelected || !isFiltering ? { backgroundColor: colourOf(count) } : undefined}
      sx={{ mr: 1.5, color: "common.white", fontSize: 14, fontWeight: 500 }}
    >
      {icon || (count > 9999 ? "999+" : String(count))}
    </Avatar>
  );
}

const Nothing = ({ children }: { children: string }) => (
  <Typography variant="body2" color="textSecondary" sx={{ p: 2 }}>
    {children}
  </Typography>
);

/**
 * Each row has two separate actions: the row itself adds the group to the filter or takes it out,
 * and the play button opens the subpage "play_" plus the group's id. The button is given as
 * secondaryAction, beside the ListItemButton and not inside it, so pressing it leaves the
 * selection alone.
 */
export const AliasGroupsPanel = observer(function AliasGroupsPanel() {
  const router = useRouter();
  const load = useLoad(() => knownProductsStore.countPendingOnce(), []);
  const { selectedGroups } = brands;
  // Copied first because sort works in place and would reorder the array held by the store. The
  // largest counts come first: 5, 120, 30 are shown as 120, 30, 5. Before there is a result the
  // list is simply empty.
  const groups = [...(knownProductsStore.countPendingResult ?? [])].sort((a, b) => b.count - a.count);
  return (
    <Panel title="Grupos de Alias">
      <Loaded load={load} placeholder={spinner}>
        <List dense disablePadding>
          {groups.map(({ id, description, count }) => (
            <ListItem
              key={id}
              disablePadding
              secondaryAction={
                <IconButton
                  edge="end"
                  color="secondary"
                  aria-label="play"
                  title="Identificar produtos pendentes"
                  onClick={() => router.pushSubpage(`play_${id}`)}
                >
                  <PlayIcon />
                </IconButton>
              }
            >
              <ListItemButton
                aria-pressed={selectedGroups.includes(id)}
                onClick={() => brands.select({ selectedGroups: toggled(selectedGroups, id) })}
              >
                <Badge
                  count={count}
                  isSelected={selectedGroups.includes(id)}
                  isFiltering={selectedGroups.length > 0}
                />
                <ListItemText primary={description} />
              </ListItemButton>
            </ListItem>
          ))}
        </List>
        {groups.length === 0 && <Nothing>Nenhum grupo encontrado.</Nothing>}
      </Loaded>
    </Panel>
  );
});

export const BrandsPanel = observer(function BrandsPanel() {
  const { selectedBrands, selectedGroups, currentFilter } = brands;
  // The ids are joined so that they are compared by content: a new array with the same 3 and 8 is
  // still "3,8" and loads nothing again, while adding or removing a group does.
  const load = useLoad(() => brands.ofSelectedGroups(), [selectedGroups.join()]);
  // The search works on the loaded brands, without a request, and ignores case: "COF" finds
  // "Coffee". An empty search keeps every brand that has a name; one without a name is left out in
  // any case.
  const found = brands.models.filter((brand) =>
    brand.g("name")?.toLowerCase().includes(currentFilter.toLowerCase()),
  );
  // Just this part of the matches is drawn, with end placed right after it. The message for an
  // empty list therefore looks at found and not at part.
  const [part, end] = useScrolledPart(found, 100);
  // Goes into the panel's top, outside Loaded and the scrolling box, so the field does not scroll
  // away and is not replaced by the spinner while brands load.
  const search = (
    <TextField
      size="small"
      placeholder="Pesquisa"
      value={currentFilter}
      onChange={(text: string) => brands.select({ currentFilter: text })}
      slotProps={{ htmlInput: { "aria-label": "Pesquisa" } }}
    />
  );
  return (
    <Panel title="Categorias" top={search}>
      <Loaded load={load} placeholder={spinner}>
        {part.map((brand) => (
          <Box
            key={brand.id}
            component="label"
            sx={{
              display: "flex",
              alignItems: "center",
              gap: 1.5,
              pl: 2,
              pr: 1,
              fontSize: 14,
              cursor: "pointer",
            }}
          >
            <BrandIcon color="primary" fontSize="small" />
            <Box sx={{ flex: 1 }}>{brand.g("name")}</Box>
            <Checkbox
              color="secondary"
              size="small"
              checked={selectedBrands.includes(brand.id)}
              onChange={() => brands.select({ selectedBrands: toggled(selectedBrands, brand.id) })}
            />
          </Box>
        ))}
        {end}
        {found.length === 0 && <Nothing>Nenhuma categoria encontrada.</Nothing>}
      </Loaded>
    </Panel>
  );
});
