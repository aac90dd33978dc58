/*
 * Holds the choices for the select fields of the account pages. An option is either one text, both
 * stored and shown, or a pair of the stored value and its label. Object.entries makes such pairs
 * from a map, so a label can be reworded freely while changing a key would part it from the
 * answers already saved.
 */
import { accountTypeNames } from "stores";
import type { Option } from "../frame/SelectField";

/** Stored letter for letter, slips included: mending one would orphan the answers given so far. */
export const educationLevels: Option[] = [
  "Analfabeto",
  "Até a 4º série intecompleta do ensino fundamental (antigo 1º grau ou primário), ou que tenha se alfabetizado sem ter frequentado escola regular",
  "4º série completo do ensino fundamental (antigo 1º grau o ginásio)",
  "Da 5º a 8º série do ensino fundamental (antigo 1º grau o ginásio)",
  "Ensino fundamental completo (antigo 1º grau, primário ou ginásio)",
  "Ensino médio incompleto (antigo 2º grau, secundário ou colegial)",
  "Ensino médio completo (antigo 2º grau, secundário ou colegial)",
  "Educação superior incompleta",
  "Educação superior completa",
  "Pós Graduação",
  "Mestrado",
  "Doutorado",
];

/**
 * The two pairs store a spelling without accents and show the proper one; "Solteiro" and the other
 * plain texts are stored just as they are shown.
 */
export const maritalStatuses: Option[] = [
  "Solteiro",
  "Casado",
  "Divorciado",
  ["Uniao estavel", "União estável"],
  ["Viuvo", "Viúvo"],
];

/**
 * The map gives ["M", "Masculino"] and so on, in the order written here, which is the order of the
 * menu.
 */
export const genders: Option[] = Object.entries({ M: "Masculino", F: "Feminino", X: "Outro" });

export const accountTypes: Option[] = Object.entries(accountTypeNames);

/**
 * BankAccountScreen compares with these keys: "CNPJ" makes the store the holder, and "CPF" is its
 * fallback when nothing is stored.
 */
export const accountModalities: Option[] = Object.entries({ CPF: "Pessoa física", CNPJ: "Pessoa Jurídica" });

/**
 * Sorted by the name shown, not by the key: Paraná stands before Pernambuco although PR would sort
 * after PE.
 */
export const federativeUnits: Option[] = Object.entries({
  AC: "Acre",
  AL: "Alagoas",
  AP: "Amapá",
  AM: "Amazonas",
  BA: "Bahia",
  CE: "Ceará",
  DF: "Distrito Federal",
  ES: "Espírito Santo",
  GO: "Goiás",
  MA: "Maranhão",
  MT: "Mato Grosso",
  MS: "Mato Grosso do Sul",
  MG: "Minas Gerais",
  PA: "Pará",
  PB: "Paraíba",
  PR: "Paraná",
  PE: "Pernambuco",
  PI: "Piauí",
  RJ: "Rio de Janeiro",
  RN: "Rio Grande do Norte",
  RS: "Rio Grande do Sul",
  RO: "Rondônia",
  RR: "Roraima",
  SC: "Santa Catarina",
  SP: "São Paulo",
  SE: "Sergipe",
  TO: "Tocantins",
});
