import { femaleNames, maleNames, streets, surnames } from "./brazil.ts";

/**
 * What a clock in Brasília shows at an instant, now unless it is given, as if it showed UTC: so the dates of
 * campaigns and boosts are kept, and reports written. The server itself may stand in another zone.
 */
export const wallClock = (instant: string | number = Date.now()) =>
  new Date(new Date(instant).getTime() - 3 * 3_600_000).toISOString();

/** Days and months relative to the start of the sandbox, as ISO texts in UTC. */
export interface Calendar {
  /** day(-3) is the start of the day three days ago, day(0, "14:30") today at half past two. */
  day(offset: number, time?: string): string;
  /** month(-1) is the start of last month. */
  month(offset: number): string;
}

export function createCalendar(now = new Date(wallClock())): Calendar {
  const [year, month, date] = [now.getUTCFullYear(), now.getUTCMonth(), now.getUTCDate()];
  return {
    day(offset, time = "00:00") {
      const [hours, minutes] = time.split(":").map(Number);
      return new Date(Date.UTC(year, month, date + offset, hours, minutes)).toISOString();
    },
    month: (offset) => new Date(Date.UTC(year, month + offset, 1)).toISOString(),
  };
}

export type Maker = ReturnType<typeof createMaker>;

/** Invents data: the same for the same seed, whatever else is made before. */
export function createMaker(seed: string, calendar = createCalendar()) {
  const random = randomFrom(seed);
  const int = (min: number, max: number) => min + Math.floor(random() * (max - min + 1));
  const pick = <T>(list: readonly T[]) => list[int(0, list.length - 1)]!;
  const digits = (count: number) => Array.from({ length: count }, () => int(0, 9)).join("");

  return {
    ...calendar,
    int,
    pick,
    digits,
    chance: (probability: number) => random() < probability,
    /** So many different items of the list, in its order. */
    some<T>(list: readonly T[], count: number): T[] {
      const left = new Set(list);
      while (left.size > count) left.delete(pick([...left]));
      return [...left];
    },
    money: (min: number, max: number) => int(min * 100, max * 100) / 100,
    person() {
      const gender = pick(["F", "M"]);
      const name = `${pick(gender === "F" ? femaleNames : maleNames)} ${pick(surnames)} ${pick(surnames)}`;
      return { name, gender };
    },
    woman: () => `${pick(femaleNames)} ${pick(surnames)} ${pick(surnames)}`,
    man: () => `${pick(maleNames)} ${pick(surnames)} ${pick(surnames)}`,
    cpf: () => cpf(digits(9)),
    cnpj: (root = digits(8), branch = 1) => cnpj(root, branch),
    pis: () => checked(digits(10), 9),
    /** With the area code in front, when one is given. */
    mobile: (ddd = "") => `${ddd}9${int(6, 9)}${digits(7)}`,
    phone: (ddd = "") => `${ddd}3${digits(7)}`,
    /** A record of "contact-data" in a row of "cities". */
    address: (city: { id: number; postalCode: string; districts: string[] }) => ({
      postalCode: `${city.postalCode}${digits(8 - city.postalCode.length)}`,
      address: pick(streets),
      addressNumber: String(int(10, 2400)),
      addressDetail: pick(["", "", "", "Apto 32", "Casa 2", "Bloco B", "Sala 5"]),
      district: pick(city.districts),
      cityId: city.id,
    }),
  };
}

/** Nine digits with their two check digits. */
export const cpf = (nine: string) => checked(checked(nine, 11), 11);

/** Eight characters of the company and the number of its branch, with their two check digits. */
export const cnpj = (root: string, branch: number) =>
  checked(checked(root + String(branch).padStart(4, "0"), 9), 9);

/**
 * Adds the digit by which the weighted sum is a multiple of 11; weights run from 2 to the highest, again and again. An "A"
 * counts 17.
 */
function checked(code: string, highest: number) {
  const sum = [...code]
    .reverse()
    .reduce((total, character, i) => total + (character.charCodeAt(0) - 48) * (2 + (i % (highest - 1))), 0);
  return code + (sum % 11 < 2 ? 0 : 11 - (sum % 11));
}

/** "Conceição Araújo" -> "conceicao.araujo" */
export const slug = (text: string, separator = ".") =>
  text
    .normalize("NFD")
    .replace(/[\u0300-\u036f]/g, "")
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, separator);

/** Numbers from 0 to 1 that follow from the text alone. */
function randomFrom(seed: string) {
  let state = [...seed].reduce(
    (hash, letter) => Math.imul(hash ^ letter.charCodeAt(0), 0x01000193),
    0x811c9dc5,
  );
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** As shops write it on an invoice. */
export const spelled = (name: string) => slug(name, " ").toUpperCase();
