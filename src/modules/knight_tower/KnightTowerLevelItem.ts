import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';
import { INK, KitSprite } from '@/theme';

/** A difficulty to choose. */
export class KnightTowerLevelItem extends UIItem {
  private _ground = ref(KitSprite, '');
  private _text = ref(Label, 'text');

  private _level = 0;

  override init(level: number): void {
    this._level = level;
    this._text.text = level;
  }

  choose(level: number): void {
    const isChosen = level === this._level;
    this._ground.part = isChosen ? 'ui/kit/listRowSelected' : 'ui/kit/listRow';
    this._text.node.color = isChosen ? INK.gold : INK.sand;
  }
}
