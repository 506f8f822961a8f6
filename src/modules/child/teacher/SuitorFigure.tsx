import { Button, Sprite } from '@/engine';
import { Wave } from '@/theme';
import type { Place } from '@/theme/place';
import { Suitor } from './Suitor';

/** Size of a general's pictures, with his soles and his fist from the upper left corner. */
const FIGURE = { width: 400, height: 590, soles: { x: 200, y: 560 }, fist: { x: 324, y: 331 } };
const LAYER = {
  size: [FIGURE.width, FIGURE.height],
  anchor: [FIGURE.soles.x / FIGURE.width, 1 - FIGURE.soles.y / FIGURE.height],
} as const;
/** Size of a toy, and the place where it is held. */
const TOY = { width: 160, height: 270, grip: 70 } as const;

/** Node of a `Suitor`, positioned by his feet. */
export const SuitorFigure = ({ click = '', ...place }: Place & { click?: string }) => (
  <node size={[210, 480]} anchor={[0.5, 0.04]} {...place}>
    <Suitor />
    <node name="figure">
      <Wave of="scaleY" />
      <node name="body" {...LAYER}>
        <Sprite sizing="custom" />
      </node>
      <node
        name="toy"
        size={[TOY.width, TOY.height]}
        anchor={[0.5, TOY.grip / TOY.height]}
        angle={-6}
        x={FIGURE.fist.x - FIGURE.soles.x}
        y={FIGURE.soles.y - FIGURE.fist.y}
      >
        <Sprite sizing="custom" />
        <Wave by={2} />
      </node>
      <node name="hand" {...LAYER}>
        <Sprite sizing="custom" />
      </node>
    </node>
    <Button click={click} pressScale={1} />
  </node>
);
