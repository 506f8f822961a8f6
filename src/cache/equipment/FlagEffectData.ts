/*
 * Joins a battle flag's effect, as the server sends it, with the name and regulation from the
 * static table.
 */
import type { BattleFlagEffect } from '@/network/protocol/ProtocolEquipment';
import { StaticData } from '@/static_data/StaticData';
import { percentOf } from '@/utils/percentOf';

/** One effect of a battle flag. */
export class FlagEffectData {
  effectType = 0;
  /** A fraction. */
  effectVal = 0;
  effectName = '';
  effectRegulation = '';

  /** The effect in percent. */
  get percent(): number {
    return percentOf(this.effectVal);
  }

  updateFlagInfo({ effect_type, effect_value }: BattleFlagEffect): void {
    const row = StaticData.instance.types.getFlagEffectById(effect_type);
    this.effectType = effect_type;
    this.effectVal = effect_value;
    // Without a table row both texts are still overwritten, so a record filled again keeps nothing
    // of its former effect.
    this.effectName = row?.name ?? '';
    this.effectRegulation = row?.regulation ?? '';
  }
}
