import { Picture, type PrefabContent, Sprite } from '@/engine';
import { Part, Plate, Pulse, Text } from '@/theme';
import { HALF } from './drillGround';

/** Size of the places, including the room for their figures. */
const PLACE = [2 * HALF, HALF + 48] as const;
const LIGHT = [2 * HALF + 20, HALF + 20] as const;
/** Part of a place without its neighbours' names, for the light of the guide. */
const MIDDLE = [HALF - 20, HALF / 2 - 10] as const;

interface PlaceNodesProps {
  name: string;
  /** The component of the place. */
  item: PrefabContent;
  /** Between the ground and the name of who stands there. */
  children?: PrefabContent;
  /** Facts about the general. */
  plate: PrefabContent;
  plateSize: readonly [width: number, height: number];
  plateY: number;
}

/** A place of the ground, closed or open, and who stands on it. */
export const PlaceNodes = ({ name, item, children, plate, plateSize, plateY }: PlaceNodesProps) => (
  <node name={name}>
    {item}
    <node name="noNode">
      <node name="ground" size={PLACE}>
        <Sprite sizing="custom" />
      </node>
      <node name="lock">
        <Part part="ui/kit/cellLocked" size={[48, 48]} y={22} />
        <Plate size={[104, 30]} y={-16} />
        <Text name="lb" size={18} y={-16} />
      </node>
    </node>
    <node name="haveNode" active={false}>
      <node size={PLACE}>
        <Picture sizing="custom" path="ui/scenes/formation/open" />
      </node>
      <node name="spOffer" active={false}>
        <node size={LIGHT}>
          <Picture sizing="custom" path="ui/scenes/formation/chosen" />
          <Pulse />
        </node>
      </node>
      <node name="spSelected" size={LIGHT} active={false}>
        <Picture sizing="custom" path="ui/scenes/formation/chosen" />
      </node>
      <node name="clickSp" size={MIDDLE} />
      {children}
      <node name="headNode" size={plateSize} y={plateY} active={false}>
        {plate}
      </node>
    </node>
  </node>
);
