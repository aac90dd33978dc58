/*
 * Builds the column sets for the points reports, which the report components place inside their
 * grid. Two builders cover the default layout and the one for several applications; isGrouped
 * swaps the supervisors' points column for a hierarchy column in both. The default set also varies
 * by realm, hiding for "vek" the price, quantity and photo. A third builder turns the company's
 * configured list into JSON columns: an entry with key "Cor" and value "color" gets the title
 * "Cor" and the field "customField.inputDetail.color". Where any part of that configuration is
 * absent it returns undefined, which React renders as nothing.
 */
import { DataGridColumn } from "@trevon/core";
import { PLATFORM_REALM } from "shared/companies";
import type { Vendor } from "stores";
import { PhotoColumn } from "../frame/columns";
import {
  ContactColumns,
  CorrectionColumns,
  ProductColumns,
  RegistrationColumns,
  StoreColumns,
  SupervisorColumns,
  TimeColumns,
  TopUpColumns,
} from "../frame/sharedColumns";

/**
 * Shared by both column sets, but under different rules: the default set leaves these three
 * columns out when rows are grouped by hierarchy, while the application set keeps them in either
 * case. A column added here therefore appears in the plain default report and in both forms of the
 * application report. The fragment keeps the three together at the place where the component is
 * used, so their order here is their order in the grid. The cpf field has no formatter here,
 * unlike the user's own "cpf" column in both sets.
 */
const NetworkManagerColumns = () => (
  <>
    <DataGridColumn title="Gerente do Varejo" field="gerente_de_rede_atual" />
    <DataGridColumn title="Cpf Gerente do Varejo" field="cpf_gerente_de_rede_atual" />
    <DataGridColumn title="Cadastro Gerente do Varejo" field="cadastro_gerente_de_rede_atual" />
  </>
);

/** Grouped by point, each level of the hierarchy has a row of its own in place of a column. */
export const handleDefaultColumns = (realm: string, { isGrouped = false } = {}) => (
  <>
    <DataGridColumn title="Pontos Vendedor" field="pontos" numeric />
    <DataGridColumn title="Pontos Supervisores" field="pontos_gerente" numeric visible={!isGrouped} />
    <DataGridColumn title="ID Usuario" field="id_usuario" />
    <DataGridColumn title="Hierarquia" field="hierarquia" visible={isGrouped} />
    <DataGridColumn title="Usuario" field="usuario" />
    <DataGridColumn title="CPF" field="cpf" formatter="cpf" />
    <DataGridColumn title="Status Usuário" field="status_usuario" visible={realm === "vek"} />
    {realm !== PLATFORM_REALM && <ContactColumns />}
    <DataGridColumn title="Nível" field="nivel" />
    <StoreColumns />
    <TimeColumns />
    <DataGridColumn title="Data BOV" field="sale_date" visible={realm === "vek"} />
    <RegistrationColumns />
    <SupervisorColumns />
    <TopUpColumns />
    <CorrectionColumns />
    <DataGridColumn title="Elegibilidade" field="elegibilidade" />
    <DataGridColumn title="Migração" field="migracao" />
    <DataGridColumn title="Valor Produto" field="price" numeric visible={realm !== "vek"} />
    <DataGridColumn title="Quantidade" field="quantidade" visible={realm !== "vek"} />
    {!isGrouped && <NetworkManagerColumns />}
    <PhotoColumn title="Foto para validação" field="invoicePicture" visible={realm !== "vek"} />
  </>
);

/** For vendors whose sellers come from several applications. */
export const handleAppColumns = ({ isGrouped = false } = {}) => (
  <>
    <DataGridColumn title={isGrouped ? "Pontos" : "Pontos Vendedor"} field="pontos" numeric />
    <DataGridColumn title="Pontos Supervisores" field="pontos_gerente" numeric visible={!isGrouped} />
    <DataGridColumn title="hierarquia" field="hierarquia" visible={isGrouped} />
    <DataGridColumn title="Multiplicador" field="quantidade" />
    <DataGridColumn title="ID Usuario" field="id_usuario" />
    <DataGridColumn title="Usuario" field="usuario" />
    <DataGridColumn title="Aplicativo" field="realm" visible={!isGrouped} />
    <DataGridColumn title="CPF" field="cpf" formatter="cpf" />
    <ContactColumns />
    <DataGridColumn title="Nível" field="nivel" />
    <StoreColumns />
    <DataGridColumn title="Anomês" field="ano_mes" />
    <DataGridColumn title="Data Registro" field="data_registro" />
    <DataGridColumn title="Hora Validação" field="hora_validacao" />
    <DataGridColumn title="Data Validação" field="data_validacao" />
    <DataGridColumn title="Dias em Validação" field="dias_em_validacao" />
    <DataGridColumn title="ID Registro" field="id_registro" />
    <DataGridColumn title="Registro de venda" field="registro_de_venda" string />
    <DataGridColumn title="Status" field="status" />
    <DataGridColumn title="Rejeição" field="detalhe" />
    <ProductColumns />
    <DataGridColumn title="Superior Atual" field="superior_atual" />
    <DataGridColumn title="Gerente de Vendas Atual" field="gerente_de_vendas_atual" />
    <DataGridColumn title="DDD Loja" field="ddd_loja" />
    <DataGridColumn title="Supervisor Campanha" field="supervisor_campanha" />
    <DataGridColumn title="Data Real Venda" field="sale_date" />
    <DataGridColumn title="Produto NF" field="notaProductDescription" />
    <DataGridColumn title="Valor Produto NF" field="notaProductValue" numeric />
    <DataGridColumn title="Elegível" field="isEligible" />
    <NetworkManagerColumns />
    <PhotoColumn title="Foto para validação" field="invoicePicture" />
  </>
);

/** The details of a registration that the company has asked to see. */
export const companyColumns = ({ company }: Vendor) =>
  company?.companyConfig?.customOptions?.reports?.rrp?.columns?.map(({ key, value }) => (
    <DataGridColumn key={key} title={key} field={`customField.inputDetail.${value}`} type="JSON" />
  ));
