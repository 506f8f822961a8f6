import { handedIn } from './handedIn';
import { toInt } from './toInt';

export interface HorseBloodRow {
  ident: number;
  name: string;
  desc: string;
  location: string;
  usageDesc: string;
  bloodDesc: string;
  canShow?: number;
  order: number;
  growth: number;
  qualityType: number;
  buffParam: number;
}

/** Blood line of the stable. */
export class HorseBloodData {
  ident = 0;
  name = '';
  desc = '';
  /** Place where the horse is found. */
  location = '';
  usageDesc = '';
  bloodDesc = '';
  /** 0: the stable hides the bloodline's horse. */
  canShow = 0;
  /** The place in the stable's list. */
  order = 0;
  growth = 0;
  qualityType = 0;
  buffParam = 0;

  parse(row: HorseBloodRow): void {
    this.ident = toInt(row.ident);
    this.name = row.name;
    this.desc = row.desc;
    this.location = row.location;
    this.usageDesc = row.usageDesc;
    this.bloodDesc = row.bloodDesc;
    this.canShow = toInt(row.canShow);
    this.order = toInt(row.order);
    this.growth = Number(row.growth);
    this.qualityType = toInt(row.qualityType);
    this.buffParam = Number(row.buffParam);
  }

  get color() {
    return handedIn.tables().types.getQualityColor(this.qualityType);
  }
}
