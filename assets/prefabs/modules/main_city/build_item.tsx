import { Layout, Sprite } from '@/engine';
import { BuildItem } from '@/modules/main_city/BuildItem';
import { Part, Text } from '@/theme';

/** The name plate is as long as the name; the level hangs over its left end. */
export default (
  <node name="build_item">
    <Sprite />
    <BuildItem />
    <Part part="ui/kit/plate" name="name_bg" size={[94, 30]} scale={1.1}>
      <Layout type="horizontal" fits paddingLeft={15} paddingRight={15} />
      <node name="level_bg" size={[10, 30]}>
        <Part part="ui/kit/levelDiamond" x={-20} />
        <Text name="level" size={16} width={24} shrink outline={3} x={-20} />
      </node>
      <Text name="name" size={19} />
    </Part>
  </node>
);
