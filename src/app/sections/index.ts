import { awards } from "./awards";
import { campaigns } from "./campaigns";
import { charts } from "./charts";
import { communication } from "./communication";
import { consumers } from "./consumers";
import { dashboards } from "./dashboards";
import { finance } from "./finance";
import { loads } from "./loads";
import { manage } from "./manage";
import { master } from "./master";
import { migration } from "./migration";
import { reports } from "./reports";
import { validation } from "./validation";

/** The groups of the back-office, in the order of the menu. */
export const sections = [
  campaigns,
  validation,
  awards,
  finance,
  consumers,
  manage,
  communication,
  dashboards,
  charts,
  reports,
  loads,
  master,
  migration,
];
