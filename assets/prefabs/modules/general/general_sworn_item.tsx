/*
 * Lays out a paper strip with a name and a description at the left, four partner faces at the
 * right and a band for effects below. The root component receives the property row prefab through
 * _propertyItem, and the effects node starts with nothing but its layout.
 */
import { BRUSH_FONT, Label, Layout, Sprite } from '@/engine';
import { GeneralSwornItem } from '@/modules/general/GeneralSwornItem';
import { INK, ON_PAPER, Paper, Part, Text } from '@/theme';
import propertyItem from './general_sworn_property_item';

const WIDTH = 776;
/**
 * Positions count from the middle of the paper, so this is 24 inside its left edge: 24 - 776 / 2 =
 * -364.
 */
const LEFT = 24 - WIDTH / 2;
/**
 * Side of a partner cell. Four cells take 336 and the three gaps of 6 add 18, so the row needs 354
 * in all.
 */
const FACE = 84;

export default (
  <Paper name="general_sworn_item" size={[WIDTH, 214]}>
    <GeneralSwornItem _propertyItem={propertyItem} />
    <node name="name" anchor={[0, 0.5]} color={INK.paper} x={LEFT} y={74}>
      <Label
        fontFamily={BRUSH_FONT}
        fontSize={34}
        outlineWidth={1}
        outlineColor={ON_PAPER.outlineColor}
        text=""
      />
    </node>
    <Text
      name="desc"
      size={20}
      {...ON_PAPER}
      width={360}
      lineHeight={28}
      align="left"
      x={LEFT}
      y={26}
    />
    <node name="partners" size={[4 * FACE, FACE]} anchor={[1, 0.5]} x={WIDTH / 2 - 18} y={48}>
      <Layout type="horizontal" fits spacing={6} />
      {[0, 1, 2, 3].map((place) => (
        <node name={`${place}`} size={[FACE, FACE]}>
          <Part part="ui/kit/cells/5" size={[FACE, FACE]} />
          <node name="face" size={[FACE - 10, FACE - 10]}>
            <Sprite sizing="custom" />
          </node>
          <Part part="ui/kit/shade" size={[FACE - 8, 36]} y={-21} scale={[1, -1]} />
          <Text name="who" size={17} width={FACE - 10} shrink outline={3} y={-29} />
        </node>
      ))}
    </node>
    <node name="effects" size={[WIDTH - 36, 74]} y={-56}>
      <Layout type="rows" spacing={6} />
    </node>
  </Paper>
);
