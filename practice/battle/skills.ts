import type { BattleAtkTypeEnum } from '@/core/enum/BattleEnum';
import type { DAMAGE_TYPE } from '@/core/enum/TypeEnum';
import { rowOf } from '@/static_data/BaseStaticDataJson';
import type { SkillRow } from '@/static_data/SkillJson';
import { rowsOf } from '../tables';
import { type Buff, VALUES } from './buffs';

/** On whose side a skill works: the rows of "SkillTarget" in the types table. */
export enum Side {
  FOES = 1,
  FRIENDS = 2,
  SELF = 3,
}

/** How many it reaches there: the rows of "SkillTargetType". */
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

/** What a skill does in battle. */
export interface Skill {
  readonly id: number;
  readonly when: BattleAtkTypeEnum;
  /** Blows and, of the kind `ASSIST`, help; measured by the common blow. */
  readonly effects: readonly (Aim & { readonly damage: DAMAGE_TYPE; readonly power: number })[];
  readonly buffs: readonly (Aim & Gift)[];
}

/** A buff that is laid on troops. */
export interface Gift {
  readonly type: Buff;
  readonly value: number;
  readonly rounds: number;
}

/** How hard skills that grow strike, or help, each of those whom they reach. */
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
