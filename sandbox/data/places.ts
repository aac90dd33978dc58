import { cities, states } from "../core/brazil.ts";
import type { Tables } from "../core/tables.ts";

/** One store stands in each district. */
const storePlaces = cities.flatMap(([, , , , districts], i) =>
  districts.split(", ").map((district) => ({ cityId: i + 1, district })),
);
export const storeCount = storePlaces.length;
export const userCount = 160;

/** The store in whose city a user lives; the first three have teams worth managing. */
export function homeStoreOf(userId: number) {
  if (userId <= 2) return 1;
  if (userId > 9 && userId < 22) return userId < 16 ? 1 : userId < 19 ? 2 : 3;
  return 1 + ((userId * 7) % storeCount);
}

/** The id of a user's address; the addresses of stores have the ids of the stores. */
export const homeAddressOf = (userId: number) => 1000 + userId;

export default {
  states: {
    rows: () => states.map(([initials, name, code]) => ({ initials, name, code })),
  },
  cities: {
    rows: ({ db }) =>
      cities.map(([name, state, ddd, postalCode, districts]) => ({
        name,
        stateId: db.by("states", "initials", state)[0].id,
        ddd,
        postalCode,
        districts: districts.split(", "),
      })),
  },
  "contact-data": {
    rows({ db, make }) {
      const ofStores = storePlaces.map(({ cityId, district }, i) => {
        const city = db.find("cities", cityId);
        const { ddd } = city;
        const phones = { ddd, phone: make.phone(), dddMobile: ddd, mobile: make.mobile() };
        return {
          id: i + 1,
          ...make.address({ ...city, districts: [district] }),
          addressDetail: "",
          ...phones,
        };
      });
      const ofUsers = Array.from({ length: userCount }, (_, i) => {
        const { cityId } = storePlaces[homeStoreOf(i + 1) - 1]!;
        return { id: homeAddressOf(i + 1), ...make.address(db.find("cities", cityId)) };
      });
      return [...ofStores, ...ofUsers];
    },
  },
} satisfies Tables;
