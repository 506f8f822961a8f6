/*
 * Builds the node tree of the casting page: a board with three cost slots and the cast button, a
 * panel with the target and its gains, a filtered list, and the layers around the anvil. The tree
 * holds no game logic; components such as `EquipmentCastUI`, `CastSlot` and `CastTarget` sit among
 * the nodes they belong to. Taps are given as strings, a handler's name with an optional argument
 * after a colon, so `_castToGetHandler:2` carries slot 2. Node names and handler strings are the
 * link to the components, so a rename has to be made on both sides.
 */
import { onPage } from '@/core/common/onPage';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Button, Picture, Sprite } from '@/engine';
import { CastAnvil } from '@/modules/equipment/cast/CastAnvil';
import { CastSlot } from '@/modules/equipment/cast/CastSlot';
import { CastTarget } from '@/modules/equipment/cast/CastTarget';
import { EquipmentCastUI } from '@/modules/equipment/cast/EquipmentCastUI';
import { AnvilPlace, SmithyPage } from '@/modules/equipment/com/SmithyPage';
import { WorkshopPanel } from '@/modules/equipment/com/WorkshopPanel';
import {
  Chip,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  Note,
  Panel,
  Part,
  Pulse,
  Text,
  Title,
  Value,
} from '@/theme';
import row from './workshop/workshop_row';

/** Possible currencies. */
const CURRENCIES = [Kind.COIN, Kind.PURPLE_JADE, Kind.ORANGE_JADE];
/**
 * Shared by `toShow` and `toClose`, which lie on the same spot: the arrow seems to turn in place
 * when one replaces the other. `toClose` and `dropDown` start inactive, so the filter begins
 * closed, and the two halves must change over together with the drop-down. The constant is a
 * readonly tuple, hence the spread into a new array at each use.
 */
const FILTER = [136, 40] as const;

/** The list's filter: open or closed, it says what is listed. */
const Filter = () => (
  <node name="checkNode" x={56} y={264}>
    <node name="toShow" size={[...FILTER]}>
      <Chip size={[...FILTER]} />
      <Part part="ui/kit/arrow" size={[14, 14]} angle={-90} x={50} />
      <Button click="_checkOpenHandler:true" />
    </node>
    <node name="toClose" size={[...FILTER]} active={false}>
      <Chip size={[...FILTER]} />
      <Part part="ui/kit/arrow" size={[14, 14]} angle={90} x={50} />
      <Button click="_checkOpenHandler:false" />
    </node>
    <Text name="lbSel" size={19} width={90} shrink x={-12} />
    <Part part="ui/kit/tooltip" name="dropDown" size={[150, 116]} y={-82} active={false}>
      <node name="sel0" size={[140, 50]} y={26}>
        <Text text="#equipmentHandle.cast.label1#" />
        <Button click="_checkSelHandler:true" />
      </node>
      <node name="sel1" size={[140, 50]} y={-26}>
        <Text text="#equipmentHandle.cast.label2#" />
        <Button click="_checkSelHandler:false" />
      </node>
    </Part>
  </node>
);

/**
 * One cost of the cast. The slot number goes into both the node name and the tap argument, so
 * `cost2` calls `_castToGetHandler:2`. Slots stand 124 apart, which puts the plus sign at x -62,
 * halfway to the slot on the left; slot 1 has no neighbour there and gets none. The picture sits
 * at `icon/icon`, inside the outer `icon` that also holds the name and the get button. `on` and
 * `off` share one place in `enableBar`, so they are meant as alternatives.
 */
const Slot = ({ slot, x }: { slot: number; x: number }) => (
  <node name={`cost${slot}`} x={x}>
    <CastSlot />
    {slot > 1 && <Text text="+" size={32} color={INK.gold} outline={3} x={-62} y={44} />}
    <node name="icon" y={44}>
      <Part part="ui/kit/cellEmpty" name="quality" size={[80, 80]} />
      <node name="icon" size={[70, 70]}>
        <Sprite sizing="custom" />
      </node>
      <Text name="lbName" size={18} width={116} shrink y={-56} />
      <GreenButton
        name="getNode"
        small
        text="#cast.get#"
        size={[96, 38]}
        y={-110}
        click={`_castToGetHandler:${slot}`}
      />
    </node>
    <node name="enableBar" y={-37}>
      <Text name="on" text="#cast.met#" size={18} color={INK.gain} />
      <Text name="off" text="#cast.unmet#" size={18} color={INK.loss} />
    </node>
  </node>
);

/**
 * A labelled amount with one icon node for each kind. The icons have no offset of their own and
 * lie on top of each other, so with several kinds just one should be active at a time. The enum's
 * value is part of both the node name and the picture path: a kind of value 5 would give `type5`
 * and `res_5`, so a changed enum value needs a matching picture.
 */
