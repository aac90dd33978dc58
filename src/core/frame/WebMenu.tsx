/*
 * Draws the side menu from the granted groups and marks the section that the path belongs to.
 * Which group is open is kept here, while AppStore keeps whether the menu is unfolded, because the
 * layout depends on that too. Navigating opens the group of the new section, and a press on a
 * group opens or closes it by hand.
 */
import ExpandMoreIcon from "@mui/icons-material/ExpandMore";
import { Box, ButtonBase } from "@mui/material";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Link } from "../router/Link";
import { useRouter } from "../router/Router";
import { AppStore } from "../session/AppStore";
import { findSection, type Section, type SectionGroup } from "./sections";
import { useSettings } from "./settings";

/** The groups of sections; folded, only their icons stay. */
export const WebMenu = observer(function WebMenu({ groups }: { groups: SectionGroup[] }) {
  const { pathname } = useRouter();
  const { menuBackground } = useSettings();
  const { menuFixed } = AppStore;
  // The search runs over the same groups that are drawn below, so an entry can be recognised as
  // the current one by identity.
  const found = findSection(groups, pathname);
  const current = found?.group.label;
  // At most one group is open; undefined means none.
  const [opened, setOpened] = useState(current);
  // Runs when the path moves into another group and then overrides what was opened by hand. Moving
  // within one group leaves the menu as the user has set it.
  useEffect(() => setOpened(current), [current]);

  const handleGroup = (label: string) => {
    // Only in the unfolded menu does a press on the open group close it. In the folded one that
    // group shows no entries although it is still remembered as open, so the press has to keep it
    // open.
    setOpened(menuFixed && opened === label ? undefined : label);
    // A folded menu shows icons alone, so the entries of the chosen group need it unfolded. Where
    // it is unfolded already, this changes nothing.
    AppStore.fixMenu(true);
  };
  return (
    <Box
      component="nav"
      aria-label="Menu principal"
      sx={{
        position: "fixed",
        top: 64,
        bottom: 0,
        width: AppStore.menuWidth,
        overflowY: "auto",
        background: menuFixed ? `url("${menuBackground}") bottom / 100% no-repeat` : undefined,
        bgcolor: "background.paper",
        borderRight: 1,
        borderColor: "divider",
        py: 1,
        displayPrint: "none",
      }}
    >
      {groups.map(({ label, icon: Icon, sections }) => (
        <div key={label}>
          <ButtonBase
            aria-label={label}
            title={menuFixed ? undefined : label}
            aria-expanded={menuFixed && opened === label}
            onClick={() => handleGroup(label)}
            sx={{
              width: "100%",
              height: 40,
              px: 2.5,
              gap: 2,
              justifyContent: "flex-start",
              fontSize: 15,
              fontWeight: 500,
              color: current === label ? "primary.main" : "text.primary",
            }}
          >
            <Icon />
            {menuFixed && (
              <>
                <Box component="span" sx={{ flex: 1, textAlign: "left" }}>
                  {label}
                </Box>
                <ExpandMoreIcon
                  sx={{
                    color: "text.secondary",
                    transition: "transform 150ms",
                    rotate: opened === label ? "180deg" : "0deg",
                  }}
                />
              </>
            )}
          </ButtonBase>
          {menuFixed &&
            opened === label &&
            sections.map((section) => (
              <MenuEntry key={section.path} section={section} current={section === found?.section} />
            ))}
        </div>
      ))}
    </Box>
  );
});

/** The menu is longer than the window. With the next frame, so that the page is not laid out for this alone. */
function bringIntoView(entry: HTMLElement | null) {
  // React also calls a ref with null when the entry goes away, hence the optional call. With
  // "nearest", an entry that is already in full view does not move.
  requestAnimationFrame(() => entry?.scrollIntoView({ block: "nearest" }));
}

/**
 * The ref is a function of the module and so the same on each render. React therefore calls it
 * when an entry appears as the current one or becomes it, and a plain redraw does not scroll the
 * menu back.
 */
function MenuEntry({ section, current }: { section: Section; current: boolean }) {
  return (
    <ButtonBase
      component={Link}
      to={section.path}
      ref={current ? bringIntoView : undefined}
      aria-current={current ? "page" : undefined}
      sx={{
        display: "flex",
        justifyContent: "flex-start",
        minHeight: 32,
        mx: 1,
        pl: 6,
        borderRadius: 1,
        fontSize: 14,
        color: current ? "primary.readable" : "text.secondary",
        fontWeight: current ? 700 : 400,
        bgcolor: current ? "primary.transparency" : undefined,
        "&:hover": { bgcolor: current ? "primary.transparency" : "action.hover" },
      }}
    >
      {section.label}
    </ButtonBase>
  );
}
