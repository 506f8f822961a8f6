/*
 * Plays the recorded steps of a battle one at a time on the armies and the field. The caller hands
 * show the steps of an action, an index and a goOn, which is called when the next step may begin.
 * An attack step stores the skill, the attacker, and whether a shot and a critical hit are due;
 * the hurt, buff and morale steps after it read that state, so they have to be shown in order.
 * Rests and shots run as tweens of the field, which is how stop can break them off.
 */
import { ActionEnum } from '@/core/enum/ActionEnum';
import {
  BattleActionType,
  BattleAtkEffectEnum,
  BattleAtkTypeEnum,
  BattleBallisticExtraEnum,
  BattleBuffEffectEnum,
  BattleFullEnum,
  BattleSideEnum,
  BattleSkillIconEnum,
} from '@/core/enum/BattleEnum';
import { TypeXmlEnum } from '@/core/enum/TypeXmlEnum';
import { distance, type Node, type Point, screen, stopTweens, tween } from '@/engine';
import type { SkillRow } from '@/static_data/SkillJson';
import { StaticData } from '@/static_data/StaticData';
import type {
  BattleAction,
  BattleTargetAtk,
  BattleTargetBuff,
  BattleTargetHurt,
  BattleTargetMorale,
} from '@/utils/BattleReport';
import type { Army, Light } from './Army';
import { BattleAttackData, type BattleEffectVo } from './BattleAttackData';
import type { BattleSounds } from './BattleSounds';
import { effectRow, playEffect } from './effects';
import { playback } from './playback';
import { isArcher, needsRoom } from './ranks';
import type { Troops } from './Troops';

/** Goes on with the battle. Each step calls it once, whatever is missing. */
type GoOn = () => void;
/** Effect on a target. */
type Hit = readonly [effectName: string, suffix?: BattleBallisticExtraEnum];

const { LAUNCH, FLIGHT, HIT } = BattleBallisticExtraEnum;
const { LAUNCH_ICON, EFFECT_ICON, EFFECT_BUFF_ICON, SHOT_ICON } = BattleSkillIconEnum;

/** Effects of common attacks in close combat and from a distance. */
const BLOW = 'CLASH';
const ARROWS = 'ARROWS';

/** Skills from 507 on begin at the army and then show on the targets; earlier ones fly to them. */
const FIRST_LAUNCHED = 507;
/**
 * Exceptions on both sides of 507: launched although earlier, and below, shot although later.
 */
const ALSO_LAUNCHED = [428];
const STILL_SHOT = [540, 633, 643];
/** The field's effect of the first does not hold up the battle, that of the second does even if it is small. */
const FULL_BESIDE_ATTACK = 730;
const FULL_BEFORE_GOING_ON = 732;

/** Seconds of rest after a step that shows itself in passing, and after the end of an army. */
const GLANCE = 0.25;
const LOSS_OF_ARMY = 0.45;

const MORALE_EFFECTS = { gain: 'RAISE', loss: 'LOWER' };

/** Announces skills over the whole field. */
export interface SkillBanners {
  /** The skill of a side's lord; the battle waits for its end. */
  announceLord(side: BattleSideEnum, skillId: number, goOn: GoOn): void;
  /**
   * Takes no goOn: the attack runs on beside the banner.
   */
  announceGeneral(army: Army, skill: SkillRow): void;
}

/** Shows the single steps of a battle: who strikes, what flies, whom it hits. */
export class BattleSteps {
  /**
   * Holds the skill of the latest attack, also for the hurt, buff and morale steps that follow it.
   */
  private readonly _attackData = new BattleAttackData();
  private _attacker: Army | null = null;
  /** Whether a projectile still has to fly to the targets of the next step. */
  private _isLoosed = false;
  /**
   * Whether the next hit shakes the battlefield; the shake itself resets it.
   */
  private _isCritical = false;

  /**
   * @param _field holds what belongs to no single army
   * @param _troopsMap the armies by their sides
   */
  constructor(
    private readonly _field: Node,
    private readonly _troopsMap: ReadonlyMap<number, Troops>,
    private readonly _banners: SkillBanners,
    private readonly _sounds: BattleSounds,
  ) {}

  /** Forgets the attack that was shown last. */
  clear(): void {
    this._attackData.clear();
    this._attacker = null;
    this._isLoosed = false;
    this._isCritical = false;
    this._lightAll('day');
  }

