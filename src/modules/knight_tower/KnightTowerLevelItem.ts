/*
 * Shows one level as a row, highlighted if it is chosen, and hands that level to chooseLevel when
 * the row is picked.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';
import { INK, KitSprite } from '@/theme';
import { chooseLevel } from './chooseLevel';

/** A difficulty to choose. */
export class KnightTowerLevelItem extends UIItem {
  private _ground = ref(KitSprite, '');
  private _text = ref(Label, 'text');

  private _level = 0;

  show(level: number, isChosen: boolean): void {
    // choose gets no argument and relies on this, so show has to come first.
    this._level = level;
    this._text.text = level;
    this._text.node.color = isChosen ? INK.gold : INK.sand;
    this._ground.part = isChosen ? 'ui/kit/listRowSelected' : 'ui/kit/listRow';
  }

  choose(): void {
    chooseLevel(this._level);
  }
}
