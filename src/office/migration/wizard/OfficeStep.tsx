/*
 * Gives the office wizard's steps their common frame: a centred MigrationForm with a titled
 * section around the fields. What a step passes beyond title, subtitle and children goes on to the
 * form.
 */
import { AppStore } from "@trevon/core";
import { Center, FormSection } from "components";
import { MigrationForm } from "draft";
import { observer } from "mobx-react-lite";
import type { ComponentProps } from "react";
import { makeStyles } from "tss-react/mui";

/**
 * Full paths, which must agree with the "/" and "/confirmation" routes under the place where the
 * wizard is mounted.
 */
export const START = "/migration";
export const CONFIRMATION = "/migration/confirmation";

interface Props extends Omit<ComponentProps<typeof MigrationForm>, "start" | "end"> {
  title?: string;
  subtitle?: string;
}

const useStyles = makeStyles<{ left: number }>()((theme, { left }) => ({
  form: { maxWidth: 760, margin: "0 auto" },
  footer: { [theme.breakpoints.up("md")]: { left } },
}));

/** A step of the office's wizard. */
export const OfficeStep = observer(function OfficeStep({ title, subtitle, children, ...step }: Props) {
  // Read inside the observer, so the footer moves along when the menu changes its width. The
  // offset applies from the md breakpoint up.
  const { classes } = useStyles({ left: AppStore.menuWidth });
  return (
    <Center>
      <MigrationForm
        {...step}
        start={START}
        end={CONFIRMATION}
        className={classes.form}
        footerClassName={classes.footer}
      >
        <FormSection title={title} subtitle={subtitle}>
          {children}
        </FormSection>
      </MigrationForm>
    </Center>
  );
});
