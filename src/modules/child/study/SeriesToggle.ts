import { VexaPath } from '@/config/VexaPath';
import { Component, Label, ref, Sprite, Toggle } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Pictures of the series, in their order. */
const PICTURES = ['xl025', 'xl030', 'xl034', 'xl037'];

/** Series of lessons to choose from; the choice is final. */
export class SeriesToggle extends Component {
  private _icon = ref(Sprite, 'icon');
  private _name = ref(Label, 'label_seriresName');
  private _toggle = ref(Toggle, '');

  ident = 0;

  get isChosen(): boolean {
    return this._toggle.isChecked;
  }

  show(ident: number, name: string, place: number): void {
    this.ident = ident;
    this._name.text = name;
    showAsyncImage(this._icon, VexaPath.CHILD_TRAIN_UI + PICTURES[place]);
  }

  choose(): void {
    this._toggle.setSilently(true);
  }
}
