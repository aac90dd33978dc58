/** The first segment of the path chooses the root, once per page load. */
export function chooseRoot(pathname: string) {
  switch (pathname.split("/").find(Boolean)) {
    case "act":
      return { isMain: false, load: async () => (await import("./ActivationApp")).default };
    case "comm":
      return { isMain: false, load: async () => (await import("./SharedPostApp")).default };
    default:
      return { isMain: true, load: async () => (await import("./AppRoot")).AppRoot };
  }
}