  /** Breaks off whatever is under way on the field. */
  stop(): void {
    this.clear();
    // Rests and shots wait in tweens of the field, so their goOn must not outlive them here. The
    // shots' pictures are children of the field and go with destroyChildren.
    stopTweens(this._field);
    this._field.setPosition(0, 0);
    this._field.destroyChildren();
  }

  /** Shows one of an action's steps. */
  show(steps: readonly BattleAction[], index: number, goOn: GoOn): void {
    const step = steps[index];
    switch (step.action) {
      case BattleActionType.ACTION_TYPE_ATK:
        // Gets the later steps too, since an attack step names only the attacker; the targets
        // stand in the hurt steps after it.
        this._light(step.side, step.targets[0], steps.slice(index + 1));
        this._attack(step.side, step.targets[0], goOn);
        break;
      case BattleActionType.ACTION_TYPE_HURT:
        this._hurt(step.side, step.targets, goOn);
        break;
      case BattleActionType.ACTION_TYPE_BUFF:
        this._buff(step.side, step.targets[0]);
        // _buff reports no end, so a fixed rest gives time to see it.
        this._rest(GLANCE, goOn);
        break;
      case BattleActionType.ACTION_TYPE_BUFF2:
        this._buff(step.side, step.targets[0], step.targets[0].extra);
        this._rest(GLANCE, goOn);
        break;
      case BattleActionType.ACTION_TYPE_MORALE:
        this._changeMorale(step.side, step.targets);
        // Morale does not hold up the battle.
        goOn();
        break;
      case BattleActionType.ACTION_TYPE_RELIVE: {
        const [{ pos, soldiers }] = step.targets;
        const army = this._armyAt(step.side, pos);
        army?.relive(soldiers);
        this._act(army, ActionEnum.CHEER, goOn);
        break;
      }
      default:
        goOn();
    }
  }

  // Attacks

  private _attack(side: number, target: BattleTargetAtk, goOn: GoOn): void {
    const army = this._armyAt(side, target.pos);
    this._attackData.setSkill(target.skillId);
    // Set before the way out below, so that a missing attacker does not leave the former one in
    // place for the next hits.
    this._attacker = army ?? null;
    this._isLoosed = true;
    this._isCritical =
      target.effect === BattleAtkEffectEnum.CRITICAL ||
      target.effect === BattleAtkEffectEnum.CRITICAL_BACK;
    if (!army) {
      goOn();
      return;
    }
    const { type } = this._attackData;
    if (type === BattleAtkTypeEnum.PRE_WAR) {
      this._preWarAttack(army, target.skillId, goOn);
    } else if (type === BattleAtkTypeEnum.PRE_ROUND) {
      this._preRoundAttack(army, goOn);
    } else if (type === BattleAtkTypeEnum.SKILL) {
      this._skillAttack(army, goOn);
    } else {
      army.strike(goOn);
    }
    if (type !== BattleAtkTypeEnum.COMMON) {
      this._sounds.play('drum');
    } else if (needsRoom(army.armyData.soldierId)) {
      this._sounds.play('hooves');
    }
    // PRE_WAR is left out because _preWarAttack sees to its announcement.
    if (type === BattleAtkTypeEnum.SKILL || type === BattleAtkTypeEnum.PRE_ROUND) {
      this._announce(army);
    }
    army.playExtraEffect(target.effect);
  }

  /** Highlights the attacker and his target, and darkens all others until the hit. */
  private _light(side: number, { pos }: BattleTargetAtk, later: readonly BattleAction[]): void {
    // Hurt steps up to the next attack belong to this one. With -1 no attack follows, and the
    // whole rest is searched.
    const end = later.findIndex(({ action }) => action === BattleActionType.ACTION_TYPE_ATK);
    this._lightAll('shade');
    this._armyAt(side, pos)?.setLight('ring');
    for (const step of end < 0 ? later : later.slice(0, end)) {
      if (step.action === BattleActionType.ACTION_TYPE_HURT) {
        for (const target of step.targets) {
          this._armyAt(step.side, target.pos)?.setLight('ring');
        }
      }
    }
  }

  private _lightAll(light: Light): void {
    for (const troops of this._troopsMap.values()) {
      for (const army of troops.getAllArmy()) {
        army.setLight(light);
      }
    }
  }

