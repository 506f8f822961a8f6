import { Account } from '@/cache/account/Account';
import { withCommas } from '@/engine';
import { identOf, isRate, STUDIES } from '@/rules/militaryBooks';
import type { BookAttributeRow, MilitaryBookRow } from '@/static_data/MilitaryBookJson';
import { StaticData } from '@/static_data/StaticData';
import { StringUtil } from '@/utils/StringUtil';

const GOLD = 0xf1be36;
const PALE = 0xffffcc;
const GREY = 0xa6a6a3;

export const rowAt = (book: number, rank: number, level: number): MilitaryBookRow | null =>
  StaticData.instance.militaryBook.getBookInfoByIdent(identOf(book, rank, level));

/** Text with level and effect of a row's skill; grey until the book reaches it. */
export function describeSkill(
  row: MilitaryBookRow | null,
  level: number,
  isReached = true,
): string {
  const { tooltip = '' } = StaticData.instance.skill.getSkillById(row?.skillId ?? 0) ?? {};
  const [head, body] = isReached ? [GOLD, PALE] : [GREY, GREY];
  return StringUtil.rich(`Lv${level}:`, head) + StringUtil.rich(tooltip, body);
}

export const nameOfAttribute = ({ type }: BookAttributeRow): string =>
  StaticData.instance.types.getEffectTypeDisplay(type);

export const writeAttribute = ({ type, value }: BookAttributeRow): string =>
  isRate(type) ? `+${Math.round(100 * value)}%` : `+${withCommas(value)}`;

/** The material that the fragments of a book are. */
export const fragmentOf = (book: number): number =>
  StaticData.instance.types.getMilitaryBookFragsByIdent(book);

export const heldOf = (material: number): number =>
  Account.get().role.material.getMaterialCountById(material);

export const heldFragments = (book: number): number => heldOf(fragmentOf(book));

/** The path of a material's picture. */
export const pictureOf = (material: number): string =>
  StaticData.instance.material.getIconById(material) ?? '';

/** The experience in one of the three things that teach a book. */
export const experienceIn = (study: number): number =>
  StaticData.instance.types.getMilitaryBooksByIdent(STUDIES + study);
