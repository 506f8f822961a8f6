import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import type { GeneralData } from '@/static_data/GeneralData';

type Talent = 'totalLeader' | 'totalAttack' | 'totalMental';

/** Talent that a teacher should have, by the child's hobby. */
const WANTED: readonly Talent[] = [
  'totalMental',
  'totalAttack',
  'totalLeader',
  'totalMental',
  'totalMental',
  'totalLeader',
  'totalMental',
  'totalAttack',
  'totalMental',
];

/** Generals who can teach, the best first; the player's children cannot. */
export function findTeachers(): GeneralData[] {
  const { generalList } = Account.get().role.general;
  return [...generalList.values()]
    .filter(({ isChild }) => !isChild)
    .sort((one, other) => rankOf(other) - rankOf(one) || sumOf(other) - sumOf(one));
}

const rankOf = ({ general_json }: GeneralData): number => general_json?.qualityType ?? 0;
const sumOf = ({ totalLeader, totalAttack, totalMental }: GeneralData): number =>
  totalLeader + totalAttack + totalMental;

/** General whom a child would choose: the best in its favourite talent. */
export function favouriteTeacher(
  { hobbyId }: ChildData,
  teachers: readonly GeneralData[],
): GeneralData | undefined {
  const talent = WANTED[hobbyId] ?? 'totalMental';
  const best = Math.max(...teachers.map((teacher) => teacher[talent]));
  return teachers.find((teacher) => teacher[talent] === best);
}
