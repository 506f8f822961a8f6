import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { BattleGroupTroopTypeEnum, BattleResultEnum, BattleSideEnum } from '@/core/enum/BattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Node, type PrefabElement, ref, stopTweens, tween } from '@/engine';
import type { BattleSounds } from '@/modules/battle/BattleSounds';
import { isArcher, needsRoom } from '@/modules/battle/ranks';
import { type BattleAction, BattleActionType, type BattleSide } from '@/utils/BattleReport';
import type BattleReportGroup from '@/utils/BattleReportGroup';
import type { BattleReportInfo } from '@/utils/BattleReportGroup';
import { Aftermath } from './Aftermath';
import { BattleGroupTroop } from './BattleGroupTroop';
import { isToldReversed } from './isToldReversed';
import type { Lord } from './Lord';
import type { Lords } from './musterLords';
import { nameAlone } from './nameAlone';

const { ATTACK, DEFENSE } = BattleGroupTroopTypeEnum;
const { LEFT, RIGHT } = BattleSideEnum;

/** Offset from a troop's place to its start. */
const AWAY = { [ATTACK]: { x: -140, y: -90 }, [DEFENSE]: { x: 140, y: 90 } };
/** Seconds until a new troop marches off or a lane asks again, and for which a troop marches. */
const PAUSE = 0.3;
const MARCH = 4;
/** Seconds for which a blow is seen, and what it has cost. */
const BLOW = 0.2;
const LOSS = 0.3;
/** Seconds for which the last of a beaten troop are still seen. */
const LIES = 0.5;

/** A member of a team, by his place there. */
export interface Member {
  type: BattleGroupTroopTypeEnum;
  index: number;
}

/** Plays the battles of one lane in turn: the loser leaves the field, the winner stays for the next opponent. */
export class BattleGroupTeam extends UIItem {
  _troopPrefab!: PrefabElement;

  reportGroup: BattleReportGroup | null = null;
  reportInfoAry: readonly BattleReportInfo[] = [];
  /** Called when a member's troop takes the field, and when it leaves unbeaten. */
  moveInCallBack: ((member: Member) => void) | null = null;
  moveOutCallBack: ((member: Member) => void) | null = null;

  /** Asked before each battle, and again until the answer is yes. */
  isReady: (battle: BattleReportInfo) => boolean = () => true;

  /** Lords who may fight in this lane. */
  lords: Lords = { [ATTACK]: [], [DEFENSE]: [] };
  sounds: BattleSounds | null = null;
  /** The layers above all lanes in which troops show their names and their numbers. */
  plates: Node | null = null;
  numbers: Node | null = null;

  private _aftermath = ref(Aftermath, 'aftermath');
  private _atk = ref(Node, 'atk');
  private _def = ref(Node, 'def');

  /** Index of the present or next battle. */
  private _curReportIndex = 0;
  private _curReportInfo: BattleReportInfo | null = null;
  /** Actions of the present battle, from its first round to its last. */
  private _steps: readonly BattleAction[] = [];
  private _curStepIndex = 0;
  /** The present report tells of the member on the left as its defender. */
  private _isReverse = false;
  /** Troops in the lane. */
  private readonly _troops = new Map<BattleGroupTroopTypeEnum, BattleGroupTroop>();

  /** Begins with the first battle of the list, on an empty lane. */
  play(): void {
    this.clear();
    this._curReportIndex = 0;
    this._playReport();
  }

  /** Removes everything of an earlier battle. */
  clear(): void {
    this.unscheduleAll();
    for (const troop of this.node.getComponentsInChildren(BattleGroupTroop)) {
      troop.node.destroy();
    }
    this._troops.clear();
    this._aftermath.node.active = false;
  }

  /** Stops the lane; its troops leave the field. */
  stop(): void {
    this.unscheduleAll();
    for (const [type, { node }] of this._troops) {
      stopTweens(node);
      this._removeTroop(type);
    }
  }

