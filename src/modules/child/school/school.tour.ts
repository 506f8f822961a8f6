/*
 * Lists the school's views for a tour, each stop with the way to reach it. A stop is either opened
 * directly with arguments or reached by a tap from another stop, which is named by its view and,
 * where it has one, its variant. Two helpers change the lord's children beforehand, so that states
 * appear which the starting data does not offer.
 */
import { tour, type Visitor } from '@test/tour/Stop';
import { CHILD_SECTION as Section } from '@/core/enum/ChildEnum';

/** Gives the youngest child a name, but no teacher. */
const name = ({ lord }: Visitor) => {
  // Index 6 is the child at position 7, which the stop named "named" opens.
  Object.assign(lord.children[6], { name: '云朵', stage: Section.TWO });
};
/** Starts a re-education of the eldest child, which can then compare both states. */
const beginAnew = ({ lord }: Visitor) => {
  const [eldest] = lord.children;
  // The copy is deep, so later changes to the life leave the former state alone; a shared object
  // would make both sides of the comparison equal.
  Object.assign(eldest, { stage: Section.TWO, former: structuredClone(eldest.life) });
};

export default tour(
  { see: 'CHILD_SCHOOL_VIEW', from: 'MANSION_VIEW', tap: 'btnSchool' },
  {
    see: 'CHILD_CHANGE_NAME_VIEW',
    from: 'CHILD_SCHOOL_VIEW',
    tap: 'confidant_appear_event_panel',
  },
  {
    see: 'CHILD_SCHOOL_VIEW',
    as: 'named',
    first: name,
    // Has to be the same child that the helper has just named.
    with: ({ child }) => [child.getChildByPos(7)!],
  },
  { see: 'CHILD_SCHOOL_VIEW', as: 'untaught', from: 'CHILD_SCHOOL_VIEW named', tap: 'confirm' },
  { see: 'CHILD_TEACHER_VIEW', from: 'CHILD_SCHOOL_VIEW untaught', tap: 'choose' },
  {
    see: 'CHILD_TEACHER_VIEW',
    as: 'chosen',
    from: 'CHILD_TEACHER_VIEW',
    tap: 'ChildTeacherToggle',
  },
  { see: 'CHILD_SCHOOL_VIEW', as: 'pupil', with: ({ child }) => [child.getChildByPos(6)!] },
  { see: 'CHILD_SCHOOL_VIEW', as: 'looks', from: 'CHILD_SCHOOL_VIEW pupil', tap: 'btnChooseHead' },
  {
    see: 'CHILD_CHANGE_NAME_VIEW',
    as: 'again',
    from: 'CHILD_SCHOOL_VIEW pupil',
    tap: 'btnName',
  },
  { see: 'CHILD_DESC_VIEW', from: 'CHILD_SCHOOL_VIEW pupil', tap: 'btnChildDesc' },
  { see: 'CHILD_SCHOOL_VIEW', as: 'grown', with: ({ child }) => [child.getChildByPos(1)!] },
  {
    see: 'CHILD_SCHOOL_VIEW',
    as: 'prospects',
    from: 'CHILD_SCHOOL_VIEW grown',
    tap: 'btnProspects',
  },
  { see: 'CHILD_STEP_UP_VIEW', from: 'CHILD_SCHOOL_VIEW grown', tap: 'btnStepUp' },
  { see: 'CHILD_ACHIEVEMENT_VIEW', from: 'CHILD_SCHOOL_VIEW grown', tap: 'achieveBtn' },
  { see: 'CHILD_ACHIEVE_GET_VIEW', with: [[101, 104, 108]] },
  { see: 'CHILD_FINISH_PREVIEW', with: ({ child }) => [child.getChildByPos(4)!] },
  {
    see: 'CHILD_SCHOOL_VIEW',
    as: 'anew',
    first: beginAnew,
    // Position 1 is the first entry of the array, the child that beginAnew has prepared.
    with: ({ child }) => [child.getChildByPos(1)!],
  },
  { see: 'CHILD_SCHOOL_VIEW', as: 'compared', from: 'CHILD_SCHOOL_VIEW anew', tap: 'btnCompare' },
  { miss: 'CHILD_SKILL_INFO_VIEW', why: 'it fades after some seconds' },
);
