/*
 * Builds one card of the new function list, with a glow, a sign, a name, a description and a
 * button that calls onGo.
 */
import { Picture, Sprite } from '@/engine';
import { NewFunctionItem } from '@/modules/main_city/NewFunctionItem';
import { INK, Part, RedButton, Text, Title } from '@/theme';

/**
 * The sign's Sprite and the two texts have no content here. The description wraps at 232, which
 * leaves 17 on each side of the 266 wide card.
 */
export default (
  <Part part="ui/kit/panelFretted" name="new_function_item" size={[266, 330]}>
    <NewFunctionItem />
    <node size={[210, 210]} y={66}>
      <Picture sizing="custom" path="ui/scenes/weight/burst" />
    </node>
    <node name="sign" size={[92, 92]} y={72}>
      <Sprite sizing="custom" />
    </node>
    <Title name="name" size={34} width={220} y={-8} />
    <Text name="desc" size={20} color={INK.sand} width={232} lineHeight={26} y={-58} />
    <RedButton name="go_btn" text="前往" click="onGo" size={[140, 50]} y={-120} />
  </Part>
);