const Money = ({ name, title, kinds, y }: MoneyProps) => (
  <node name={name} x={196} y={y}>
    <Note text={title} align="left" x={-110} />
    <Chip size={[160, 36]} x={32} />
    <node name="costTypeIcon" x={-30}>
      {kinds.map((kind) => (
        <node name={`type${kind}`} size={[32, 32]}>
          <Picture sizing="custom" path={`images/common/icon/res_${kind}`} />
        </node>
      ))}
    </node>
    <Value name="costValue" width={112} shrink x={48} />
  </node>
);

interface MoneyProps {
  name: string;
  title: string;
  /**
   * Kinds whose icons are built in advance; a kind left out here has no `type` node that could be
   * shown later. `costBar` takes three, `haveBar` one.
   */
  kinds: readonly Kind[];
  y: number;
}

/**
 * A line that sets the present value beside the next one, with an arrow between. The label node is
 * built even when no title is passed, as for `effect`, so it can still be found as `title` and
 * filled. The label starts at x -126 and the last value ends at 130, the same columns as in the
 * `level` line below.
 */
const Gain = ({ name, title = '', y }: { name: string; title?: string; y: number }) => (
  <node name={name} y={y}>
    <Note name="title" text={title} align="left" x={-126} />
    <Text name="now" align="right" width={86} shrink x={26} />
    <Part part="ui/kit/arrow" size={[14, 14]} x={39} />
    <Text name="next" color={INK.gain} align="right" width={80} shrink x={130} />
  </node>
);

/**
 * Inside `forging` the order matters, since later siblings cover earlier ones: the shade dims the
 * page, then come the glow, the anvil's place and the caption. The shade measures 1800 by 1000 so
 * that it reaches past the page, and its button takes a tap anywhere on it to call `finish`.
 * Shade, light and caption start inactive, which leaves the anvil clear until they are switched
 * on.
 */
export default (
  <SmithyPage name="equipment_cast_ui">
    <EquipmentCastUI />
    <Part part="ui/kit/tooltip" name="name" size={[62, 250]} {...onPage(348, 272)}>
      <Title name="value" size={34} lineHeight={40} />
    </Part>
    <Panel name="board" size={[642, 204]} {...onPage(631, 606)}>
      <Slot slot={1} x={-246} />
      <Slot slot={2} x={-122} />
      <Slot slot={3} x={2} />
      <Money name="costBar" title="#smithy.cost#" kinds={CURRENCIES} y={70} />
      <Money name="haveBar" title="#cast.have#" kinds={[Kind.ORANGE_JADE]} y={26} />
      <GoldButton
        name="castBtn"
        text="#smithy.cast#"
        size={[230, 70]}
        click="_castClickEvent"
        x={196}
        y={-46}
      />
    </Panel>
    <Part part="ui/kit/panelPlain" name="target" size={[300, 588]} {...onPage(1116, 416)}>
      <CastTarget />
      <Heading text="#cast.target#" width={272} y={264} />
      <node size={[290, 290]} y={92} opacity={150}>
        <Picture sizing="custom" path="ui/scenes/smithy/glow" />
      </node>
      <node name="icon" size={[256, 256]} y={94}>
        <Sprite sizing="custom" />
      </node>
      <Text name="lbName" size={28} width={264} shrink outline={4} y={-66} />
      <Heading text="#76#" width={272} y={-118} />
      <Gain name="effect" y={-158} />
      <Gain name="soldiers" title="#50#" y={-194} />
      <node name="level" y={-246}>
        <Note text="#cast.level#" align="left" x={-126} />
        <Text name="value" align="right" x={130} />
      </node>
    </Part>
    <WorkshopPanel row={row} hint="#cast.empty#">
      <Filter />
    </WorkshopPanel>
    <node name="forging">
      <CastAnvil />
      <Part part="ui/kit/dim" name="shade" size={[1800, 1000]} active={false}>
        <Button click="finish" pressScale={1} />
      </Part>
      <node name="light" size={[760, 760]} {...onPage(640, 290)} active={false}>
        <Picture sizing="custom" path="ui/scenes/smithy/glow" />
        <Pulse />
      </node>
      <AnvilPlace />
      <node name="caption" {...onPage(640, 560)} active={false}>
        <Part part="ui/kit/valueBand" size={[700, 110]} />
        <Text name="name" size={44} outline={5} y={16} />
        <Text name="gain" size={22} color={INK.gold} outline={4} y={-30} />
      </node>
    </node>
  </SmithyPage>
);
