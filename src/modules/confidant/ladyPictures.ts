import { VexaPath } from '@/config/VexaPath';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CONFIDANT_ICON_TYPE, CONFIDANT_NPC_TYPE } from '@/core/enum/ConfidantEnum';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { pictureName } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';

const QUALITIES = [2, 3, 6, 7] as const;

/** Record with a picture, and with the id if the women table has one. */
type Pictured = Pick<ConfidantData, 'filePath'> & Partial<Pick<ConfidantData, 'id'>>;

/** Common file name of a person's pictures, such as "diaochan" in "images/General/diaochan.jpg". */
export const fileOf = ({ filePath }: Pictured): string => pictureName(filePath);

/** Large picture of a lady. */
export const largePictureOf = ({ filePath }: ConfidantData): string =>
  filePath.replace('General', 'Beauty');

/** Animated clip of a famous lady. */
export const clipOf = (record: ConfidantData): string => VexaPath.CONFIDANT_ANIM + fileOf(record);

/** Head for a cell, cut from the large picture for ladies. */
export function headOf(record: Pictured): string {
  const row = StaticData.instance.womenJson.getItemById(record.id ?? 0);
  const isHerself = row !== null && record.filePath.endsWith(row.filePath);
  return isHerself && row.type === CONFIDANT_NPC_TYPE.BEAUTY
    ? VexaPath.BEAUTY_HEAD + fileOf(record)
    : record.filePath;
}

/** Scroll with a lady's portrait. */
export const scrollOf = (id: number): string =>
  `${VexaPath.CONFIDANT_TONGQUE_UI}ui_a_1024_${id - CommonConfig.TONG_QUE_ID_BASE}`;

/** Quality of a lady's frame, by her rank. */
export const qualityOf = ({ iconType }: ConfidantData): number => QUALITIES[iconType];

/** Sign of the attribute that a lady strengthens. */
export const attributeSign = (attrType: number): string =>
  `${VexaPath.CONFIDANT_TONGQUE_UI}ui_d_1016_${attrType}`;

export const isOfTerrace = ({ iconType }: ConfidantData): boolean =>
  iconType === CONFIDANT_ICON_TYPE.TYPE_3;
