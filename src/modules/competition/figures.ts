import { VexaPath } from '@/config/VexaPath';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { assets } from '@/engine';
import type { SimplePlayerData } from '@/network/protocol/ProtocolCompetition';
import { pictureName } from '@/static_data/picturePath';
import { Formula } from '@/utils/Formula';

type Portrait = Pick<SimplePlayerData, 'imgType' | 'imgID'>;

/** Stands for those whose portrait is no general's. */
const ANYBODY = `${VexaPath.GENERAL_IMG}caoren`;
/** Figures for players of whom only the country is known. */
const COUNTRYMEN: Partial<Record<number, string>> = {
  [COUNTRY_TYPE.WEI]: 'yuejin',
  [COUNTRY_TYPE.SHU]: 'liaohua',
  [COUNTRY_TYPE.WU]: 'handang',
};

export const countrymanOf = (country: number): string =>
  VexaPath.GENERAL_IMG + (COUNTRYMEN[country] ?? 'caoren');

export const headOf = ({ imgType, imgID }: Portrait): string =>
  Formula.generalIcon(imgType, imgID) ?? ANYBODY;

/** The head of somebody who is painted to below the belt. */
export function figureOf(portrait: Portrait): string {
  const head = headOf(portrait);
  const name = pictureName(head);
  return assets.folder.find(VexaPath.GENERAL_FIGURE + name, '.webp', '.png', '.jpg')
    ? head
    : ANYBODY;
}
