import { lastingPeriod } from "shared/period/Period";

/** The month of a report on this platform, whose records begin in 2019. */
export const platformMonth = () => lastingPeriod({ min: "2019-01" });

/** The month of a report on the years before that. */
export const legacyMonth = () => lastingPeriod({ opensAt: "2018-12", max: "2018-12" });
