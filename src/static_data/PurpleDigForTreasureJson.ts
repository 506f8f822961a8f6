import { DigForTreasureJson } from './DigForTreasureJson';

/** What digging on the purple line brings. */
export class PurpleDigForTreasureJson extends DigForTreasureJson {
  static override readonly FILE_NAME = 'PurpleDigForTreasure';
}
