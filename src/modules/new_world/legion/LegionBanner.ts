import { countryOf } from '@/config/CountryConfig';
import { Component, Label, Picture, ref } from '@/engine';

/** Number of characters that fit on the cloth. */
const LETTERS = 2;

/** Banner of a legion: its country's cloth with the beginning of its name. */
export class LegionBanner extends Component {
  private _cloth = ref(Picture, 'cloth');
  private _letters = ref(Label, 'letters');

  show(country: number, name: string): void {
    this._cloth.path = `ui/scenes/legion/banner/${countryOf(country).name}`;
    this._letters.text = Array.from(name).slice(0, LETTERS).join('\n');
  }
}
