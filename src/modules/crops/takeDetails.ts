import type { CropsEntry } from './CropsEntry';

/** Copies into an entry what a message tells of it. */
export function takeDetails<Entry extends CropsEntry>(entry: Entry, details: object): void {
  const known = Object.entries(details).filter(([name]) => name in entry);
  Object.assign(entry, Object.fromEntries(known), { isLoaded: true });
}
