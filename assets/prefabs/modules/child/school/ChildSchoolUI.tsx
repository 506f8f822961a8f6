/*
 * Builds the school screen from two halves, the courtyard inside the yard picture and the facts on
 * the board at the right, with a scrolling list of children at the left edge. The root component
 * receives the head prefab as a template for that list, which is written empty. The board takes
 * its size from BOARD, which comes from the stage panels' module, so both follow one measure. The
 * prospects panel and the notice for having no children start inactive. onProspects is called both
 * by its button and by the area laid over the panel, and onWife both by the round button and by
 * the notice.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { Align, Animator, BlockInput, BRUSH_FONT, Button, Label, Picture, Sprite } from '@/engine';
import { Kid } from '@/modules/child/Kid';
import { PanelShelf } from '@/modules/child/PanelShelf';
import { BOARD } from '@/modules/child/StageBoard';
import { ChildFacts } from '@/modules/child/school/ChildFacts';
import { ChildSchoolView } from '@/modules/child/school/ChildSchoolView';
import { Courtyard } from '@/modules/child/school/Courtyard';
import { Pupil } from '@/modules/child/school/Pupil';
import { SchoolBoard } from '@/modules/child/school/SchoolBoard';
import { SEATS } from '@/modules/child/school/seats';
import { SeatedGuest } from '@/modules/tavern/SeatedGuest';
import {
  GreenButton,
  HeadFrame,
  Heading,
  INK,
  Note,
  Part,
  Plate,
  QUALITY_INK,
  Quiet,
  RoundButton,
  ScrollArea,
  Seal,
  Stripe,
  Text,
  Value,
  Well,
} from '@/theme';
import { FitAround } from '@/theme/FitAround';
import { Pic } from '@/theme/Pic';
import head from '../ChildHeadItem';
import prospects from '../ChildStudyInfoPanel';

/** Attributes: sign, caption, and the nodes of the value and its growth. */
const ATTRIBUTES = [
  ['leader', '#3360#', 'leader', 'leaderInc'],
  ['attack', '#3361#', 'attack', 'attackInc'],
  ['mental', '#3362#', 'mentality', 'mentalityInc'],
] as const;
/**
 * Rows of talents: caption, node of the value, and its colour. The order counts, because the index
 * gives the height, -40 - index * 44, so the rows lie at -40, -84 and -128. The weapon has to stay
 * third: btnWeapon is fixed at -128, and only from index 2 on is the text narrowed from 264 to
 * 180. It then ends at -104 + 180 = 76, which is 8 short of the button's left edge at 126 - 42 =
 * 84. A row put in before it would slide under the button.
 */
const TALENTS = [
  ['#6160#', 'skill', QUALITY_INK[6]],
  ['#6185#', 'profess', INK.cream],
  ['#11103#', 'weapon', QUALITY_INK[7]],
] as const;

/** A name below somebody in the courtyard. */
const Name = ({ y, room, seal }: { y: number; room: number; seal?: string }) => (
  <node name="board" y={y}>
    <Plate name="plate" size={[68, 30]}>
      <FitAround around="name" room={room} minWidth={68} />
      {seal !== undefined && (
        <node size={[26, 26]}>
          <Align left={6} />
          <Seal text={seal} />
        </node>
      )}
    </Plate>
    <Text name="name" size={19} x={seal ? 13 : 0} />
  </node>
);

/**
 * The teacher's dais and one node for each of the SEATS places. Courtyard gets the pupils by name,
 * so the names passed to it and those of the nodes must be built in the same way, pupil0 upwards.
 * The seats start inactive and without a position. Their anchor lies 0.06 * 300 = 18 above the
 * lower edge, so a seat is placed by a point near the feet and its name hangs below that. The
 * nodes called board and name recur in every seat, so they identify something only within their
 * own seat. The teacher's name alone has a seal, and its text moves right by 13, half the seal's
 * width, to make room.
 */
const Court = () => (
  <node name="court">
    <Courtyard _pupils={Array.from({ length: SEATS }, (_, index) => `pupil${index}`)} />
    <node name="dais" {...onScreen(485, 388)}>
      <SeatedGuest name="teacher" scale={0.68} />
      <Name room={50} seal="师" y={-20} />
    </node>
    <Pic path="ui/scenes/boards/groundRing/full" size={[381, 108]} {...onScreen(485, 656)} />
    {Array.from({ length: SEATS }, (_, index) => (
      <node name={`pupil${index}`} size={[190, 300]} anchor={[0.5, 0.06]} active={false}>
        <Pupil />
        <Kid />
        <Name room={28} y={-19} />
        <Button pressScale={1} />
      </node>
    ))}
  </node>
);

