import { whenLoginEnds } from "@trevon/core";
import dayjs, { type Dayjs } from "dayjs";
import utc from "dayjs/plugin/utc";
import { action, computed, observableRef } from "mobx";
import { useState } from "react";

dayjs.extend(utc);

/** "2019-01", "2019", or "now" for the period of the local calendar. */
type Mark = string;

export interface PeriodOptions {
  /** A month unless it is given. */
  unit?: "month" | "year";
  opensAt?: Mark;
  /** The arrows stop here. */
  min?: Mark;
  max?: Mark;
}

// The user means the month on their own wall, and the backend cuts its months in UTC.
const read = (mark: Mark) => (mark === "now" ? dayjs().utc(true) : dayjs.utc(mark));

/** The month or year that a screen looks at. */
export class Period {
  @observableRef private accessor chosen: Dayjs | null = null;
  #opening: Dayjs | undefined;
  readonly unit: "month" | "year";

  constructor(private readonly options: PeriodOptions = {}) {
    this.unit = options.unit ?? "month";
  }

  /** Where the user has chosen none: read from the calendar at each visit, and kept for as long as a page shows it. */
  @computed private get opening() {
    const opening = read(this.options.opensAt ?? "now");
    // Loads know the period by this moment, so a later visit within the period takes up the same one.
    this.#opening = this.#opening?.isSame(opening, this.unit) ? this.#opening : opening;
    return this.#opening;
  }

  /** A moment within the period, in UTC. */
  get currentDate(): Dayjs {
    return this.chosen ?? this.opening;
  }

  /** `currentDate`, the first and the last millisecond as ISO texts: fit for filters and for dependencies. */
  get date() {
    return this.currentDate.toISOString();
  }
  get start() {
    return this.currentDate.startOf(this.unit).toISOString();
  }
  get end() {
    return this.currentDate.endOf(this.unit).toISOString();
  }

  get year() {
    return this.currentDate.format("YYYY");
  }
  /** "01" to "12". */
  get month() {
    return this.currentDate.format("MM");
  }
  get label() {
    return this.unit === "year" ? this.year : `${this.month}/${this.year}`;
  }

  get hasBack() {
    const { min } = this.options;
    return !min || this.currentDate.isAfter(read(min), this.unit);
  }
  get hasNext() {
    const { max } = this.options;
    return !max || this.currentDate.isBefore(read(max), this.unit);
  }

  back = () => {
    if (this.hasBack) this.show(this.currentDate.subtract(1, this.unit));
  };
  next = () => {
    if (this.hasNext) this.show(this.currentDate.add(1, this.unit));
  };
  show = action((date: Dayjs) => {
    const moment = date.isUTC() ? date : date.utc(true);
    // Who looks back a month and returns has chosen none, and does not expect this one to stay for good.
    this.chosen = moment.isSame(this.opening, this.unit) ? null : moment;
  });
  reset = action(() => {
    this.chosen = null;
  });
}

/** A period that goes with its page. */
export const usePeriod = (options?: PeriodOptions) => useState(() => new Period(options))[0];

/** A period whose choice outlives its page, but not the login. Call it once, beside the screen. */
export function lastingPeriod(options?: PeriodOptions) {
  const period = new Period(options);
  whenLoginEnds(period.reset);
  return period;
}
