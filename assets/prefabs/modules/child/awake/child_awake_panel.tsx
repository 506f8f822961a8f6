/*
 * Builds the awakening screen in layers: lake and stars, the child on its stage, four lanterns,
 * the info panel and the buttons below. The views find their nodes by name, and those names come
 * from the same arrays as the nodes: `LANTERNS` gives `event0` to `event3`, `STATE` gives `bar0`
 * to `bar6` and `value0` to `value6`. Changing a name pattern therefore means changing both
 * places. The `STATE` rows lie 31 apart, from y 106 down to -80, just above the next heading at
 * -122.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { PriceTag } from '@/core/common/PriceTag';
import {
  Animator,
  BlockInput,
  BRUSH_FONT,
  Button,
  ease,
  Label,
  Layout,
  type Motion,
  Sprite,
  tween,
} from '@/engine';
import { ChildAwakeEventItem } from '@/modules/child/awake/ChildAwakeEventItem';
import { ChildAwakeInfoPanel } from '@/modules/child/awake/ChildAwakeInfoPanel';
import { ChildAwakePanel } from '@/modules/child/awake/ChildAwakePanel';
import { Constellation } from '@/modules/child/awake/Constellation';
import { Moon } from '@/modules/child/awake/Moon';
import { Offerings } from '@/modules/child/awake/Offerings';
import { SkillList } from '@/modules/child/awake/SkillList';
import { Sparks } from '@/modules/child/awake/Sparks';
import { STARS } from '@/modules/child/awake/stars';
import { Kid } from '@/modules/child/Kid';
import {
  Bar,
  BarText,
  GoldButton,
  GreenButton,
  HeadFrame,
  Heading,
  INK,
  LowerEdge,
  Note,
  ON_PAPER,
  Part,
  Plate,
  QUALITY_INK,
  RoundButton,
  ScrollArea,
  Seal,
  Text,
  Value,
  Wave,
} from '@/theme';
import { FitAround } from '@/theme/FitAround';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import cost from './ChildAwakeCostItem';
import skill from './ChildSkillName';

/**
 * Folder of the screen's pictures, with the closing slash that the paths below rely on. The
 * `lines` and `moon` pictures start with number 0 of their series.
 */
const SKY = 'ui/scenes/awakening/';

/** Places of the lanterns: three normal events, and a special event or skill. */
const LANTERNS = [
  [408, 346],
  [592, 308],
  [988, 308],
  [1172, 346],
] as const;

/**
 * Names of the goods, which become the nodes `layout_bun` to `layout_censer` under `costNode`.
 * They stand 112 apart from screen x 50, so the sixth is at 610. A seventh would be at 722 and run
 * into `btnStop`, whose left edge is at 696.
 */
const GOODS = ['bun', 'meat', 'wine', 'pearl', 'jade', 'censer'] as const;
/**
 * Icon numbers matched to `GOODS` by position: `pearl` at index 3 uses `res_39`. Both lists need
 * the same length and order, or a good gets another's icon or a path ending in `undefined`.
 */
const KINDS = [26, 27, 28, 39, 40, 41] as const;

/** Titles of the child's values, from the first row down. */
const STATE = ['#171#', '#2548#', '#172#', '#2548#', '#173#', '#2548#', '#1789#'];

/**
 * The outer node keeps the given place and holds the view and the button, while `Wave` moves the
 * inner `lantern` node. On the outer node the wave would work on the same y that places the
 * lantern. Picture and icon start without an image. `costLayout` starts with width 0 and grows
 * with the price parts put into it; `FitAround` makes the plate follow it with 24 to spare, so the
 * plate's 96 is just a starting width.
 */
