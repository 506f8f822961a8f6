import { BRUSH_FONT, Label, Layout } from '@/engine';
import { GeneralSwornItem } from '@/modules/general/GeneralSwornItem';
import { INK, Paper, Text } from '@/theme';
import propertyItem from './general_sworn_property_item';

const WIDTH = 776;

export default (
  <Paper name="general_sworn_item" size={[WIDTH, 158]}>
    <GeneralSwornItem _propertyItem={propertyItem} />
    <node name="name" anchor={[0, 0.5]} color={INK.paper} x={24 - WIDTH / 2} y={50}>
      <Label fontFamily={BRUSH_FONT} fontSize={32} text="" />
    </node>
    <Text
      name="desc"
      size={18}
      color={INK.paper}
      width={560}
      shrink
      align="left"
      x={184 - WIDTH / 2}
      y={48}
    />
    <node name="effects" size={[WIDTH - 36, 74]} y={-30}>
      <Layout type="rows" spacing={6} />
    </node>
  </Paper>
);
