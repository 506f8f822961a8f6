/*
 * Checks how an official's salary and next feat step follow from two small tables that stand in
 * for the loaded ones. The setup runs once, then each case builds a new official, sets office and
 * feat, and compares both getters.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { fillStaticData } from './fillStaticData';
import { NationOfficerData } from './NationOfficerData';
import { NationPosJson } from './NationPosJson';
import { NationPosSalLevelJson } from './NationPosSalLevelJson';
import { StaticData } from './StaticData';

/** Steps from feats of 10, 100 and 300 on; offices of the second level earn 35 at most. */
beforeAll(() => {
  fillStaticData();
  const Type = {
    1: { ident: 1, achievement: 10, salary: 20 },
    2: { ident: 2, achievement: 100, salary: 35 },
    3: { ident: 3, achievement: 300, salary: 90 },
  };
  const office = (ident: number, salaryLevel: number) => ({
    ...{ ident, salaryLevel, name: `${ident}`, color: '0xffd24a', right: 1 },
  });
  const Position = {
    1: office(1, 2),
    3: office(3, 2),
    4: office(4, 2),
    5: office(5, 3),
    9: office(9, 0),
  };
  const tables = StaticData.instance;
  const salaries = new NationPosSalLevelJson({ name: '', json: { Type } });
  // Replaces the getter itself, so the official's own reads of StaticData.instance get this table
  // too.
  vi.spyOn(tables, 'nationPosSalLevelJson', 'get').mockReturnValue(salaries);
  const offices = new NationPosJson({ name: '', json: { Position } });
  vi.spyOn(tables, 'nationPosJson', 'get').mockReturnValue(offices);
});

// A feat equal to a step still names that step: office 4 at 100 shows 100, but at 101 no step
// within its cap of 35 is left. Office 5 has a cap of 90, so 300 lies ahead.
test.each([
  { officeId: 1, feat: 9, salary: 0, next: '10' },
  { officeId: 1, feat: 500, salary: 45, next: '--' },
  { officeId: 3, feat: 100, salary: 40, next: '100' },
  { officeId: 4, feat: 100, salary: 35, next: '100' },
  { officeId: 4, feat: 101, salary: 35, next: '--' },
  { officeId: 5, feat: 101, salary: 35, next: '300' },
  { officeId: 9, feat: 500, salary: 0, next: '--' },
  { officeId: 0, feat: 500, salary: 0, next: '--' },
])('office $officeId with a feat of $feat earns $salary, and more from $next on', (row) => {
  const official = new NationOfficerData();
  // Assigning runs the officeId setter, which looks up the office row.
  Object.assign(official, { officeId: row.officeId, achievement: row.feat });
  expect([official.salary, official.nextAchieveStr]).toEqual([row.salary, row.next]);
});
