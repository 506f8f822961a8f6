import { CommonConfig } from '@/core/config/CommonConfig';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { HorseData } from '@/static_data/HorseData';
import { StaticData } from '@/static_data/StaticData';
import { Account } from './Account';
import { Model } from './Model';

/** The stable and its horses. */
export class Stable extends Model {
  forageNum = 0;
  /** All horses there are; those of the player are marked as got. */
  readonly horseJsonInfoMap = new Map<number, HorseData>();

  constructor() {
    super('Stable');
    this.hear(Protocol.S_2_C_HORSE_INFO, this._onHorseInfo);
  }

  /** The player's own horse of that number. */
  getHorseById(ident: number): HorseData | undefined {
    const horse = this.getHorseJsonById(ident);
    return horse?.isGot ? horse : undefined;
  }

  getHorseJsonById(ident: number): HorseData | undefined {
    return this.horseJsonInfoMap.get(ident);
  }

  /** The player's own horse of a bloodline. */
  getHorseByBloodId(blood: number): HorseData | undefined {
    return [...this.horseJsonInfoMap.values()].find(
      (horse) => horse.isGot && horse.blood === blood,
    );
  }

  /** What all horses of the player add of an `EFFECT_TYPE`. */
  getHorseEffectByType(type: number): number {
    return [...this.horseJsonInfoMap.values()]
      .filter(({ isGot }) => isGot)
      .reduce((sum, { attrMap }) => sum + (attrMap.get(type) ?? 0), 0);
  }

  private _onHorseInfo({ forageNum, horseInfos }: Answers['S_2_C_HORSE_INFO']): void {
    this.forageNum = forageNum;
    this.horseJsonInfoMap.clear();
    for (const record of StaticData.instance.horseJson.horseList) {
      const own = horseInfos.find(({ ident }) => ident === record.ident);
      const horse = Object.assign(new HorseData(), record);
      horse.exp = own?.exp ?? 0;
      horse.isGot = own !== undefined;
      horse.isTrain = own?.isTrain === 1;
      this.horseJsonInfoMap.set(horse.ident, horse);
    }
    Account.get().role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_STABLE);
  }
}
