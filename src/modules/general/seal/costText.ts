import { Account } from '@/cache/account/Account';
import { ColorConfig } from '@/core/config/ColorConfig';
import { StaticData } from '@/static_data/StaticData';
import { inShort } from '@/utils/inShort';
import { StringUtil } from '@/utils/StringUtil';

const ENOUGH = 0x00ff6c;
const TOO_LITTLE = 0xff667c;

/** Price of a seal's next level in insignia; null at the highest one. */
export function insigniaFrom(level: number): number | null {
  const row = StaticData.instance.junYinEXP.getItemById(level - 1);
  return row && Number(row.exp);
}

/** Text with the short number of owned goods, and the required number. */
export function costText(held: number, needed: number): string {
  const colour = held >= needed ? ENOUGH : TOO_LITTLE;
  const purse = StringUtil.rich(inShort(held), ColorConfig.TITLE_YELLOW);
  return `${purse} / ${StringUtil.rich(needed, colour)}`;
}

export const insigniaText = (needed: number | null): string =>
  needed === null ? 'MAX' : costText(Account.get().role.insigniaNum, needed);