const Lantern = (place: Place) => (
  <node size={[160, 236]} {...place}>
    <ChildAwakeEventItem _costPfb={cost} />
    <node name="lantern">
      <Wave of="y" by={5} every={3.2} />
      <Pic name="bg" path="" size={[240, 280]} />
      <node name="icon" size={[84, 84]}>
        <Sprite sizing="custom" />
      </node>
      <node name="titleLb" color={INK.gold} y={-33}>
        <Label fontFamily={BRUSH_FONT} fontSize={32} outlineWidth={5} outlineColor={0x1a0b07} />
      </node>
      <Text name="attrName" size={20} width={108} shrink {...ON_PAPER} y={-66} />
      <Seal name="hit" text="连" size={[36, 36]} x={58} y={82} />
      <node name="cost" y={-128}>
        <Plate size={[96, 34]}>
          <FitAround around="costLayout" room={24} />
        </Plate>
        <node name="costLayout" size={[0, 34]}>
          <Layout type="horizontal" fits />
        </node>
      </node>
    </node>
    <Button pressScale={0.97} />
  </node>
);

/** The child's panel, which hangs below the head bar. */
const Child = () => (
  <Part part="ui/kit/panelPlain" name="info" size={[288, 566]} {...onScreen(158, 358)}>
    <ChildAwakeInfoPanel
      _bars={STATE.map((_, row) => `bar${row}`)}
      _values={STATE.map((_, row) => `value${row}`)}
    />
    <HeadFrame name="headNode" size={96} x={-80} y={218} />
    <node name="nameLb" anchor={[0, 0.5]} x={-18} y={246}>
      <Label fontFamily={BRUSH_FONT} fontSize={38} maxWidth={146} shrink outlineWidth={5} />
    </node>
    <Text name="professionLb" align="left" x={-18} y={212} />
    <Text name="skillLb" color={QUALITY_INK[6]} align="left" x={-18} y={184} />
    <Heading text="#child.attributes#" width={248} y={142} />
    {STATE.map((_, row) => (
      <Bar
        name={`bar${row}`}
        colour={row % 2 ? 'green' : 'gold'}
        width={186}
        height={20}
        x={30}
        y={106 - row * 31}
      />
    ))}
    {STATE.flatMap((caption, row) => [
      <Note text={caption} size={20} align="left" x={-120} y={106 - row * 31} />,
      <BarText name={`value${row}`} x={30} y={106 - row * 31} />,
    ])}
    <Heading text="#176#" width={248} y={-122} />
    <node name="skills" y={-204}>
      <SkillList _skillPfb={skill} />
      <ScrollArea name="list" layout="rows" size={[252, 116]} spacing={6} />
      <Note name="none" text="#child.awake.noSkill#" size={20} />
      <Part part="ui/kit/triangle" name="arrow" y={-64} />
    </node>
  </Part>
);

/** Movement of a shooting star, played once. */
const cross: Motion = (node) => {
  // Resets place, angle and opacity first, because an earlier run leaves the node at the far end.
  // The angle fits the path: 820 across and 180 down is a slope of about 12 degrees.
  Object.assign(node, { ...onScreen(420, 110), angle: -12, opacity: 0 });
  // The steps run one after another and take 1.2 in total. The star fades in on the spot, moves
  // during the middle step alone, starting slowly through `sineIn`, and fades out where it has
  // arrived.
  return tween(node)
    .to(0.15, { opacity: 255 })
    .to(0.9, onScreen(1240, 290), ease.sineIn)
    .to(0.15, { opacity: 0 });
};
/**
 * Makes the motion for one rating, so that three clips can share `cross`. In the `Animator` the
 * clip numbers run against the ratings: `QT140` is 1, `QT139` is 2 and `QT138` is 3.
 */
const star =
  (rate: number): Motion =>
  (node) => {
    // Relies on the order of the pictures under `effect`: they are created for ratings 1, 2 and 3,
    // so index 1 belongs to rating 2. A node inserted before them would shift the match.
    node.children.forEach((one, index) => {
      // Sets both states, so the star of an earlier run disappears: rating 3 turns off indexes 0
      // and 1 and turns on 2.
      one.active = index + 1 === rate;
    });
    return cross(node);
  };

