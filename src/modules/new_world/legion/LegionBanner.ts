import { Component, Label, Picture, ref } from '@/engine';
import { countryOf } from '@/modules/crops/countries';

/** The cloth has room for so many characters. */
const LETTERS = 2;

/** A legion's banner: the cloth of its country with the first characters of its name. */
export class LegionBanner extends Component {
  private _cloth = ref(Picture, 'cloth');
  private _letters = ref(Label, 'letters');

  show(country: number, name: string): void {
    this._cloth.path = `ui/scenes/legion/banner/${countryOf(country).name}`;
    this._letters.text = Array.from(name).slice(0, LETTERS).join('\n');
  }
}
