import { StaticData } from '@/static_data/StaticData';

/** Red packet of an activity day. */
export class RedBagInfo {
  /** The name of the currency. */
  readonly name: string;
  /** Shares that nobody has taken yet. */
  leftNum: number;
  /** Share of the player. */
  myNum = 0;

  constructor(
    /** Index by which the server knows it. */
    readonly index: number,
    /** Seconds, by the server's clock. */
    readonly startTime: number,
    readonly type: number,
    readonly totalVal: number,
    readonly num: number,
  ) {
    this.name = StaticData.instance.types.getCostTypeById(type)?.name ?? '';
    this.leftNum = num;
  }
}
