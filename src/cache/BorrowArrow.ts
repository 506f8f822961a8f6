/*
 * Mirrors the server's state of the boat event and announces changes to the screens. Answers to a
 * sail or a voyage carry new totals, from which the gain is worked out before the old total is
 * overwritten. The getters and price helpers then read this state, together with the player's gold
 * and the static tables.
 */
import { Account } from '@/cache/account/Account';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { BorrowArrowExChangeInfo } from '@/network/protocol/ProtocolBorrowArrow';
import { boatLevel, CHEAP_SAILS, costOfSails, FREE_SAILS, sailPrice } from '@/rules/borrowArrow';
import { StaticData } from '@/static_data/StaticData';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** Result of a sail. */
export type BoatCatch = Answers['S_2_C_BORROW_ARROWS_SAIL'] & { readonly addArrowNum: number };
/** Result of a voyage. */
export type BoatReturn = Answers['S_2_C_BORROW_ARROWS_BACK'] & { readonly addExp: number };

/** The boat that is sent out to come back with the enemy's arrows, and what they have brought the player. */
export class BorrowArrow extends Model {
  /** Model of the present player. */
  static get instance(): BorrowArrow {
    // Looked up anew at each call, since the current role's model may be another one later.
    return Account.get().role.borrowArrow;
  }

  /** Sails made and bought; unknown until the server has told them. */
  private _sailNum?: number;
  private _buySailNum?: number;
  private _arrowNum = 0;
  private _calculate = 0;
  private _exp = 0;
  private _level = 1;
  private _intergate = 0;
  private _exchangeInfos: BorrowArrowExChangeInfo[] = [];

  constructor() {
    super('BorrowArrow');
    this.hear(Protocol.S_2_C_BORROW_ARROWS_INFOS, this.infosAck);
    this.hear(Protocol.S_2_C_BORROW_ARROWS_CALCUL, this.calculAck);
    this.hear(Protocol.S_2_C_BORROW_ARROWS_SAIL, this.sailAck);
    this.hear(Protocol.S_2_C_BORROW_ARROWS_BACK, this.backAck);
    this.hear(Protocol.S_2_C_BORROW_ARROWS_BUY_TIMES, this.buyTimesAck);
    this.hear(Protocol.S_2_C_BORROW_ARROWS_EXCHANGE_INFOS, this.exchangeInfosAck);
    this.hear(Protocol.S_2_C_BORROW_ARROWS_EXCHANGE_AWARD, this.exchangeAwardAck);
  }

  get sailNum(): number {
    return this._sailNum ?? 0;
  }

  get buySailNum(): number {
    return this._buySailNum ?? 0;
  }

  /** Arrows aboard. */
  get arrowNum(): number {
    return this._arrowNum;
  }

  /** Known information about the fog, see `banksOf`; 0 for none. */
  get calculate(): number {
    return this._calculate;
  }

  get exp(): number {
    return this._exp;
  }
  /**
   * Keeps the level in step with the experience. Writing `_exp` directly would leave `_level`
   * stale.
   */
  private set exp(exp: number) {
    this._exp = exp;
    this._level = boatLevel(StaticData.instance.cheatingBoat.getLevelExps(), exp);
  }

  get level(): number {
    return this._level;
  }

  /** Merit, for which the event has goods. */
  get intergate(): number {
    return this._intergate;
  }

  /**
   * Gives 0 until both counts are known, so that a purchase told before the full state does not
   * show a wrong number. With 2 bought and 1 made, it is FREE_SAILS + 1.
   */
  leftSailNum(): number {
    const { _sailNum: made, _buySailNum: bought } = this;
    return made === undefined || bought === undefined ? 0 : FREE_SAILS + bought - made;
  }

  /** Number of times that the player has taken some goods. */
  exchangeCount(id: number): number {
    return this._exchangeInfos.find((info) => info.id === id)?.count ?? 0;
  }

  /**
   * The price depends on how many sails have been bought already, so the sum starts from that
   * number.
   */
  buySailCostAll(num: number): number {
    return costOfSails(this.buySailNum, num);
  }

