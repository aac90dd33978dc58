/** How the entries of a tree of two levels hang together. */
export interface TreeShape<Entry> {
  label: (entry: Entry) => string;
  /** Empty for a group. */
  parentId: (entry: Entry) => number | null | undefined;
  members: (group: Entry) => Entry[] | undefined;
}

/** What a role is granted: one list, in which every member stands beside its group. */
export class Grants<Entry extends { id: number }> {
  constructor(
    private readonly list: Entry[],
    private readonly shape: TreeShape<Entry>,
  ) {}

  has = (entry: Entry) => this.list.some((other) => this.#isSame(other, entry));

  /** A group comes and goes with all its members. */
  toggleGroup(group: Entry): Entry[] {
    const others = this.list.filter((entry) => (this.shape.parentId(entry) || entry.id) !== group.id);
    return this.has(group) ? others : [...others, group, ...(this.shape.members(group) ?? [])];
  }

  /** A member brings its group along, and leaves it behind. */
  toggleMember(member: Entry, group: Entry): Entry[] {
    if (this.has(member)) return this.list.filter((entry) => !this.#isSame(entry, member));
    return [...this.list, member, ...(this.has(group) ? [] : [group])];
  }

  /** A group and a member may be records of two tables, with the same id. */
  #isSame = (a: Entry, b: Entry) => a.id === b.id && !this.shape.parentId(a) === !this.shape.parentId(b);
}
