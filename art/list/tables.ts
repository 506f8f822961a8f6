import type { List } from '../paint/List';
import { tables } from '../paint/tables';

/** Whatever the tables name with its folder, such as "Item/weapon_101.png". */
const PICTURE = /^([\w/]+)\/(\w+)\.(?:png|jpg)$/;

/** Folders of pictures that the client loads from other places than the table's name says. */
const ELSEWHERE: Readonly<Record<string, string>> = { vip: 'ui/vip', main_city: '' };

const pictures: Record<string, string[]> = {};

function collect(value: unknown): void {
  if (typeof value === 'string') {
    const [, folder, name] = PICTURE.exec(value) ?? [];
    const path = folder && (ELSEWHERE[folder] ?? `images/${folder}`);
    if (path && name) {
      pictures[path] ??= [];
      pictures[path].push(name);
    }
  } else if (typeof value === 'object' && value !== null) {
    Object.values(value).forEach(collect);
  }
}

collect([...tables.values()]);

export default { pictures } satisfies List;
