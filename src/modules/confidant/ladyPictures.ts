import { VexaPath } from '@/config/VexaPath';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CONFIDANT_ICON_TYPE, CONFIDANT_NPC_TYPE } from '@/core/enum/ConfidantEnum';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { withoutExtension } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';

const QUALITIES = [2, 3, 6, 7] as const;

/** Somebody with a picture, and who it is as far as the women table knows. */
type Pictured = Pick<ConfidantData, 'filePath'> & Partial<Pick<ConfidantData, 'id'>>;

/** The name under which all pictures of somebody lie: "diaochan" of "images/General/diaochan.jpg". */
export const fileOf = ({ filePath }: Pictured): string =>
  withoutExtension(filePath.slice(filePath.lastIndexOf('/') + 1));

/** A lady to her hips. */
export const largePictureOf = ({ filePath }: ConfidantData): string =>
  filePath.replace('General', 'Beauty');

/** The clip of a lady, for the famous ones of the terrace. */
export const clipOf = (record: ConfidantData): string => VexaPath.CONFIDANT_ANIM + fileOf(record);

/** A head for a cell. Ladies look as in their large pictures. */
export function headOf(record: Pictured): string {
  const row = StaticData.instance.womenJson.getItemById(record.id ?? 0);
  const isHerself = row !== null && record.filePath.endsWith(row.filePath);
  return isHerself && row.type === CONFIDANT_NPC_TYPE.BEAUTY
    ? VexaPath.BEAUTY_HEAD + fileOf(record)
    : record.filePath;
}

/** She on her scroll, which hangs on the terrace. */
export const scrollOf = (id: number): string =>
  `${VexaPath.CONFIDANT_TONGQUE_UI}ui_a_1024_${id - CommonConfig.TONG_QUE_ID_BASE}`;

/** The quality as which a lady is framed, by her rank. */
export const qualityOf = ({ iconType }: ConfidantData): number => QUALITIES[iconType];

/** The sign of what she strengthens. */
export const attributeSign = (attrType: number): string =>
  `${VexaPath.CONFIDANT_TONGQUE_UI}ui_d_1016_${attrType}`;

export const isOfTerrace = ({ iconType }: ConfidantData): boolean =>
  iconType === CONFIDANT_ICON_TYPE.TYPE_3;
