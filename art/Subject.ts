/**
 * Data of the game's tables about the thing in a picture: the row that names the picture. Every
 * field improves the picture, none is required.
 */
export interface Subject {
  name?: string;
  qualityType?: number;
  /** 1 魏, 2 蜀, 3 吴, 4 all others. */
  camp?: number;
  /** 1, 5, 8 and 10 warriors, 2 leaders, 3 and 9 strategists, 4 and 7 archers, 6 officials. */
  occupationType?: number;
}

/** Looks up the subject of a picture by its path. */
export type Describe = (path: string) => Subject | undefined;

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** The picture that is the name of an exclusive weapon belongs to the row of its icon. */
const NAME_OF_WEAPON = ['exclusiveweaponname/d1131_', 'exweapon/'] as const;

/** Soldiers have no icon but a file, whose ending names the picture of their name. */
const pictureOf = (row: object): unknown =>
  'file' in row && typeof row.file === 'string' ? `Soldier/mz${row.file.slice(2)}` : undefined;

/** Finds subjects in tables: rows with a name and an icon below "images/", however deep they lie. */
export function describeFrom(tables: Iterable<unknown>): Describe {
  const subjects = new Map<string, Subject>();
  const collect = (value: unknown): void => {
    if (!isObject(value)) return;
    const icon = 'icon' in value ? value.icon : pictureOf(value);
    if ('name' in value && typeof icon === 'string') {
      const path = `images/${icon.replace(/\.\w+$/, '')}`.toLowerCase();
      if (!subjects.has(path)) subjects.set(path, value as Subject);
    }
    for (const entry of Object.values(value)) collect(entry);
  };
  for (const table of tables) collect(table);
  // Some tables name their pictures without the folder.
  return (path) =>
    subjects.get(path.toLowerCase().replace(...NAME_OF_WEAPON)) ??
    subjects.get(`images/${path.slice(path.lastIndexOf('/') + 1).toLowerCase()}`);
}
