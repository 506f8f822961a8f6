/*
 * Shows what a child gained at school: head and name on top, eight rows of values, and the buttons
 * to compare, remain or confirm below. ROWS drives both passes over the list. The first pass lays
 * all the stripes and the second puts the texts over them, so that no stripe covers a text. A row
 * with a fourth entry also gets a caption and a growth at its right, and its value then gives up
 * the width limit of 250.
 */
import { BRUSH_FONT, Label } from '@/engine';
import { StageBoard } from '@/modules/child/StageBoard';
import { ChildChooseSkillPanel } from '@/modules/child/study/ChildChooseSkillPanel';
import {
  GoldButton,
  GreenButton,
  HeadFrame,
  INK,
  Note,
  QUALITY_INK,
  Stripe,
  Text,
  Title,
} from '@/theme';

/** Values: caption, name and colour. Growths stand beside their attributes. */
const ROWS = [
  ['#171#', 'labelLeadVal', INK.gold, 'labelLeadIncVal'],
  ['#172#', 'labelStrengthVal', INK.gold, 'labelStrengthIncVal'],
  ['#173#', 'labelIntellectVal', INK.gold, 'labelIntellectIncVal'],
  ['#3351#', 'labelSexVal', INK.cream],
  ['#3350#', 'labelHobbyVal', INK.cream],
  ['#3349#', 'labelCharacterVal', INK.cream],
  ['#176#', 'labelSkillVal', QUALITY_INK[6]],
  ['#175#', 'labelOccVal', INK.cream],
] as const;
/**
 * Distance between rows; a stripe is 4 lower than this, which leaves a gap between neighbours.
 */
const STEP = 42;
/**
 * Row 0 stands at 146 and row 7 at 146 - 7 * 42 = -148. The buttons begin at -233, so a ninth row
 * would fit and a tenth would run into them.
 */
const rowY = (index: number) => 146 - index * STEP;

/** Result of a child's time at school. */
export default (
  <StageBoard name="ChildChooseSkillPanel">
    <ChildChooseSkillPanel />
    <HeadFrame name="sprHead" size={96} x={-122} y={236} />
    <Title text="#7908#" size={38} align="left" x={-52} y={258} />
    <node name="labelName" anchor={[0, 0.5]} color={INK.gold} x={-52} y={212}>
      <Label fontFamily={BRUSH_FONT} fontSize={34} maxWidth={126} shrink outlineWidth={5} />
    </node>
    <GreenButton
      name="compare"
      text="#child.way.compare#"
      size={[84, 38]}
      click="onCompare"
      x={126}
      y={212}
    />
    {ROWS.map((_, index) => (
      <Stripe size={[348, STEP - 4]} y={rowY(index)} />
    ))}
    {ROWS.flatMap(([caption, name, color, growth], index) => [
      <Note text={caption} size={20} align="left" x={-164} y={rowY(index)} />,
      <Text
        name={name}
        color={color}
        align="left"
        width={growth ? 0 : 250}
        shrink={!growth}
        x={-90}
        y={rowY(index)}
      />,
      growth && (
        <Note text="#2548#" size={20} color={INK.dim} align="left" x={26} y={rowY(index)} />
      ),
      growth && <Text name={growth} color={INK.gain} align="right" x={164} y={rowY(index)} />,
    ])}
    <GreenButton
      name="remain"
      text="#child.study.remain#"
      size={[160, 58]}
      click="onRemain"
      x={-90}
      y={-262}
    />
    <GoldButton name="confirm" text="#1696#" size={[170, 58]} click="onConfirm" x={86} y={-262} />
  </StageBoard>
);
