/*
 * Draws one step of the ladder of buffs, highlighted when it is the country's present one. show
 * sets ground and colours for both cases, so the same node can lose the highlight when another
 * step is reached; a value of 5 reads "+5%".
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref } from '@/engine';
import type { RedLandCityBuff } from '@/static_data/RedLandCityBuffJson';
import { INK } from '@/theme';

/** One step of a country's buff: its condition and its effect. */
export class NizhanStep extends UIItem {
  private _ground = ref(Node, 'ground');
  private _name = ref(Label, 'name');
  private _gain = ref(Label, 'gain');

  show({ name, value }: RedLandCityBuff, isOwn: boolean): void {
    this._ground.active = isOwn;
    this._name.text = name;
    this._name.node.color = isOwn ? INK.gold : INK.sand;
    this._gain.text = `+${value}%`;
    this._gain.node.color = isOwn ? INK.gain : INK.sand;
  }
}
