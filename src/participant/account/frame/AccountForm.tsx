import { Typography } from "@mui/material";
import { Form, PageLoading, UserStore } from "@trevon/core";
import { RestingFields } from "components";
import { Alert, FooterBar } from "draft";
import { observer } from "mobx-react-lite";
import type { ComponentProps, ReactNode } from "react";
import { AccountPage, Card } from "./AccountPage";

/** What makes a page one step of the walk through the missing data. */
export interface StepProps {
  handleChangeStep?: () => void;
  currentStep?: number;
  stepsLength?: number;
}

interface Props extends ComponentProps<typeof AccountPage>, StepProps {
  onSubmit: () => void;
  /** Of the main button. */
  label?: string;
  busy?: boolean;
  /** The fields rest as read-only ones, which keep the focus and the keyboard of a phone. */
  readOnly?: boolean;
  disabled?: boolean;
  /** The main button only looks something up or moves on, which an administrative login may do too. */
  reads?: boolean;
  secondary?: { label: ReactNode; onClick: () => void } | false;
  notice?: ReactNode;
  /** Under the card. */
  after?: ReactNode;
  dialogs?: ReactNode;
}

/** A card of fields, and the button that Enter presses too. */
export const AccountForm = observer(function AccountForm({
  onSubmit,
  handleChangeStep,
  currentStep,
  stepsLength,
  label = handleChangeStep ? "Próximo" : "Salvar",
  busy,
  readOnly,
  disabled,
  reads,
  secondary,
  notice,
  after,
  dialogs,
  children,
  ...page
}: Props) {
  return (
    <>
      {UserStore.busy() && !busy ? (
        <PageLoading />
      ) : (
        // Each page says in its own words what is missing.
        <Form noValidate onSubmit={() => onSubmit()}>
          <AccountPage {...page}>
            <Card>
              <RestingFields rest={Boolean(busy && !readOnly)}>{children}</RestingFields>
            </Card>
            {after}
            {Boolean(currentStep) && (
              <Typography color="textSecondary" align="center">
                {currentStep} de {stepsLength}
              </Typography>
            )}
            {notice && <Alert severity="info">{notice}</Alert>}
          </AccountPage>
          <FooterBar
            primaryButton
            typeButton="submit"
            label={label}
            busy={busy}
            disabled={disabled || (!reads && UserStore.adminLogin)}
            {...(secondary && {
              secondaryButton: true,
              secondaryLabel: secondary.label,
              onSecondaryClick: secondary.onClick,
            })}
          />
        </Form>
      )}
      {dialogs}
    </>
  );
});
