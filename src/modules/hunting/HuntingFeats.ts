import { UIItem } from '@/core/common/UIItem';
import { ease, stopTweens, tween } from '@/engine';

/** What hunters tell at home. */
export type Feat = 'leap' | 'killed' | 'two';

/** Drawn, and yet not seen. */
const FAINT = 1;
const DRAWN_AFTER = 0.2;

/** Great letters over the field, one feat at a time. */
export class HuntingFeats extends UIItem {
  /** They are drawn as the hunt begins: in the middle of it that takes a phone too long. */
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
