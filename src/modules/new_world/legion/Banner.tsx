import { BRUSH_FONT, Label, type PrefabContent } from '@/engine';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import { LegionBanner } from './LegionBanner';

interface BannerProps extends Place {
  /** Content on the cloth. */
  children?: PrefabContent;
}

/**
 * Node of a `LegionBanner`, 146 × 282 including its margin. The name leaves room for the emblem
 * above.
 */
export const Banner = ({ children, ...place }: BannerProps) => (
  <node {...place}>
    <LegionBanner />
    <Pic name="cloth" path="" size={[190, 320]} />
    <node name="letters" y={-38}>
      <Label
        fontFamily={BRUSH_FONT}
        fontSize={40}
        lineHeight={54}
        gradient={[0xfff7d2, 0xf6d78d, 0xd09a48]}
        outlineWidth={5}
        outlineColor={0x2d0806}
      />
    </node>
    {children}
  </node>
);
