/*
 * Shows one month of ranking points for the current vendor as a grid of points, balance,
 * participant and last-activity columns. VendorOnly hands over the company and realm: the company
 * filters the store, while the realm picks the month navigator and the columns. The caller may
 * pass a controlBar, which goes on to MonthlyReport unchanged.
 */
import { DataGridColumn } from "@trevon/core";
import { VendorOnly } from "components";
import { rankingUserReportStore } from "stores";
import { platformMonth } from "../frame/periods";
import { MonthlyReport, NO_PERMISSION, type ReportProps } from "../frame/Report";
import { ParticipantColumns } from "../frame/sharedColumns";

/**
 * Created once when the module loads, so the same period object serves every mount of the report.
 */
const period = platformMonth();

/**
 * For "brantel" the month picker is off and the last access is split into year, month and day
 * columns, with "Perfil" added; other realms get a single last access column.
 */
export const RankingUserReport = ({ controlBar }: Pick<ReportProps, "controlBar">) => (
  <VendorOnly message={NO_PERMISSION}>
    {({ companyId, realm }) => (
      <MonthlyReport
        store={rankingUserReportStore}
        period={period}
        navigator={realm === "brantel" ? "none" : "picker"}
        filter={{ companyId }}
        controlBar={controlBar}
      >
        <DataGridColumn title="Pontos Ganhos" field="pontos" numeric />
        <DataGridColumn title="Pontos Trocados" field="trocas" numeric />
        <DataGridColumn title="Saldo" field="saldo" numeric />
        <ParticipantColumns acceptance />
        <DataGridColumn title="Último Acesso" field="ultimo_acesso" visible={realm !== "brantel"} />
        <DataGridColumn title="Ano Último Acesso" field="ano_ultimo_acesso" visible={realm === "brantel"} />
        <DataGridColumn title="Mês Último Acesso" field="mes_ultimo_acesso" visible={realm === "brantel"} />
        <DataGridColumn title="Dia Último Acesso" field="dia_ultimo_acesso" visible={realm === "brantel"} />
        <DataGridColumn title="Supervisor no mês" field="reca_supervisor" />
        <DataGridColumn title="Perfil" field="perfil" visible={realm === "brantel"} />
        <DataGridColumn title="Data Último Crédito" field="ultimo_credito" />
        <DataGridColumn title="Data Última Troca" field="ultima_troca" />
        <DataGridColumn title="Aplicativo" field="app" />
      </MonthlyReport>
    )}
  </VendorOnly>
);
