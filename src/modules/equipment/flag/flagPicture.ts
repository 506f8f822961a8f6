import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import type { Sprite } from '@/engine';
import { largePicture } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';

const COMMANDERS = 2;
/** Clear share below the flags in their pictures, which hang from a bar. */
const GAP = 0.16;

export const hangs = ({ battleFlag }: EquipmentData): boolean => battleFlag === COMMANDERS;

/** Sets a flag up on its foot. */
export function showFlag(picture: Sprite, flag: EquipmentData): void {
  const { node } = picture;
  showAsyncImage(picture, largePicture(flag.icon));
  node.setAnchor(0.5, hangs(flag) ? GAP : 0);
}