  /** Number of sails that the player's gold can buy. */
  maxBuySail(): number {
    // Tries the sails up to CHEAP_SAILS one by one, as their total has to be compared with the
    // gold each time. Beyond them one price is taken for all the rest, so a division is enough. If
    // CHEAP_SAILS were 5 and 3 were bought, two steps would be tried; gold for only the first
    // returns 1, and gold for both goes on to the division.
    const { gold } = Account.get().role;
    const steps = Math.max(0, CHEAP_SAILS - this.buySailNum);
    for (let count = 1; count <= steps; count++) {
      if (this.buySailCostAll(count) > gold) {
        return count - 1;
      }
    }
    const left = gold - this.buySailCostAll(steps);
    return steps + Math.floor(left / sailPrice(this.buySailNum + steps));
  }

  // Messages of the server

  private infosAck(info: Answers['S_2_C_BORROW_ARROWS_INFOS']): void {
    this._sailNum = info.sailNum;
    this._arrowNum = info.arrowNum;
    this._calculate = info.calculate;
    this._intergate = info.intergate;
    this._buySailNum = info.buySailNum;
    this.exp = info.exp;
    this._announce();
  }

  /**
   * A value of 0 is stored, but raises no event.
   */
  private calculAck({ calculate }: Answers['S_2_C_BORROW_ARROWS_CALCUL']): void {
    this._calculate = calculate;
    if (calculate !== 0) {
      EventCenter.instance.emit(EventEnum.BORROW_ARROW_ON_CAL);
    }
  }

  private sailAck(sail: Answers['S_2_C_BORROW_ARROWS_SAIL']): void {
    // The answer holds the total aboard, so the catch is the difference: 120 after 80 gives 40. It
    // has to be taken before the total is replaced.
    const addArrowNum = sail.arrowNum - this._arrowNum;
    this._arrowNum = sail.arrowNum;
    EventCenter.instance.emit(EventEnum.BORROW_ARROW_ON_START_BORROW, { ...sail, addArrowNum });
  }

  private backAck(back: Answers['S_2_C_BORROW_ARROWS_BACK']): void {
    // Taken before the setter below replaces the old experience; afterwards the difference would
    // be 0.
    const addExp = back.exp - this._exp;
    this._intergate = back.intergate;
    this._sailNum = back.sailNum;
    this._calculate = 0;
    this.exp = back.exp;
    // The arrows aboard start from 0 again, so that the first catch of the next voyage is counted
    // in full.
    this._arrowNum = 0;
    EventCenter.instance.emit(EventEnum.BORROW_ARROW_ON_BACK_BORROW, { ...back, addExp });
    this._checkPoint();
  }

  private buyTimesAck({ buySailNum }: Answers['S_2_C_BORROW_ARROWS_BUY_TIMES']): void {
    this._buySailNum = buySailNum;
    this._announce();
  }

  private exchangeInfosAck({
    intergate,
    exchangeInfos,
  }: Answers['S_2_C_BORROW_ARROWS_EXCHANGE_INFOS']): void {
    this._intergate = intergate;
    // The list of the message is kept and not copied; a later exchange changes its entries in
    // place.
    this._exchangeInfos = exchangeInfos;
    EventCenter.instance.emit(EventEnum.BORROW_ARROW_EXCHANGE_UPDATE);
  }

  private exchangeAwardAck({
    index: id,
    count,
    intergate,
  }: Answers['S_2_C_BORROW_ARROWS_EXCHANGE_AWARD']): void {
    this._intergate = intergate;
    // `count` in the answer is the total for these goods, while listeners get only what was added:
    // a known 3 and an answer of 5 give 2. This must come before the entry is updated.
    const exchanged = { id, count: count - this.exchangeCount(id) };
    const known = this._exchangeInfos.find((info) => info.id === id);
    if (known) {
      known.count = count;
    } else {
      // Goods taken for the first time have no entry yet; their earlier count was read as 0.
      this._exchangeInfos.push({ id, count });
    }
    EventCenter.instance.emit(EventEnum.BORROW_ARROW_EXCHANGE_SUCCESS, exchanged);
  }

  private _announce(): void {
    EventCenter.instance.emit(EventEnum.BORROW_ARROW_UPDATE);
    this._checkPoint();
  }

  private _checkPoint(): void {
    Account.get().role.activity.emitCheckPoint(ACTIVITY_TYPE.CHEATING_BOAT);
  }
}
