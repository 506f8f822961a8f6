/*
 * Lists the stops of a tour: the awakening panel with two views opened from its buttons, and the
 * school view for the same child in another section. The functions under `first` prepare the
 * child's data for their stop.
 */
import { tour, type Visitor } from '@test/tour/Stop';
import { CHILD_SECTION as Section } from '@/core/enum/ChildEnum';

/** Gives the second child a chain of two events, some skills and another skill on offer. */
const gather = ({ lord }: Visitor) => {
  // This array counts from 0, so index 1 is the child that `getChildByPos(2)` returns.
  Object.assign(lord.children[1].awakening!, {
    offer: [9, 22, 36],
    fourth: 131,
    chain: [14, 30],
    skills: [133, 81, 701, 820],
  });
};
const awake = ({ lord }: Visitor) => {
  lord.children[1].stage = Section.EIGHT;
};

export default tour(
  { see: 'CHILD_AWAKE_PANEL', first: gather, with: ({ child }) => [child.getChildByPos(2)!] },
  { see: 'CHILD_AWAKE_AUTO_VIEW', from: 'CHILD_AWAKE_PANEL', tap: 'btnAutoAwake' },
  { see: 'CHILD_DOUBLE_HIT_VIEW', from: 'CHILD_AWAKE_PANEL', tap: 'btnHits' },
  {
    see: 'CHILD_SCHOOL_VIEW',
    as: 'awake',
    first: awake,
    with: ({ child }) => [child.getChildByPos(2)!],
  },
);
