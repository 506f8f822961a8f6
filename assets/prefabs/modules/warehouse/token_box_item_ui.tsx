/*
 * Lays out one cell of the token chest, with quality frame, icon and name, for TokenBoxItemView to
 * fill.
 */
import { Picture } from '@/engine';
import { TokenBoxItemView } from '@/modules/warehouse/TokenBoxItemView';
import { CellSelection, Part, Text } from '@/theme';

/**
 * The selection mark comes last inside "img", over the icon, and is hidden until the cell is
 * chosen.
 */
export default (
  <node name="token_box_item_ui" size={[128, 138]}>
    <TokenBoxItemView />
    <node name="img" size={[96, 96]} y={14}>
      <Part part="ui/kit/cells/4" name="quality" size={[96, 96]} />
      <node name="icon" size={[86, 86]}>
        <Picture sizing="custom" />
      </node>
      <CellSelection name="selected" size={96} active={false} />
    </node>
    <Text name="name" size={18} width={124} shrink y={-51} />
  </node>
);
