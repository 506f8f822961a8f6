import { toInt } from './toInt';

/** A post of the appointment stage and the lord's level that opens it. */
export class InheritGeneral {
  readonly level: number;
  /** Counted from 1. */
  readonly pos: number;

  constructor(row: { level: number; pos: number }) {
    this.level = toInt(row.level);
    this.pos = toInt(row.pos);
  }
}
