import { type PrefabContent, Sprite } from '@/engine';
import { Part, Text } from '@/theme';
import type { Place } from '@/theme/place';

interface SkillFrameProps extends Place {
  /** The edge. */
  size: number;
  children?: PrefabContent;
}

/** Room for a skill of an elite force and its level. */
export const SkillFrame = ({ size, children, ...place }: SkillFrameProps) => (
  <node size={[size, size]} {...place}>
    <Part part="ui/kit/cells/5" size={[size, size]} />
    <node name="spSkillIcon" size={[size * 0.88, size * 0.88]}>
      <Sprite sizing="custom" />
    </node>
    <Text name="lblLv" size={18} outline={4} y={9 - size / 2} />
    {children}
  </node>
);
