import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import type { Sprite } from '@/engine';
import { largePicture } from '@/static_data/picturePath';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';

const SIZE = 250;
const SIZE_OF_SMALL = 184;

/** Shows an item as large as it has been painted: what also lies on the anvil is larger than the rest. */
export function showLarge(sprite: Sprite, { type, icon }: EquipmentData): void {
  const isLarge = type <= ITEM_TYPE.ITEM_FLAG;
  const size = isLarge ? SIZE : SIZE_OF_SMALL;
  sprite.node.setSize(size, size);
  // The last one must not stand there while this one is on its way.
  clearAsyncImage(sprite);
  showAsyncImage(sprite, isLarge ? largePicture(icon) : icon);
}
