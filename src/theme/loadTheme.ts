import { assets } from '@/engine/assets/Assets';
import { SpriteFrame } from '@/engine/assets/SpriteFrame';
import margins from './kitMargins.json';

/** Any sign, since they all share a page, which stays loaded while one of them is held. */
const ANY_SIGN = 'ui/sign/help';

/** Loads what every screen is made of and keeps it, so that each shows its frames in its first moment. */
export function loadTheme(): Promise<void> {
  const parts = [ANY_SIGN, ...Object.keys(margins)];
  return new Promise((resolve) => {
    assets.loadAll(parts, SpriteFrame, (_error, frames) => {
      for (const frame of frames ?? []) {
        frame.addRef();
      }
      // The game can be played without these pictures.
      resolve();
    });
  });
}
