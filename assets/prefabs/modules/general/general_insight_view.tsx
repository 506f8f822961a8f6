/*
 * Builds the full-screen view of a general's step from one form to the next: a painted stage with
 * a low start pillar and a high summit pillar, heads at the left, and old and new values at the
 * right. Small local components draw the repeated parts and give their nodes names built from
 * props. GeneralInsightPopView gets the two cost prefabs, and the arrows, skill buttons and main
 * button name their handlers as strings. START and SUMMIT place the pillars together with their
 * name plates and arrows.
 */
import { BlockInput, BRUSH_FONT, Label, Mask, Picture, Sprite } from '@/engine';
import { GeneralInsightPopView } from '@/modules/general/insight/GeneralInsightPopView';
import { StandingFigure } from '@/modules/general/insight/StandingFigure';
import { START, SUMMIT } from '@/modules/general/insight/stairPlaces';
import { TurningRays } from '@/modules/general/insight/TurningRays';
import {
  ArrowButton,
  GoldButton,
  GreenButton,
  HeadBar,
  Heading,
  INK,
  Note,
  Panel,
  Part,
  PictureFrame,
  Plate,
  Stripe,
  Text,
  Title,
  Well,
  WindowFrame,
  WindowGround,
} from '@/theme';
import button from './insight/insight_cost_btn_item';
import food from './insight/insight_cost_count_item';

/** The middle of the painting, below the head bar. */
const MIDDLE = -28;
/**
 * Ends with a slash, so file names are appended directly.
 */
const PICTURES = 'ui/scenes/insight/';
/**
 * Colour of the values after the step.
 */
const GAIN = 0x11cf6f;
/**
 * Middle of the right-hand column; parts outside attrsNode add it to their own x.
 */
const VALUES_X = 433;

interface BrushProps {
  name: string;
  size: number;
  x: number;
  y: number;
}

/**
 * Takes size out of the props because it is the font size here. Left among the spread props, it
 * would reach the node as its dimensions.
 */
const Brush = ({ size, ...node }: BrushProps) => (
  <node {...node}>
    <Label fontFamily={BRUSH_FONT} fontSize={size} outlineWidth={5} outlineColor={0x1a0b07} />
  </node>
);

/**
 * Width, height and depth describe the pillar as painted, not the picture file, which has a margin
 * around it.
 */
interface PillarProps {
  /**
   * Serves as the node name and as the file name of the picture.
   */
  name: 'start' | 'summit';
  width: number;
  height: number;
  depth: number;
  x: number;
  y: number;
  /** Scale of the general. */
  scale: number;
}

/** Measured from the middle of its front edge. */
const Pillar = ({ name, width, height, depth, scale, ...place }: PillarProps) => {
  // The picture has 6 units of margin, and the visible top takes up depth above the front edge.
  // For the summit (184, 264, 34) the size is 199.4 by 304. The anchor is then 98 / 199.4 ≈ 0.49
  // across and 1 - 40 / 304 ≈ 0.87 up, so the node's origin falls on the middle of the front edge.
  // The figure and the rim are placed from that point, and new measurements need no other change
  // here.
  const size = [width + 12 + depth / 10, height + depth + 6] as const;
  return (
    <node name={name} {...place}>
      <node size={size} anchor={[(6 + width / 2) / size[0], 1 - (6 + depth) / size[1]]}>
        <Picture sizing="custom" path={`${PICTURES}${name}`} />
      </node>
      <node name="rim" size={[width, 8]} y={-3}>
        <Picture sizing="custom" path={`${PICTURES}rim`} />
      </node>
      <StandingFigure name="person" y={10} scale={scale} />
    </node>
  );
};

/**
 * A framed icon with a caption. Both heads contain qualitySp and iconSp, so these have to be
 * looked up under headNode or headNode2.
 */
