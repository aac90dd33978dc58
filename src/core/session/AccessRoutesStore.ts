import { Collection } from "../rest/Collection";
import type { Model } from "../rest/Model";

interface GrantedRoute {
  id: number;
  /** The path of the office section: "/campaigns/list". */
  key: string;
  label: string;
  accessRouteId: number | null;
}

/** The office sections that the role of the logged user grants. */
class AccessRoutes extends Collection<Model<GrantedRoute>> {
  url = () => "access-routes/my";

  /** Whether the path lies in one of them: a link into another section would end on the unknown page. */
  opens(path: string) {
    return this.models.some((route) => `${path}/`.startsWith(`${route.get("key")}/`));
  }
}

export const AccessRoutesStore = new AccessRoutes();
