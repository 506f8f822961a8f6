/*
 * Window for training a child's attributes: the progress panel on the left, up to four lessons
 * beside it and the training buttons below. ChildRebuildAttrView gets the lessons as node paths,
 * so the names under project_parent must agree with the ones built from LESSONS. The order of
 * nodes at the end matters: when cover is switched on, it blocks input to everything before it,
 * the head bar included, while btnAutoTrain comes after it and can still be pressed.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { PriceTag } from '@/core/common/PriceTag';
import { BlockInput, BRUSH_FONT, Label, Toggle, ToggleGroup } from '@/engine';
import { Kid } from '@/modules/child/Kid';
import { AutoTraining } from '@/modules/child/study/AutoTraining';
import { ChildProjectItem } from '@/modules/child/study/ChildProjectItem';
import { ChildRebuildAttrView } from '@/modules/child/study/ChildRebuildAttrView';
import { Verdict } from '@/modules/child/study/Verdict';
import {
  CheckBox,
  GoldButton,
  GreenButton,
  INK,
  Note,
  ON_PAPER,
  Paper,
  Part,
  Plate,
  RedButton,
  Text,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import progress from './child_progress_panel';

/**
 * Folder of the two scroll pictures. Both are drawn at the same size and place, chosen after
 * resting, so showing the chosen one hides the other. At 292 wide they exceed the distance of 220
 * between lessons, so neighbouring pictures overlap by 72.
 */
const SCROLL = 'ui/scenes/lesson/scroll/';
/**
 * Indices of the places for lessons. Each one yields a path for the view, a node name and an x, so
 * the list has to change in one place only. The lessons start hidden.
 */
const LESSONS = [0, 1, 2, 3];
/**
 * Gives screen x 474, 694, 914 and 1134 for the four places, converted by onScreen. With lessons
 * 204 wide, 16 stays free between them. Only x is taken, because project_parent already carries
 * the y of 334; adding it here would count it twice.
 */
const lessonX = (place: number) => onScreen(474 + place * 220, 334).x;

/** Lesson with a picture of the child, its name, grade and effect. */
const Lesson = (place: Place) => (
  <node size={[204, 412]} active={false} {...place}>
    <ChildProjectItem />
    <node name="scroll">
      <Pic name="view" path="" size={[186, 286]} y={54} />
      <Kid scale={0.67} y={-74} />
      <Pic path={`${SCROLL}resting`} size={[292, 500]} />
      <Pic name="chosen" path={`${SCROLL}chosen`} size={[292, 500]} active={false} />
      <node name="name" color={INK.cream} y={-132}>
        <Label
          fontFamily={BRUSH_FONT}
          fontSize={34}
          maxWidth={170}
          shrink
          outlineWidth={5}
          outlineColor={0x1a0b07}
        />
      </node>
      <Text name="effect" size={19} align="left" x={-82} y={-172} />
      <Note name="effectType" size={19} align="right" x={82} y={-172} />
      <node name="light" size={[220, 220]} y={54} />
    </node>
    <Toggle checkMark="scroll/chosen" pressScale={1} />
  </node>
);

/** Lessons for a child's attributes, four at a time. */
export default (
  <node name="child_rebuild_attr_view" size="full">
    <ChildRebuildAttrView _lessons={LESSONS.map((place) => `project_parent/lesson${place}`)} />
    <BlockInput />
    <Pic name="yard" path="ui/scenes/school/yard" size={[1600, 900]} />
    <Part part="ui/kit/dim" size="full" opacity={120} />
    <node name="childproNode" {...onScreen(182, 392)}>
      {progress}
      <Paper name="words" size={[288, 66]} y={-266}>
        <Text name="label" width={264} lineHeight={26} {...ON_PAPER} />
      </Paper>
    </node>
    <node name="project_parent" y={onScreen(0, 334).y}>
      <ToggleGroup />
      {LESSONS.map((place) => (
        <Lesson name={`lesson${place}`} x={lessonX(place)} />
      ))}
    </node>
    <Verdict name="anim" y={onScreen(0, 268).y} />
    <Plate size={[388, 36]} {...onScreen(1042, 594)} />
    <Note text="#3429#" size={20} align="left" {...onScreen(866, 594)} />
    <Value name="train_num" size={22} align="right" {...onScreen(1218, 594)} />
    <GreenButton
      name="btnReStudy"
      text="#3422#"
      size={[136, 58]}
      click="onReStudy"
      {...onScreen(440, 656)}
    />
    <GreenButton
      name="btnRefresh"
      text="#3427#"
      size={[136, 58]}
      click="onReloadProject"
      {...onScreen(588, 656)}
    >
      <PriceTag x={44} y={28} />
    </GreenButton>
    <CheckBox
      name="god_tog"
      label="god_tip"
      text=""
      textWidth={130}
      outline={4}
      check="onGod"
      {...onScreen(690, 656)}
    />
    <GoldButton name="btnTrain" size={[190, 58]} click="onTrain" {...onScreen(1142, 656)}>
      <PriceTag x={64} y={28} />
    </GoldButton>
    <node name="headNode" size="full">
      <CommonHead title="#child.study.attributes#" />
    </node>
    <node name="run" size="full">
      <AutoTraining />
      <node name="cover" size="full" active={false}>
        <BlockInput />
      </node>
      <RedButton
        name="btnAutoTrain"
        text="#3519#"
        size={[190, 58]}
        click="onAutoTrain"
        {...onScreen(944, 656)}
      >
        <Plate name="left" size={[54, 28]} active={false} x={70} y={28}>
          <Value name="count" />
        </Plate>
      </RedButton>
    </node>
  </node>
);
