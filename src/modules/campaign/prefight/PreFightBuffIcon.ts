import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { ref, Sprite } from '@/engine';
import { withoutExtension } from '@/static_data/picturePath';
import type { BuffTypeRow } from '@/static_data/TypeSections';
import { showAsyncImage } from '@/utils/asyncPictures';
import { informOf } from '@/utils/inform';

const SCALE = 0.5;

/**
 * Bonus of the enemy on his own ground, which a tap explains. Both fields must be set before it
 * starts.
 */
export class PreFightBuffIcon extends UIItem {
  tips = '';
  buffInfo: BuffTypeRow | null = null;

  private _icon = ref(Sprite, 'icon');

  override start(): void {
    const icon = this.buffInfo?.buffIcon;
    if (!icon) {
      return;
    }
    const path = VexaPath.IMAGES_RES_TYPE + withoutExtension(icon).toUpperCase();
    showAsyncImage(
      this._icon,
      path,
      () => {
        this._icon.node.scale = SCALE;
      },
      (reason) => void console.log('PreFightBuffIcon--->', reason),
    );
    this.node.on('touch-end', () => informOf(this.tips));
  }
}
