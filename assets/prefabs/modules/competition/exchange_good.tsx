/*
 * Lays out one tradable item as a cell: icon and count inside a 96-unit frame, price below it. The
 * glow is flipped upside down by its -1 vertical scale.
 */
import { Picture, Sprite, Toggle } from '@/engine';
import { ExchangeGood } from '@/modules/competition/ExchangeGood';
import { CellSelection, Part, Text, Value } from '@/theme';

/**
 * The mask and the checkmark cover the same 96-unit square as the cell and start inactive, so a
 * fresh item looks neither dimmed nor chosen.
 */
export default (
  <node name="exchange_good" size={[122, 142]}>
    <ExchangeGood />
    <Part part="ui/kit/cellEmpty" size={[96, 96]} y={16} />
    <Part part="ui/kit/tipGlow" name="quality" size={[90, 46]} scale={[1, -1]} y={-6} />
    <node name="icon" size={[84, 84]} y={16}>
      <Sprite sizing="custom" />
    </node>
    <Text name="num" size={18} outline={4} align="right" x={42} y={-20} />
    <Part part="ui/kit/dim" name="mask" size={[96, 96]} y={16} active={false}>
      <node size={[40, 40]}>
        <Picture sizing="custom" path="ui/warehouse/ui_d_3012" />
      </node>
    </Part>
    <CellSelection name="checkmark" size={96} y={16} active={false} />
    <Value name="price" y={-50} />
    <Toggle />
  </node>
);
