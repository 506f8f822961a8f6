import type { PrefabContent } from '@/engine';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';

interface EmblemProps extends Place {
  size?: number;
  children?: PrefabContent;
}

/** Where a banner or a board bears the legion's emblem: the node "sp_icon" on its ground. */
export const Emblem = ({ size = 104, children, ...place }: EmblemProps) => (
  <node name="iconbg" size={[size, size]} {...place}>
    <Pic name="sp_icon" path="" size={[size, size]} />
    {children}
  </node>
);
