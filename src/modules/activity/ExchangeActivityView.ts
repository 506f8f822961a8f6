/*
 * Lists exchanges of goods for gifts and carries them out. The activity's info is parsed into
 * `_exchangeResources`, from which the rows, the question and the answer's handling all read. An
 * exchange runs from the button through a question to the request, and before sending it notes
 * what the player holds. The answer compares this with the present amounts to see whether the cost
 * is still to be taken off. Changed goods drop the cached counts and redraw the list.
 */
import { Account } from '@/cache/account/Account';
import type { ExchangeRow } from '@/cache/activity/ActivityInfos';
import { EventCenter } from '@/cache/EventCenter';
import type { Sorts } from '@/cache/warehouse/Material';
import { ask } from '@/core/common/ask';
import { ColorConfig } from '@/core/config/ColorConfig';
import { OperationTypeNum } from '@/core/enum/ActivityEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE, HYPER_TEXT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { type Node, prefabRef } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfoNew } from '@/static_data/costInfo';
import { INK } from '@/theme';
import { getText } from '@/utils/getText';
import { getResourceNum } from '@/utils/holdings';
import { MessageBox } from '@/utils/MessageBox';
import { MessageBoxOption } from '@/utils/MessageBoxOption';
import { StringUtil } from '@/utils/StringUtil';
import { CommonActivityPartBase } from './CommonActivityPartBase';
import { CommonActivityRewardItemView } from './com/CommonActivityRewardItemView';
import { type GoodsEntry, giftEntries } from './com/giftEntries';
import { tellRefusal, whenRefused } from './com/whenRefused';

/** Colours of how often an exchange can be made. */
const [LIMIT, TIMES] = [INK.cream, INK.gold];

const { EQUIPMENT, GOLD, EXPLOIT, EW_STONE, MATERIAL, SEAFOOD, SKILL_CARD } = Kind;
const { SNOW_LOTUS, GANODERMA, POLYGONUM_MULTIFLORUM } = Kind;

/**
 * `idx` is the key under which the server knows the exchange, not its place in the list. `count`
 * is how often it may be made.
 */
interface Exchange {
  readonly idx: number;
  readonly target: readonly CostInfoData[];
  readonly require: readonly CostInfoData[];
  readonly count: number;
}

/** List of exchanges, each with a limited number. */
export class ExchangeActivityView extends CommonActivityPartBase {
  preExchangeReward = prefabRef();

