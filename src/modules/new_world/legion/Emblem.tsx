import type { PrefabContent } from '@/engine';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';

interface EmblemProps extends Place {
  size?: number;
  children?: PrefabContent;
}

/** Emblem of the legion on its ground, as the node "sp_icon". */
export const Emblem = ({ size = 104, children, ...place }: EmblemProps) => (
  <node name="iconbg" size={[size, size]} {...place}>
    <Pic name="sp_icon" path="" size={[size, size]} />
    {children}
  </node>
);
