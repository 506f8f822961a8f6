import { UIItem } from '@/core/common/UIItem';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';

const PICTURES = 'ui/scenes/prefight/place/';

/** A place of the pre-fight board. The enemy's are mirrored. */
export class FormationCell extends UIItem {
  /** The names of its pictures, by the value of its state. */
  _frames: readonly string[] = [];
  /** The place on the board, 1 to 9, by which its outline runs; set before the cell starts. */
  seat = 5;
  locationId = 0;

  private _cellBg = ref(Sprite, 'cell_bg');

  private _state = InteractionStateEnum.NORMAL;
  private _isStart = false;

  get state(): InteractionStateEnum {
    return this._state;
  }
  set state(value: InteractionStateEnum) {
    this._state = value;
    if (this._isStart) {
      this._show();
    }
  }

  override start(): void {
    this._isStart = true;
    this._show();
  }

  private _show(): void {
    const frame = this._frames[this._state] ?? this._frames[InteractionStateEnum.NORMAL];
    const side = this.node.scaleX < 0 ? 'theirs' : 'ours';
    showAsyncImage(this._cellBg, `${PICTURES}${side}/${frame}/${this.seat}`);
  }
}