  /**
   * A launched skill needs only its launch effect. The others also pass on the shot, which stands
   * in at the army if there is no launch effect.
   */
  private _skillAttack(army: Army, goOn: GoOn): void {
    const launch = this._attackData.getBattleEffectVo(LAUNCH_ICON);
    if (isLaunched(this._attackData.skillId)) {
      this._launch(army, launch, goOn);
    } else {
      this._shoot(army, launch, this._attackData.getBattleEffectVo(SHOT_ICON), goOn);
    }
  }

  /**
   * One call gets goOn in each case and so sets the pace: the strike if there is no launch effect
   * or for skill 730, otherwise the effect, with the strike running beside it.
   */
  private _launch(army: Army, launch: BattleEffectVo | null, goOn: GoOn): void {
    const { skillId } = this._attackData;
    if (!launch) {
      army.strike(goOn);
    } else if (skillId === FULL_BESIDE_ATTACK) {
      this._playFullSceneEffect(launch.skill_name);
      army.strike(goOn);
    } else if (launch.is_full === BattleFullEnum.FULL || skillId === FULL_BEFORE_GOING_ON) {
      army.strike();
      this._playFullSceneEffect(launch.skill_name, goOn);
    } else {
      army.strike();
      army.playLaunchIcon(launch.skill_name, goOn);
    }
  }

  /**
   * Shows how a shot leaves the army; its flight follows in _hurt. An effect that fills the field
   * comes first, then a launch effect beside the strike, then the shot's own picture, and a bare
   * strike if there is neither.
   */
  private _shoot(
    army: Army,
    launch: BattleEffectVo | null,
    shot: BattleEffectVo | null,
    goOn: GoOn,
  ): void {
    const first = launch ?? shot;
    if (first?.is_full === BattleFullEnum.FULL) {
      army.strike();
      this._playFullSceneEffect(first.skill_name, goOn);
    } else if (launch) {
      army.playLaunchIcon(launch.skill_name);
      army.strike(goOn);
    } else if (shot) {
      // A shot listed under its bare name is played with the suffix for the launch, another one
      // without a suffix.
      const hasParts = StaticData.instance.txCfg.isTxExist(shot.skill_name);
      army.strike();
      army.playLaunchIcon(shot.skill_name, goOn, hasParts ? LAUNCH : '');
    } else {
      army.strike(goOn);
    }
  }

  /** Plays the skills that lords and generals use before the battle. */
  private _preWarAttack(army: Army, skillId: number, goOn: GoOn): void {
    const attack = () => this._skillAttack(army, goOn);
    // The lord's skill holds the attack back until its banner has ended; a general's is announced
    // as the attack begins.
    if (skillId === this._troopsMap.get(army.side)?.masterSkill) {
      this._banners.announceLord(army.side, skillId, attack);
    } else {
      this._announce(army);
      attack();
    }
  }

  private _preRoundAttack(army: Army, goOn: GoOn): void {
    this._skillAttack(army, goOn);
  }

  private _announce(army: Army): void {
    const skill = this._attackData.skillInfo;
    // Without skill data the name on the army is emptied and no banner is shown.
    army.setSkillName(skill?.name ?? '');
    if (skill) {
      this._banners.announceGeneral(army, skill);
    }
  }

  // Hits

  private _hurt(side: number, targets: readonly BattleTargetHurt[], goOn: GoOn): void {
    // Positions without an army drop out. If none is left the step has to end here, since _flyTo
    // would have no arrival to count and would never go on.
    const armies = targets.flatMap(({ pos }) => this._armyAt(side, pos) ?? []);
    if (armies.length === 0) {
      goOn();
      return;
    }
    // The first hurt step after an attack uses up the shot; further ones of the same attack hit at
    // once.
    const shot = this._isLoosed ? this._shotName : '';
    this._isLoosed = false;
    const hit = () => this._flightHitCallback(side, targets, goOn);
    if (shot && this._attacker) {
      this._sounds.play('volley');
      this._flyTo(armies, shot, this._attacker, hit);
    } else {
      hit();
    }
  }

  /**
   * Applies the losses, after the flight or directly. The first army found sets the pace with its
   * HIT action, and the battle does not wait for the others; if that army has fallen, a rest of
   * 0.45 follows.
   */
  private _flightHitCallback(side: number, targets: readonly BattleTargetHurt[], goOn: GoOn): void {
    if (this._isCritical) {
      this._shake();
    }
    // Without a target whose hurt is above 0 no blow is heard.
    if (targets.some((target) => target.hurt > 0)) {
      this._sounds.play('blow');
    }
    let first: Army | undefined;
    for (const { pos, hurt } of targets) {
      const army = this._armyAt(side, pos);
      army?.hurt(hurt, ...this._hitOf(hurt));
      first ??= army;
    }
    const rest = first?.isDie() ? LOSS_OF_ARMY : 0;
    this._act(first, ActionEnum.HIT, () => this._rest(rest, goOn));
  }