const Head = ({ name, text, y }: { name: string; text: string; y: number }) => (
  <node name={name} x={-548} y={y}>
    <Part part="ui/kit/cells/1" name="qualitySp" size={[96, 96]} />
    <node name="iconSp" size={[84, 84]}>
      <Sprite sizing="custom" />
    </node>
    <Note text={text} size={19} y={-64} />
  </node>
);

interface ValueProps {
  /** The node of its title. */
  name: string;
  /**
   * Text id shown as the caption.
   */
  title: string;
  icon: string;
  /**
   * Suffix of the old_ and new_ labels. It can differ from name: the attack row has old_strength
   * and new_strength.
   */
  field: string;
  /**
   * Suffix of the growth labels; when it is left out, the row has a single line.
   */
  growth?: string;
  /**
   * Row from 0 at the top, in steps of 58 that leave 4 units between the stripes.
   */
  row: number;
}

/** A value now and after the step and, below, how fast it grows. */
const Value = ({ name, title, icon, field, growth, row }: ValueProps) => {
  // Rows 0 to 3 lie at 208, 150, 92 and 34.
  const middle = 208 - row * 58;
  // A row with growth lifts its main line by 11 and puts the second at 13 below the middle: row 0
  // writes at 219 and 195, while row 3 stays centred at 34.
  const y = middle + (growth ? 11 : 0);
  return (
    <>
      <Stripe size={[326, 54]} y={middle} />
      <node size={[34, 34]} x={-140} y={middle}>
        <Picture sizing="custom" path={`ui/scenes/stats/${icon}`} />
      </node>
      <Note name={name} text={title} size={20} align="left" x={-116} y={y} />
      <Text name={`old_${field}`} size={22} align="right" x={22} y={y} />
      <node size={[30, 22]} x={52} y={middle}>
        <Picture sizing="custom" path={`${PICTURES}next`} />
      </node>
      <Text name={`new_${field}`} size={25} color={GAIN} align="right" x={142} y={y} />
      {growth && (
        <>
          <Note text="#2548#" size={17} align="left" x={-116} y={middle - 13} />
          <Note name={`old_${growth}`} size={17} align="right" x={22} y={middle - 13} />
          <Text
            name={`new_${growth}`}
            size={17}
            color={GAIN}
            align="right"
            x={142}
            y={middle - 13}
          />
        </>
      )}
    </>
  );
};

/**
 * Order within the stage decides what covers what: rays and light, the summit, the material node,
 * the start pillar, then mist and plates. The mask clips them to 1224 by 568, which leaves 8 units
 * of the picture frame on each side, and HeadBar stays outside it. The names start and summit
 * occur twice, as pillars and as labels in the title panel, so a lookup needs the parent. The
 * skill buttons share onSkill and pass 1 or 100 after the colon. The skill text hangs from y -108
 * and has room for three lines of 28 above the main button.
 */
