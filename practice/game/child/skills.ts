import { CHILD_SECTION } from '@/core/enum/ChildEnum';
import type { ChildAwakeSkillRow } from '@/static_data/ChildAwakeSkillJson';
import { ChildSkillJson } from '@/static_data/ChildSkillJson';
import { ChildTrainSeriesJson, type TrainSeriesRow } from '@/static_data/ChildTrainSeriesJson';
import { CoexistJson } from '@/static_data/CoexistJson';
import {
  PurpleChildrenSkillJson,
  type PurpleSkillRow,
} from '@/static_data/PurpleChildrenSkillJson';
import { RedChildrenSkillJson } from '@/static_data/RedChildrenSkillJson';
import type { OccupationRow } from '@/static_data/TypeSections';
import { rowsOf } from '../../tables';
import type { Player } from '../Player';
import { table } from '../table';
import type { Child } from './Child';

const lessons = table(ChildTrainSeriesJson);
const ofSchool = table(ChildSkillJson);
const ofAwakening = Object.values(rowsOf<ChildAwakeSkillRow>('ChildAwakeSkill', 'Skill'));
const ofCities = Object.values(table(RedChildrenSkillJson).json);
const ofPurpleLine = table(PurpleChildrenSkillJson);
const rare = table(CoexistJson).getAllSkillIds();
const occupations = Object.values(rowsOf<OccupationRow>('Types', 'Occupation.0.Type'));

/** Number of lessons after which a skill is complete. */
const MASTERY = 30;

export const lessonOf = (id: number): TrainSeriesRow | null => lessons.getItemById(id);

/** Skill and soldiers that result from a number of equal lessons. */
export function learn({ info }: Player, lesson: TrainSeriesRow, times: number) {
  const skills = ofSchool.getSkillByCountryAndSeries(info.country_id, lesson.seriesType);
  const great = skills.find(({ limitCareer }) => limitCareer > 0);
  const plain = skills.find(({ limitCareer }) => limitCareer === 0);
  const row = (times >= MASTERY && great) || plain;
  return { skill: row?.skillId ?? 0, occupation: callingOf(lesson) };
}

/** Possible skills of a lesson's series, or of all. */
export function prospects({ info }: Player, lesson = 0) {
  const series = lessonOf(lesson)?.serid;
  const choice = Object.values(lessons.json).filter(({ serid }) => !series || serid === series);
  const skills = choice.flatMap(({ seriesType }) =>
    ofSchool.getSkillByCountryAndSeries(info.country_id, seriesType),
  );
  return {
    skills: [...new Set(skills.map(({ skillId }) => skillId))],
    occupations: [...new Set(choice.map(callingOf))],
  };
}

function callingOf({ soldier1, soldier2 }: TrainSeriesRow): number {
  const wanted = [soldier1, soldier2];
  return (
    occupations.find(({ soldierId1, soldierId2 }) =>
      [soldierId1, soldierId2].every((soldier) => wanted.includes(soldier)),
    )?.ident ?? 0
  );
}

/** Whether another child of the player has a skill, or had it before going back to school. */
export function isKnown({ children }: Player, child: Child, skill: number): boolean {
  const has = ({ stage, life, former }: Child) =>
    life.skill === skill || (stage < CHILD_SECTION.SIX && former?.skill === skill);
  return children.some((other) => other !== child && has(other));
}

/** Whether a skill is unique and another child has it. A child may always keep its own skill. */
export const isTaken = (player: Player, child: Child, skill: number): boolean =>
  child.life.skill !== skill && rare.includes(skill) && isKnown(player, child, skill);

export const awakeningSkills = ({ info }: Player) =>
  ofAwakening.filter(({ countryId }) => countryId === info.country_id);

export const citySkills = ({ info }: Player): number[] =>
  ofCities.filter(({ countryId }) => countryId === info.country_id).map(({ skillId }) => skillId);

/** Skills for the end of the purple line: those with weapons. */
export const purpleSkills = ({ info }: Player): PurpleSkillRow[] =>
  [...(ofPurpleLine.skillMap.get(info.country_id)?.values() ?? [])].filter(({ weapon }) => weapon);

export const weaponsFor = ({ weapon = '' }: PurpleSkillRow): number[] =>
  weapon.split(',').map(Number);

/** Series that teaches a skill to children of the player's country. */
export function seriesOf({ info }: Player, skill: number): number | undefined {
  const isWanted = (row: { countryId: number; skillId: number }) =>
    row.countryId === info.country_id && row.skillId === skill;
  const [lesson] = ofSchool.getSeriesByCountryAndSkill(info.country_id, skill);
  return (
    ofPurpleLine.getSeriesByCountryAndSkill(info.country_id, skill) ??
    ofCities.find(isWanted)?.seriesId ??
    ofAwakening.find(isWanted)?.seriesId ??
    (lesson && lessons.getSeriesBySeriesType(lesson.seriesId)?.serid)
  );
}
