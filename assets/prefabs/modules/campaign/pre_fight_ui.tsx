/*
 * Lays out the screen before a fight: scenery, the generals and armies of the player facing those
 * of the enemy, attributes, spoils, and a large attack button among smaller ways to fight. Tables
 * of places are mapped into nodes whose names carry the index, and the same tables yield the paths
 * given to PreFightField, so another entry reaches both. EnemyDescription gets its paths written
 * out by hand, and these have to follow the node names.
 */
import { Align, BlockInput, Button, Layout, Picture, Sprite } from '@/engine';
import { EnemyDescription } from '@/modules/campaign/prefight/EnemyDescription';
import { FieldFigure } from '@/modules/campaign/prefight/EnemyPicture';
import { NameDown } from '@/modules/campaign/prefight/NameBoard';
import { PreFightField } from '@/modules/campaign/prefight/PreFightField';
import { PreFightView } from '@/modules/campaign/prefight/PreFightView';
import { PriceInOrders } from '@/modules/campaign/prefight/PriceInOrders';
import { Spoils } from '@/modules/campaign/prefight/Spoils';
import { WayToFight } from '@/modules/campaign/prefight/WayToFight';
import { PRICE_OF_RESET } from '@/rules/campaignFights';
import {
  CheckBox,
  CloseButton,
  GreatDisc,
  INK,
  ItemFrame,
  LowerEdge,
  Note,
  ON_PAPER,
  Part,
  Plate,
  Pulse,
  Text,
} from '@/theme';
import army from '../pre_fight/formation_army';
import buffIcon from './pre_fight_buff_icon';

/**
 * Ends with a slash, so the pictures' names are appended directly.
 */
const FIELD = 'ui/scenes/prefight/';
/** Places and sizes of the player's generals, the best in front. */
const HEROES = [
  [-226, 128, 1.04],
  [-376, 116, 0.94],
  [-556, 114, 0.94],
] as const;
/** Places of the armies, the best general's first. */
const OURS = [
  [-162, -124],
  [-338, -132],
  [-510, -118],
] as const;
/**
 * Places of the enemy's armies. The first stands between the other two, at 336 between 162 and
 * 510, whereas the first of the player's is the one nearest the middle of the screen.
 */
const THEIRS = [
  [336, -132],
  [162, -118],
  [510, -118],
] as const;

/** Buttons beside the large one, some with a price in gold. */
const WAYS: readonly [name: string, text: string, sign: string, click: string, price?: number][] = [
  ['formation_btn', '#1234#', '布阵', '_onFormation'],
  ['mop_up_btn', '#1232#', '快进', '_onMopUpBtn'],
  ['reset_btn', '#1231#', '重置', '_onResetBtn', PRICE_OF_RESET],
  ['force_attack_btn', '#1238#', '冲车', '_onForceAttackBtn', 6],
  ['repeat_attack_btn', '#548#', '双剑', '_onRepeatAttackBtn'],
  ['guide_btn', '#1230#', '卷轴', '_onGuide'],
];

/**
 * Describes one plate with a caption and a value.
 */
interface AttributeProps {
  /**
   * Ends up in the node's name, attr_1 to attr_4. Number 5 is the price on the attack button and 6
   * to 8 are the spoils, so a new plate must not reuse these.
   */
  index: number;
  text: string;
  /**
   * Middle of the plate, not its left edge.
   */
  x: number;
  /**
   * Moves both texts as well as the plate: at 204 the caption begins at -88 and the value ends at
   * 88.
   */
  width: number;
  /**
   * Left out for attributes 2 and 4, which are then cream.
   */
  color?: number;
}

/**
 * Caption and value start 14 inside opposite edges and grow towards each other. Neither has a
 * limit of width here, so a long value needs a wider plate.
 */
const Attribute = ({ index, text, x, width, color = INK.cream }: AttributeProps) => (
  <Plate name={`attr_${index}`} size={[width, 36]} x={x} y={-228}>
    <Note name="key" text={text} align="left" x={14 - width / 2} />
    <Text name="value" color={color} size={21} align="right" x={width / 2 - 14} />
  </Plate>
);

/**
 * Small framed sign that can be clicked. It starts inactive, so code has to switch on the marks
 * that apply. MarkProps may be declared further down because interfaces matter only to the type
 * checker.
 */
const Mark = ({ name, picture, quality, click }: MarkProps) => (
  <ItemFrame name={name} size={42} picture={picture} quality={quality} active={false}>
    <Button click={click} />
  </ItemFrame>
);

/**
 * Describes one mark; picture and quality pass unchanged to the frame.
 */
interface MarkProps {
  name: string;
  picture: string;
  quality: number;
  /**
   * Name of the handler as plain text, so the type checker does not notice when no such method
   * exists.
   */
  click: string;
}

