import { Account } from '@/cache/account/Account';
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

/** The name of a general; the player's children have those that he has given them. */
export const nameOf = ({ ident, name }: Pick<GeneralRow, 'ident' | 'name'>): string =>
  Account.get().role.general.getGeneralById(ident)?.name || name;

/** Shows a general's head, and his name in the colour of his quality. */
export function showPerson(
  general: Pick<GeneralRow, 'ident' | 'icon' | 'name' | 'qualityType'>,
  { picture, name, quality }: PersonParts,
): void {
  const { icon, qualityType } = general;
  showAsyncImage(picture, picturePath(icon));
  showAsyncImage(quality, `${VexaPath.UI_GENERAL}d1008_${qualityType}`);
  name.text = nameOf(general);
  name.node.color = QUALITY_INK[qualityType];
}
