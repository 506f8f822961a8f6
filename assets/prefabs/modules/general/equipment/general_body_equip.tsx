/*
 * Lays out a general's equipment page: his figure in a masked area, slots around him and a band
 * with his power below. BodySlots and the paths given to the component come from the same module,
 * which keeps them in step.
 */
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { Mask, Sprite } from '@/engine';
import { CountUp } from '@/modules/general/com/CountUp';
import { BodySlots, SLOT_PATHS } from '@/modules/general/equipment/BodySlots';
import { GeneralBodyEquipUI } from '@/modules/general/equipment/GeneralBodyEquipUI';
import { INK, Part, Text, Title, ValueBand } from '@/theme';

/**
 * The figure starts with opacity 0. It spans y -351 to 333, so the mask at ±288 cuts it at both
 * ends. The shade ends exactly at the lower edge: -228 - 60 = -288.
 */
export default (
  <node name="GeneralBodyEquipUI" size={[1224, 568]}>
    <GeneralBodyEquipUI _slots={SLOT_PATHS} />
    <node name="figureNode" size={[1232, 576]}>
      <Mask />
      <GeneralFigure />
      <node name="figure" size={[523, 684]} anchor={[0.5, 0]} x={-145} y={-351} opacity={0}>
        <Sprite sizing="custom" />
      </node>
      <Part part="ui/kit/shade" size={[1232, 120]} y={-228} scale={[1, -1]} opacity={170} />
    </node>
    <ValueBand name="power" x={-149} y={-252} width={380}>
      <CountUp />
      <Title name="lbTitle" text="战力" size={29} x={-104} />
      <Text
        name="lbVal"
        size={34}
        color={INK.gold}
        outline={4}
        outlineColor={0x5a130d}
        width={220}
        shrink
        x={40}
      />
    </ValueBand>
    <BodySlots width={550} step={132} x={-149} y={16} />
  </node>
);
