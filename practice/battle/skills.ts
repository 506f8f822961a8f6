import type { BattleAtkTypeEnum } from '@/core/enum/BattleEnum';
import type { DAMAGE_TYPE } from '@/core/enum/TypeEnum';
import { rowOf } from '@/static_data/BaseStaticDataJson';
import type { SkillRow } from '@/static_data/SkillJson';
import { rowsOf } from '../tables';
import { type Buff, VALUES } from './buffs';

/** Side that a skill affects, by the rows "SkillTarget" in the types table. */
export enum Side {
  FOES = 1,
  FRIENDS = 2,
  SELF = 3,
}

/** Number of targets, by the rows "SkillTargetType". */
export enum Reach {
  ONE = 1,
  FRONT = 2,
  REAR = 3,
  FILE = 4,
  ALL = 5,
}

export interface Aim {
  readonly target: Side;
  readonly range: Reach;
}

/** Effects of a skill in battle. */
export interface Skill {
  readonly id: number;
  readonly when: BattleAtkTypeEnum;
  /** Attacks, or healing for the kind `ASSIST`, as multiples of a normal attack. */
  readonly effects: readonly (Aim & { readonly damage: DAMAGE_TYPE; readonly power: number })[];
  readonly buffs: readonly (Aim & Gift)[];
}

/** Buff that a skill applies to troops. */
export interface Gift {
  readonly type: Buff;
  readonly value: number;
  readonly rounds: number;
}

/** Power of skills with levels on each target, by the number of targets. */
const POWERS: Readonly<Record<Reach, number>> = {
  [Reach.ONE]: 2.2,
  [Reach.FRONT]: 1.3,
  [Reach.REAR]: 1.3,
  [Reach.FILE]: 1.3,
  [Reach.ALL]: 0.85,
};

const rows = rowsOf<SkillRow>('Skill', 'Skill');

export function skillOf(id: number): Skill | undefined {
  const row = rowOf(rows, id);
  return row ? read(row) : undefined;
}

function read({ ident, type, tooltip, Effect = {}, Buff: buffs = {} }: SkillRow): Skill {
  const isGrowing = tooltip.includes('{');
  return {
    id: ident,
    when: type,
    effects: Object.values(Effect).map(({ target, range, damageType, value }) => {
      return {
        target,
        range,
        damage: damageType,
        power: isGrowing ? POWERS[range as Reach] : value,
      };
    }),
    buffs: Object.values(buffs).map(({ target, range, buffType, effectValue, rounds }) => {
      const value = isGrowing ? VALUES[buffType as Buff] : effectValue;
      return { target, range, type: buffType, value, rounds };
    }),
  };
}
