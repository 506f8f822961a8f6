import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';

const TROPHIES = 'ui/scenes/result/trophy/';

/** A flag that a general has taken, on his back. */
export class Trophy extends UIItem {
  private _cloth = ref(Sprite, 'cloth');
  private _letter = ref(Label, 'letter');

  /** Shows the flag of a beaten general; without one there is none. */
  override init(beaten: string | undefined, isWon: boolean): void {
    this.node.active = beaten !== undefined;
    if (beaten !== undefined) {
      showAsyncImage(this._cloth, TROPHIES + (isWon ? 'won' : 'lost'));
      this._letter.text = Array.from(beaten)[0] ?? '';
    }
  }
}
