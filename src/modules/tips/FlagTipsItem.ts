/*
 * Fills the body of a flag's tip with the main attribute and a line for each effect. OwnedItemTip
 * writes the head first and asks writeLevel for the level, which here gives +0 where other gear
 * shows nothing.
 */
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import type { FlagEffectData } from '@/cache/equipment/FlagEffectData';
import { cloneNode, Node, RichText, ref, withCommas } from '@/engine';
import { OwnedItemTip } from './OwnedItemTip';
import { richValue } from './richValue';

/** The tip of a battle flag, with its effects. */
export class FlagTipsItem extends OwnedItemTip {
  private _mainAtt = ref(RichText, 'attributes/main_att');
  /** The first effect; the others are copies of it. */
  private _extraAtt = ref(RichText, 'attributes/extra_att');
  private _flagEffectParent = ref(Node, 'attributes');

  protected override show({ effectName, effectCurVal, flagEffects }: EquipmentData): void {
    this._mainAtt.text = effectName + richValue(`  +${withCommas(effectCurVal)}`);
    this._showEffects(flagEffects);
  }

  /** Flags tell their level from the first on. */
  protected override writeLevel(level: number): string {
    return richValue(` +${level}`);
  }

  private _showEffects([first, ...others]: readonly FlagEffectData[]): void {
    if (!first) {
      return;
    }
    this._extraAtt.text = describe(first);
    for (const effect of others) {
      // The prefab's own line already holds the first effect, so three effects need two copies.
      // They are appended in order and never removed, which relies on show running once for a tip.
      const line = cloneNode(this._extraAtt.node);
      const text = line.getComponent(RichText);
      if (text) {
        text.text = describe(effect);
      }
      this._flagEffectParent.addChild(line);
    }
  }
}

/**
 * The percentage is cut, not rounded: 12.5 is shown as 12%.
 */
const describe = ({ effectName, effectRegulation, percent }: FlagEffectData): string =>
  effectName + richValue(`  ${effectRegulation}${Math.trunc(percent)}%`);
