import { CustomRealmOptions } from "draft";
import { readNumber } from "shared/format/typed";
import { type AwardRecord, inCentavos } from "stores";

/** The value of the radio for an amount that the participant types. */
export const OPEN_VALUE = "-1";

/** In reais; what is no number counts as nothing. */
export const readReais = (text: string) => Number(readNumber(text)) || 0;

interface Choice {
  selectedOption: string | null;
  amount: number;
  /** Missing for someone without an account. */
  balance?: number;
}

/** The page that confirms the choice; throws what stands in its way. Fees are left to the backend. */
export function confirmationPath(award: AwardRecord, { selectedOption, amount, balance }: Choice) {
  if (balance === undefined) throw new Error("Ocorreu um erro. Por favor, entre em contato com o suporte.");
  const option = award.awardOptions?.find(({ id }) => String(id) === selectedOption);
  if (!option && selectedOption !== OPEN_VALUE) {
    throw new Error("Selecione um dos valores disponíveis para continuar.");
  }
  if (inCentavos(option?.price ?? amount) > inCentavos(balance)) {
    const [points] = CustomRealmOptions.walletName();
    throw new Error(`Você não possui ${points} suficientes para adquirir o prêmio solicitado.`);
  }
  if (option) return `/award-list/${award.id}/option/${option.id}`;
  if (amount > (Number(award.max) || Number.POSITIVE_INFINITY))
    throw new Error("Vereifique o valor máximo para transferência");
  if (amount <= 0 || amount < (award.min ?? 0)) throw new Error("Digite o valor a ser transferido");
  return `/award-list/${award.id}/option/custom/${inCentavos(amount)}`;
}
