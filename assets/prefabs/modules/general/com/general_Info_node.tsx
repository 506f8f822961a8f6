/*
 * The main information board of a general: a large masked figure on the left, and attributes,
 * troops and the skill on the right. The value rows are GeneralAttrItem nodes under listLayout,
 * which GeneralInfoUI reaches through the paths in ROWS. Frames, icons and headings that belong to
 * those rows are partly separate nodes lying behind them, so a row and its decoration have to be
 * moved together.
 */
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { Label, Mask, Picture, Sprite } from '@/engine';
import { CountUp } from '@/modules/general/com/CountUp';
import { GeneralAttrItem } from '@/modules/general/com/GeneralAttrItem';
import { GeneralInfoUI } from '@/modules/general/com/GeneralInfoUI';
import { LifeScroll } from '@/modules/general/com/LifeScroll';
import { NameBoard } from '@/modules/general/com/NameBoard';
import { SideButtons } from '@/modules/general/com/SideButtons';
import {
  Bar,
  GreenButton,
  Heading,
  INK,
  Note,
  ON_PAPER,
  Part,
  RoundButton,
  Stripe,
  Text,
  Title,
  ValueBand,
} from '@/theme';

/**
 * Gives listLayout/0 to listLayout/8, where the position in the array equals the node's name.
 * Renaming a row such as 5 below, or taking it out of listLayout, breaks its path.
 */
const ROWS = [0, 1, 2, 3, 4, 5, 6, 7, 8].map((row) => `listLayout/${row}`);
/** The middle of the values at the right. */
const VALUES = 396;

/**
 * The x is counted from VALUES, so the three tiles at -132, 0 and 132 land at 264, 396 and 528.
 * Being 126 wide, they keep gaps of 6.
 */
const Stat = ({ name, icon, x }: { name: string; icon: string; x: number }) => (
  <node name={name} size={[126, 62]} x={VALUES + x} y={203}>
    <GeneralAttrItem />
    <Stripe size={[126, 62]} />
    <node size={[38, 38]} x={-38}>
      <Picture sizing="custom" path={`ui/scenes/stats/${icon}`} />
    </node>
    <Note name="lbTitle" align="left" x={-12} y={15} />
    <Text name="lbVal" size={27} width={72} shrink align="left" x={-12} y={-12} />
  </node>
);

/**
 * iconSp undoes the offset of headNode, 142 - 142 and 46 - 46, which centres the picture on the
 * board while SideButtons keeps the offset. The figure is anchored at its feet and reaches from
 * -351 to 333, beyond the masked height of ±288, so feet and top are cut off on purpose by the
 * mask; it starts with opacity 0. The life scroll hangs from its top edge, so its paper and text
 * extend downwards. Row 6 holds the skill's name and button, while the skill's icon is a separate
 * node outside listLayout.
 */
export default (
  <node name="generalInfoNode" size={[1224, 568]}>
    <GeneralInfoUI _rows={ROWS} />
    <node name="headNode" x={142} y={46}>
      <node name="iconSp" size={[1232, 576]} x={-142} y={-46}>
        <Mask />
        <GeneralFigure />
        <node name="figure" size={[523, 684]} anchor={[0.5, 0]} x={-145} y={-351} opacity={0}>
          <Sprite sizing="custom" />
        </node>
        <Part part="ui/kit/shade" size={[1232, 120]} y={-228} scale={[1, -1]} opacity={170} />
      </node>
      <SideButtons />
    </node>

    <node name="life" x={-418} y={24} active={false}>
      <LifeScroll />
      <Part part="ui/kit/paper" name="paper" size={[96, 290]} anchor={[0.5, 1]} />
      <node name="text" anchor={[0.5, 1]} color={INK.paper} y={-15}>
        <Label
          fontSize={20}
          lineHeight={21}
          letterSpacing={6}
          outlineWidth={1}
          outlineColor={ON_PAPER.outlineColor}
        />
      </node>
    </node>

    <Heading text="#169#" label="lbTitle" x={VALUES - 3} y={256} />
    <RoundButton name="btInfo" radius={15} icon="说明" x={VALUES + 175} y={256} click="onSource" />
    <Note text="兵力" size={20} align="left" x={VALUES - 192} y={150} />
    <Bar name="soldierBar" colour="green" width={232} height={18} x={VALUES - 24} y={150} />
    <Heading text="特技" x={VALUES - 3} y={110} />
    <Part part="ui/kit/cells/6" size={[64, 64]} x={VALUES - 158} y={56} />
    <node name="skillIcon" size={[56, 56]} x={VALUES - 158} y={56}>
      <Sprite sizing="custom" />
    </node>

    <node name="listLayout">
      <NameBoard />
      <Stat name="2" icon="leader" x={-132} />
      <Stat name="3" icon="attack" x={0} />
      <Stat name="4" icon="mental" x={132} />
      <ValueBand name="5" x={-140} y={-252} width={460}>
        <GeneralAttrItem />
        <CountUp />
        <Title name="lbTitle" size={29} x={-104} />
        <Text name="lbVal" size={36} color={INK.gold} outline={4} outlineColor={0x5a130d} x={36} />
      </ValueBand>
      <node name="6" size={[400, 64]} x={VALUES} y={56}>
        <GeneralAttrItem />
        <Title name="lbVal" size={29} width={180} align="left" x={-114} y={14} />
        <GreenButton small name="skillBtn" text="详情" size={[88, 44]} x={146} />
      </node>
      <node name="7" x={VALUES - 112} y={38}>
        <GeneralAttrItem />
        <Note text="Lv." align="left" />
        <Text name="lbVal" align="left" x={28} />
      </node>
      <node name="8" size={[400, 36]} x={VALUES} y={150}>
        <GeneralAttrItem />
        <Text name="lbVal" size={22} align="right" x={192} />
      </node>
    </node>
  </node>
);
