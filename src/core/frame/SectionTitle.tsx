/*
 * Looks up the section of the current path, writes its label into the tab title and draws it as a
 * heading. On a page below the section the heading becomes a link to the section's own path.
 */
import ArrowBackIcon from "@mui/icons-material/ArrowBack";
import { Box, ButtonBase } from "@mui/material";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { Link } from "../router/Link";
import { useRouter } from "../router/Router";
import { findSection, type SectionGroup } from "./sections";
import { useSettings } from "./settings";

/** Names the open section in the top bar and on the browser's tab; below its list, the name leads back. */
export const SectionTitle = observer(function SectionTitle({ groups }: { groups: SectionGroup[] }) {
  const { pathname } = useRouter();
  const { appName } = useSettings();
  // Entries without a component have no page of their own, so the title names the page section
  // that the path falls under.
  const pages = groups.map((group) => ({
    ...group,
    sections: group.sections.filter((entry) => entry.component),
  }));
  const { path, label } = findSection(pages, pathname)?.section ?? {};
  // The cleanup puts the earlier title back before the next label is set, so titles do not pile
  // up.
  useEffect(() => {
    if (!label) return;
    const before = document.title;
    document.title = `${label} · ${appName}`;
    return () => {
      document.title = before;
    };
  }, [label, appName]);

  if (!path) return null;
  // Slashes at the end do not count: with the path "/sales", "/sales/" is the list itself and
  // "/sales/12" is below it.
  const isBelow = pathname.replace(/\/+$/, "") !== path;
  return (
    <Box component="h1" aria-live="polite" sx={{ m: 0, fontSize: 18, fontWeight: 700, whiteSpace: "nowrap" }}>
      {isBelow ? (
        <ButtonBase
          component={Link}
          to={path}
          sx={{ gap: 1, px: 1, ml: -1, height: 40, borderRadius: 1, "&:hover": { bgcolor: "action.hover" } }}
        >
          <ArrowBackIcon fontSize="small" />
          {label}
        </ButtonBase>
      ) : (
        label
      )}
    </Box>
  );
});
