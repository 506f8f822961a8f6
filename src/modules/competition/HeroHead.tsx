/*
 * Lays out the head of a hero, with the nodes quality, icon, name and fighted that HeroShowItem
 * looks up by name and a toggle that calls its onClick.
 */
import { Sprite, Toggle } from '@/engine';
import { CellSelection, Part, Stamp, Text } from '@/theme';
import type { Place } from '@/theme/place';
import { HeroShowItem } from './HeroShowItem';

/**
 * The node is 26 higher than this, 114 by default, and shifting the square by 13 sets it flush
 * with one end.
 */
const SIZE = 88;

/** A hero among the sixteen; a tap chooses him. */
export const HeroHead = ({ size = SIZE, ...place }: Place & { size?: number }) => (
  <node size={[size, size + 26]} {...place}>
    <HeroShowItem />
    <Part part="ui/kit/cells/6" name="quality" size={[size, size]} y={13} />
    <node name="icon" size={[size * 0.88, size * 0.88]} y={13}>
      <Sprite sizing="custom" />
    </node>
    <CellSelection name="checkmark" size={size} y={13} active={false} />
    <Part part="ui/kit/plate" size={[112, 28]} y={-size / 2 + 10} />
    <Text name="name" size={18} width={104} shrink y={-size / 2 + 10} />
    <Stamp name="fighted" text="#competition.hero.beaten#" x={12} y={26} active={false} />
    <Toggle check="onClick" />
  </node>
);
