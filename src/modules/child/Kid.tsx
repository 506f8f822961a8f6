/*
 * Builds the layers that `KidFigure` paints, with the back picture before the body and the face
 * after it. The wave sits on the inner `figure` node, so it stretches all layers together but not
 * the added children.
 */
import type { PrefabContent } from '@/engine';
import { Wave } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import { BODY, HEAD } from './growth';
import { KidFigure } from './KidFigure';

/**
 * Shared by three layers so that they coincide. The anchor is at the chin, so `KidFigure` joins
 * head and body by setting `y` to the neck.
 */
const HEAD_PICTURE = {
  path: '',
  size: [HEAD.width, HEAD.height],
  anchor: [0.5, HEAD.chin / HEAD.height],
} as const;

/** Node of a `KidFigure`, positioned by its feet. */
export const Kid = ({ children, ...place }: Place & { children?: PrefabContent }) => (
  <node name="kid" {...place}>
    <KidFigure />
    <node name="figure">
      <Wave of="scaleY" every={2.4} />
      <Pic name="back" {...HEAD_PICTURE} />
      <Pic
        name="body"
        path=""
        size={[BODY.width, BODY.height]}
        anchor={[0.5, BODY.ground / BODY.height]}
      />
      <Pic name="head" {...HEAD_PICTURE} />
      <Pic name="blink" {...HEAD_PICTURE} />
    </node>
    {children}
  </node>
);
