import { Align, BlockInput, BRUSH_FONT, Button, Label, Layout, Picture, Sprite } from '@/engine';
import { EnemyDescription } from '@/modules/campaign/prefight/EnemyDescription';
import { FieldFigure } from '@/modules/campaign/prefight/EnemyPicture';
import { PreFightField } from '@/modules/campaign/prefight/PreFightField';
import { PreFightView } from '@/modules/campaign/prefight/PreFightView';
import { SpoilItem } from '@/modules/campaign/prefight/SpoilItem';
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

const FIELD = 'ui/scenes/prefight/';
/** Where the player's generals rise from the dust, the best in front, and how large they are. */
const HEROES = [
  [-226, 128, 1.04],
  [-376, 116, 0.94],
  [-556, 114, 0.94],
] as const;
/** Where the armies stand, those of the best first. */
const OURS = [
  [-186, -124],
  [-372, -132],
  [-536, -118],
] as const;
const THEIRS = [
  [350, -132],
  [166, -118],
  [544, -118],
] as const;

const GOLD_LETTERS = [0xfff7d2, 0xf6d78d, 0xd09a48];

interface AttributeProps {
  index: number;
  text: string;
  x: number;
  width: number;
  color?: number;
}

const Attribute = ({ index, text, x, width, color = INK.cream }: AttributeProps) => (
  <Plate name={`attr_${index}`} size={[width, 36]} x={x} y={-228}>
    <Note name="key" text={text} align="left" x={14 - width / 2} />
    <Text name="value" color={color} size={21} align="right" x={width / 2 - 14} />
  </Plate>
);

/** A way to fight beside the great button; some cost gold. */
const Way = ({ name, text, sign, click, price }: WayProps) => (
  <node name={name} size={[82, 84]} y={-304} active={false}>
    <node size={[48, 48]} y={6}>
      <Picture sizing="custom" path={`ui/sign/${sign}`} />
    </node>
    <Text name="label" text={text} size={18} outline={4} y={-32} />
    {price !== undefined && (
      <>
        <node size={[22, 22]} x={14} y={26}>
          <Picture sizing="custom" path="images/common/icon/res_2" />
        </node>
        <Text
          name="price"
          text={price}
          size={17}
          outline={4}
          color={INK.gold}
          align="left"
          x={25}
          y={26}
        />
      </>
    )}
    <Button click={click} />
  </node>
);

const Mark = ({ name, picture, quality, click }: MarkProps) => (
  <ItemFrame name={name} size={42} picture={picture} quality={quality} active={false}>
    <Button click={click} />
  </ItemFrame>
);

interface MarkProps {
  name: string;
  picture: string;
  quality: number;
  click: string;
}

const Spoil = ({ name, x, quality }: { name: string; x: number; quality: number }) => (
  <node name={name} size={[150, 70]} x={x} y={-316}>
    <SpoilItem />
    <ItemFrame name="cell" size={64} quality={quality} x={-34} />
    <Note name="key" align="left" width={98} shrink x={6} y={14} />
    <Text name="value" size={22} color={INK.gold} align="left" width={98} shrink x={6} y={-13} />
  </node>
);

interface WayProps {
  name: string;
  text: string;
  sign: string;
  click: string;
  price?: string;
}

export default (
  <node name="pre_fight_ui" size="full">
    <PreFightView />
    <EnemyDescription
      _buffIconPrefab={buffIcon}
      _attributes={[1, 2, 3, 4, 5].map((index) => `attr_${index}`)}
      _spoils={[6, 7, 8].map((index) => `attr_${index}`)}
    />
    <BlockInput />
    <node name="land" size={[1600, 900]}>
      <Picture sizing="custom" path={`${FIELD}land`} />
    </node>
    {/* So near that its own sun lies above the window. */}
    <node name="own_land" size={[2720, 1530]}>
      <Sprite sizing="custom" />
      <Align top={-465} />
    </node>
    <node name="sun" size={[400, 400]} x={328} y={146}>
      <Picture sizing="custom" path={`${FIELD}sun`} />
    </node>
    <node name="head">
      <FieldFigure name="icon" x={326} y={146} scale={[-1.52, 1.52]} />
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

    <Part
      part="ui/kit/panelPlain"
      name="name_board"
      size={[84, 200]}
      anchor={[0.5, 1]}
      x={576}
      y={284}
    />
    <node name="title" anchor={[0.5, 1]} x={576} y={266}>
      <Label
        fontFamily={BRUSH_FONT}
        fontSize={54}
        lineHeight={58}
        maxWidth={62}
        gradient={GOLD_LETTERS}
        outlineWidth={5}
        outlineColor={0x2d0806}
      />
    </node>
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
    {[4, 3, 5].map((quality, index) => (
      <Spoil name={`attr_${6 + index}`} quality={quality} x={-564 + index * 172} />
    ))}
    <Part part="ui/kit/levelPlate" name="double_icon" size={[116, 28]} x={-562} y={-268}>
      <Text text="双倍奖励" size={18} />
    </Part>
    <node name="btn_group">
      <GreatDisc name="attack_btn" text="#1896#" sign="征战" click="_onAttack" />
      <Way name="formation_btn" text="#1234#" sign="布阵" click="_onFormation" />
      <Way name="mop_up_btn" text="#1232#" sign="快进" click="_onMopUpBtn" />
      <Way
        name="reset_btn"
        text="#1231#"
        sign="重置"
        price={String(PRICE_OF_RESET)}
        click="_onResetBtn"
      />
      <Way name="force_attack_btn" text="#1238#" sign="冲车" price="6" click="_onForceAttackBtn" />
      <Way name="repeat_attack_btn" text="#548#" sign="双剑" click="_onRepeatAttackBtn" />
      <Way name="guide_btn" text="#1230#" sign="卷轴" click="_onGuide" />
    </node>
    <Part part="ui/kit/levelPlate" name="attr_5" size={[112, 30]} y={-342}>
      <node size={[28, 28]} x={-33}>
        <Picture sizing="custom" path="images/common/icon/res_14" />
      </node>
      <Text name="key" text="军令" size={19} align="left" x={-16} />
      <Text name="value" size={19} align="right" x={42} />
    </Part>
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
