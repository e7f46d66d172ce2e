/** Modules that the same entries need. An entry is whatever is loaded by itself: a page, a screen, a dialog. */
export interface Part {
  modules: string[];
  /** In bytes of source. */
  size: number;
  users: Set<string>;
  imports: Set<Part>;
}

/** So many bytes of source may be loaded in vain where that spares a request. */
const REQUEST = 40_000;

/** Joins parts that nearly the same entries need, the small ones first. */
export function joinParts(parts: Part[]): Part[] {
  const joined = new Set(parts);
  for (const part of [...parts].sort((one, other) => one.size - other.size)) {
    const partner = [...joined]
      .filter((other) => other !== part && gainOf(part, other) > 0)
      .map((other) => ({ other, gain: gainOf(part, other) - dragOf(part, other) - dragOf(other, part) }))
      .filter(({ gain }) => gain > 0)
      .sort((one, other) => other.gain - one.gain)
      // Files that need each other would run in the wrong order.
      .find(({ other }) => !leadsRound(part, other) && !leadsRound(other, part))?.other;
    if (!partner) continue;

    joined.delete(part);
    partner.modules.push(...part.modules);
    partner.size += part.size;
    part.users.forEach((user) => partner.users.add(user));
    part.imports.forEach((other) => partner.imports.add(other));
    for (const { imports } of joined) if (imports.delete(part)) imports.add(partner);
    partner.imports.delete(partner);
    for (const needed of reachOf(partner)) partner.users.forEach((user) => needed.users.add(user));
  }
  return [...joined];
}

/** What joining them spares all entries together. */
function gainOf(one: Part, other: Part): number {
  const both = [...one.users].filter((user) => other.users.has(user)).length;
  return REQUEST * both - one.size * (other.users.size - both) - other.size * (one.users.size - both);
}

/** What the users of another part would load in vain of all that this one needs, such as a library. */
function dragOf(part: Part, other: Part): number {
  const strangers = [...other.users].filter((user) => !part.users.has(user));
  if (!strangers.length) return 0;
  return [...reachOf(part)].reduce((sum, { size, users }) => sum + size * strangers.filter((user) => !users.has(user)).length, 0);
}

function reachOf(part: Part): Set<Part> {
  const reached = new Set(part.imports);
  for (const { imports } of reached) imports.forEach((next) => reached.add(next));
  return reached;
}

/** Whether one part needs the other by way of a third. */
function leadsRound(from: Part, to: Part): boolean {
  const reached = new Set([...from.imports].filter((part) => part !== to));
  for (const part of reached) {
    if (part === to) return true;
    part.imports.forEach((next) => reached.add(next));
  }
  return false;
}
