import type { HuntingAnimalRow } from './HuntingJson';

/** Animal of a hunt. */
export class HuntingAnimalData implements HuntingAnimalRow {
  ident = 0;
  name = '';
  icon = '';
  blood = 0;
  speed = 0;
  num = 0;
  flies = 0;
  rests = 0;
  fierce = 0;
  Hit: HuntingAnimalRow['Hit'];
  Miss: HuntingAnimalRow['Miss'];
  /** Index among the animals of the hunt. */
  index = 0;

  praseJson(row: HuntingAnimalRow): void {
    Object.assign(this, row);
  }
}
