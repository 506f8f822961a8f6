import { Account } from '@/cache/account/Account';
import type { Answers } from '@/network/protocol/Protocol';
import {
  additionOfNobility,
  additionOfOffice,
  forTitle,
  GRADES,
  gradeOf,
  TITLES,
  titleOf,
} from '@/rules/nobility';
import type { OfficerRow } from '@/static_data/PrestigeConfigJson';
import { StaticData } from '@/static_data/StaticData';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { hatOfOffice } from './hats';

/** The row with which the offices begin, and the experience that leads to it. */
const FIRST_OFFICE = 50;
const FIRST_NEED = 5;

interface Title {
  readonly name: string;
  readonly hat: number;
}

/** Player's rank on the stairs, and its benefits. */
export interface Standing {
  /** Null for who has no office yet. */
  readonly title: Title | null;
  /** The step that he has reached, 0 to 9; he stands before the stairs at -1. */
  readonly step: number;
  /** Next title; null at the highest one. */
  readonly next: Title | null;
  readonly last: Title | null;
  /** Number of steps with an untaken gift, from the reached one down. */
  readonly gifts: number;
  readonly exp: number;
  readonly needExp: number;
  /** Fighting spirit, and its bonus. */
  readonly fanaticalPoint: number;
  readonly fanaticalAddition: number;
  /** Protection in percent. */
  readonly protection: string;
}

/** The way through the offices, by the player's prestige. */
export function standingInOffice({
  exp,
  point,
}: Answers['S_2_C_BATTLE_PROTECT_PRESTIGE_INFO']): Standing {
  const { prestigeConfig } = StaticData.instance;
  const office = prestigeConfig.getOfficerByExp(exp);
  const place = office ? office.ident - FIRST_OFFICE : -1;
  const rank = Math.floor(place / GRADES);
  return {
    title: office ? { name: postOf(office), hat: hatOf(office) } : null,
    step: office ? place % GRADES : -1,
    next: officeAt(rank + 1) ?? titleAt(0),
    last: null,
    gifts: 0,
    exp: prestigeConfig.getCurrentLevelExp(exp),
    needExp: office?.needExp ?? FIRST_NEED,
    fanaticalPoint: point,
    fanaticalAddition: additionOfOffice(point),
    protection: '0',
  };
}

/** The way through the titles of nobility. */
export function standingInNobility(
  { level, exp, level_reward }: Answers['S_2_C_BATTLE_PROTECT_INFO'],
  fanaticalPoint: number,
): Standing {
  const title = titleOf(level);
  const grade = gradeOf(level);
  const { level: city } = Account.get().role;
  const blessRate = Formula.getBlessRate(city, Formula.getBlessLevel(city));
  const nobilityRate = Formula.getNobilityRate(level);
  return {
    title: titleAt(title),
    step: grade,
    next: titleAt(title + 1),
    last: titleAt(title - 1),
    gifts: Math.min(level - level_reward, grade + 1),
    exp,
    needExp: forTitle(StaticData.instance.nobilityData.getItemById(grade)?.needExp ?? 0, level),
    fanaticalPoint,
    fanaticalAddition: additionOfNobility(level, fanaticalPoint),
    protection: (100 * (blessRate + nobilityRate)).toFixed(1),
  };
}

/** Grades are counted down to the first, as in the names of the offices. */
export const gradeText = (step: number): string =>
  getText('nobility.grades').split(' ')[step] ?? '';

export const titleText = (title: number): string => getText(`nobility.level.level${title + 1}`);

function titleAt(title: number): Title | null {
  return title >= 0 && title < TITLES ? { name: titleText(title), hat: title } : null;
}

/** The office that each ten grades make up. */
function officeAt(rank: number): Title | null {
  const office = StaticData.instance.prestigeConfig.getItemById(FIRST_OFFICE + rank * GRADES);
  return office && { name: postOf(office), hat: hatOf(office) };
}

export const hatOf = ({ ident }: OfficerRow): number =>
  hatOfOffice(Math.floor((ident - FIRST_OFFICE) / GRADES));

/** The name of an office without its grade. */
const postOf = ({ name }: OfficerRow): string => name.split('·')[0];
