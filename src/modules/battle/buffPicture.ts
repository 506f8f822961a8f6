import { TypeXmlEnum } from '@/core/enum/TypeXmlEnum';
import { StaticData } from '@/static_data/StaticData';

const BUFF_PICTURES = 'ui/scenes/battle/buff/';

/** The round sign of a kind of buff, "" for one that nobody knows. */
export function buffPicture(type: number): string {
  const buff = StaticData.instance.types.getTypeInfoById(type, TypeXmlEnum.BUFF);
  return buff ? BUFF_PICTURES + buff.buffIcon : '';
}