  /** Shows the flag of the lane's last winner. */
  showVictor(): void {
    const last = this.reportInfoAry.at(-1);
    const result = last?.report?.result;
    if (last && (result === BattleResultEnum.WIN || result === BattleResultEnum.FAIL)) {
      const isReverse = this.reportGroup !== null && isToldReversed(this.reportGroup, last);
      const team = (result === BattleResultEnum.WIN) === isReverse ? DEFENSE : ATTACK;
      const victor = this.lords[team][team === ATTACK ? last.attackIdx : last.defenseIdx];
      if (victor && victor.state !== 'beaten') {
        this._aftermath.init(victor.name, team);
      }
    }
  }

  /** Whether a battle of this lane is not over yet, or its troops are still leaving. */
  owes(battle: BattleReportInfo): boolean {
    const isLeaving = this._curReportIndex === this.reportInfoAry.length && this._troops.size > 0;
    const first = this._curReportIndex - (isLeaving ? 1 : 0);
    return this.reportInfoAry.indexOf(battle, first) >= 0;
  }

  // Series of battles

  private _playReport(): void {
    const info = this.reportInfoAry[this._curReportIndex];
    if (!info) {
      this._leaveField();
      return;
    }
    if (!info.report) {
      this._playNextReport();
      return;
    }
    if (!this.isReady(info)) {
      this.scheduleOnce(() => this._playReport(), PAUSE);
      return;
    }
    const newcomers = [ATTACK, DEFENSE].filter((type) => !this._troops.has(type));
    for (const type of newcomers) {
      this._createTroop(type);
    }
    const { atker, defenser, rounds } = info.report;
    this._curReportInfo = info;
    this._steps = rounds.flatMap(({ objects }) => objects.flat());
    this._curStepIndex = 0;
    this._isReverse = this.reportGroup !== null && isToldReversed(this.reportGroup, info);
    this._introduce(LEFT, atker);
    this._introduce(RIGHT, defenser);
    newcomers.forEach((type, index) => {
      // Both troops march at the same time, so the first one's arrival is enough.
      this._moveIn(type, () => index === 0 && this._playStep());
    });
  }

  private _playNextReport(): void {
    this._curReportIndex++;
    this._playReport();
  }

  /** The lane has been played as soon as its last troops turn to go. */
  private _leaveField(): void {
    for (const type of this._troops.keys()) {
      this._moveOut(type, () => this._removeTroop(type));
    }
    EventCenter.instance.emit(EventEnum.BATTLE_GROUP_INDEX, this);
  }

  /** Plays the result; without a known one the lane stops. */
  private _playOutcome(): void {
    const report = this._curReportInfo?.report;
    if (report?.result === BattleResultEnum.WIN) {
      this._beat(this._typeOf(RIGHT));
      this._troopOf(LEFT)?.cheer();
      this._playNextReport();
    } else if (report?.result === BattleResultEnum.FAIL) {
      this._beat(this._typeOf(LEFT));
      this._troopOf(RIGHT)?.cheer();
      this._playNextReport();
    } else if (report?.result === BattleResultEnum.EVEN) {
      if (report.atker.isDead() && report.defenser.isDead()) {
        this._beat(ATTACK);
        this._beat(DEFENSE);
        this._playNextReport();
      } else {
        this._moveOut(ATTACK, () => this._evenCallBack());
        this._moveOut(DEFENSE);
      }
    }
  }

  private _evenCallBack(): void {
    this._removeTroop(ATTACK);
    this._removeTroop(DEFENSE);
    this._playNextReport();
  }

  // A battle

  /** Goes on at once past all that is not seen. */
  private _playStep(): void {
    let seconds = 0;
    while (seconds === 0) {
      const step = this._steps[this._curStepIndex++];
      if (!step) {
        this._playOutcome();
        return;
      }
      seconds = this._playAnim(step);
    }
    this.scheduleOnce(() => this._playStep(), seconds);
  }

  /** Gives the seconds for which the step is seen. */
  private _playAnim(step: BattleAction): number {
    const troop = this._troopOf(step.side);
    switch (step.action) {
      case BattleActionType.ACTION_TYPE_ATK:
        this._strike(troop, step.targets[0].pos);
        return BLOW;
      case BattleActionType.ACTION_TYPE_HURT:
        for (const { pos, hurt } of step.targets) {
          troop?.hurt(pos, hurt);
        }
        return LOSS;
      case BattleActionType.ACTION_TYPE_RELIVE:
        troop?.relive(step.targets[0].pos, step.targets[0].soldiers);
        return 0;
      default:
        return 0;
    }
  }

