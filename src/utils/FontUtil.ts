import { VexaPath } from '@/config/VexaPath';
import type { FontEnum } from '@/core/enum/FontEnum';
import { ResManager } from '@/core/manager/ResManager';
import { FontAsset, type Label } from '@/engine';

export class FontUtil {
  /** Loads a font and puts it on a label that is still there. */
  static setFont(fontName: FontEnum, label: Label): void {
    ResManager.instance.loadAsset(VexaPath.FONT + fontName, FontAsset, null, (error, font) => {
      if (error) {
        console.error(error, '加载font失败');
      } else if (label.isValid) {
        label.fontFamily = font.family;
      } else {
        ResManager.instance.releaseAsset(font, FontAsset);
      }
    });
  }
}