  /**
   * The order of this map is the order of the rows; `_updateRewardIndex` relies on it to find a
   * row.
   */
  private readonly _exchangeResources = new Map<number, Exchange>();
  /** Player's amounts of the goods that the exchanges need. */
  private readonly _numMap = new Map<string, number>();
  /** The items that he hands in, an id for each piece. */
  private _handedIn: readonly number[] = [];
  /** How much he had of each kind of goods when he asked. */
  private readonly _held = new Map<string, number>();

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_SEA_FEST_EXCHANGE_GIFT, this._drawRewardCallback);
    this.hear(Protocol.S_2_C_ACTIVITY_SEA_FEST_LIMIT_NUN, () => this.soon(this._showExchanges));
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._onGoods);
    this.on(EventEnum.MATERIAL_UPDATE, this._onGoods);
    this.on(EventEnum.EQUIP_LOAD_FINISHED, this._onGoods);
    this.on(EventEnum.EQUIP_ADD_NEW_EQUIPMENT, this._onGoods);
  }

  override init(): void {
    const day = this._askDay();
    if (day) {
      const text = getText('allactivity.haixian.exchange.text1');
      this._showTimeAndContent(day.startTime, day.endTime, text);
      this._showRewardHeader();
      this._showRewards();
    }
  }

  protected override _showRewardHeader(): void {
    this._showColumns(
      [getText('allactivity.exchangeneed'), -170],
      [getText('allactivity.exchangegift'), 20],
      [getText('allactivity.operation'), 282],
    );
  }

  private _showRewards(): void {
    const info = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.SEA_EXCHANGE) ?? {};
    // Emptied first, so that exchanges no longer offered do not linger.
    this._exchangeResources.clear();
    for (const [key, row] of Object.entries(info)) {
      this._updateRewardByIndex(Number.parseInt(key, 10), row);
    }
    this._showExchanges();
  }

  /** Shows an exchange; an invalid one, or one with unknown gifts, is left out. */
  private _updateRewardByIndex(idx: number, row: ExchangeRow | null): void {
    // The defaults stand in for missing fields, and a null row becomes an empty one, which then
    // falls out for want of gifts.
    const { require = [], reward = {}, count = 0 } = row ?? {};
    if (!isListOfEntries(require)) {
      return;
    }
    const target = parseRequireCost(giftEntries(reward)).filter(({ icon }) => icon !== '');
    // A key that is no number parses to NaN, which is not above 0 and so is left out as well.
    // Positive keys also let the answer's handler read 0 or less as a refusal.
    if (idx > 0 && target.length > 0) {
      this._exchangeResources.set(idx, { idx, target, require: parseRequireCost(require), count });
    }
  }

  private _showExchanges(): void {
    const exchanges = [...this._exchangeResources.values()];
    this._reflashList(this.preExchangeReward, this._rewardSet, exchanges);
  }

  private readonly _rewardSet = (node: Node, { idx, target, require, count }: Exchange): void => {
    const row = node.getComponent(CommonActivityRewardItemView);
    const times = Account.get().role.activity.seaFestLimitMap.get(idx) ?? 0;
    const title = `${getText('athletics.exchange.text4') + getText('redEnvelopeList:text05')}： `;
    row?.setExchangeReward(require);
    row?.setRewards(target);
    row?.setExchangeLimitNum(
      StringUtil.rich(title, LIMIT) +
        StringUtil.rich(getText('dialog.smelting.text12', times, count), TIMES),
    );
    row?.setBtnText(OperationTypeNum.EXCHANGE);
    // Needs a turn left and enough of every cost: with 2 of 3 turns used and 5 held of 5 needed
    // the button is on, with 4 held it is off.
    row?.setBtn(times < count && require.every((cost) => this._getCurrentCount(cost) >= cost.num));
    row?.setBtnClickCallback(() => this._drawReward(idx));
    row?.showBtn();
  };

  // Player's goods

  private _getCurrentCount(cost: CostInfoData): number {
    const key = keyOf(cost);
    // Counting goes through the player's goods, so each kind is counted once and shared by all
    // rows. A count of 0 is kept too, since `??` replaces only missing values.
    const count = this._numMap.get(key) ?? countOf(cost);
    this._numMap.set(key, count);
    return count;
  }

  private _onGoods(): void {
    // Cleared before the redraw; otherwise the rows would be judged by the old amounts.
    this._numMap.clear();
    this.soon(this._showExchanges);
  }

  // An exchange

  private _drawReward(idx: number): void {
    const exchange = this._exchangeResources.get(idx);
    if (!exchange || !this._isOn()) {
      return;
    }
    const goods = exchange.require.map(({ name, color, num }) => {
      return `${StringUtil.rich(name, color)}${StringUtil.rich(`*${num}`, ColorConfig.DARK_GOLD)} `;
    });
    const question = new MessageBoxOption(
      `${getText('superbusiness.exchangegoods')} ${goods.join('')}${getText('allactivity.exchangegift')}？`,
    );
    question.consumeTip = ConsumeTipEnum.SEAFOOD_ACTIVITY_EXCHANGE;
    question.success = () => this._exchange(exchange);
    MessageBox.Show(question);
  }

  private _exchange({ idx: index, require }: Exchange): void {
    // Only equipment is handed in by piece. The ids are kept, because the answer must take off the
    // very pieces that were sent.
    this._handedIn = require.filter(({ type }) => type === EQUIPMENT).flatMap(piecesOf);
    // Counted afresh rather than from the cache and before the request goes out, as the answer's
    // handler measures against these amounts.
    for (const cost of require) {
      this._held.set(keyOf(cost), countOf(cost));
    }
    ask(
      Protocol.C_2_S_SEA_FEST_EXCHANGE_GIFT,
      {
        index,
        num: this._handedIn.length,
        ep_id: [...this._handedIn],
      },
      Protocol.S_2_C_SEA_FEST_EXCHANGE_GIFT,
      {
        ...whenRefused(this._activityType),
        // A living panel gets this answer through the listener of `onLoad`. Handling it here as
        // well would show the gifts twice, so this way serves a closed panel alone.
        onAnswer: (answer) => {
          // The player may have closed the window meanwhile.
          if (!this.isValid) {
            this._drawRewardCallback(answer);
          }
        },
      },
    );
  }

  private _drawRewardCallback({ index }: Answers['S_2_C_SEA_FEST_EXCHANGE_GIFT']): void {
    const exchange = this._exchangeResources.get(index);
    if (!exchange) {
      // No exchange has an index of 0 or less, so such an answer is told as a refusal. An unknown
      // positive index is passed over.
      if (index <= 0) {
        tellRefusal(this._activityType);
      }
      return;
    }
    for (const cost of exchange.require) {
      const key = keyOf(cost);
      this._numMap.delete(key);
      // Some servers tell before what is left.
      if (countOf(cost) >= (this._held.get(key) ?? 0)) {
        spend(cost, this._handedIn);
      }
    }
    this._handedIn = [];
    // The rows are gone with a closed panel, but the goods above and the message below still
    // matter to the player.
    if (this.isValid) {
      this._updateRewardIndex(index);
    }
    const gifts = exchange.target.map(({ name, num }) => `${name}*${num}`);
    UIManager.instance.showHyperText(gifts, HYPER_TEXT_TYPE.GET_REWAED);
  }

  private _updateRewardIndex(index: number): void {
    // The redraw comes first, so that the celebration plays on a row with the new amounts.
    this._showExchanges();
    // Turns the exchange's key into its place in the list: with the keys 2, 5, 9 the key 5 is row
    // 1. A row out of view is not found, and nothing plays.
    const place = [...this._exchangeResources.keys()].indexOf(index);
    this._rowOf(place)?.getComponent(CommonActivityRewardItemView)?.celebrate();
  }
}

