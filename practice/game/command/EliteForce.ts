import { TRAIN_STATUS_TYPE } from '@/core/enum/CommandEnum';
import { eliteForceSkill, eliteForceSoldier } from '@/network/protocol/ProtocolCommand';
import { CARD_COST_TIME, skillAt, UNLOCK_TIME } from '@/rules/eliteForces';
import type { EliteForceRates, EliteForceRow } from '@/static_data/EliteForceJson';
import { EliteForceLvUpJson } from '@/static_data/EliteForceLvUpJson';
import { table } from '../table';
import { endOf, secondsUntil } from '../time';

const { lvMap: levels } = table(EliteForceLvUpJson);
const { UNLOCK, NONE, UPGRADE } = TRAIN_STATUS_TYPE;

/** An elite force of a player. */
export class EliteForce {
  /** Levels of its skills, by index. */
  skills = [0, 0, 0];

  private _level = 1;
  private _state = NONE;
  /** End of its training or waiting time, in milliseconds since 1970. */
  private _end = 0;

  constructor(readonly row: EliteForceRow) {}

  /** New force, which has to wait before its first training. */
  static won(row: EliteForceRow): EliteForce {
    const force = new EliteForce(row);
    force._level = 0;
    force._state = UNLOCK;
    force._end = endOf(UNLOCK_TIME);
    return force;
  }

  get level(): number {
    this._settle();
    return this._level;
  }

  get state(): TRAIN_STATUS_TYPE {
    this._settle();
    return this._state;
  }

  /** Attack and defence rates for its general. */
  get rates(): EliteForceRates {
    return levels.get(this.row.ident)?.get(this.level) ?? this.row;
  }

  /** Ids of its learned skills. */
  get skillIds(): number[] {
    const { skillId1, skillId2, skillId3 } = this.row;
    return [skillId1, skillId2, skillId3].flatMap((ids, pos) => {
      const level = this.skills[pos];
      return level > 0 ? skillAt(ids, pos, level) : [];
    });
  }

  /** Price of the next level. */
  get next() {
    return levels.get(this.row.ident)?.get(this.level);
  }

  /** Books that all levels have cost, including the present training. */
  get books(): number {
    const rows = [...(levels.get(this.row.ident)?.values() ?? [])];
    const next = this.level + Number(this.state === UPGRADE);
    const done = rows.filter(({ level }) => level > 0 && level < next);
    return done.reduce((sum, { Reward: [price] }) => sum + (price?.num ?? 0), 0);
  }

  train(): void {
    this._end = endOf(60 * (this.next?.needTime ?? 0));
    this._state = UPGRADE;
  }

  /** Shortens the training by the cards' time in real seconds, not in the tables' faster ones. */
  hurry(cards: number): void {
    this._end -= cards * CARD_COST_TIME * 1000;
  }

  reset(level = 1): void {
    this._level = level;
    this._state = NONE;
  }

  tell(general_id: number): eliteForceSoldier {
    const { row, level, rates, state, skills } = this;
    const whole = state === UNLOCK ? UNLOCK_TIME : 60 * (this.next?.needTime ?? 0);
    return Object.assign(new eliteForceSoldier(), {
      soldier_id: row.ident,
      general_id,
      level,
      train_state: state,
      add_up_time: state === NONE ? 0 : whole - secondsUntil(this._end),
      attack_atk: rates.strengthAtkRate,
      attack_atk_def: rates.strengthDefRate,
      leader_atk: rates.leaderAtkRate,
      leader_atk_def: rates.leaderDefRate,
      policy_atk: rates.intellectAtkRate,
      policy_atk_def: rates.intellectDefRate,
      skill_list: skills.map((value, pos) => {
        return Object.assign(new eliteForceSkill(), { pos, level: value });
      }),
    });
  }

  private _settle(): void {
    if (this._state !== NONE && Date.now() >= this._end) {
      this._state = NONE;
      this._level++;
    }
  }
}
