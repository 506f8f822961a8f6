/*
 * Turns an attribute gain into display data. Colour and label are worked out once in the
 * constructor, so a later change to the type or value does not reach them.
 */
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { StaticData } from '@/static_data/StaticData';

const COLOURS: Partial<Record<number, string>> = {
  [EFFECT_TYPE.LEADER]: '#1E90FF',
  [EFFECT_TYPE.ATTACK]: '#00FF00',
  [EFFECT_TYPE.MENTAL]: '#FFFF00',
};

/** Points of an attribute that a talk in the tavern gives. */
export class TavernEffectData {
  /** An `EFFECT_TYPE`. */
  effectType: number;
  effectValue: number;
  readonly colorHex: string;
  readonly text: string;

  constructor({ effectType, effectValue }: { effectType: number; effectValue: number }) {
    this.effectType = effectType;
    this.effectValue = effectValue;
    // Types without an entry in the table are shown in white.
    this.colorHex = COLOURS[effectType] ?? '#FFFFFF';
    this.text = `${StaticData.instance.types.getEffectTypeName(effectType)}*${effectValue}`;
  }
}
