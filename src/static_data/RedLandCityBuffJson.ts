import { BaseStaticDataJson } from './BaseStaticDataJson';

/** Bonus of a country while its battle score is above `min` and at most `max`. */
export interface RedLandCityBuff {
  ident: number;
  name: string;
  desc: string;
  min: number;
  max: number;
  value: number;
}

const NO_BUFF: RedLandCityBuff = { ident: 0, name: '', desc: '', min: 0, max: 0, value: 0 };

/** The buffs that countries earn in the country war. */
export class RedLandCityBuffJson extends BaseStaticDataJson<Partial<RedLandCityBuff>> {
  static readonly FILE_NAME = 'RedLandCityBuff';
  protected readonly topKey = 'Buffs';

  private _buffs?: RedLandCityBuff[];

  /** Buffs in ascending order. */
  get buffs(): readonly RedLandCityBuff[] {
    this._buffs ??= Object.values(this.json).map((row) => ({ ...NO_BUFF, ...row }));
    return this._buffs;
  }

  getBuffByScore(score: number): RedLandCityBuff | null {
    return this.buffs.find((buff) => buff.min < score && score <= buff.max) ?? null;
  }

  getBuffIdByScore(score: number): number {
    return this.getBuffByScore(score)?.ident ?? 0;
  }

  getBuffById(id: number): RedLandCityBuff | null {
    return this.buffs.find((buff) => buff.ident === id) ?? null;
  }
}