/** Details of the selected child; the panel of its stage fills the lower part of the board. */
const Facts = () => (
  <node name="facts">
    <ChildFacts />
    <HeadFrame name="headNode" size={116} x={-112} y={236} />
    <node name="name" anchor={[0, 0.5]} x={-34} y={270}>
      <Label fontFamily={BRUSH_FONT} fontSize={42} maxWidth={124} shrink outlineWidth={5} />
    </node>
    <Seal name="sex" x={112} y={270} />
    <node name="btnName" size={[40, 40]} x={156} y={270}>
      <node size={[28, 28]}>
        <Picture sizing="custom" path="ui/sign/笔" />
      </node>
      <Button click="onName" />
    </node>
    <Note text="#3350#" size={20} align="left" x={-34} y={230} />
    <Text name="like" align="left" x={14} y={230} />
    <Note text="#3348#" size={20} align="left" x={-34} y={198} />
    <Text name="character" align="left" x={14} y={198} />
    <Heading text="#child.attributes#" width={348} y={148} />
    <GreenButton
      name="btnProspects"
      text="#child.prospects#"
      size={[84, 38]}
      click="onProspects"
      x={126}
      y={148}
    />
    <node name="attributes" y={74}>
      {ATTRIBUTES.map(([, ,], index) => (
        <Well size={[112, 96]} x={-117 + index * 117} />
      ))}
      {ATTRIBUTES.flatMap(([sign, caption, value, growth], index) => {
        // Centre of the attribute's well, giving -117, 0 and 117. It must match the formula used
        // for the wells above, which are made in a separate pass. A well is 112 wide, so 5 remains
        // between neighbours. For index 2 the sign lies at 87, the value at 135, and the growth
        // line runs from 71 to 163, which leaves 10 free at each side of the well, 61 to 173. The
        // sign names the picture file and can differ from the value's node, as mental and
        // mentality do.
        const x = -117 + index * 117;
        return [
          <Pic path={`ui/scenes/stats/${sign}`} size={[36, 36]} x={x - 30} y={22} />,
          <Note text={caption} size={19} x={x + 18} y={32} />,
          <Value name={value} size={26} x={x + 18} y={7} />,
          <Note text="#2548#" size={19} color={INK.dim} align="left" x={x - 46} y={-28} />,
          <Text name={growth} size={19} color={INK.gain} align="right" x={x + 46} y={-28} />,
        ];
      })}
    </node>
    <Heading text="#child.talents#" width={348} />
    <node name="talents">
      {TALENTS.map((_, index) => (
        <Stripe size={[348, 42]} y={-40 - index * 44} />
      ))}
      {TALENTS.flatMap(([caption, name, color], index) => [
        <Note text={caption} size={20} align="left" x={-164} y={-40 - index * 44} />,
        <Text
          name={name}
          color={color}
          align="left"
          width={index < 2 ? 264 : 180}
          shrink
          x={-104}
          y={-40 - index * 44}
        />,
      ])}
      <GreenButton
        name="btnWeapon"
        text="#7682#"
        size={[84, 38]}
        click="onWeapon"
        x={126}
        y={-128}
      />
    </node>
    <node name="prospects" active={false} x={-350} y={316}>
      {prospects}
      <node size={[288, 404]} anchor={[0.5, 1]}>
        <Button click="onProspects" pressScale={1} />
      </node>
    </node>
  </node>
);

/**
 * School of the player's children: the courtyard at the left, the selected child's board at the
 * right.
 */
export default (
  <node name="ChildSchoolUI" size="full">
    <ChildSchoolView _childHeadPfb={head} />
    <BlockInput />
    <node name="bg" size="full">
      <SchoolBoard />
      <Pic name="frameBg" path="ui/scenes/school/yard" size={[1600, 900]}>
        <Court />
      </Pic>
      <Well name="list" size={[104, 630]} {...onScreen(60, 389)}>
        <Align left={8} />
        <ScrollArea name="listScroll" size={[96, 610]} spacing={21} padding={6} margin={6} />
      </Well>
      <RoundButton
        name="btnGoWife"
        colour="red"
        radius={29}
        icon="heart"
        caption="#3338#"
        click="onWife"
        {...onScreen(830, 104)}
      />
      <RoundButton
        name="btnChildDesc"
        colour="bronze"
        radius={29}
        icon="help"
        caption="#3339#"
        click="onDesc"
        {...onScreen(830, 188)}
      />
      <Part part="ui/kit/panelPlain" name="infoNode" size={BOARD} {...onScreen(1070, 390)}>
        <Align right={12} />
        <Facts />
      </Part>
      <node name="rightView" size="full">
        <PanelShelf />
      </node>
      <Part part="ui/kit/panelPlain" name="nobody" size={[1060, 560]} active={false} y={-20}>
        <Quiet text="#child.nobody#" way="#3338#" click="onWife" />
      </Part>
      <node name="globalAni" size={[720, 720]}>
        <Sprite sizing="custom" />
        <Animator />
      </node>
    </node>
    <node name="headNode" size="full">
      <CommonHead title="#30014#" />
    </node>
  </node>
);
