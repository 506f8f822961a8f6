import { UIItem } from '@/core/common/UIItem';
import { ease, stopTweens, tween } from '@/engine';

/** Deeds that are praised during the hunt. */
export type Feat = 'leap' | 'killed' | 'two';

/** Opacity that draws a node without showing it. */
const FAINT = 1;
const DRAWN_AFTER = 0.2;

/** Large words of praise over the field, one at a time. */
export class HuntingFeats extends UIItem {
  /**
   * Draws the words in advance, since the first drawing takes a slow phone too long during the
   * hunt.
   */
  override onEnable(): void {
    for (const letters of this.node.children) {
      stopTweens(letters);
      letters.opacity = FAINT;
      tween(letters).delay(DRAWN_AFTER).to(0, { opacity: 0 }).start();
    }
  }

  show(feat: Feat): void {
    for (const letters of this.node.children) {
      stopTweens(letters);
      letters.opacity = 0;
      if (letters.name === feat) {
        Object.assign(letters, { opacity: 255, scale: 1.7 });
        tween(letters)
          .to(0.14, { scale: 1 }, ease.backOut)
          .delay(0.9)
          .to(0.2, { opacity: 0 })
          .start();
      }
    }
  }
}
