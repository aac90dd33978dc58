/*
 * Notices shown above the awards: a reminder of incomplete data, a hint for iOS devices and the
 * participant's own balance. They take no props; each reads the stores, decides for itself whether
 * it applies and otherwise draws nothing, so a screen can place them without conditions.
 */
import { Alert, Box, ButtonBase } from "@mui/material";
import { AppStore, openOutside, RealmStore, UserStore, useRouter } from "@trevon/core";
import { CustomRealmOptions, SnackbarContent, UserPoints } from "draft";
import { observer } from "mobx-react-lite";
import { needsReminder } from "../registration";

export const IncompleteDataNotice = observer(function IncompleteDataNotice() {
  const router = useRouter();
  if (!needsReminder()) return null;
  // Both texts lead to the gate, which lists what is lacking. Only quenby gets the milder wording,
  // which does not say that the award is held back.
  return (
    <SnackbarContent
      role="note"
      highlight
      showIcon
      message={
        UserStore.logged?.realm === "quenby"
          ? "Mantenha seus dados atualizados para garantir o recebimento da sua premiação."
          : "Seus dados estão incompletos. Sua premiação será entregue somente após o registro desses dados."
      }
      actionLabel="Confirmar dados"
      onClickAction={() => router.push("/info-confirmation")}
      sx={{ "&&": { borderRadius: 1 } }}
    />
  );
});

export function IphoneNotice() {
  if (!AppStore.device.isIos) return null;
  const { matchUrl } = RealmStore.currentRealm;
  return (
    <Alert severity="info" role="note">
      Alguns prêmios não estão disponíveis no app. Para ter acesso a todos os prêmios, acesso pela web.{" "}
      {matchUrl && (
        <ButtonBase
          sx={{ font: "inherit", fontWeight: 700, verticalAlign: "baseline", textDecoration: "underline" }}
          onClick={() => openOutside(`https://${matchUrl}`)}
        >
          Clique aqui.
        </ButtonBase>
      )}
    </Alert>
  );
}

/** Who only redeems awards finds no balance in the drawer. */
export const OwnPoints = observer(function OwnPoints() {
  // Flags that are missing altogether count as not set, so the balance stays hidden. Once shown, a
  // user without an account reads 0.
  if (!UserStore.customFlags?.onlyAwards) return null;
  return (
    <Box sx={{ alignSelf: "center", minWidth: 220 }}>
      <UserPoints
        rounded
        points={UserStore.logged?.account?.currentBalance ?? 0}
        icon={CustomRealmOptions.walletIcon()}
        pointType={CustomRealmOptions.walletName()[0]}
      />
    </Box>
  );
});
