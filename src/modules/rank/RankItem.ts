/*
 * Fills one row of a rank list through setters, which write a text or picture and show or hide its
 * node. reset hides all parts of the row, and the setters bring them back, so a row can be used
 * again for another entry.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { plainText } from '@/utils/plainText';

/** A line of a rank list: place, name, country and value. */
export class RankItem extends UIItem {
  /** The medals of the first three. */
  _rankIconAry: readonly string[] = [];
  /** The flags by the ids of their countries. */
  _countryIconAry: readonly string[] = [];

  private _rankIcon = ref(Sprite, 'rank_icon');
  private _countryIcon = ref(Sprite, 'country_icon');
  private _place = ref(Label, 'key_0');
  private _name = ref(Label, 'key_1');
  private _countryText = ref(Label, 'key_2');
  private _value = ref(Label, 'key_3');

  override onLoad(): void {
    super.onLoad();
    for (const label of this._labels) {
      label.text = '';
    }
    this._countryText.node.active = false;
  }

  set rank(place: number) {
    // Place 0 means no rank: the text is empty, and index -1 finds no medal, so the icon is hidden
    // too. Place 1 takes the medal at index 0.
    this._write(this._place, place || '');
    this._showIcon(this._rankIcon, this._rankIconAry[place - 1]);
  }

  set playerName(name: string) {
    this._write(this._name, plainText(name));
  }

  set country(id: number) {
    const flag = this._countryIconAry[id];
    this._showIcon(this._countryIcon, flag);
    this._write(this._countryText, getText('world.nocityfeature'));
    // This has to follow _write, which makes the label visible: the text stands in only for a
    // country without a flag.
    this._countryText.node.active = !flag;
  }

  set level(value: number | string) {
    this._write(this._value, value);
  }

  /** Shows an empty rank. */
  reset(): void {
    // The texts stay in the hidden labels; _write replaces them before a label is seen again.
    for (const { node } of [...this._labels, this._rankIcon, this._countryIcon]) {
      node.active = false;
    }
  }

  private get _labels(): Label[] {
    return [this._place, this._name, this._countryText, this._value];
  }

  private _write(label: Label, text: number | string): void {
    label.text = text;
    label.node.active = true;
  }

  private _showIcon(sprite: Sprite, path: string | undefined): void {
    sprite.node.active = Boolean(path);
    if (path) {
      showAsyncImage(sprite, path);
    }
  }
}