/** Screen of the awakening: a lake at night, with a lantern for each event. */
export default (
  <node name="child_awake_panel" size="full">
    <ChildAwakePanel _eventItems={LANTERNS.map((_, place) => `itemsLayout/event${place}`)} />
    <BlockInput />
    <Pic name="lake" path={`${SKY}lake`} size={[1600, 900]} />
    <node name="sky">
      <Constellation _icons={STARS.map((_, place) => `star${place}`)} />
      <Pic name="lines" path={`${SKY}chain/0`} size={[560, 200]} {...onScreen(790, 130)} />
      {STARS.map(([x, y], place) => (
        <node name={`star${place}`} size={[50, 50]} {...onScreen(x, y)}>
          <Sprite sizing="custom" />
        </node>
      ))}
    </node>
    <node name="stage" {...onScreen(790, 316)}>
      <Moon />
      <Pic name="moon" path={`${SKY}moon/0`} size={[480, 480]} />
      <Kid scale={0.9} y={-278} />
      <node y={-280}>
        <Sparks />
        {[-160, 110, -90, 170, -124, 138, -176, 92, 152, -104].map((x) => (
          <Pic path={`${SKY}spark`} size={[22, 22]} x={x} />
        ))}
      </node>
      <node name="progress" y={-306}>
        <Plate size={[352, 38]} />
        <Text text="#child.title.awake#" align="left" x={-160} />
        <Bar name="bar" width={190} x={-14} />
        <Value name="label" size={22} align="right" x={160} />
      </node>
    </node>
    <node name="effect">
      <Animator motions={{ QT140: star(1), QT139: star(2), QT138: star(3) }} />
      {[1, 2, 3].map((rate) => (
        <Pic path={`${SKY}star/${rate}`} size={[420, 90]} />
      ))}
    </node>
    <node name="itemsLayout">
      {LANTERNS.map(([x, y], place) => (
        <Lantern name={`event${place}`} {...onScreen(x, y)} />
      ))}
    </node>
    <Child />
    <RoundButton
      name="btnHits"
      colour="blue"
      radius={29}
      icon="star"
      caption="#child.awake.hits#"
      click="onHits"
      {...onScreen(1150, 104)}
    />
    <RoundButton
      colour="bronze"
      radius={29}
      icon="help"
      caption="#child.awake.help#"
      click="onHelp"
      {...onScreen(1236, 104)}
    />
    <LowerEdge y={onScreen(0, 650).y} />
    <node name="costNode" y={onScreen(0, 688).y}>
      <Offerings />
      {GOODS.map((name, place) => (
        <node name={`layout_${name}`} x={onScreen(50 + place * 112, 0).x}>
          <Pic path={`images/common/icon/res_${KINDS[place]}`} size={[42, 42]} x={-20} />
          <Text name="num" size={19} align="left" x={6} />
        </node>
      ))}
    </node>
    <GreenButton
      name="btnStop"
      text="#wifeandson.awaken.text44#"
      size={[136, 54]}
      click="onStop"
      {...onScreen(764, 688)}
    />
    <GreenButton
      name="btnRefresh"
      text="#child.awake.refresh#"
      size={[136, 54]}
      click="onRefresh"
      {...onScreen(914, 688)}
    >
      <PriceTag x={44} y={27} />
    </GreenButton>
    <GoldButton
      name="btnAutoAwake"
      text="#wifeandson.awaken.text9#"
      size={[220, 58]}
      click="onAutoAwake"
      {...onScreen(1150, 686)}
    >
      <Plate name="tries" size={[112, 30]} x={62} y={36}>
        <Text name="label" size={19} color={INK.gold} />
      </Plate>
      <PriceTag x={76} y={30} />
    </GoldButton>
    <node name="headNode" size="full">
      <CommonHead title="#child.title.awake#" />
    </node>
  </node>
);