  /** Name of the projectile; empty for none. */
  private get _shotName(): string {
    // Of the common attacks those of archers have a shot. A skill has one if it has a shot effect
    // that does not fill the field, and if it is not launched.
    const { type, skillId } = this._attackData;
    if (type === BattleAtkTypeEnum.COMMON) {
      return this._attacker && isArcher(this._attacker.armyData.soldierId) ? ARROWS : '';
    }
    const shot = this._attackData.getBattleEffectVo(SHOT_ICON);
    const flies = shot && !isLaunched(skillId) && shot.is_full !== BattleFullEnum.FULL;
    return flies ? shot.skill_name : '';
  }

  private _hitOf(hurt: number): Hit {
    const { type, skillId } = this._attackData;
    if (type === BattleAtkTypeEnum.COMMON) {
      // Losses without an attack have their own sign on the army.
      const blow = this._attacker ? BLOW : '';
      // Arrows end in their own hit effect, other common attacks in a blow.
      return this._shotName ? [this._shotName, HIT] : [blow];
    }
    if (!isLaunched(skillId)) {
      return [this._shotName, HIT];
    }
    const harm = this._attackData.getBattleEffectVo(EFFECT_ICON);
    const gain = this._attackData.getBattleEffectVo(EFFECT_BUFF_ICON);
    // Prefers the gain effect if hurt is 0 or less and the harm effect above 0; either stands in
    // if the other is missing.
    const effect = hurt <= 0 ? (gain ?? harm) : (harm ?? gain);
    const name = effect?.skill_name ?? '';
    return [StaticData.instance.txCfg.isTxExist(name) ? name : ''];
  }

  /** Sends the shot to all targets, and goes on when the last of them has been reached. */
  private _flyTo(targets: readonly Army[], shot: string, attacker: Army, goOn: GoOn): void {
    // The shots share one speed, so nearer targets are reached earlier. Counting the arrivals down
    // calls goOn once, with the last.
    let left = targets.length;
    const arrive = () => {
      left--;
      if (left === 0) {
        goOn();
      }
    };
    const flip = attacker.side === BattleSideEnum.RIGHT;
    for (const target of targets) {
      this._playFlightEffect(
        shot,
        this._placeOf(attacker),
        this._placeOf(target),
        flip,
        arrive,
        FLIGHT,
      );
    }
  }

  private _playFlightEffect(
    path: string,
    start: Point,
    end: Point,
    flip: boolean,
    goOn: GoOn,
    suffix: BattleBallisticExtraEnum | '' = '',
  ): void {
    // With effects switched off nothing flies, and the hit follows at once.
    if (!playback.IS_EFFECT) {
      goOn();
      return;
    }
    const {
      flyStartX = 0,
      flyStartY = 0,
      flyEndX = 0,
      flyEndY = 0,
    } = effectRow(path, suffix) ?? {};
    // Without a row the offsets are 0. Number keeps the plus sign from joining texts.
    const from = { x: start.x + Number(flyStartX), y: start.y + Number(flyStartY) };
    const to = { x: end.x + Number(flyEndX), y: end.y + Number(flyEndY) };
    // The absolute width gives the same rise in both directions: from (0, 0) to (-300, 300) it is
    // 45 degrees. A shot from the right side keeps its scale and turns by -45; one from the left
    // is mirrored and turns by 45.
    const rise = Math.atan2(to.y - from.y, Math.abs(to.x - from.x)) * (180 / Math.PI);
    const shot = playEffect(this._field, path + suffix, {
      ...from,
      scaleX: flip ? 1 : -1,
      angle: flip ? -rise : rise,
      speed: 1,
      isLooping: true,
    });
    // On the field, since a shot whose pictures are missing is gone at once.
    tween(this._field)
      .parallel(tween(shot).to(distance(from, to) / playback.SKILL_SHOT_SPEED, to))
      .call(goOn)
      .call(() => shot.destroy())
      .start();
  }

