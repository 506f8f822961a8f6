/*
 * Draws a soul as a tinted halo with its beast in front, both sized from one width: 150 gives a
 * beast 140 high.
 */
import { Picture } from '@/engine';
import type { Place } from '@/theme/place';
import { HAUNTS } from './soulPlaces';

/** A soul before its own light. */
export const SoulPicture = ({ type, width, ...place }: Place & { type: number; width: number }) => {
  // A type without an entry in HAUNTS would throw here.
  const { name, colour } = HAUNTS[type];
  return (
    <node {...place}>
      <node name="halo" size={[width, width]} color={colour}>
        <Picture sizing="custom" path="ui/scenes/souls/halo" />
      </node>
      <node name="beast" size={[width, (width * 14) / 15]}>
        <Picture sizing="custom" path={`ui/scenes/souls/beast/${name}`} />
      </node>
    </node>
  );
};
