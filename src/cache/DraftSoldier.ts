import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { MAX_LIMIT } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { Formula } from '@/utils/Formula';
import { warn } from '@/utils/warn';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

const { RESCRUIT_SOLDIER_RATE, DRAFTSOLDIER_FOOD_RATE } = MAX_LIMIT;

/** Drafts soldiers: any number for food, and from time to time some for nothing, as many as the camp can hold. */
export class DraftSoldier extends Model {
  private _freeNum = 0;

  constructor() {
    super('DraftSoldier');
    this.hear(Protocol.S_2_C_DRAFT_INFO, this._onDraftInfo);
    this.hear(Protocol.S_2_C_DRAFT_SOLDIER, this._onDraftSoldier);
    this.hear(Protocol.S_2_C_DRAFT_FREE, this._onDraftFree);
  }

  /** The free drafts that are left. */
  get freeNum(): number {
    return this._freeNum;
  }

  /** The soldiers that a free draft gives now; a camp that is nearly full takes no more than it has room for. */
  get singleRctNum(): number {
    return Math.min(limitOf(RESCRUIT_SOLDIER_RATE) * campLevel(), this.maxNumWithoutFood());
  }

  /** The most soldiers that can be drafted for food now. */
  maxNum(): number {
    const affordable = Math.floor(Account.get().role.food / this.foodCost(1));
    return Math.min(this.maxNumWithoutFood(), affordable);
  }

  /** The soldiers for whom the camp has room. */
  maxNumWithoutFood(): number {
    const soldiers = Account.get().role.charInfo?.soldier_num ?? 0;
    return Math.max(0, Formula.maxSoldierNum(campLevel()) - soldiers);
  }

  foodCost(soldiers: number): number {
    return soldiers * limitOf(DRAFTSOLDIER_FOOD_RATE);
  }

  canRct(): boolean {
    return this._freeNum > 0 && this.maxNumWithoutFood() > 0;
  }

  sendFoodDraft(num: number): void {
    ask(Protocol.C_2_S_DRAFT_SOLDIER, { num }, Protocol.S_2_C_DRAFT_SOLDIER);
  }

  sendFreeDraft(): void {
    ask(Protocol.C_2_S_DRAFT_FREE, {}, Protocol.S_2_C_DRAFT_FREE);
  }

  private _onDraftInfo({ free_num }: Answers['S_2_C_DRAFT_INFO']): void {
    this._freeNum = free_num;
    EventCenter.instance.emit(EventEnum.ON_DRAFT_SOLDIER_INFO);
  }

  private _onDraftSoldier({ result }: Answers['S_2_C_DRAFT_SOLDIER']): void {
    announce(result, EventEnum.ON_DRAFT_SOLDIER);
  }

  private _onDraftFree({ result, free_num }: Answers['S_2_C_DRAFT_FREE']): void {
    this._freeNum = free_num;
    announce(result, EventEnum.ON_DRAFT_SOLDIER_FREE);
  }
}

function campLevel(): number {
  return Math.max(1, Account.get().role.mainCity.getBuildLevelById(BuildEnum.CAMP));
}

function limitOf(limit: MAX_LIMIT): number {
  return StaticData.instance.types.getMaxLimitById(limit)?.value ?? 0;
}

function announce(result: number, event: EventEnum): void {
  if (result === ServerRetEnum.SUCCESS) {
    EventCenter.instance.emit(event);
  } else {
    warn('draft.refused');
  }
}