/**
 * Order decides what covers what: own_land lies over land, and ground and dust come before the
 * armies. The generals' z falls from -1 to -3, which keeps the first in front although it comes
 * earliest. own_land is 1600 by 900 enlarged 1.7 times. The price attr_5 hangs inside
 * btn_group/attack_btn, so moving it breaks the path given above. Plate 4 ends at 388 + 70 = 458,
 * 8 before the marks begin at 466. All the smaller ways start inactive, and those without a price
 * in the table pass undefined.
 */
export default (
  <node name="pre_fight_ui" size="full">
    <PreFightView />
    <EnemyDescription
      _buffIconPrefab={buffIcon}
      _attributes={['attr_1', 'attr_2', 'attr_3', 'attr_4', 'btn_group/attack_btn/attr_5']}
      _spoils={[6, 7, 8].map((index) => `attr_${index}`)}
    />
    <BlockInput />
    <node name="land" size={[1600, 900]}>
      <Picture sizing="custom" path={`${FIELD}land`} />
    </node>
    {/* Enlarged, so that the painted sun lies above the window. */}
    <node name="own_land" size={[2720, 1530]}>
      <Sprite sizing="custom" />
      <Align top={-465} />
    </node>
    <node name="sun" size={[400, 400]} x={328} y={146}>
      <Picture sizing="custom" path={`${FIELD}sun`} />
    </node>
    <node name="head">
      <FieldFigure name="icon" x={326} y={133} scale={[-1.42, 1.42]} />
    </node>
    <node name="field">
      <PreFightField
        _heroes={HEROES.map((_, index) => `hero_${index}`)}
        _ours={OURS.map((_, index) => `ours_${index}/formation_army`)}
        _theirs={THEIRS.map((_, index) => `theirs_${index}/formation_army`)}
      />
      {HEROES.map(([x, y, scale], index) => (
        <FieldFigure name={`hero_${index}`} x={x} y={y} scale={scale} z={-1 - index} />
      ))}
      <node name="ground" size={[1600, 464]} y={-218}>
        <Picture sizing="custom" path={`${FIELD}ground`} />
      </node>
      <node name="dust" size={[1700, 400]} y={-140}>
        <Picture sizing="custom" path={`${FIELD}dust`} />
      </node>
      {OURS.map(([x, y], index) => (
        <node name={`ours_${index}`} x={x} y={y} scale={1.2}>
          {army}
        </node>
      ))}
      {THEIRS.map(([x, y], index) => (
        <node name={`theirs_${index}`} x={x} y={y} scale={1.2}>
          {army}
        </node>
      ))}
    </node>

    <NameDown name="name_board" x={576} y={284} />
    <node name="talk" x={373} y={90}>
      <node name="bubble" size={[250, 92]} anchor={[0, 1]}>
        <Picture sizing="custom" path="ui/scenes/boards/speech" />
      </node>
      <Text
        name="desc"
        {...ON_PAPER}
        anchor={[0, 1]}
        align="left"
        width={214}
        lineHeight={27}
        x={20}
        y={-48}
      />
    </node>

    <node name="blaze" size={[420, 420]} y={-270}>
      <Picture sizing="custom" path="ui/scenes/boards/blaze" />
      <Pulse />
    </node>
    <Attribute index={1} text="#1219#" x={-450} width={204} color={0x8fd0ea} />
    <Attribute index={2} text="#1220#" x={-256} width={164} />
    <Attribute index={3} text="#1221#" x={210} width={204} color={0xff9a80} />
    <Attribute index={4} text="#1223#" x={388} width={140} />
    <node name="marks" size={[190, 42]} anchor={[0, 0.5]} x={466} y={-228}>
      <Layout type="horizontal" spacing={6} />
      <Mark name="master_icon" picture="ui/sign/计" quality={6} click="_onMasterIcon" />
      <Mark name="fast_icon" picture="ui/sign/疾" quality={5} click="_onFastIcon" />
      <node name="buff_icon" size={[0, 42]}>
        <Layout type="horizontal" fits spacing={6} />
      </node>
    </node>

    <LowerEdge radius={98} />
    <Spoils from={6} />
    <Part part="ui/kit/levelPlate" name="double_icon" size={[116, 28]} x={-562} y={-268}>
      <Text text="双倍奖励" size={18} />
    </Part>
    <node name="btn_group">
      <GreatDisc name="attack_btn" text="#1896#" sign="征战" click="_onAttack">
        <PriceInOrders name="attr_5" />
      </GreatDisc>
      {WAYS.map(([name, text, sign, click, price]) => (
        <WayToFight
          name={name}
          text={text}
          picture={`ui/sign/${sign}`}
          click={click}
          price={price}
          active={false}
        />
      ))}
    </node>
    <CheckBox
      name="filter_report"
      text="#1251#"
      outline={4}
      check="_onFilterReport"
      active={false}
      x={-606}
      y={324}
    />
    <CloseButton name="close_btn" click="disposeSelf">
      <Align right={12} top={14} />
    </CloseButton>
  </node>
);
