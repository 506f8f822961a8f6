import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { ask } from '@/core/common/ask';
import { CHILD_REBUILD_TYPE } from '@/core/enum/ChildEnum';
import { DISCOUNT_TYPE, GOLD_PAY_TYPE } from '@/core/enum/TypeEnum';
import type { Node } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { PRICE_OF_PROJECTS, PRICE_OF_SCHOOL, priceOfTraining } from '@/rules/childStudy';
import { StaticData } from '@/static_data/StaticData';
import { reduced } from '../reduced';

const { S_2_C_GENERAL_SCHOOL_WRONG_TIP: NO } = Protocol;

/** Requests and prices for a child's attribute lessons. */
export class Training {
  /** Buttons that are locked together while a request is open. */
  buttons: readonly Node[] = [];
  /** Last lesson, which the answer does not name. */
  trained = { place: 0, project: 0 };
  /** Called after a refusal. */
  onRefusal: () => void = () => {};

  constructor(readonly child: ChildData) {}

  /** Offer of the school; undefined until it has come. */
  get project(): Answers['S_2_C_GENERAL_SCHOOL_PROJECT_INFO'] | undefined {
    return Account.get().role.child.getProjectByPos(this.child.pos);
  }

  /** Whether the god's help is on, which excludes failures. */
  get isGod(): boolean {
    return (this.project?.useGodBless ?? 0) !== 0;
  }

  // Prices in gold

  /** Price of the god's help for each training. */
  get godCost(): number {
    const price = StaticData.instance.types.getGoldPayValByType(GOLD_PAY_TYPE.CHILD_GOD);
    return reduced(price, DISCOUNT_TYPE.CHILD_GOD);
  }

  /** Price of a training beyond the free ones of the day. */
  get trainCost(): number {
    const { CHILD_AWAKE_TIME_COST } = DISCOUNT_TYPE;
    return reduced(priceOfTraining(this.project?.tainNum ?? 0), CHILD_AWAKE_TIME_COST);
  }

  /** Price of the next training, with or without the god's help. */
  trainCostTotal(isGod = this.isGod): number {
    return this.trainCost + (isGod ? this.godCost : 0);
  }

  /** Price of other lessons, beyond the free ones of the day. */
  get refreshCost(): number {
    const isFree = (this.project?.refreshNum ?? 0) === 0;
    return isFree ? 0 : reduced(PRICE_OF_PROJECTS, DISCOUNT_TYPE.CHILD_AWAKE_REFRESH);
  }

  get canRefresh(): boolean {
    return Account.get().role.gold >= this.refreshCost;
  }

  /** Price of a whole new education. */
  get restudyCost(): number {
    return reduced(PRICE_OF_SCHOOL, DISCOUNT_TYPE.CHILD_EDUCATE_RESTUDY);
  }

  // Requests

  trainProjectReq(projectPos: number, onAnswer = () => {}): void {
    const { S_2_C_GENERAL_SCHOOL_PROJECT_TRAIN: answer } = Protocol;
    const wish = { pos: this.child.pos, projectPos };
    this.trained = { place: projectPos, project: this.project?.projects[projectPos] ?? 0 };
    ask(Protocol.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN, wish, answer, this._options(onAnswer));
  }

  refreshProjectReq(onAnswer = () => {}): void {
    const { S_2_C_GENERAL_SCHOOL_PROJECT_INFO: answer } = Protocol;
    const wish = { pos: this.child.pos };
    ask(Protocol.C_2_S_GENERAL_SCHOOL_PROJECT_REFRESH, wish, answer, this._options(onAnswer));
  }

  godReq(isWanted: boolean): void {
    const { S_2_C_GENERAL_SCHOOL_PROJECT_INFO: answer } = Protocol;
    const wish = { pos: this.child.pos, bUse: Number(isWanted) };
    ask(Protocol.C_2_S_GENERAL_SCHOOL_USE_GOD_BLESS, wish, answer, this._options());
  }

  restudyReq(): void {
    const { S_2_C_GENERAL_SCHOOL_CHILD_INFO: answer } = Protocol;
    const wish = { pos: this.child.pos, bAttri: CHILD_REBUILD_TYPE.EDUCATE };
    ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD, wish, answer, this._options());
    this.childInfoReq();
  }

  /** Requests the child's state; its lessons come with the answer. */
  childInfoReq(): void {
    const { pos } = this.child;
    Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos });
  }

  private _options(onAnswer = () => {}) {
    return {
      refusal: NO,
      locks: this.buttons,
      onAnswer,
      onRefusal: () => {
        this.onRefusal();
        this.childInfoReq();
      },
    };
  }
}
