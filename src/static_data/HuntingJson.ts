import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface HuntingAnimalRow {
  ident: number;
  name: string;
  /** The animal's effect in the folder of hunting effects. */
  icon: string;
  /** Arrows that it takes to bring the animal down. */
  blood: number;
  /** Speed in pixels a second. */
  speed: number;
  /** The merit that it is worth. */
  num: number;
  /** 1 where it flies, stops now and then to look round, or turns on the hunter with its last strength. */
  flies?: number;
  rests?: number;
  fierce?: number;
  /** Lines of the hunter after he has killed it. */
  Hit?: readonly { content: string }[];
  /** Lines of the hunter after it has escaped. */
  Miss?: readonly { content: string }[];
}

/** The animals of the hunting ground. */
export class HuntingJson extends BaseStaticDataJson<HuntingAnimalRow> {
  static readonly FILE_NAME = 'Hunting';
  protected readonly topKey = 'Animal';

  getAnimalById(id: number): HuntingAnimalRow | null {
    return this.getItemById(id);
  }
}
