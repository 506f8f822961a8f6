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

/** What the school offers a child that learns its attributes, what that costs, and what it is asked for. */
export class Training {
  /** Of these buttons no second one is heard while the school thinks about what the first has asked. */
  buttons: readonly Node[] = [];
  /** The lesson to which the child has gone last: its answer does not name it. */
  trained = { place: 0, project: 0 };
  /** The school has not done what it was asked for. */
  onRefusal: () => void = () => {};

  constructor(readonly child: ChildData) {}

  /** Absent until the school has told. */
  get project(): Answers['S_2_C_GENERAL_SCHOOL_PROJECT_INFO'] | undefined {
    return Account.get().role.child.getProjectByPos(this.child.pos);
  }

  /** Whether the god lends a hand, so that nothing fails. */
  get isGod(): boolean {
    return (this.project?.useGodBless ?? 0) !== 0;
  }

  // Prices in gold

  /** What the god wants for each training. */
  get godCost(): number {
    const price = StaticData.instance.types.getGoldPayValByType(GOLD_PAY_TYPE.CHILD_GOD);
    return reduced(price, DISCOUNT_TYPE.CHILD_GOD);
  }

  /** A training beyond the free ones of the day. */
  get trainCost(): number {
    const { CHILD_AWAKE_TIME_COST } = DISCOUNT_TYPE;
    return reduced(priceOfTraining(this.project?.tainNum ?? 0), CHILD_AWAKE_TIME_COST);
  }

  /** The next training, with the god's help or without. */
  trainCostTotal(isGod = this.isGod): number {
    return this.trainCost + (isGod ? this.godCost : 0);
  }

  /** Other lessons; the first ones of the day are free. */
  get refreshCost(): number {
    const isFree = (this.project?.refreshNum ?? 0) === 0;
    return isFree ? 0 : reduced(PRICE_OF_PROJECTS, DISCOUNT_TYPE.CHILD_AWAKE_REFRESH);
  }

  get canRefresh(): boolean {
    return Account.get().role.gold >= this.refreshCost;
  }

  /** All of school from its first day. */
  get restudyCost(): number {
    return reduced(PRICE_OF_SCHOOL, DISCOUNT_TYPE.CHILD_EDUCATE_RESTUDY);
  }

  // Wishes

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

  restudyReq(onAnswer = () => {}): void {
    const { S_2_C_GENERAL_SCHOOL_CHILD_INFO: answer } = Protocol;
    const wish = { pos: this.child.pos, bAttri: CHILD_REBUILD_TYPE.EDUCATE };
    ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD, wish, answer, this._options(onAnswer));
  }

  /** How the child is by now; its lessons come with the answer. */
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
