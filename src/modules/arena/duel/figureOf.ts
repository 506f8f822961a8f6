import { VexaPath } from '@/config/VexaPath';
import { assets } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';

/** Stands for those who have no figure of their own. */
const ANYBODY = 'caoren';

/** The name of the figure that stands for a general. */
export function figureOf(generalId: number): string {
  const icon = StaticData.instance.general.getItemById(generalId)?.icon ?? '';
  const name = picturePath(icon).replace(/.*\//, '');
  return assets.folder.hasAtlas(VexaPath.GENERAL_STANDING + name) ? name : ANYBODY;
}
