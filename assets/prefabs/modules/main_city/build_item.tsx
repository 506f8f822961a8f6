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
        <Part part="ui/kit/levelDiamond" name="diamond" size={[52, 52]} x={-26} />
        <Text name="level" size={20} width={44} shrink outline={3} x={-26} />
      </node>
      <Text name="name" size={20} />
    </Part>
  </node>
);
