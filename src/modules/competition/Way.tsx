import { Picture, type PrefabContent } from '@/engine';
import type { Place } from '@/theme/place';

const PICTURES = 'ui/scenes/competition/way/';
/** Sizes of the ways in a bracket, and the margin in their pictures. */
export const WAYS = { seat: [110, 55], fight: [122, 110], last: [194, 110] } as const;
const MARGIN = 30;

export type WayKind = keyof typeof WAYS;

export interface WayProps extends Omit<Place, 'scale'> {
  kind: WayKind;
  look?: 'open' | 'won' | 'own';
  /** 1 leads to the right and down, -1 to the left and up. */
  across: number;
  down: number;
  children?: PrefabContent;
}

/** The way from where its node lies to the next fight. */
export const Way = ({ kind, look = 'open', across, down, children, ...place }: WayProps) => {
  const [width, height] = WAYS[kind].map((length) => length + 2 * MARGIN);
  return (
    <node
      size={[width, height]}
      anchor={[MARGIN / width, 1 - MARGIN / height]}
      scale={[across, down]}
      {...place}
    >
      <Picture sizing="custom" path={`${PICTURES}${kind}/${look}`} />
      {children}
    </node>
  );
};
