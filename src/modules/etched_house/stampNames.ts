import { CommonConfig } from '@/core/config/CommonConfig';
import { VexaCostEnum } from '@/core/enum/VexaCostEnum';
import type { StampRow } from '@/static_data/EtchedJson';
import { getText } from '@/utils/getText';

const { STAMP_TEXT_LVL_INDEX, STAMP_TEXT_VAL_INDEX, STAMP_TEXT_QUALITY } = CommonConfig;

/** The slot that stamps of a cost kind fit: 1 attack, 2 defence, 3 soldiers. */
export const slotOf = (type: number): number => type - VexaCostEnum.ETCHED_29 + 1;

export const typeOf = (slot: number): number => slot + VexaCostEnum.ETCHED_29 - 1;

/** Name of a stamp without its level: "级攻铭". */
export const sortName = (slot: number, { quality }: Pick<StampRow, 'quality'>): string =>
  getText(String(STAMP_TEXT_VAL_INDEX + slot + (quality - 1) * STAMP_TEXT_QUALITY));

export const attributeName = (slot: number): string => getText(String(STAMP_TEXT_LVL_INDEX + slot));

/** The quality in whose colour a stamp lies in its cell: levels rise through all of them. */
export const gradeOf = ({ level }: Pick<StampRow, 'level'>): number => Math.ceil(level * 0.7);

const ENGRAVED_NAMES = ['etched.text9', 'etched.text10', 'etched.text11'];

/** Name of an engraved stamp by cost kind and level. */
export function getUpgradeEtchName(type: number, level: number): string {
  const key = ENGRAVED_NAMES[slotOf(type) - 1];
  return level > 0 ? level + (key ? getText(key) : '') : '';
}
