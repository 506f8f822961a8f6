import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { standingHead } from '../standingHead';

/** The name of the figure that stands for a general. */
export const figureOf = (generalId: number): string =>
  standingHead(picturePath(StaticData.instance.general.getItemById(generalId)?.icon)).replace(
    /.*\//,
    '',
  );
