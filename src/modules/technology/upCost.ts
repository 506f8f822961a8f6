import { Account } from '@/cache/account/Account';
import type { TechInfo } from '@/cache/technology/TechInfo';
import { CommonConfig } from '@/core/config/CommonConfig';
import { priceOfNavy, priceOfTech } from '@/rules/technology';

export const isNavy = ({ techId }: TechInfo): boolean => techId === CommonConfig.NAVY_TECH_ID;

/** The number in a column that the table may leave out; 0 counts as 1. */
export const stepOf = (value: unknown): number => Number(value) || 1;

/** Price of the next level. */
export const upCostOf = (info: TechInfo): number =>
  isNavy(info)
    ? priceOfNavy(Account.get().role.navyLevel)
    : priceOfTech(stepOf(info.techInfo?.Cost[0]?.increase), info.techLevel);
