import { VexaPath } from '@/config/VexaPath';
import { assets } from '@/engine';

const FOES = 'ui/scenes/foe/';

/**
 * The painting of anybody who leads men, by the name of his head. Whoever only ever stands against the player is
 * painted less far down, as he is seen behind his men.
 */
export function fighterPicture(name: string): { path: string; isFoe: boolean } {
  const own = VexaPath.GENERAL_FIGURE + name;
  const isFoe = assets.folder.find(own, '.webp', '.png', '.jpg') === null;
  return { path: isFoe ? FOES + name : own, isFoe };
}
