import { Button } from '@/engine';
import { Part, Text } from '@/theme';
import type { Place } from '@/theme/place';
import { BindMark } from './BindMark';

/** The lock of an item, with the time that it still takes to open at its left. */
export const BindPlate = (place: Place) => (
  <node size={[120, 42]} {...place}>
    <BindMark />
    <Button click="onTap" />
    <Part part="ui/kit/padlock" name="lockIcon" size={[25, 30]} x={43} />
    <Part part="ui/kit/padlock" name="unlockIcon" size={[25, 30]} x={43} opacity={90} />
    <Text name="lbTime" size={18} align="right" x={25} />
  </node>
);
