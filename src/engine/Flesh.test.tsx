/*
 * Checks through the node's drawn bounds that a bend moves the picture's edge after a clock tick,
 * and that destroying the component restores it without another tick.
 */
import { Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { SpriteFrame } from './assets/SpriteFrame';
import { clock } from './clock';
import { Flesh } from './Flesh';
import { instantiate } from './instantiate';
import { screen } from './Screen';
import { Sprite } from './Sprite';

test('a picture moves in itself, and lies still again without its flesh', () => {
  const node = instantiate(
    <node size={[100, 50]}>
      <Sprite sizing="custom" />
      <Flesh />
    </node>,
  );
  screen.root.addChild(node);
  const rightEdge = () => node.view.getLocalBounds().maxX;
  node.getComponent(Sprite)!.spriteFrame = new SpriteFrame('', Texture.WHITE);
  const flesh = node.getComponent(Flesh)!;
  flesh.bend = (point) => {
    // The node spans -50 to 50 around its middle, so the right edge goes to 70.
    point.x += point.x > 0 ? 20 : 0;
  };
  clock.tick();
  expect(rightEdge()).toBe(70);
  flesh.destroy();
  expect(rightEdge()).toBe(50);
});
