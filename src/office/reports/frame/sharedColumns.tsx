/*
 * Groups the grid columns that several reports repeat, so that a report places one element where
 * it would otherwise list titles and fields. Larger runs are made of smaller ones: the sales run
 * holds the product, store, time and supervisor runs, and hands its merchant flag on to the two
 * that hide columns by it. A hidden column is still declared, with `visible` false. The flags are
 * optional, and the markup never tests who is logged in: the caller decides that and passes it
 * down.
 */
import { DataGridColumn } from "@trevon/core";

/* Runs of columns that stand alike in several reports. */

export interface Viewer {
  /** A retailer does not see how the vendor divides and manages its sales force. */
  isMerchant?: boolean;
}

/**
 * Takes in `ContactColumns`, a constant declared further down. That works because the name is read
 * only when the element renders, after the whole module has been evaluated.
 */
export const SellerColumns = () => (
  <>
    <DataGridColumn title="ID Usuario" field="id_usuario" />
    <DataGridColumn title="Usuario" field="usuario" />
    <DataGridColumn title="CPF" field="cpf" formatter="cpf" />
    <ContactColumns />
    <DataGridColumn title="Nível" field="nivel" />
  </>
);

export const ContactColumns = () => (
  <>
    <DataGridColumn title="Email" field="email" />
    <DataGridColumn title="Telefone" field="telefone" />
  </>
);

/**
 * Only a true flag hides the region. With the flag left out, `!isMerchant` is true and the column
 * shows, as in `RrpPosReport`, which passes none.
 */
export const StoreColumns = ({ isMerchant }: Viewer) => (
  <>
    <DataGridColumn title="Regional" field="regional" visible={!isMerchant} />
    <DataGridColumn title="ID PDV" field="id_pdv" />
    <DataGridColumn title="Nome PDV" field="nome_pdv" />
    <DataGridColumn title="UF" field="uf" />
    <DataGridColumn title="Rede" field="rede" />
  </>
);

/**
 * Six columns by default. Passing false hides the validation hour alone, as `SaleColumns` does,
 * and the validation date and the days stay, which leaves five.
 */
export const TimeColumns = ({ validationHour = true }) => (
  <>
    <DataGridColumn title="Ano Mês" field="ano_mes" />
    <DataGridColumn title="Data Registro" field="data_registro" />
    <DataGridColumn title="Hora Registro" field="hora_registro" />
    <DataGridColumn title="Hora Validação" field="hora_validacao" visible={validationHour} />
    <DataGridColumn title="Data Validação" field="data_validacao" />
    <DataGridColumn title="Dias em Validação" field="dias_em_validacao" />
  </>
);

export const ProductColumns = () => (
  <>
    <DataGridColumn title="Produto" field="produto" />
    <DataGridColumn title="Campanha" field="campanha" />
  </>
);

/**
 * `detalhe` stands here under its own name, while the RRV grid heads the same field "Rejeição", so
 * a renamed field has to be changed in both places.
 */
export const RegistrationColumns = () => (
  <>
    <DataGridColumn title="ID Registro" field="id_registro" />
    <DataGridColumn title="Registro de venda" field="registro_de_venda" string />
    <DataGridColumn title="Status" field="status" />
    <DataGridColumn title="Detalhe" field="detalhe" />
    <DataGridColumn title="Evidência" field="evidence" />
    <ProductColumns />
  </>
);

/**
 * For a merchant only "DDD Loja" is left of these four columns. The other three are switched off
 * together with the region in `StoreColumns`, so a full store and supervisor pair loses four
 * columns in all.
 */
export const SupervisorColumns = ({ isMerchant }: Viewer) => (
  <>
    <DataGridColumn title="Supervisor Atual" field="supervisor_atual" visible={!isMerchant} />
    <DataGridColumn title="Gerente de Vendas Atual" field="gerente_de_vendas_atual" visible={!isMerchant} />
    <DataGridColumn title="DDD Loja" field="ddd_loja" />
    <DataGridColumn title="Supervisor Campanha" field="supervisor_campanha" visible={!isMerchant} />
  </>
);

export const TopUpColumns = () => (
  <>
    <DataGridColumn title="Cadastro Usuário" field="cadastro_usuario" />
    <DataGridColumn title="Valor Plano Recarga" field="valor_plano_recarga" numeric />
    <DataGridColumn title="Real Recarga" field="flag_d3_pre" />
  </>
);

/**
 * The field names must match the keys of the rows exactly, and here they mix styles: `lowerCredit`
 * beside `diff_manager`.
 */
export const CorrectionColumns = () => (
  <>
    <DataGridColumn title="Etapa" field="etapa" />
    <DataGridColumn title="Validação Modificada" field="lowerCredit" />
    <DataGridColumn title="Diferença de Valor" field="diff" numeric />
    <DataGridColumn title="Diferença de Valor Supervisor" field="diff_manager" numeric />
  </>
);

/** What the sales report and its forerunner say of a sale after its status. */
export const SaleColumns = ({ isMerchant }: Viewer) => (
  <>
    <ProductColumns />
    <StoreColumns isMerchant={isMerchant} />
    <TimeColumns validationHour={false} />
    <DataGridColumn title="Pts N0" field="pts_n0" numeric />
    <DataGridColumn title="Pts N1" field="pts_n1" numeric />
    <DataGridColumn title="Pts Varejo" field="pts_varejo" numeric />
    <DataGridColumn title="Total" field="total" numeric />
    <SupervisorColumns isMerchant={isMerchant} />
  </>
);

/** What both rankings say of a participant after the points. */
export const ParticipantColumns = ({ acceptance = false }) => (
  <>
    <DataGridColumn title="Vendas" field="vendas" />
    <DataGridColumn title="Nome" field="nome" />
    <DataGridColumn title="E-mail" field="email" />
    <DataGridColumn title="Telefone" field="telefone" />
    <DataGridColumn title="CPF" field="cpf" formatter="cpf" />
    <DataGridColumn title="Data Cadastro" field="data_cadastro" />
    <DataGridColumn title="Data Aceite da Campanha" field="data_aceite" visible={acceptance} />
    <DataGridColumn title="Perfil de uso" field="perfil_uso" />
    <DataGridColumn title="Cadastro" field="cadastro" />
    <DataGridColumn title="Regional" field="regional" />
    <DataGridColumn title="ID PDV" field="loja_id" />
    <DataGridColumn title="Nome PDV" field="loja" />
    <DataGridColumn title="UF" field="uf" />
    <DataGridColumn title="Rede" field="rede" />
    <DataGridColumn title="Superior Atual" field="supervisor" />
    <DataGridColumn title="Gerente de Vendas Atual" field="gerente" />
    <DataGridColumn title="DDD PDV" field="loja_ddd" />
  </>
);
