import { Align, BlockInput, Button, Layout, Picture } from '@/engine';
import { CopyView } from '@/modules/campaign/CopyView';
import { CloseButton, Part, Title } from '@/theme';
import copyItem from './copy_item';

/** Turns the pages of the map. */
const Turn = ({ name, side }: { name: string; side: -1 | 1 }) => (
  <node name={name} size={[84, 120]} x={side * 592} y={110}>
    <Part part="ui/kit/arrow" name="icon" scale={[1.3 * side, 1.3]} />
    <Button />
  </node>
);

/** The opened chapters as tablets on the map of the empire. */
export default (
  <node name="copy_ui" size="full">
    <BlockInput />
    <CopyView _copyItemPrefab={copyItem} />
    <node name="a114" size={[1680, 1008]} color={0xb49a7c}>
      <Picture sizing="custom" path="images/MapBg/world" />
    </node>
    <Part part="ui/kit/titlePlaque" size={[300, 62]}>
      <Align top={24} />
      <Title name="title" text="#4#" size={38} y={1} />
    </Part>
    <CloseButton name="close_btn">
      <Align right={18} top={18} />
    </CloseButton>
    <node name="grid_layout" size={[1100, 390]} y={-24}>
      <Layout type="rows" spacingX={5} spacingY={15} />
    </node>
    <Turn name="left_arrow" side={-1} />
    <Turn name="right_arrow" side={1} />
  </node>
);
