import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';
import { INK, KitSprite } from '@/theme';

/** A difficulty to choose. */
export class KnightTowerLevelItem extends UIItem {
  private _ground = ref(KitSprite, '');
  private _text = ref(Label, 'text');

  show(level: number, isChosen: boolean): void {
    this._text.text = level;
    this._text.node.color = isChosen ? INK.gold : INK.sand;
    this._ground.part = isChosen ? 'ui/kit/listRowSelected' : 'ui/kit/listRow';
  }
}
