/*
 * Writes one effect into a striped row, as its name and the formatted gain.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref } from '@/engine';
import type { SealEffect } from './GeneralSealItem';
import { gainText } from './sealTexts';

/** Row of the worn seals' total effects. */
export abstract class GeneralSealEffectItem extends UIItem {
  private _bg = ref(Node, 'bg');
  private _title = ref(Label, 'title');
  private _value = ref(Label, 'value');

  initItem({ effect_type, effect_name, effect_val }: SealEffect, index: number): void {
    // Even indexes, 0 included, get the stripe.
    this._bg.active = index % 2 === 0;
    this._title.text = effect_name;
    this._value.text = gainText(effect_type, effect_val);
  }

  /**
   * Empties the texts and leaves the stripe as it was.
   */
  clearData(): void {
    this._title.text = '';
    this._value.text = '';
  }
}
