import { BRUSH_FONT, Label, Picture, type PrefabContent } from '@/engine';
import { KitCard } from './KitCard';
import { Seal, Stars } from './marks';
import { Part } from './Part';
import { Pulse } from './Pulse';
import type { Place } from './place';
import { Text } from './text';

interface CellProps extends Place {
  /** The edge. */
  size?: number;
  quality?: number;
  /** Shown at the start; code mostly sets another. */
  picture?: string;
  children?: PrefabContent;
}

interface ItemFrameProps extends CellProps {
  /** The amount, lower right; its node is "num". */
  num?: string;
  /** The level, upper left; its node is "level". */
  level?: string;
}

/** An item before the ground of its quality: the nodes "quality", "icon" and "num". */
export function ItemFrame({
  size = 84,
  quality = 0,
  picture = '',
  num = '',
  level,
  children,
  ...place
}: ItemFrameProps) {
  const edge = size / 2;
  return (
    <node size={[size, size]} {...place}>
      <Part part={`ui/kit/cells/${quality}`} name="quality" size={[size, size]} />
      <node name="icon" size={[size * 0.88, size * 0.88]}>
        <Picture sizing="custom" path={picture} />
      </node>
      <Text
        name="num"
        text={num}
        size={18}
        width={size - 10}
        shrink
        align="right"
        outline={4}
        x={edge - 7}
        y={15 - edge}
      />
      {level !== undefined && (
        <Text
          name="level"
          text={level}
          size={16}
          align="left"
          outline={4}
          x={7 - edge}
          y={edge - 15}
        />
      )}
      {children}
    </node>
  );
}

/** A place for an item: bare, with a plus that asks for one, or locked until a level. */
export function EmptyCell({
  size = 84,
  kind = 'empty',
  level = '',
  ...place
}: Place & { size?: number; kind?: 'empty' | 'plus' | 'locked'; level?: string }) {
  return (
    <Part part={EMPTY_PARTS[kind]} size={[size, size]} {...place}>
      {kind === 'locked' && (
        <Text name="level" text={level} size={16} outline={4} y={15 - size / 2} />
      )}
    </Part>
  );
}

const EMPTY_PARTS = {
  empty: 'ui/kit/cellEmpty',
  plus: 'ui/kit/cellPlus',
  locked: 'ui/kit/cellLocked',
} as const;

/** The line round the selected cell of that size. */
export function CellSelection({
  name = 'selected',
  size = 84,
  ...place
}: Place & { size?: number }) {
  return <Part part="ui/kit/cellSelected" name={name} size={[size, size]} {...place} />;
}

/** A person's head before the ground of a quality: the nodes "quality" and "icon". */
export function HeadFrame({ size = 84, quality = 0, picture = '', children, ...place }: CellProps) {
  return (
    <node size={[size, size]} {...place}>
      <Part part={`ui/kit/cells/${quality}`} name="quality" size={[size, size]} />
      <node name="icon" size={[size * 0.88, size * 0.88]}>
        <Picture sizing="custom" path={picture} />
      </node>
      {children}
    </node>
  );
}

interface GeneralCardProps extends Omit<CellProps, 'size'> {
  general?: string;
  level?: string;
  country?: string;
  stars?: number;
  isSelected?: boolean;
}

/**
 * A general's card, 136 × 176: the nodes "icon", "name", "stars", "level" and "country". Its `KitCard` sets
 * quality and selection.
 */
export function GeneralCard({
  quality = 0,
  picture = '',
  general = '',
  level = '',
  country = '',
  stars = 5,
  isSelected = false,
  children,
  ...place
}: GeneralCardProps) {
  return (
    <node size={[136, 176]} {...place}>
      <Part part={`ui/kit/cards/${quality}/ground`} name="ground" />
      <node name="icon" size={[128, 128]} y={2}>
        <Picture sizing="custom" path={picture} />
      </node>
      <Part part={`ui/kit/cards/${quality}/front`} name="front" />
      <Part part="ui/kit/cardSelected" name="selected" active={isSelected}>
        <Pulse />
      </Part>
      <Text name="level" text={level} size={18} align="left" x={-57} y={71} />
      <Seal name="country" text={country} x={46} y={67} />
      <Stars name="stars" value={stars} y={-39} />
      <node name="name" y={-62}>
        <Label
          fontFamily={BRUSH_FONT}
          fontSize={27}
          outlineWidth={5}
          outlineColor={0x1a0b07}
          text={general}
        />
      </node>
      {children}
      <KitCard quality={quality} isSelected={isSelected} />
    </node>
  );
}
