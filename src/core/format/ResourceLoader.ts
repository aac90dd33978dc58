import { apiHost } from "../rest/api";

export const ResourceLoader = {
  /** The address of the stored file with this key. */
  load: (key: string | null | undefined): string =>
    key ? `${apiHost()}/s3/img/${key.split("/").map(encodeURIComponent).join("/")}` : "",
};
