/*
 * Builds the cell of a horse in layers: framed head, shade, name, then the caller's children. The
 * button belongs to the outer node, and the horse itself is set later through `show` of
 * `HorseHead`.
 */
import { Button, type PrefabContent, type PrefabHandler } from '@/engine';
import { HeadFrame, Part, Text } from '@/theme';
import type { Place } from '@/theme/place';
import { HorseHead } from './HorseHead';

interface HorseCellProps extends Place {
  /**
   * At 80 the shade is 72 wide and the name has 86.
   */
  size?: number;
  click: PrefabHandler;
  children?: PrefabContent;
}

/** A horse that can be tapped: the nodes "head", whose `HorseHead` shows it, and "name". */
export const HorseCell = ({ size = 80, click, children, ...place }: HorseCellProps) => (
  <node size={[size, size]} {...place}>
    <HeadFrame name="head" size={size}>
      <HorseHead />
    </HeadFrame>
    <Part part="ui/kit/shade" size={[size - 8, 34]} y={-20} scale={[1, -1]} />
    <Text name="name" size={17} outline={4} width={size + 6} shrink y={-27} />
    {children}
    <Button click={click} />
  </node>
);
