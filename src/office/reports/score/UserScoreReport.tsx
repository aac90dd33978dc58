/*
 * Lists sellers with their score, the three categories behind it and their profile of use, for the
 * company and merchant that the caller passes. The report has no navigator, so its month cannot be
 * changed from here. The legend in the control bar explains the classes of use and of registration
 * time.
 */
import { DataGridColumn, useRouter } from "@trevon/core";
import { lastingPeriod } from "shared/period/Period";
import { rankingUserReportStore } from "stores";
import { MonthlyReport } from "../frame/Report";
import { UsageProfileLegendDialog } from "./UsageProfileLegendDialog";

/**
 * Made once, when the module loads, so the same period serves each time the report is drawn again.
 * Code that needs another date has to set the clock before the import.
 */
const period = lastingPeriod();

export function UserScoreReport({ companyId, merchantId }: { companyId: number; merchantId: number | null }) {
  const router = useRouter();
  // A merchantId of null is sent with the filter and not left out. The router's function is handed
  // over without a wrapper, so it receives the arguments of the click directly and must go on
  // fitting them.
  return (
    <MonthlyReport
      store={rankingUserReportStore}
      period={period}
      navigator="none"
      filter={{ companyId, merchantId }}
      controlBar={<UsageProfileLegendDialog />}
      height={680}
      onItemClick={router.pushSubpage}
    >
      <DataGridColumn title="Score" field="score" />
      <DataGridColumn title="Recência" field="recencyCategory" />
      <DataGridColumn title="Frequência" field="frequencyCategory" />
      <DataGridColumn title="Valor" field="valueCategory" />
      <DataGridColumn title="Usuário" field="nome" />
      <DataGridColumn title="CPF" field="cpf" formatter="cpf" />
      <DataGridColumn title="Aplicativo" field="app" />
      <DataGridColumn title="key" field="loja_id" />
      <DataGridColumn title="Empresa" field="rede" />
      <DataGridColumn title="Loja" field="loja" />
      <DataGridColumn title="UF" field="uf" />
      <DataGridColumn title="DDD" field="loja_ddd" />
      <DataGridColumn title="Úlitmo acesso" field="ultimo_acesso" />
      <DataGridColumn title="Status" field="status" />
      <DataGridColumn title="Perfil de uso" field="perfil_uso" />
      <DataGridColumn title="Tempo Cadastro" field="cadastro" />
      <DataGridColumn title="Data Cadastro" field="data_cadastro" />
      <DataGridColumn title="Último aceite" field="data_aceite" />
    </MonthlyReport>
  );
}