export default (
  <node name="general_insight_view" size="full">
    <GeneralInsightPopView _countPrefab={food} _buttonPrefab={button} />
    <BlockInput />
    <WindowGround />
    <WindowFrame name="frame" y={MIDDLE} />
    <PictureFrame picture={`${PICTURES}hills`} size={[1240, 584]} y={MIDDLE} />
    <node name="stage" size={[1224, 568]} y={MIDDLE}>
      <Mask />
      <node name="glory" size={[600, 600]} x={SUMMIT.x - 6} y={SUMMIT.y + 158}>
        <Picture sizing="custom" path={`${PICTURES}glory`} />
        <TurningRays />
      </node>
      <node size={[300, 300]} x={SUMMIT.x - 6} y={SUMMIT.y + 158}>
        <Picture sizing="custom" path={`${PICTURES}light`} />
      </node>
      <Pillar name="summit" width={184} height={264} depth={34} scale={0.575} {...SUMMIT} />
      <node name="material" />
      <Pillar name="start" width={162} height={90} depth={30} scale={0.5} {...START} />
      <node size={[1224, 100]} y={-234}>
        <Picture sizing="custom" path={`${PICTURES}mist`} />
      </node>
      <Plate size={[104, 36]} x={START.x} y={START.y - 26} />
      <Brush name="name1" size={26} x={START.x} y={START.y - 26} />
      <Plate size={[136, 46]} x={SUMMIT.x - 12} y={SUMMIT.y - 36} />
      <Brush name="name2" size={34} x={SUMMIT.x - 12} y={SUMMIT.y - 36} />
      <ArrowButton
        name="nextBtn"
        scale={0.8}
        x={SUMMIT.x + 74}
        y={SUMMIT.y - 36}
        click="_nextGeneralClickEvent"
      />
      <ArrowButton
        name="preBtn"
        left
        x={START.x - 74}
        y={START.y - 26}
        click="_preGeneralClickEvent"
      />
      <Panel name="title" size={[280, 104]} x={-326} y={216}>
        <Title text="顿悟" size={40} x={-80} />
        <Brush name="start" size={28} x={0} y={0} />
        <node size={[33, 24]} x={47}>
          <Picture sizing="custom" path={`${PICTURES}next`} />
        </node>
        <Brush name="summit" size={28} x={94} y={0} />
      </Panel>
      <Well size={[122, 560]} x={-548} />
      <Head name="headNode" text="当前" y={210} />
      <Head name="headNode2" text="顿悟后" y={50} />
      <node name="exWeaponIcon" x={-20} y={214}>
        <Part part="ui/kit/cells/7" size={[76, 76]} />
        <node name="weaponIcon" size={[66, 66]}>
          <Sprite sizing="custom" />
        </node>
        <GreenButton
          small
          name="weaponBtn"
          text="#25503#"
          size={[112, 36]}
          y={-58}
          click="onWeapon"
        />
      </node>
      <Well size={[346, 560]} x={VALUES_X} />
      <Well size={[346, 560]} x={VALUES_X} />
      <node name="attrsNode" x={VALUES_X}>
        <Heading text="属性" width={322} x={-3} y={256} />
        <Value
          name="leader"
          title="#6761#"
          icon="leader"
          field="leader"
          growth="leaderIncrease"
          row={0}
        />
        <Value
          name="attack"
          title="#6762#"
          icon="attack"
          field="strength"
          growth="strengthIncrease"
          row={1}
        />
        <Value
          name="intelligence"
          title="#6763#"
          icon="mental"
          field="intellect"
          growth="intellectIncrease"
          row={2}
        />
        <Value name="military strength" title="#6764#" icon="soldiers" field="soldierNum" row={3} />
        <Heading text="#11138#" width={322} x={-3} y={-14} />
      </node>
      <Part part="ui/kit/cells/6" size={[60, 60]} x={VALUES_X - 132} y={-66} />
      <node name="skillIcon" size={[52, 52]} x={VALUES_X - 132} y={-66}>
        <Sprite sizing="custom" />
      </node>
      <Title name="skillName" size={28} width={112} align="left" x={VALUES_X - 96} y={-66} />
      <GreenButton
        small
        name="skillPlay0"
        text="1级"
        size={[62, 40]}
        x={VALUES_X + 48}
        y={-66}
        click="onSkill:1"
      />
      <GreenButton
        small
        name="skillPlay100"
        text="100级"
        size={[78, 40]}
        x={VALUES_X + 124}
        y={-66}
        click="onSkill:100"
      />
      <node name="skillDesc" anchor={[0.5, 1]} color={INK.sand} x={VALUES_X} y={-108}>
        <Label fontSize={20} lineHeight={28} maxWidth={322} />
      </node>
      <GoldButton
        name="insight_btn"
        text="#11137#"
        size={[220, 62]}
        x={VALUES_X}
        y={-234}
        click="_insightClickEvent"
      />
    </node>
    <HeadBar title="顿悟" y={330} close="closeBtn" onClose="disposeSelf" />
  </node>
);