/**
 * Checks the shape alone, not what the entries hold. An empty list passes and makes an exchange
 * without cost.
 */
const isListOfEntries = (value: unknown): value is readonly GoodsEntry[] =>
  Array.isArray(value) && value.every(Array.isArray);

/** Entries name the kind, the id, the number and whether it counts for each level of the player. */
function parseRequireCost(entries: readonly GoodsEntry[]): CostInfoData[] {
  return entries.map(([type, ident = 0, num = 0, isForLevel = 0]) => {
    const info = getCostInfoNew(type, ident, num, 1, 1, isForLevel === 1);
    // The kind and the id are put on the info, because `keyOf`, `countOf` and `spend` work from
    // them.
    return Object.assign(info, { type, ident });
  });
}

/**
 * Joins both parts, as ids of different kinds may be equal.
 */
const keyOf = ({ type, ident }: CostInfoData): string => `${type}_${ident}`;

const itemsOf = (id: number) =>
  [...Account.get().role.equipment.storeItemsList.values()].filter((item) => item.id === id);

function countOf({ type, ident }: CostInfoData): number {
  const { role } = Account.get();
  switch (type) {
    case EQUIPMENT:
      // The same item can lie in several stacks, so their pieces are added up.
      return itemsOf(ident).reduce((sum, { pieces }) => sum + pieces, 0);
    case GOLD:
      return role.gold;
    case EXPLOIT:
      return role.merit;
    case EW_STONE:
    case SNOW_LOTUS:
    case GANODERMA:
    case POLYGONUM_MULTIFLORUM:
      return role.material.getResourceCount(type);
    case SKILL_CARD:
      return role.material.getSkillCountById(ident);
    case MATERIAL:
    case SEAFOOD:
      return role.material.getMaterialCountById(ident);
    // Other kinds count as none, so an exchange that needs some of them keeps its button off.
    default:
      return 0;
  }
}

/** Ids of a number of pieces, one for each; pieces of a stack share theirs. */
function piecesOf({ ident, num }: CostInfoData): number[] {
  // Each stack gives its id once per piece, but no more than are needed; the slice then cuts the
  // total. For 4 pieces from stacks 7 (2 pieces) and 9 (5 pieces) this gives 7, 7, 9, 9, 9, 9, cut
  // to 7, 7, 9, 9. With too few pieces the list is shorter than `num`.
  const ids = itemsOf(ident).flatMap(({ dbId, pieces }) =>
    Array<number>(Math.min(pieces, num)).fill(dbId),
  );
  return ids.slice(0, num);
}

/** Takes off what an exchange has cost; of items those that were handed in. */
function spend({ type, ident, num }: CostInfoData, handedIn: readonly number[]): void {
  const { role } = Account.get();
  const { equipment, material } = role;
  const held = material.getItemById(type);
  if (type === GOLD) {
    role.gold -= num;
    // The event carries the change, not the new total: a cost of 50 is sent as -50.
    EventCenter.instance.emit(EventEnum.CHARACTER_RES_UPDATE, { money: 0, gold: -num });
  } else if (type === EXPLOIT) {
    role.merit -= num;
    material.updateResourceById(type, role.merit);
  } else if (type === EW_STONE) {
    material.updateResourceById(type, getResourceNum(type) - num);
  } else if ((type === MATERIAL || type === SKILL_CARD) && Array.isArray(held)) {
    // Builds a new list in which one id is lowered: with 10 of id 3 and 2 of id 5, a cost of 4 of
    // id 3 leaves 6 and 2.
    const left: Sorts = held.map(([id, count]) => [id, id === ident ? count - num : count]);
    material.updateResourceById(type, left);
  } else if (type === EQUIPMENT) {
    // `handedIn` holds the pieces of all equipment costs together, so each cost takes just those
    // of its own id. The filter is done before the first piece goes, so removals do not disturb
    // it.
    handedIn.filter((dbId) => equipment.storeItemsList.get(dbId)?.id === ident).forEach(handIn);
  }
}

/**
 * Takes one piece per call, so an id that occurs three times is taken three times: a stack with 3
 * left goes to 2, then 1, and is then deleted.
 */
function handIn(dbId: number): void {
  const { equipment } = Account.get().role;
  const item = equipment.storeItemsList.get(dbId);
  if (item && item.leftNum > 1) {
    item.leftNum--;
  } else {
    equipment.deleteItem(dbId);
  }
}
