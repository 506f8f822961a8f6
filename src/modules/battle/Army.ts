import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import type { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { UIItem } from '@/core/common/UIItem';
import { ActionEnum } from '@/core/enum/ActionEnum';
import {
  BattleAtkEffectEnum,
  type BattleBallisticExtraEnum,
  BattleBuffEffectEnum,
  BattleSideEnum,
  SoldierArmEnum,
} from '@/core/enum/BattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { StateEnum } from '@/core/enum/GameEnum';
import { TypeXmlEnum } from '@/core/enum/TypeXmlEnum';
import {
  ease,
  instantiate,
  Label,
  Node,
  type PointerInput,
  type PrefabElement,
  ref,
  Sprite,
  stopTweens,
  tween,
} from '@/engine';
import { SoldierFillTypeEnum } from '@/static_data/SoldierJson';
import { StaticData } from '@/static_data/StaticData';
import type { BattleUnit } from '@/utils/BattleReport';
import { ArmyData } from './ArmyData';
import { ArmyPlate } from './ArmyPlate';
import { BuffMarks } from './BuffMarks';
import { effectRow, playEffect } from './effects';
import { HurtTxt } from './HurtTxt';
import { playback } from './playback';
import { armOf, placeInRanks } from './ranks';
import { Soldier } from './Soldier';
import { showFlag } from './showFlag';

const FULL_MORALE = 100;
/** Distance of an army's charge, by its kind of soldiers. */
const CHARGE: Record<SoldierArmEnum, number> = {
  [SoldierArmEnum.SWORD]: 56,
  [SoldierArmEnum.SPEAR]: 48,
  [SoldierArmEnum.BOW]: 0,
  [SoldierArmEnum.CAVALRY]: 110,
  [SoldierArmEnum.CROSSBOW]: 0,
  [SoldierArmEnum.BEAST]: 100,
  [SoldierArmEnum.SHIP]: 0,
  [SoldierArmEnum.GIANT]: 70,
};
/** Seconds for which the name of a skill stands over the army. */
const SKILL_NAME_TIME = 0.9;
/** Seconds for which a new buff shines; then it stays dimmer than the rings of those who fight. */
const BUFF_LIGHT = 1;
const DIM = 120;

/** Lighting of an army during an attack: normal, in the ring of its side, or darkened. */
export type Light = 'day' | 'ring' | 'shade';
const COLOURS: Record<Light, number> = { day: 0xffffff, ring: 0xffffff, shade: 0xc9beb2 };

/** A general with his soldiers on the battlefield: nine figures that stand for all of them. */
export class Army extends UIItem {
  /** Figures of an army. */
  static readonly SOLDIER_NUM = 9;
  /** Order in which figures remain when some have fallen; those in front fall first. */
  static readonly SOLDIER_DIE_POS_LEFT: readonly number[] = [5, 2, 8, 4, 6, 1, 7, 3, 9];
  static readonly SOLDIER_DIE_POS_RIGHT: readonly number[] = [5, 2, 8, 6, 4, 3, 9, 1, 7];
  static readonly SOLDIER_DIE_POS_ELITE: readonly number[] = [5, 1, 9, 3, 7, 4, 6, 2, 8];
  /**
   * Height by which shots of an army start above the table's value, and by which hits lie below it.
   */
  static readonly Y_CORRECT = 20;

  /** Pictures of the flags: plain, of quality 5 and of quality 6, for the left side and then for the right. */
  _flagIconAry: readonly string[] = [];
  _hurtTxtPrefab!: PrefabElement;

  private _flag = ref(Sprite, 'flag');
  private _nameTxt = ref(Label, 'flag/name_txt');
  private _ring = ref(Node, 'ring');
  private _over = ref(Node, 'over');
  private _skillName = ref(Label, 'over/skill_name');
  private _plate = ref(ArmyPlate, 'over/plate');
  private _buffMarks = ref(BuffMarks, 'over/plate/marks');
  private _buffIcon = ref(Node, 'buffIcon');
  private _onBuffIcon = ref(Node, 'onBuffIcon');
  private _onDebuffIcon = ref(Node, 'onDebuffIcon');
  private _onOtherBuffIcon = ref(Node, 'onOtherBuffIcon');
  private _effectIcon = ref(Node, 'effectIcon');
  private _launchIcon = ref(Node, 'launchIcon');
  private _moraleIcon = ref(Node, 'moraleIcon');
  private _demoraleIcon = ref(Node, 'demoraleIcon');
  private _moralefullIcon = ref(Node, 'moralefullIcon');

  private readonly _armyData = new ArmyData();
  private _battleUnit: BattleUnit | null = null;
  private _side = BattleSideEnum.NONE;
  private _isElite = false;
  /** Place on the field; null while its plate moves with it. */
  private _place: Node | null = null;
  /** Number of soldiers that a figure stands for. */
  private _slodierHp = 0;
  private readonly _soldierMap = new Map<string, Soldier>();
  private readonly _hurtAry: HurtTxt[] = [];
  /** The lasting effects of the buffs, by kind of buff. */
  private readonly _buffEffectMap = new Map<number, SingleEffectNode>();
  private _moraleEffect: SingleEffectNode | null = null;
  private _playCallBack: (() => void) | null = null;
  /** The figures that have not yet ended the current action. */
  private readonly _playing = new Set<Soldier>();

  get armyData(): ArmyData {
    return this._armyData;
  }

  get battleUnit(): BattleUnit | null {
    return this._battleUnit;
  }
  set battleUnit(unit: BattleUnit) {
    this._battleUnit = unit;
    const { soldierId, maxSoldierNum, curSoldierNum } = unit;
    const { generalId, flag, name, skillId, skillLevel, level } = unit;
    // The strength caps the number of soldiers, and therefore comes first.
    Object.assign(this._armyData, { soldierId, maxSoldierNum, curSoldierNum });
    Object.assign(this._armyData, { generalId, flag, name, skillId, skillLevel, level, morale: 0 });
    this._slodierHp = maxSoldierNum / Army.SOLDIER_NUM;
    const soldier = StaticData.instance.soldier.getSoldierById(soldierId);
    this._isElite = soldier?.fillType === SoldierFillTypeEnum.ELITE_ARMY;
  }

  get side(): BattleSideEnum {
    return this._side;
  }
  set side(value: BattleSideEnum) {
    this._side = value;
  }

  /** Sets the army up as its unit and its side ask for. */
  initArmy(): void {
    this.unscheduleAll();
    this._skillName.text = '';
    this._initSoldier();
    this._initFlag();
    this._plate.begin(this._armyData);
    this.node.on('touch-start', this._onArmyTouchStart, this);
    this.node.on('touch-end', this._onArmyTouchEnd, this);
    this.node.on('touch-cancel', this._onArmyTouchEnd, this);
  }

  /** Draws its plate and its numbers above all armies; they follow it. */
  raisePlate(layer: Node, place: Node): void {
    this._place = place;
    layer.addChild(this._over, place.zIndex);
    this._over.y = place.y;
    this.update();
  }

  override update(): void {
    if (this._place) {
      this._over.x = this._place.x + this.node.x * this._place.scaleX;
    }
  }

  isDie(): boolean {
    return this._armyData.curSoldierNum <= 0;
  }

  /** Puts the army back to how it stood before the battle. */
  reset(): void {
    if (!this._battleUnit) {
      return;
    }
    this.unscheduleAll();
    this._playCallBack = null;
    this._playing.clear();
    this._removeAllBuff();
    for (const holder of this._momentaryEffects) {
      holder.destroyChildren();
    }
    this._skillName.text = '';
    this.setLight('day');
    this.battleUnit = this._battleUnit;
    this._showMorale();
    this._hideSoldier(this._figuresLeft);
    this._initFlag();
    this._plate.begin(this._armyData);
  }

  // Actions

  /** Lets all figures play an action; the continuation runs once, when the last of them has ended. */
  play(action: ActionEnum, continuation: (() => void) | null = null): void {
    const soldiers = this._standing;
    this._playing.clear();
    this._playCallBack = continuation;
    for (const soldier of soldiers) {
      this._playing.add(soldier);
    }
    for (const soldier of soldiers) {
      soldier.play(action, () => this._executePlayCallBack(soldier));
    }
    if (soldiers.length === 0) {
      this._endPlay();
    }
  }

  /** Strikes: archers from where they stand, all others run a few steps towards the enemy, riders more. */
  strike(continuation: (() => void) | null = null): void {
    this.play(ActionEnum.ATTACK, continuation);
    const arm = armOf(this._armyData.soldierId);
    const steps = (CHARGE[arm] ?? 0) * (this._side === BattleSideEnum.LEFT ? 1 : -1);
    stopTweens(this.node);
    tween(this.node)
      .to(0.28 * playback.DELAY_SPEED, { x: steps }, ease.sineIn)
      .delay(0.2 * playback.DELAY_SPEED)
      .to(0.35 * playback.DELAY_SPEED, { x: 0 }, ease.sineOut)
      .start();
  }

  setLight(light: Light): void {
    this._ring.active = light === 'ring';
    this._flag.node.color = COLOURS[light];
    for (const { node } of this._soldierMap.values()) {
      node.color = COLOURS[light];
    }
  }

  /** Shows the name of the skill that the army uses. */
  setSkillName(name: string): void {
    const { node } = this._skillName;
    this._skillName.text = name;
    stopTweens(node);
    node.opacity = 255;
    node.scale = 1.4;
    tween(node)
      .to(0.12, { scale: 1 }, ease.sineOut)
      .delay(SKILL_NAME_TIME * playback.DELAY_SPEED)
      .to(0.2, { opacity: 0 })
      .start();
  }

  /** Shows that a blow was a critical hit, a counter-attack, or both. */
  playExtraEffect(effect: number): void {
    const isBack =
      effect === BattleAtkEffectEnum.BACK || effect === BattleAtkEffectEnum.CRITICAL_BACK;
    const isCritical =
      effect === BattleAtkEffectEnum.CRITICAL || effect === BattleAtkEffectEnum.CRITICAL_BACK;
    if (isBack) {
      playEffect(this._over, 'TX023', { anchorY: 0 });
    }
    if (isCritical) {
      playEffect(this._over, 'TX024', { anchorY: 0, y: isBack ? 30 : 0 });
    }
  }

  /** Shows the beginning of a skill. An effect that cannot be shown ends at once. */
  playLaunchIcon(
    effectName: string,
    continuation: (() => void) | null = null,
    suffix: BattleBallisticExtraEnum | '' = '',
  ): void {
    const row = effectRow(effectName, suffix);
    if (!effectName || !row || !playback.IS_EFFECT) {
      continuation?.();
      return;
    }
    const towards = this._side === BattleSideEnum.LEFT ? 1 : -1;
    playEffect(this._launchIcon, effectName + suffix, {
      x: row.shiftX * towards,
      y: row.shiftY + Army.Y_CORRECT,
      scaleX: row.scaleX * towards,
      scaleY: row.scaleY,
      ended: () => continuation?.(),
    });
  }

  // Effects on the army

  /** Takes soldiers away or, below 0, gives some back, and shows what did it. */
  hurt(hurt: number, effectName = '', suffix: BattleBallisticExtraEnum | '' = ''): void {
    this._armyData.curSoldierNum = Math.max(0, this._armyData.curSoldierNum - hurt);
    this._hideSoldier(this._figuresLeft);
    this._plate.show(this._armyData);
    if (this.isDie()) {
      this._removeAllBuff();
      this.setLight('day');
      this._flag.node.active = false;
      this._moralefullIcon.active = false;
    }
    this.playBlood(hurt);
    const row = effectRow(effectName, suffix);
    if (!row || !playback.IS_EFFECT) {
      return;
    }
    const from = this._side === BattleSideEnum.LEFT ? -1 : 1;
    playEffect(this._effectIcon, effectName + suffix, {
      x: row.shiftX * from,
      y: row.shiftY - Army.Y_CORRECT,
      scaleX: row.scaleX * from,
      scaleY: row.scaleY,
    });
  }

  /** Lets the number of lost or gained soldiers rise from the army. */
  playBlood(hurt: number): void {
    const idle = this._hurtAry.find((number) => number.state === StateEnum.NORMAL);
    for (const number of this._hurtAry) {
      number.giveWay();
    }
    if (idle) {
      idle.hurt = hurt;
      idle.node.active = true;
      return;
    }
    const node = instantiate(this._hurtTxtPrefab);
    const number = node.getComponent(HurtTxt);
    if (number) {
      this._over.addChild(node);
      number.hurt = hurt;
      this._hurtAry.push(number);
    }
  }

  /** Restores a beaten army with a number of soldiers. */
  relive(soldiers: number): void {
    this._armyData.curSoldierNum = soldiers;
    this._hideSoldier(this._figuresLeft);
    this._initFlag();
    this._plate.show(this._armyData);
    this._showMorale();
  }

  /** Lays a buff on the army, or takes it away with state 0. */
  setBuff(type: number, state: number): void {
    const { buffMap, buff2Map } = this._armyData;
    if (this.isDie()) {
      this._removeAllBuff();
    } else if (state === 0) {
      buffMap.delete(type);
      buff2Map.delete(type);
      this._buffEffectMap.get(type)?.destroy();
      this._buffEffectMap.delete(type);
      this._buffMarks.show(buffMap.keys());
    } else {
      const isNew = !buffMap.has(type);
      buffMap.set(type, state);
      if (isNew) {
        this._showBuff(type);
        this._buffMarks.show(buffMap.keys());
      }
    }
  }

  /** Lays a buff on the army that it can have several times. */
  setBuff2(type: number, state: number, extra: number): void {
    this.setBuff(type, state);
    if (this._armyData.buffMap.has(type)) {
      this._armyData.buff2Map.set(type, { extra });
    }
  }

  /** Shows once that a buff has come or changed. */
  playSkillBuffEffect(kind: BattleBuffEffectEnum, effectName: string): void {
    if (!effectName || !playback.IS_EFFECT) {
      return;
    }
    const holders: Partial<Record<BattleBuffEffectEnum, Node>> = {
      [BattleBuffEffectEnum.REDUCE]: this._onDebuffIcon,
      [BattleBuffEffectEnum.ADD]: this._onBuffIcon,
    };
    playEffect(holders[kind] ?? this._onOtherBuffIcon, effectName.toUpperCase(), {
      placed: placeSkillEffect,
    });
  }

  playMorale(change: number, effectName = '', isDemorale = false): void {
    this._armyData.morale += change;
    if (effectName && playback.IS_EFFECT) {
      playEffect(isDemorale ? this._demoraleIcon : this._moraleIcon, effectName.toUpperCase(), {
        placed: placeSkillEffect,
      });
    }
    this._showMorale();
  }

  // Flag and figures

  private _initFlag(): void {
    const { generalId, name, soldierId } = this._armyData;
    const row = this.isDie() ? null : StaticData.instance.general.getGeneralById(generalId);
    const general = row && { ...row, name };
    showFlag(this._flag, this._nameTxt, this._flagIconAry, general, soldierId, this._side);
  }

  private _initSoldier(): void {
    const file = StaticData.instance.soldier.getSoldierFileNameById(this._armyData.soldierId);
    const left = this._order.slice(0, this._figuresLeft);
    for (let number = 1; number <= Army.SOLDIER_NUM; number++) {
      const node = this.node.find(soldierName(number));
      const soldier = node?.getComponent(Soldier);
      if (!node || !soldier) {
        continue;
      }
      this._soldierMap.set(node.name, soldier);
      node.position = placeInRanks(number, this._armyData.soldierId, this._side);
      node.active = left.includes(number);
      soldier.setSide(this._side);
      soldier.setFilePath(file && VexaPath.BATTLE_ARMY + file);
    }
  }

  /** Number of standing figures; the last one stands for any rest. */
  private get _figuresLeft(): number {
    const { curSoldierNum } = this._armyData;
    return this._slodierHp > 0 ? Math.ceil(curSoldierNum / this._slodierHp) : 0;
  }

  private get _order(): readonly number[] {
    if (this._isElite) {
      return Army.SOLDIER_DIE_POS_ELITE;
    }
    return this._side === BattleSideEnum.LEFT
      ? Army.SOLDIER_DIE_POS_LEFT
      : Army.SOLDIER_DIE_POS_RIGHT;
  }

  private get _standing(): Soldier[] {
    return this._soldiersFrom(0, this._figuresLeft);
  }

  private _soldiersFrom(start: number, end?: number): Soldier[] {
    return this._order
      .slice(start, end)
      .flatMap((number) => this._soldierMap.get(soldierName(number)) ?? []);
  }

  /** Keeps a number of figures; the others fall, and stop their actions. */
  private _hideSoldier(count: number): void {
    for (const soldier of this._soldiersFrom(0, count)) {
      soldier.stand();
    }
    for (const soldier of this._soldiersFrom(count)) {
      soldier.fall();
      this._executePlayCallBack(soldier);
    }
  }

  private _executePlayCallBack(soldier: Soldier): void {
    if (this._playing.delete(soldier) && this._playing.size === 0) {
      this._endPlay();
    }
  }

  private _endPlay(): void {
    const continuation = this._playCallBack;
    this._playCallBack = null;
    continuation?.();
  }

  // Buffs and morale

  private _showBuff(type: number): void {
    const buff = StaticData.instance.types.getTypeInfoById(type, TypeXmlEnum.BUFF);
    if (!buff?.iconClass) {
      return;
    }
    const name = buff.iconClass.toUpperCase();
    const row = effectRow(name);
    const place = row && { x: row.shiftX, y: row.shiftY, scaleX: row.scaleX, scaleY: row.scaleY };
    const effect = playEffect(this._buffIcon, name, {
      ...place,
      sample: playback.BUFF_SAMPLE,
      isLooping: true,
    });
    this._buffEffectMap.set(type, effect);
    tween(effect)
      .delay(BUFF_LIGHT * playback.DELAY_SPEED)
      .to(0.2, { opacity: DIM })
      .start();
  }

  private _removeAllBuff(): void {
    this._armyData.clear();
    for (const effect of this._buffEffectMap.values()) {
      effect.destroy();
    }
    this._buffEffectMap.clear();
    this._buffMarks.show([]);
  }

  /** The sign of full morale lasts as long as there is somebody who has it. */
  private _showMorale(): void {
    const isFull = this._armyData.morale >= FULL_MORALE && !this.isDie();
    this._moralefullIcon.active = isFull;
    if (isFull) {
      this._moraleEffect ??= playEffect(this._moralefullIcon, 'TX026', { isLooping: true });
    }
  }

  private get _momentaryEffects(): readonly Node[] {
    return [
      this._onBuffIcon,
      this._onDebuffIcon,
      this._onOtherBuffIcon,
      this._effectIcon,
      this._launchIcon,
      this._moraleIcon,
      this._demoraleIcon,
    ];
  }

  // The tip over it

  private _onArmyTouchStart({ location }: PointerInput): void {
    EventCenter.instance.emit(EventEnum.BATTLE_TIPS_SHOW, { data: this._armyData, pos: location });
  }

  private _onArmyTouchEnd(): void {
    EventCenter.instance.emit(EventEnum.BATTLE_TIPS_HIDE);
  }
}

function soldierName(number: number): string {
  return `soldier_${number}`;
}

/** Puts an effect where its row says or, without one, so that its upper part stands over the army. */
function placeSkillEffect(effect: SingleEffectNode): void {
  const row = effectRow(effect.name);
  if (row) {
    effect.setPosition(row.shiftX, row.shiftY + Army.Y_CORRECT);
  } else {
    effect.setPosition(0, -effect.getOriginalSize().height / 4);
  }
}
