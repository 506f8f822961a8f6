import { BaseStaticDataJson, type KeyedRows, rowOf } from './BaseStaticDataJson';
import { handedIn } from './handedIn';
import type { SkillUpgradeRow } from './SkillUpgradeJson';

/** Targets of a part of a skill. */
interface SkillAim {
  /** A "SkillTarget" of the types table. */
  target: number;
  /** A "SkillTargetType" of the types table. */
  range: number;
}

export interface SkillRow {
  ident: number;
  name: string;
  icon: string;
  /** A `BattleAtkTypeEnum`. */
  type: number;
  /** Words of its general in battle. */
  words?: string;
  /** Effect of his call on the field, as a picture for the left side. */
  fieldPicture?: string;
  /**
   * Description of the skill. "{1}" stands for the first value of effect 1, "{2}" for its second,
   * "{3}" for the first of effect 2 and so on; "{1%}" shows a fraction in percent.
   */
  tooltip: string;
  /** Effects by number, from 1. What only lasts is a buff. */
  Effect?: KeyedRows<SkillAim & { value: number; damageType: number }>;
  /** `buffType` is a "Buff" of the types table. */
  Buff?: KeyedRows<SkillAim & { effectValue: number; buffType: number; rounds: number }>;
  /**
   * Effect pictures of the battle; the columns are those of `BattleSkillIconEnum`. Skills that shoot have
   * ids below 507, all others higher ones, with a few exceptions that the battle knows.
   */
  launchIcon?: string;
  effectIcon?: string;
  effectBuffIcon?: string;
  shotIcon?: string;
}

const PLACEHOLDER = /\{(?:(\d+)|(\d)%)\}/;

/** The skills of generals and soldiers. */
export class SkillJson extends BaseStaticDataJson<SkillRow> {
  static readonly FILE_NAME = 'Skill';
  protected readonly topKey = 'Skill';

  getSkillById(id: number | string): SkillRow | null {
    return this.getItemById(id);
  }

  getSkillNameById(id: number): string {
    return this.getItemById(id)?.name ?? '';
  }

  /** Description of a skill in words, without its first numbers, which are small. */
  getSkillAboutById(id: number): string {
    return this.getItemById(id)?.tooltip.replace(/\{\d%?\}%?/g, '') ?? '';
  }

  /**
   * Description of a skill at a level. With `isLevelValue` it contains only the growth, without the
   * skill's base value.
   */
  getSkillDescById(id: number, level: number, isLevelValue = false): string {
    const skill = this.getItemById(id);
    const upgrade = handedIn.tables().skillUpgrade.getItemById(id);
    let text = skill?.tooltip ?? '';
    if (!skill || !upgrade) {
      return text;
    }

    for (let found = PLACEHOLDER.exec(text); found; found = PLACEHOLDER.exec(text)) {
      const [placeholder, number, percentNumber] = found;
      const value = level
        ? this._valueOf(skill, upgrade, Number(number ?? percentNumber), level, isLevelValue)
        : 0;
      if (value === null) {
        break;
      }
      text = text.replace(placeholder, percentNumber ? toPercent(value) : toText(value));
    }
    return text;
  }

  /** The value of a placeholder, or null when the tables lack it. */
  private _valueOf(
    skill: SkillRow,
    upgrade: SkillUpgradeRow,
    placeholder: number,
    level: number,
    isLevelValue: boolean,
  ): number | null {
    const effectId = Math.ceil(placeholder / 2);
    const effect = rowOf(skill.Effect ?? {}, effectId);
    const buff = rowOf(skill.Buff ?? {}, effectId);
    const { skillUpgrade } = handedIn.tables();
    const growth = skillUpgrade.getSkillEffectById(upgrade, effectId);
    const one = growth && skillUpgrade.getSkillEffectLevel(growth, 1);
    const ten = growth && skillUpgrade.getSkillEffectLevel(growth, 10);
    if (!(effect || buff) || !one || !ten) {
      return null;
    }

    // Every tenth level grows by the step of level 10, all others by that of level 1.
    const tens = Math.floor(level / 10);
    const ones = level - tens;
    if (placeholder % 2 === 0) {
      return ten.value2 * tens + one.value2 * ones;
    }
    const sum = ten.value1 * tens + one.value1 * ones;
    if (isLevelValue) {
      return sum;
    }
    const base = effect ? effect.value : buff?.effectValue;
    return (base || 0) * sum;
  }
}

/** Twelve digits are exact enough and hide what binary fractions add. */
const toText = (value: number) => String(Number(value.toPrecision(12)));

const toPercent = (value: number) => String(Math.round(value * 10000) / 100);