  /**
   * The default goOn does nothing, for the case in which the strike goes on with the battle.
   */
  private _playFullSceneEffect(path: string, goOn: GoOn = () => {}): void {
    if (!playback.IS_EFFECT) {
      goOn();
      return;
    }
    const row = effectRow(path);
    // With Top set, shiftY counts down from the upper edge, otherwise from the middle: a visible
    // height of 1000 and a shiftY of 100 give 500 - 100 = 400 in place of 100.
    const top = screen.visibleSize.height / 2;
    playEffect(this._field, path, {
      x: row?.shiftX ?? 0,
      y: row?.Top ? top - row.shiftY : (row?.shiftY ?? 0),
      scaleX: row?.scaleX ?? 1,
      scaleY: row?.scaleY ?? 1,
      sample: playback.BUFF_SAMPLE,
      speed: 0.8 * playback.SPEED,
      ended: goOn,
    });
  }

  // Buffs and morale

  private _buff(side: number, { type, state, poses }: BattleTargetBuff, extra?: number): void {
    const row = StaticData.instance.types.getTypeInfoById(type, TypeXmlEnum.BUFF);
    // The picture belongs to the skill of the latest attack and is shown only for a state above 0.
    const effect = state > 0 ? this._attackData.getBattleEffectVo(EFFECT_BUFF_ICON) : null;
    for (const pos of poses) {
      const army = this._armyAt(side, pos);
      // Compared with undefined, since an extra of 0 still has to reach setBuff2.
      if (extra === undefined) {
        army?.setBuff(type, state);
      } else {
        army?.setBuff2(type, state, extra);
      }
      army?.playSkillBuffEffect(
        row?.isBuff ?? BattleBuffEffectEnum.OTHER,
        effect?.skill_name ?? '',
      );
    }
  }

  /** Shows a change of morale by a skill; normal changes are too frequent. */
  private _changeMorale(side: number, targets: readonly BattleTargetMorale[]): void {
    const isBySkill = this._attackData.type !== BattleAtkTypeEnum.COMMON;
    for (const { pos, change } of targets) {
      const army = this._armyAt(side, pos);
      const isLoss = change < 0;
      const effect = isLoss ? MORALE_EFFECTS.loss : MORALE_EFFECTS.gain;
      // The attacker's own change comes without an effect. A change of 0 counts as a gain.
      army?.playMorale(change, isBySkill && army !== this._attacker ? effect : '', isLoss);
    }
  }

  // Helpers

  private _armyAt(side: number, pos: number): Army | undefined {
    return this._troopsMap.get(side)?.getArmy(pos);
  }

  /**
   * Keeps the rule of GoOn if the army is missing: the battle goes on at once in place of waiting
   * for an action.
   */
  private _act(army: Army | undefined, action: ActionEnum, goOn: GoOn): void {
    if (army) {
      army.play(action, goOn);
    } else {
      goOn();
    }
  }

  /**
   * The pause is scaled by the playback's DELAY_SPEED. With 0 seconds goOn is called directly,
   * without a tween.
   */
  private _rest(seconds: number, goOn: GoOn): void {
    if (seconds > 0) {
      tween(this._field)
        .delay(seconds * playback.DELAY_SPEED)
        .call(goOn)
        .start();
    } else {
      goOn();
    }
  }

  /**
   * Goes through world coordinates, since shots are placed in those of the field.
   */
  private _placeOf(army: Army): Point {
    return this._field.toLocal(army.node.toWorld());
  }

  private _shake(): void {
    // Reset at once, so that a further hurt step of the same attack does not shake again. The
    // moves below add up to 0 (4 - 8 + 6 - 2 and 2 - 4 + 3 - 1), which brings the battlefield back
    // to its place.
    this._isCritical = false;
    const battlefield = this._field.parent;
    if (battlefield) {
      tween(battlefield)
        .by(0.03, { x: 4, y: 2 })
        .by(0.04, { x: -8, y: -4 })
        .by(0.03, { x: 6, y: 3 })
        .by(0.02, { x: -2, y: -1 })
        .start();
    }
  }
}

/** Whether a skill begins at its army and then shows on the targets, in place of flying to them. */
function isLaunched(skillId: number): boolean {
  // 506 flies and 507 is launched; 428 and 540 are exceptions the other way. Start, flight and hit
  // of a skill all ask here, so they agree on its kind.
  return (
    (skillId >= FIRST_LAUNCHED || ALSO_LAUNCHED.includes(skillId)) && !STILL_SHOT.includes(skillId)
  );
}
