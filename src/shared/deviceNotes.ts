/** Notes of one kind that outlive the page, each under a name that tells whose it is. */
export function deviceNotes<T>(kind: string) {
  type Notes = Record<string, T | undefined>;
  /** What a full storage does not take: it lasts as long as the page. */
  let unsaved: Notes | undefined;
  const all = (): Notes => {
    try {
      return unsaved ?? JSON.parse(localStorage.getItem(kind) ?? "{}");
    } catch {
      return {};
    }
  };
  const write = (name: string, note?: T) => {
    const notes = { ...all(), [name]: note };
    try {
      localStorage.setItem(kind, JSON.stringify(notes));
      unsaved = undefined;
    } catch {
      unsaved = notes;
    }
  };
  return { read: (name: string) => all()[name], keep: write, drop: (name: string) => write(name) };
}
