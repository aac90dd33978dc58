/** Notes of one kind that outlive the page, each under a name that tells whose it is. */
export function deviceNotes<T>(kind: string) {
  const all = (): Record<string, T | undefined> => {
    try {
      return JSON.parse(localStorage.getItem(kind) ?? "{}");
    } catch {
      return {};
    }
  };
  const write = (name: string, note?: T) => {
    try {
      localStorage.setItem(kind, JSON.stringify({ ...all(), [name]: note }));
    } catch {
      // A full or closed storage: the page goes on without it.
    }
  };
  return { read: (name: string) => all()[name], keep: write, drop: (name: string) => write(name) };
}
