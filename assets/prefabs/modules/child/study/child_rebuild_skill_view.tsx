/*
 * Window for training a child's skill: the teacher and the child in a classroom, a row of series
 * tabs and a scrolling list of lessons under it. The list holds only a ToggleGroup at first, and
 * the item for its lessons goes to ChildRebuildSkillView as a prefab. Tabs and lessons have
 * separate groups, reporting to onSeries and onLesson, so choosing a lesson leaves the chosen
 * series alone. Skill and calling are written on the free foot of the embedded progress panel.
 */
import talk from '@assets/prefabs/modules/confidant/confidant_talk_view';
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { PriceTag } from '@/core/common/PriceTag';
import { BlockInput, Layout, Sprite, Toggle, ToggleGroup } from '@/engine';
import { Kid } from '@/modules/child/Kid';
import { ChildRebuildSkillView } from '@/modules/child/study/ChildRebuildSkillView';
import { Classroom } from '@/modules/child/study/Classroom';
import { SeriesToggle } from '@/modules/child/study/SeriesToggle';
import { Verdict } from '@/modules/child/study/Verdict';
import { SeatedGuest } from '@/modules/tavern/SeatedGuest';
import {
  GoldButton,
  GreenButton,
  Note,
  Part,
  Plate,
  QUALITY_INK,
  RoundButton,
  ScrollArea,
  Stripe,
  Text,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import item from './ChildSkillProjectItem';
import progress from './child_progress_panel';

/**
 * Used for both the tabs and the paths given to the view, such as node_seriesParent/series0.
 * Renaming a tab or its parent in one spot breaks that match.
 */
const SERIES = [0, 1, 2, 3];
/**
 * Four tabs with gaps of 14 take 4 * 210 + 3 * 14 = 882, which lines up with the lesson list of
 * 884 below them. The row starts at screen x 370 and the list at 811 - 442 = 369.
 */
const TAB = [210, 52] as const;

/**
 * A tab gets only its name and no x, because the Layout on the parent places the tabs in order
 * from its left edge. The checkmark has the size of the tab, lies over its ground and starts
 * hidden; icon and label come later, so it doesn't cover them.
 */
const Series = (place: Place) => (
  <Part part="ui/kit/listRow" size={TAB} {...place}>
    <SeriesToggle />
    <Part part="ui/kit/listRowSelected" name="checkmark" size={TAB} active={false} />
    <node name="icon" size={[46, 46]} x={-62}>
      <Sprite sizing="custom" />
    </node>
    <Text name="label_seriresName" size={24} x={22} />
    <Toggle pressScale={1} />
  </Part>
);

/** Lessons for a child's skill: the classroom above, the choice of lessons below. */
export default (
  <node name="child_rebuild_skill_view" size="full">
    <ChildRebuildSkillView
      _projectItemPb={item}
      _series={SERIES.map((place) => `node_seriesParent/series${place}`)}
    />
    <BlockInput />
    <Pic name="hall" path="ui/scenes/lesson/hall" size={[1600, 900]} />
    <node name="childproNode" {...onScreen(182, 392)}>
      {progress}
      <Stripe size={[276, 34]} y={-246} />
      <Stripe size={[276, 34]} y={-282} />
      <Note text="#176#" size={20} align="left" x={-130} y={-246} />
      <Note text="#175#" size={20} align="left" x={-130} y={-282} />
      <Text name="skill" color={QUALITY_INK[6]} align="left" x={-70} y={-246} />
      <Text name="calling" align="left" x={-70} y={-282} />
    </node>
    <node name="room" {...onScreen(792, 372)}>
      <Classroom />
      <SeatedGuest name="teacher" scale={0.86} x={-176} y={-8} />
      <Kid scale={0.9} x={176} y={-18} />
      {talk}
    </node>
    <Verdict name="anim" {...onScreen(968, 356)} />
    <node name="node_seriesParent" size={[0, 52]} anchor={[0, 0.5]} {...onScreen(370, 424)}>
      <ToggleGroup check="onSeries" />
      <Layout type="horizontal" fits spacing={14} />
      {SERIES.map((place) => (
        <Series name={`series${place}`} />
      ))}
    </node>
    <ScrollArea
      horizontal
      name="projects"
      size={[884, 120]}
      spacing={10}
      margin={8}
      {...onScreen(811, 514)}
    >
      <ToggleGroup check="onLesson" />
    </ScrollArea>
    <Plate size={[470, 36]} {...onScreen(606, 594)} />
    <Text name="taught" size={19} align="left" width={408} shrink {...onScreen(382, 594)} />
    <RoundButton
      name="btnPreview"
      radius={17}
      icon="help"
      click="onSkillPreview"
      {...onScreen(816, 594)}
    />
    <Plate size={[388, 36]} {...onScreen(1042, 594)} />
    <Note text="#3429#" size={20} align="left" {...onScreen(866, 594)} />
    <Value name="train_num" size={22} align="right" {...onScreen(1218, 594)} />
    <GreenButton
      name="btn_2"
      text="#3422#"
      size={[136, 58]}
      click="onReStudy"
      {...onScreen(440, 656)}
    />
    <GreenButton
      name="btn_3"
      text="#3477#"
      size={[176, 58]}
      click="onFinishPreview"
      {...onScreen(608, 656)}
    />
    <GoldButton name="btn_1" size={[190, 58]} click="onTrain" {...onScreen(1142, 656)}>
      <PriceTag x={64} y={28} />
    </GoldButton>
    <node name="headNode" size="full">
      <CommonHead title="#child.study.skills#" />
    </node>
  </node>
);
