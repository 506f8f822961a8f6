import { DigForTreasureJson } from './DigForTreasureJson';

/** Finds of digging on the purple line. */
export class PurpleDigForTreasureJson extends DigForTreasureJson {
  static override readonly FILE_NAME = 'PurpleDigForTreasure';
}
