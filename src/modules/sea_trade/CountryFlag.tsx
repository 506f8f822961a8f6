import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { Component, Label, ref } from '@/engine';
import { Seal } from '@/theme';
import type { Place, Size } from '@/theme/place';
import { getText } from '@/utils/getText';

const NAMES: Partial<Record<number, string>> = {
  [COUNTRY_TYPE.SHU]: '7513',
  [COUNTRY_TYPE.WU]: '7514',
  [COUNTRY_TYPE.WEI]: '7515',
};

/** Shows a country by its seal, and names its node by it. */
export class CountryFlag extends Component {
  private _label = ref(Label, 'seal/label');

  show(country: number): void {
    const name = NAMES[country];
    this.node.name = String(country);
    this.node.active = name !== undefined;
    this._label.text = name ? getText(name) : '';
  }
}

/** The seal of a country that is still to be told. */
export const CountrySeal = ({ size, ...place }: Place & { size: Size }) => (
  <node {...place}>
    <CountryFlag />
    <Seal name="seal" size={size} />
  </node>
);
