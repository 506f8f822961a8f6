/*
 * Lists the stops of a tour through the lesson screens. A stop is reached by a tap on another
 * screen, or opened with arguments after `first` has prepared the child, and `as` tells apart
 * stops that see the same view.
 */
import { tour, type Visitor } from '@test/tour/Stop';
import { CHILD_SECTION as Section } from '@/core/enum/ChildEnum';

/** Puts the fourth child at a stage of school. */
const be =
  (stage: Section) =>
  ({ lord }: Visitor) => {
    // Index 3 is the child that the stops fetch with `getChildByPos(4)`.
    lord.children[3].stage = stage;
  };

export default tour(
  { see: 'CHILD_REBUILD_ATTR_VIEW', from: 'CHILD_SCHOOL_VIEW pupil', tap: 'confirm' },
  { see: 'ADJUST_NUM_UI1', as: 'training', from: 'CHILD_REBUILD_ATTR_VIEW', tap: 'btnAutoTrain' },
  {
    see: 'CHILD_REBUILD_SKILL_VIEW',
    first: be(Section.FOUR),
    with: ({ child }) => [child.getChildByPos(4)!],
  },
  {
    see: 'CHILD_REBUILD_SKILL_VIEW',
    as: 'taught',
    from: 'CHILD_REBUILD_SKILL_VIEW',
    tap: 'btn_1',
  },
  { see: 'CHILD_SKILL_PREVIEW', from: 'CHILD_REBUILD_SKILL_VIEW', tap: 'btnPreview' },
  {
    see: 'CHILD_SCHOOL_VIEW',
    as: 'learnt',
    first: be(Section.FIVE),
    with: ({ child }) => [child.getChildByPos(4)!],
  },
);
