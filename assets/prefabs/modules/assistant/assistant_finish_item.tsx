/*
 * One entry in the record of chores: a name, then an error or a note that it is done, and a row of
 * icons that scrolls sideways.
 */
import { AssistantAutoFinishItem } from '@/modules/assistant/AssistantAutoFinishItem';
import { PLAIN_INK } from '@/modules/assistant/plainInk';
import { Part, ScrollArea, Text } from '@/theme';
import icon from './assistant_finish_icon';

/**
 * The divider takes its width and its place at the lower edge, y = -38, from here.
 */
const SIZE = [720, 76] as const;

/**
 * The error, the done text and the scroll area all begin at x = -170, so they share one place; the
 * done text starts inactive.
 */
export default (
  <node name="assistant_finish_item" size={SIZE}>
    <AssistantAutoFinishItem _iconPrefab={icon} />
    <Part part="ui/kit/divider" size={[SIZE[0], 1.5]} y={-SIZE[1] / 2} />
    <Text name="lbName" {...PLAIN_INK} size={24} align="left" x={-340} />
    <Text name="lbError" {...PLAIN_INK} color={0x9a2a1d} size={22} align="left" x={-170} />
    <Text
      name="done"
      {...PLAIN_INK}
      text="办妥"
      color={0x2a6a4c}
      size={22}
      align="left"
      x={-170}
      active={false}
    />
    <ScrollArea name="scrollview" size={[520, 70]} horizontal x={90} spacing={2} />
  </node>
);
