import { VexaPath } from '@/config/VexaPath';

export interface FamousRow {
  ident: number;
  name: string;
  icon: string;
  /** The favour that one gift adds. */
  effect: number;
  sell: number;
  /** The kind of resource under which the exchange shop sells it. */
  type: number;
  /** A `FAMOUS_GOODS_TYPE`. */
  famousType: number;
  /** Price in the exchange shop; 0 if it is not sold there. */
  needScore?: number;
}

/** Kind of famous gift with the player's number. */
export class FamousData {
  ident: number;
  name: string;
  icon: string;
  effectVal: number;
  sellPrice: number;
  type: number;
  famousType: number;
  needScore: number;
  count = 0;

  constructor(row: FamousRow) {
    this.ident = row.ident;
    this.name = row.name;
    this.icon = VexaPath.IMAGES_UI + row.icon;
    this.effectVal = row.effect;
    this.sellPrice = row.sell;
    this.type = row.type;
    this.famousType = row.famousType;
    this.needScore = row.needScore ?? 0;
  }
}
