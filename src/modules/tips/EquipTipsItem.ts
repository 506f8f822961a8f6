/*
 * Fills the part below the head in three sections: attributes, refining and stamps. OwnedItemTip
 * calls show once the head is written, and show hands the same record to each section. Lines with
 * a number go through showGain, which switches a line off unless its gain is above 0. Refining and
 * stamps also switch off their whole group, when no attribute name is found or no stamp id is
 * above 0.
 */
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { EFFECT_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Node, RichText, ref, withCommas } from '@/engine';
import { getEtchName } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { OwnedItemTip } from './OwnedItemTip';
import { richValue } from './richValue';

/** The kinds of an item's three stamps. */
const STAMPS = [REWARD_GOODS_TYPE.ATTACK, REWARD_GOODS_TYPE.DEFENSE, REWARD_GOODS_TYPE.PRIVATES];

/** The tip of a weapon, a horse or whatever else a general wears. It shows only what the item has. */
export class EquipTipsItem extends OwnedItemTip {
  private _mainAtt = ref(RichText, 'attributes/main_att');
  private _soldier = ref(RichText, 'attributes/soldier');
  private _crit = ref(RichText, 'attributes/crit');
  private _back = ref(RichText, 'attributes/back');
  private _injure = ref(RichText, 'attributes/injure');
  private _refineParent = ref(Node, 'refine_parent');
  private _refine = ref(RichText, 'refine_parent/refine');
  private _stampParent = ref(Node, 'stamp_parent');
  /**
   * Slot 0 holds stamp_1, which keeps the index in step with STAMPS and stampsData.
   */
  private _stamps = [1, 2, 3].map((slot) => ref(RichText, `stamp_parent/stamp_${slot}`));

  protected override show(item: EquipmentData): void {
    this._showAttributes(item);
    this._showRefining(item);
    this._showStamps(item);
  }

  private _showAttributes(item: EquipmentData): void {
    showGain(this._mainAtt, item.effectName, item.effectCurVal);
    showGain(this._soldier, nameOf(EFFECT_TYPE.MILITARY_STRENGTH), item.epSoldierNum);
    showGain(this._crit, nameOf(EFFECT_TYPE.CRIT_PROBABILITY), item.critRateVal);
    showGain(this._back, nameOf(EFFECT_TYPE.BEAT_BACK_PROBABILITY), item.beatBackRateVal);
    showGain(this._injure, nameOf(EFFECT_TYPE.REDUCTION_PERCENT), item.decInjureRateVal);
  }

  private _showRefining({ type, attrId1, attrId2 }: EquipmentData): void {
    const attributes = StaticData.instance.enchantJson.enchantMap1.get(type);
    // An id that the map does not know yields an empty array, which flatMap removes. Ids 1 and 0,
    // with only 1 in the map, give one name and no blank line.
    const names = [attrId1, attrId2].flatMap((id) => attributes?.get(id)?.name ?? []);
    this._refineParent.active = names.length > 0;
    this._refine.text = names.join('\n');
  }

  private _showStamps({ stampsData }: EquipmentData): void {
    this._stampParent.active = stampsData.some((stamp) => stamp > 0);
    for (const [slot, line] of this._stamps.entries()) {
      // The slot ties label, kind and id together: with stampsData [5, 0, 7], slot 2 looks up
      // PRIVATES with id 7.
      const [kind, id] = [STAMPS[slot], stampsData[slot]];
      const stamp = StaticData.instance.etched.getEtchedByType(kind, id);
      // A stamp that is not found counts as a gain of 0, which hides its line.
      showGain(line, getEtchName(kind, id), stamp?.value ?? 0);
    }
  }
}

function nameOf(effect: EFFECT_TYPE): string {
  return StaticData.instance.types.getEffectTypeName(effect);
}

/** A line without a gain takes no room. */
function showGain(line: RichText, name: string, gain: number): void {
  line.node.active = gain > 0;
  line.text = name + richValue(`  +${withCommas(gain)}`);
}
