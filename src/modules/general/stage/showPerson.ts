import { VexaPath } from '@/config/VexaPath';
import type { Label, Sprite } from '@/engine';
import type { GeneralRow } from '@/static_data/GeneralJson';
import { picturePath } from '@/static_data/picturePath';
import { QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

interface PersonParts {
  readonly picture: Sprite;
  readonly name: Label;
  /** The frame of his quality. */
  readonly quality: Sprite;
}

/** Shows a general's head, and his name in the colour of his quality. */
export function showPerson(
  { icon, name: text, qualityType }: Pick<GeneralRow, 'icon' | 'name' | 'qualityType'>,
  { picture, name, quality }: PersonParts,
): void {
  showAsyncImage(picture, picturePath(icon));
  showAsyncImage(quality, `${VexaPath.UI_GENERAL}d1008_${qualityType}`);
  name.text = text;
  name.node.color = QUALITY_INK[qualityType];
}
