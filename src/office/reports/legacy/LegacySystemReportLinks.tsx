/*
 * Builds links to an older reporting site from its configured address, the user and profile ids,
 * and a month. The month is observed, so moving the navigator rewrites all the links.
 */
import { Paper } from "@mui/material";
import { Center } from "components";
import { EmptyMessage, PeriodNavigator } from "draft";
import { observer } from "mobx-react-lite";
import { lastingPeriod } from "shared/period/Period";
import { legacySite } from "shared/settings";
import { OpenButton } from "./OpenButton";

const period = lastingPeriod();

const REPORTS = [
  { name: "RRV", path: "/system/relatorios/relatorioGlobaltxtRRP.php", tipoRel: "1", byProfile: true },
  { name: "RRP", path: "/system/relatorios/relatorioGlobaltxtRRP.php", tipoRel: "2", byProfile: true },
  { name: "Ranking", path: "/classes/DB_Relatorio_Global.php", tipoRel: "4" },
];

/** Opens the reports of a month on the older reporting site. */
export const LegacySystemReportLinks = observer(function LegacySystemReportLinks() {
  const { address, userId, profileId } = legacySite;
  // An empty setting counts as missing, and one missing setting withholds every link, even the
  // ranking's, which does not send the profile.
  if (!address || !userId || !profileId) {
    return <EmptyMessage content={<b>O acesso ao sistema anterior não está configurado.</b>} />;
  }
  return (
    <Center>
      <Paper sx={{ display: "flex", flexWrap: "wrap", alignItems: "center", gap: 2, p: 2 }}>
        <PeriodNavigator period={period} />
        {REPORTS.map(({ name, path, tipoRel, byProfile }) => {
          const query = new URLSearchParams({
            idLogado: userId,
            ano: period.year,
            tipoRel,
            mes: period.month,
          });
          // RRV and RRP share one path and differ by `tipoRel`; both also send the profile. With
          // profile 12 their query ends in `&usua_perf_id=12`, while the ranking's ends with
          // `mes`.
          if (byProfile) query.set("usua_perf_id", profileId);
          return (
            <OpenButton key={name} href={`${address}${path}?${query}`}>
              {name}
            </OpenButton>
          );
        })}
      </Paper>
    </Center>
  );
});
