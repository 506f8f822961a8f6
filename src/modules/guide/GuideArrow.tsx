/*
 * Draws an arrow turned by -90 degrees that bobs up and down without end from the moment it loads.
 */
import { Animator, tween } from '@/engine';
import { Part } from '@/theme';

/** Hops above the button that the guide means. */
export function GuideArrow() {
  return (
    <node name="effArrow">
      <Part part="ui/kit/arrow" angle={-90}>
        <Animator
          playOnLoad
          defaultClip="point"
          motions={{
            // Both moves are relative and must cancel out, or the arrow would drift further with
            // each round.
            point: (node) => tween(node).by(0.4, { y: 14 }).by(0.4, { y: -14 }).forever(),
          }}
        />
      </Part>
    </node>
  );
}
