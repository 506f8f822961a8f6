import { Button } from '@/engine';
import { Part, Text } from '@/theme';
import type { Place } from '@/theme/place';

/** Whether the fleet sails by itself: the nodes "open" and "close" show it. */
export const SailSwitch = (place: Place) => (
  <node name="switch" size={[200, 40]} anchor={[0.1, 0.5]} {...place}>
    <Part part="ui/kit/checkBox" name="close" />
    <Part part="ui/kit/checkBox" name="open">
      <Part part="ui/kit/tick" y={2} />
    </Part>
    <Text text="#seatrade.auto#" align="left" x={24} />
    <Button click="onSwitch" pressScale={1} />
  </node>
);
