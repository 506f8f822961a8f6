import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { DISCOUNT_TYPE, EFFECT_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { HorseInfo } from '@/network/protocol/ProtocolStable';
import {
  achievedExp,
  commonHourExp,
  inspiredExp,
  positionsWith,
  priceOfPosition,
  priceOfRush,
} from '@/rules/stable';
import type { HorseBloodData } from '@/static_data/HorseBloodData';
import { HorseData } from '@/static_data/HorseData';
import { StaticData } from '@/static_data/StaticData';
import { Formula } from '@/utils/Formula';
import { HorseForceValue } from './HorseForceValue';

const NO_BUFF = -1;

/** The stable: one horse of each blood line, trained star by star and then raised to the next of its line. */
export class Stable extends Model {
  /** The player's own, by their ids: the records are those of `horseJsonInfoMap`. */
  private readonly _horseDataMap = new Map<number, HorseData>();
  private _horseJsonInfoMap?: ReadonlyMap<number, HorseData>;
  private _forageNum = 0;
  /** Rushes that were made, and how many the player may make. */
  private _curRushTrainNum = 0;
  private _rushTotalNum = 0;
  /** Training positions that were bought. */
  private _horsePosAdd = 0;
  private _achSorce = 0;
  /** The blood line that inspires the others, and until when by the server's clock. */
  private _buffId = NO_BUFF;
  private _buffTimes = 0;
  /** The totals that the fight power knows. */
  private _horseForceValue = new HorseForceValue();

  constructor() {
    super('Stable');
    this.hear(Protocol.S_2_C_HORSE_INFO, this._s2cHorseInfo);
    this.hear(Protocol.S_2_C_HORSE_SINGLE_INFO, this._s2cHorseSingleInfo);
    this.hear(Protocol.S_2_C_HORSE_UNLOCK, this._s2cHorseUnlock);
    this.hear(Protocol.S_2_C_HORSE_LEVEL_UP, this._s2cHorseLevelUp);
    this.hear(Protocol.S_2_C_HORSE_TRAIN, this._s2cHorseTrain);
    this.hear(Protocol.S_2_C_HORSE_TRAIN_RUSH, this._s2cHorseTrainRush);
    this.hear(Protocol.S_2_C_HORSE_BUY_TRAIN_NUM, this._s2cHorseBuyTrainNum);
    this.hear(Protocol.S_2_C_HORSE_INSPIRE, this._s2cHorseInspire);
    this.hear(Protocol.S_2_C_HORSE_FEED_FORAGE, this._s2cHorseFeedForage);
  }

  // Horses

  get horseDataMap(): ReadonlyMap<number, HorseData> {
    return this._horseDataMap;
  }

  /** Every horse there is, with how far the player has trained it. */
  get horseJsonInfoMap(): ReadonlyMap<number, HorseData> {
    this._horseJsonInfoMap ??= new Map(
      Object.entries(StaticData.instance.horseJson.json).map(([ident, row]) => {
        const horse = new HorseData();
        horse.parse(row);
        return [Number(ident), horse];
      }),
    );
    return this._horseJsonInfoMap;
  }

  /** The player's own horse of that id. */
  getHorseById(ident: number): HorseData | undefined {
    return this._horseDataMap.get(ident);
  }

  getHorseJsonById(ident: number): HorseData | undefined {
    return this.horseJsonInfoMap.get(ident);
  }

  /** The player's own horse of a blood line. */
  getHorseByBloodId(blood: number): HorseData | undefined {
    return this._horses.find((horse) => horse.blood === blood);
  }

  /** All horses of a blood line, from the one that is unlocked to the last. */
  getBloodList(blood: number): HorseData[] {
    return [...this.horseJsonInfoMap.values()]
      .filter((horse) => horse.blood === blood)
      .sort((a, b) => a.level - b.level);
  }

  getBloodData(blood: number): HorseBloodData | undefined {
    return StaticData.instance.horseBloodJson
      .getHorseBloodList()
      .find(({ ident }) => ident === blood);
  }

  /** For each blood line the horse to be seen: the player's own, or else the one that he can unlock. */
  getShowList(): HorseData[] {
    return StaticData.instance.horseBloodJson
      .getHorseBloodList()
      .filter(({ canShow }) => canShow)
      .map(({ ident }) => this.getHorseByBloodId(ident) ?? this.getBloodList(ident)[0])
      .filter((horse) => horse !== undefined);
  }

  /**
   * Takes a horse in. It drives out the one with the id that it replaces or, without such an id, whichever there is of
   * its blood line.
   */
  updateHorseList(horse: HorseData, replace_id = 0, show_force = true): void {
    horse.isGot = true;
    const former = replace_id || this.getHorseByBloodId(horse.blood)?.ident;
    if (former !== undefined && former !== horse.ident) {
      this._horseDataMap.delete(former);
    }
    this._horseDataMap.set(horse.ident, horse);
    if (show_force) {
      this._caleForceAdd();
    }
  }

  // Bonuses of the horses

  /** The six attributes of all horses together; none without a horse. */
  getTotalEqAttrs(): number[] | null {
    const lists = this._horses.map((horse) => horse.getAttrListByStar(horse.starLv));
    return lists.length > 0
      ? lists.reduce((sums, values) => sums.map((sum, index) => sum + values[index]))
      : null;
  }

  /** Bonuses of all horses by `EFFECT_TYPE`: for attributes and others. */
  getTotalHorseLvMap(): Map<number, number> {
    return sumByType(
      this._horses.flatMap((horse) => [horse.getGeneralAttrMap(), horse.getExAttrMap()]),
    );
  }

  getTotalRateAttrs(): Map<number, number> {
    return sumByType(this._horses.map((horse) => horse.getGeneralRateAttrMap()));
  }

  getHorseEffectByType(type: number): number {
    return this._horses.reduce((sum, { attrMap }) => sum + (attrMap.get(type) ?? 0), 0);
  }

  // Training

  get forageNum(): number {
    return this._forageNum;
  }

  /** Horses in training. */
  get curTrainNum(): number {
    return this._horses.filter(({ isTrain }) => isTrain).length;
  }

  get horsePosNum(): number {
    return Math.max(positionsWith(this._horsePosAdd), this.curTrainNum);
  }

  isPosCanBuy(): boolean {
    return this.positionPrice !== undefined;
  }

  /** Price of the next training position. */
  get positionPrice(): number | undefined {
    return priceOfPosition(this._horsePosAdd);
  }

  /** Rushes that the player has left; from a certain number on they count as unlimited. */
  get lashRushNum(): number {
    return Math.max(0, this._rushTotalNum - this._curRushTrainNum);
  }

  get isRushUnlimited(): boolean {
    return this.lashRushNum > CommonConfig.CLOSE_LEVEL;
  }

  /** Price of the next rush. */
  getCurPaymentVal(): number {
    return this._priceOfRush(1);
  }

  /** Price of a number of further rushes. */
  getRushCost(count: number): number {
    let cost = 0;
    for (let rush = 1; rush <= count; rush++) {
      cost += this._priceOfRush(rush);
    }
    return cost;
  }

  /** Number of rushes that are left and can be paid, up to a limit. */
  getPayableRushes(most: number): number {
    const wanted = Math.min(this.lashRushNum, most);
    let { gold } = Account.get().role;
    let count = 0;
    while (count < wanted && gold >= this._priceOfRush(count + 1)) {
      count++;
      gold -= this._priceOfRush(count);
    }
    return count;
  }

  private _priceOfRush(ahead: number): number {
    const discount = Account.get().role.getDiscountById(DISCOUNT_TYPE.HORSE_INTERACT);
    return Math.trunc(this.getPaymentValByNum(this._curRushTrainNum + ahead) * discount);
  }

  getPaymentValByNum(count: number): number {
    return priceOfRush(StaticData.instance.horseTrainingJson.getTrainPaymentsMap(), count);
  }

  /** Experience of an hour of ordinary training. */
  getCommonHourExp(): number {
    const { horseTrainingJson } = StaticData.instance;
    return commonHourExp(
      horseTrainingJson.data.commonExp,
      horseTrainingJson.getMainCityAdds(),
      Account.get().role.level,
    );
  }

  /** Bonus of the inspiration for the hourly experience. */
  getSpecialHourExp(): number {
    return this.buffLeftTime > 0
      ? inspiredExp(this.getCommonHourExp(), this.getBuffParamById(this._buffId))
      : 0;
  }

  /** Bonus of all stars ever reached for the hourly experience. */
  getAchievementExp(): number {
    return achievedExp(this._achSorce);
  }

  get buffId(): number {
    return this._buffId;
  }

  /** Seconds. */
  get buffLeftTime(): number {
    return Math.max(0, this._buffTimes - KeepAlive.instance.serverUTCTime);
  }

  /** Bonus that a blood line gives to the others, in hundredths of a percent. */
  getBuffParamById(id: number): number {
    return this.getBloodData(id)?.buffParam ?? 0;
  }

  // Answers

  /** The bag holds it, too, and hears of it only here. */
  private _storeForage(count: number): void {
    this._forageNum = count;
    Account.get().role.material.updateResourceById(REWARD_GOODS_TYPE.FORAGE, count);
  }

  private _s2cHorseInfo(info: Answers['S_2_C_HORSE_INFO']): void {
    this._curRushTrainNum = info.rushTrainNum;
    this._rushTotalNum = info.rushTotalNum;
    this._horsePosAdd = info.trainNum;
    this._achSorce = info.achSorce;
    this._storeForage(info.forageNum);
    for (const horseInfo of info.horseInfos) {
      this._read(horseInfo, false);
    }
    // Without horses their part of the fight power is known at once.
    Account.get().role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_STABLE);
    this._caleForceAdd();
    EventCenter.instance.emit(EventEnum.STABLE_INFO);
  }

  private _s2cHorseSingleInfo({ horseInfo }: Answers['S_2_C_HORSE_SINGLE_INFO']): void {
    this._read(horseInfo);
    EventCenter.instance.emit(EventEnum.STABLE_HORSE_INFO, horseInfo.ident);
  }

  private _s2cHorseUnlock({ ident }: Answers['S_2_C_HORSE_UNLOCK']): void {
    const horse = this.getHorseJsonById(ident);
    if (horse) {
      this.updateHorseList(horse);
    }
    EventCenter.instance.emit(EventEnum.STABLE_UNLOCK_HORSE, ident);
  }

  private _s2cHorseLevelUp({ ident, nextId }: Answers['S_2_C_HORSE_LEVEL_UP']): void {
    const horse = this.getHorseById(ident);
    const next = this.getHorseJsonById(nextId);
    if (horse && next) {
      next.isTrain = horse.isTrain;
      this.updateHorseList(next, ident);
    }
    EventCenter.instance.emit(EventEnum.STABLE_UPGRADE_STAR, { curId: ident, nextId });
  }

  private _s2cHorseTrain(answer: Answers['S_2_C_HORSE_TRAIN']): void {
    const isTrain = answer.isTrain === 1;
    const horse = this.getHorseByBloodId(answer.blood);
    if (horse) {
      horse.isTrain = isTrain;
      this.updateHorseList(horse);
    }
    EventCenter.instance.emit(EventEnum.STABLE_TRAIN_HORSE, { blood: answer.blood, isTrain });
  }

  private _s2cHorseTrainRush(answer: Answers['S_2_C_HORSE_TRAIN_RUSH']): void {
    const { ident, blood, exp, rushTrainNum, rate } = answer;
    this._rushTotalNum = answer.rushTotalNum;
    this._curRushTrainNum = rushTrainNum;
    const horse = this.getHorseByBloodId(blood);
    if (!horse) {
      return;
    }
    const expAdd = exp - horse.exp;
    if (ident === horse.ident) {
      horse.exp = exp;
      this.updateHorseList(horse);
    } else {
      this._moveOn(horse, ident, exp);
    }
    EventCenter.instance.emit(EventEnum.STABLE_SPEEDUP, { blood, exp, rushTrainNum, expAdd, rate });
  }

  private _s2cHorseFeedForage({
    ident,
    blood,
    exp,
    num,
  }: Answers['S_2_C_HORSE_FEED_FORAGE']): void {
    const horse = this.getHorseByBloodId(blood);
    if (horse) {
      horse.exp = exp;
      this.updateHorseList(horse);
    }
    this._storeForage(num);
    EventCenter.instance.emit(EventEnum.STABLE_FEED_FORAGE, { blood, exp });
    if (horse && ident !== horse.ident) {
      this._moveOn(horse, ident, exp);
    }
  }

  private _s2cHorseBuyTrainNum({ trainNum }: Answers['S_2_C_HORSE_BUY_TRAIN_NUM']): void {
    this._horsePosAdd = trainNum;
    EventCenter.instance.emit(EventEnum.STABLE_BUY_POS);
  }

  private _s2cHorseInspire({ effectId, effectTime }: Answers['S_2_C_HORSE_INSPIRE']): void {
    this._buffId = effectTime > 0 ? effectId : NO_BUFF;
    this._buffTimes = KeepAlive.instance.momentOf(effectTime);
    EventCenter.instance.emit(EventEnum.STABLE_BUFF);
  }

  private get _horses(): HorseData[] {
    return [...this._horseDataMap.values()];
  }

  private _read({ ident, exp, isTrain }: HorseInfo, show_force = true): void {
    const horse = this.getHorseJsonById(ident);
    if (horse) {
      horse.exp = exp;
      horse.isTrain = isTrain === 1;
      this.updateHorseList(horse, 0, show_force);
    }
  }

  /** Experience alone has led to another horse of the line. */
  private _moveOn(horse: HorseData, nextId: number, exp: number): void {
    const next = this.getHorseJsonById(nextId);
    if (next) {
      next.isTrain = horse.isTrain;
      next.exp = exp;
      this.updateHorseList(next, horse.ident);
      EventCenter.instance.emit(EventEnum.STABLE_UPGRADE_STAR, { curId: horse.ident, nextId });
    }
  }

  /** Tells the fight power what the horses add now, if that has changed. */
  private _caleForceAdd(): void {
    const value = new HorseForceValue();
    for (const horse of this._horses) {
      value.horse_eq_attr += horse.horseEqAttr;
      value.horse_ext_attr += horse.horseExAttr;
      value.horse_rate_attr += horse.horseGeneralRateAttr;
      value.horse_general_attr += horse.horseGeneralAttr;
    }
    const { role } = Account.get();
    const { fightForceAttrs } = role.general;
    if (value.compareValue(this._horseForceValue) || !fightForceAttrs) {
      return;
    }
    fightForceAttrs.horseRateAttr = value.horse_rate_attr;
    fightForceAttrs.horseEqAttr = value.horse_eq_attr;
    fightForceAttrs.horseExAttr = value.horse_ext_attr;
    fightForceAttrs.horseLeaderAttr = this.getHorseEffectByType(EFFECT_TYPE.LEADER);
    fightForceAttrs.horseAttackAttr = this.getHorseEffectByType(EFFECT_TYPE.ATTACK);
    fightForceAttrs.horseMentalityAttr = this.getHorseEffectByType(EFFECT_TYPE.MENTAL);
    this._horseForceValue = value;
    role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_STABLE);
    role.requestChangeFightForce(Formula.computeTotalPower());
  }
}

function sumByType(maps: readonly ReadonlyMap<number, number>[]): Map<number, number> {
  const sums = new Map<number, number>();
  for (const [type, value] of maps.flatMap((map) => [...map])) {
    sums.set(type, (sums.get(type) ?? 0) + value);
  }
  return sums;
}
