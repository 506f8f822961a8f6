import { VexaPath } from '@/config/VexaPath';
import type { FontEnum } from '@/core/enum/FontEnum';
import { loadFor } from '@/core/manager/loadFor';
import { FontAsset, type Label } from '@/engine';

export class FontUtil {
  /** Loads a font and puts it on a label that is still there. */
  static setFont(fontName: FontEnum, label: Label): void {
    loadFor(label, VexaPath.FONT + fontName, FontAsset, (font) => {
      label.fontFamily = font.family;
    });
  }
}
