import { Mask, Picture, type PrefabContent } from '@/engine';
import { Part } from '@/theme';
import type { Place } from '@/theme/place';

interface PortraitProps extends Place {
  size: number;
  /** The name of the picture's node. */
  head: string;
  /** Stands on the picture, below the frame. */
  children?: PrefabContent;
}

/** A person's head in a golden frame, before the sun and the mountains. */
export function Portrait({ size, head, children, ...place }: PortraitProps) {
  const inner = size - 16;
  return (
    <node size={[size, size]} {...place}>
      <node size={[inner, inner]}>
        <Mask />
        <node size={[inner, inner * 1.35]} y={-0.05 * inner}>
          <Picture sizing="custom" path="images/General/ground" />
        </node>
      </node>
      <node name={head} size={[inner, inner]}>
        <Picture sizing="custom" />
      </node>
      {children}
      <Part part="ui/kit/pictureFrame" size="full" />
    </node>
  );
}
