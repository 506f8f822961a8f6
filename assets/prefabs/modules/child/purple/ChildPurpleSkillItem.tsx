/*
 * Draws a selectable row whose root is itself the background. The frame "selectNode" has the same
 * size and starts inactive, and it comes before the texts so that it does not cover them.
 */
import { Button } from '@/engine';
import { ChildPurpleSkillItem } from '@/modules/child/purple/ChildPurpleSkillItem';
import { Note, Part, Text } from '@/theme';

/**
 * The description hangs from y 26 and grows downwards. With the lower edge at -65, three lines of
 * 26 fit but a fourth does not.
 */
const SIZE = [330, 130] as const;

/** Skill that the child can choose at the end of the purple line. */
export default (
  <Part part="ui/kit/listRow" name="ChildPurpleSkillItem" size={SIZE}>
    <ChildPurpleSkillItem />
    <Part part="ui/kit/listRowSelected" name="selectNode" size={SIZE} active={false} />
    <Text name="lb" size={22} align="left" x={-150} y={42} />
    <Note
      name="desc"
      size={20}
      lineHeight={26}
      width={300}
      align="left"
      anchor={[0, 1]}
      x={-150}
      y={26}
    />
    <Button pressScale={0.98} />
  </Part>
);
