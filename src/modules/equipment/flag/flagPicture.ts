import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import type { Sprite } from '@/engine';
import { largePicture } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';

const COMMANDERS = 2;
/** Their flags hang from a bar, and end so far above the lower edge of the picture, as a part of it. */
const GAP = 0.16;

export const hangs = ({ battleFlag }: EquipmentData): boolean => battleFlag === COMMANDERS;

/** Sets a flag up on its foot. */
export function showFlag(picture: Sprite, flag: EquipmentData): void {
  const { node } = picture;
  showAsyncImage(picture, largePicture(flag.icon));
  node.setAnchor(0.5, hangs(flag) ? GAP : 0);
}