  private _strike(troop: BattleGroupTroop | undefined, pos: number): void {
    const soldierId = troop?.battleUnitMap.get(pos)?.soldierId ?? 0;
    const onFoot = isArcher(soldierId) ? 'volley' : 'blow';
    troop?.attack(pos);
    this.sounds?.play(needsRoom(soldierId) ? 'hooves' : onFoot);
  }

  // Troops

  private _createTroop(type: BattleGroupTroopTypeEnum): void {
    const node = instantiate(this._troopPrefab);
    const troop = node.getComponent(BattleGroupTroop);
    if (troop) {
      const spot = this._spotOf(type);
      node.setPosition(spot.x + AWAY[type].x, spot.y + AWAY[type].y);
      troop.troopType = type;
      this._troops.set(type, troop);
      this.node.addChild(node);
      if (this.plates && this.numbers) {
        troop.raise(this.plates, this.numbers);
      }
    }
  }

  private _introduce(side: BattleSideEnum, { name, battleUnits }: BattleSide): void {
    const troop = this._troopOf(side);
    if (troop) {
      troop.troopName = nameAlone(name);
      troop.battleUnitMap = battleUnits;
      troop.lord = this._lordOn(this._typeOf(side)) ?? null;
    }
  }

  private _moveIn(type: BattleGroupTroopTypeEnum, arrived: () => void): void {
    const troop = this._troops.get(type);
    this._setState(type, 'fights');
    this.moveInCallBack?.(this._memberOn(type));
    if (troop) {
      const { x, y } = this._spotOf(type);
      tween(troop.node)
        .delay(PAUSE)
        .call(() => troop.walk())
        .to(MARCH, { x, y })
        .call(() => troop.idle())
        .call(arrived)
        .start();
    }
  }

  private _moveOut(type: BattleGroupTroopTypeEnum, gone: () => void = () => {}): void {
    const troop = this._troops.get(type);
    this._setState(type, 'waits');
    this.moveOutCallBack?.(this._memberOn(type));
    if (troop) {
      const { x, y } = this._spotOf(type);
      troop.goBack();
      tween(troop.node)
        .to(MARCH, { x: x + AWAY[type].x, y: y + AWAY[type].y })
        .call(gone)
        .start();
    }
  }

  private _setState(type: BattleGroupTroopTypeEnum, state: Lord['state']): void {
    const lord = this._lordOn(type);
    if (lord) {
      lord.state = state;
    }
  }

  private _beat(type: BattleGroupTroopTypeEnum): void {
    this._lordOn(type)?.fall();
    this._troops.get(type)?.fall();
    this._removeTroop(type);
  }

  /** Frees the lane at once, while the fall of the last troop is still shown. */
  private _removeTroop(type: BattleGroupTroopTypeEnum): void {
    const node = this._troops.get(type)?.node;
    this._troops.delete(type);
    if (node) {
      tween(node)
        .to(LIES, { opacity: 0 })
        .call(() => node.destroy())
        .start();
    }
  }

  // Sides

  private _spotOf(type: BattleGroupTroopTypeEnum): Node {
    return type === ATTACK ? this._atk : this._def;
  }

  private _memberOn(type: BattleGroupTroopTypeEnum): Member {
    const { attackIdx = 0, defenseIdx = 0 } = this._curReportInfo ?? {};
    return { type, index: type === ATTACK ? attackIdx : defenseIdx };
  }

  /** Side of the lane for a side of the present report. */
  private _typeOf(side: number): BattleGroupTroopTypeEnum {
    return (side === LEFT) === this._isReverse ? DEFENSE : ATTACK;
  }

  private _troopOf(side: number): BattleGroupTroop | undefined {
    return this._troops.get(this._typeOf(side));
  }

  private _lordOn(type: BattleGroupTroopTypeEnum): Lord | undefined {
    return this.lords[type][this._memberOn(type).index];
  }
}
