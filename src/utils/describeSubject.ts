import { type Describe, describeFrom } from '@/art/Subject';
import { StaticData } from '@/static_data/StaticData';

/** The tables whose rows have pictures that are painted by what the row says. */
const TABLES = [
  'General',
  'GeneralSuper',
  'GeneralSkin',
  'MajestyHead',
  'Women',
  'Equipment',
  'Material',
  'Token',
  'Medal',
  'Skill',
  'SkillCard',
  'Horse',
];

let describe: Describe | null = null;

/** What the tables say about the thing in a picture; nothing before they are loaded. */
export const describeSubject: Describe = (path) => {
  const store = StaticData.instance;
  if (!describe && store.localText) {
    describe = describeFrom(TABLES.map((name) => store.getByName(name)?.json));
  }
  return describe?.(path);
};
